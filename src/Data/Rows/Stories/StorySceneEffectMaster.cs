/*
 * Represents one command: what it targets, what it does, with which value and for how long.
 * CommandValue stays text because its format depends on CommandKey: CommandValueE reads it as a
 * number, BattleEffectData as a name with coordinates. Besides the rows from the data,
 * StorySceneMaster creates transition and wait commands through the constructor with arguments.
 */
using System.Globalization;
using System.Numerics;

namespace Tarvo.Data.Master;

/// <summary>A command in a line of a story: fades, slides, shakes, emotions, waits.</summary>
public sealed class StorySceneEffectMaster : Record
{
    public enum TargetKindEnum
    {
        Screen = 1,
        Body = 2,
    }

    public enum CommandKeyEnum
    {
        FadeIn = 1,
        FadeOut = 2,
        Flash = 5,
        Shake = 6,
        ScreenColor = 7,
        ScreenColorReset = 8,
        BodyColor = 11,
        SlideIn = 12,
        SlideOut = 13,
        Wait = 14,
        TransitionIn = 20,
        TransitionOut = 21,
        EmotIcon = 100,
        Action = 200,
        EmotAnimation = 300,
        BattleEffect = 400,
    }

    /// <summary>
    /// Each name that ends in R is 10 above its counterpart: Angry is 101 and AngryR 111.
    /// </summary>
    public enum CommandValueEnum
    {
        None = 0,
        Black = 1,
        White = 2,
        Red = 3,
        Fog = 4,
        Film = 5,
        Sepia = 6,
        Noise = 7,
        Focus = 8,
        Left = 10,
        Right = 11,
        Top = 12,
        Bottom = 13,
        Angry = 101,
        Happy = 102,
        Pelloq = 103,
        Disappointe = 104,
        Question = 105,
        Shy = 106,
        Panic = 107,
        AngryR = 111,
        HappyR = 112,
        PelloqR = 113,
        DisappointeR = 114,
        QuestionR = 115,
        ShyR = 116,
        PanicR = 117,
        Jump = 201,
        Normal = 300,
        Anger = 301,
        Joy = 302,
        Sad = 303,
        Other = 304,
    }

    /// <summary>
    /// Must be declared, since the constructor below removes the implicit one that creation without
    /// arguments relies on.
    /// </summary>
    public StorySceneEffectMaster() { }

    public StorySceneEffectMaster(int targetKind, int commandKey, string commandValue, int commandTime)
    {
        TargetKind = (TargetKindEnum)targetKind;
        CommandKey = (CommandKeyEnum)commandKey;
        CommandValue = commandValue;
        CommandTime = commandTime;
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StorySceneCode { get; init; } = "";
    public TargetKindEnum TargetKind { get; init; }
    public CommandKeyEnum CommandKey { get; init; }
    public string CommandValue { get; init; } = "";
    public int CommandTime { get; init; } // milliseconds

    /// <summary>
    /// "101" gives Angry, while empty text or "name:1" gives None. A number without a member, such
    /// as 999, is cast as it is, so a switch on the result needs a default case.
    /// </summary>
    public CommandValueEnum CommandValueE =>
        int.TryParse(CommandValue, CultureInfo.InvariantCulture, out var value) ? (CommandValueEnum)value : CommandValueEnum.None;

    /// <summary>The effect's asset and position: "name", "name:x" or "name:x:y".</summary>
    public (string AssetName, Vector3 Offset) BattleEffectData
    {
        get
        {
            if (CommandKey != CommandKeyEnum.BattleEffect)
                return ("", Vector3.Zero);
            var parts = CommandValue.Split(':');
            // "fx:1.5" gives the name "fx" and the offset (1.5, 0, 0), since a missing coordinate
            // counts as 0. One that is present but not a number, as in "fx::2", makes float.Parse
            // throw. The invariant culture keeps the point as decimal separator on every device.
            return (parts[0], new Vector3(Coordinate(1), Coordinate(2), 0));

            float Coordinate(int index) => index < parts.Length ? float.Parse(parts[index], CultureInfo.InvariantCulture) : 0;
        }
    }
}
