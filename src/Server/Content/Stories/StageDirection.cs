/*
 * Collects what a script asks for before its next line and holds it until ScriptReader writes that
 * line as a row. Read splits the text at commas and offers each direction to ReadMedium,
 * ReadScreen and ReadSpeaker in turn, until one accepts it. Simple settings end up in properties,
 * while effects with a target and a time are gathered in Commands. ScriptReader may call Read
 * several times on one instance and sets some properties itself; its AddRow then starts a new
 * instance, so nothing carries over to later lines.
 */
using System.Globalization;
using static Tarvo.Data.Master.StorySceneEffectMaster;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Server.Content;

/// <summary>A script's directions for its next line. Times are in milliseconds.</summary>
sealed class StageDirection
{
    /// <summary>
    /// Scripts give only the part of the name after these prefixes; ReadMedium puts them in front.
    /// </summary>
    public const string StillPrefix = "still_story_";
    public const string FilmPrefix = "movie_story_";
    /// <summary>
    /// Used for both entering and leaving, since a script gives no time for either.
    /// </summary>
    const int SlideTime = 500;

    /// <summary>
    /// An empty name means that the script asked for nothing. If a direction is repeated before a
    /// line, the last one counts, except for sounds, which add up.
    /// </summary>
    public string Place { get; private set; } = "";
    public string Still { get; private set; } = "";
    public string Film { get; private set; } = "";
    public string Music { get; private set; } = "";
    public string Voice { get; private set; } = "";
    public List<string> Sounds { get; } = [];
    /// <summary>
    /// ScriptReader moves the view far away for the mascot or a crowd only while this is None, so a
    /// "near" in the script wins.
    /// </summary>
    public PerspectiveEnum Perspective { get; private set; }

    /// <summary>Whether everybody but the speaker leaves the stage.</summary>
    public bool ClearsStage { get; private set; }

    /// <summary>Whether the speaker leaves after this line.</summary>
    public bool Leaves => Has(CommandKeyEnum.SlideOut) || Has(CommandKeyEnum.FadeOut);
    /// <summary>
    /// Filled by ScriptReader only when the figure in the speaker's slot changes; otherwise it
    /// stays empty.
    /// </summary>
    public string Position { get; set; } = "";
    public TextBoxKindEnum Box { get; set; }
    public ChoiceKindEnum Choice { get; set; }
    /// <summary>
    /// Only the first row after an answer line carries the number, since the next row starts from a
    /// new instance.
    /// </summary>
    public int Branch { get; set; }
    /// <summary>
    /// The order is kept, and ScriptReader numbers the effect rows by it: the first gets the suffix
    /// _1. Value is text because it holds either the number of an enum value or the name of an
    /// effect.
    /// </summary>
    public List<(TargetKindEnum Target, CommandKeyEnum Key, string Value, int Time)> Commands { get; } = [];

    /// <summary>Whether there is such a command for the speaker.</summary>
    public bool Has(CommandKeyEnum key) => Commands.Exists(command => command.Target == TargetKindEnum.Body && command.Key == key);

    /// <summary>
    /// The format "D" writes the enum's number instead of its name.
    /// </summary>
    public void Command(TargetKindEnum target, CommandKeyEnum key, CommandValueEnum value, int time = 0) =>
        Commands.Add((target, key, value.ToString("D"), time));

    /// <exception cref="FormatException">A direction can't be parsed.</exception>
    public void Read(string directions)
    {
        // Empty entries are kept, so a comma at the end gives an empty direction, which no reader
        // accepts and which throws.
        foreach (var direction in directions.Split(',', StringSplitOptions.TrimEntries))
        {
            // Words are separated by exactly one space. A second one makes an empty word, so
            // "sound", two spaces and "rumble" is three words and matches nothing.
            var words = direction.Split(' ');
            if (!(ReadMedium(words) || ReadScreen(words) || ReadSpeaker(words)))
                throw new FormatException($"Nobody knows how to: {direction}");
        }
    }

    bool ReadMedium(string[] words)
    {
        // The patterns also check the number of words. A known word with too many or too few falls
        // through to false, and the other readers get their turn.
        switch (words)
        {
            // The only medium that takes several words: "place shore dawn" looks up the land
            // "shore dawn" as a whole.
            case ["place", .. var land]:
                Place = "bg_story_" + Codes.OfLand(string.Join(' ', land));
                break;
            case ["still", var name]:
                Still = StillPrefix + name;
                break;
            case ["film", var name]:
                Film = FilmPrefix + name;
                break;
            case ["music", var name]: // also "stop" and "fadeout"
                Music = name;
                break;
            case ["sound", var name]:
                Sounds.Add("se_story_" + name);
                break;
            // The mark in front tells looped sounds from single ones, as both share one list that
            // becomes a single text.
            case ["loop", var name]:
                Sounds.Add("loop:se_story_" + name);
                break;
            case ["voice", var name]:
                Voice = "voice_" + name;
                break;
            default:
                return false;
        }
        return true;
    }

    bool ReadScreen(string[] words)
    {
        switch (words)
        {
            // The stage is emptied before the row is written, so the others are already gone while
            // this line is spoken. With narration there is no speaker, and everybody goes.
            case ["clear"]:
                ClearsStage = true;
                break;
            // Added directly, because Command takes only enum values and this one is a name.
            case ["effect", var nameAndPlace, var sound]: // "red_finale:0:80", and what is heard of it
                Commands.Add((TargetKindEnum.Screen, CommandKeyEnum.BattleEffect, "story_effect_" + nameAndPlace, 0));
                Sounds.Add("se_story_" + sound);
                break;
            // "shake 600" leaves nothing between word and time, so its value is None; "flash White
            // 200" gives White. The guard matters because "enter Left" fits the pattern too, and
            // must get past it to reach ReadSpeaker.
            case [var word, .. var colour, var time] when ScreenKey(word) is { } key:
                var value = colour is [var name] ? Enum.Parse<CommandValueEnum>(name) : CommandValueEnum.None;
                Command(TargetKindEnum.Screen, key, value, int.Parse(time, CultureInfo.InvariantCulture));
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>Each of these words is followed by a time. With the first five, a colour or filter comes before it.</summary>
    static CommandKeyEnum? ScreenKey(string word) =>
        word switch
        {
            "filter" => CommandKeyEnum.FadeIn,
            "unfilter" => CommandKeyEnum.FadeOut,
            "tint" => CommandKeyEnum.ScreenColor,
            "untint" => CommandKeyEnum.ScreenColorReset,
            "flash" => CommandKeyEnum.Flash,
            "shake" => CommandKeyEnum.Shake,
            "wait" => CommandKeyEnum.Wait,
            "cover" => CommandKeyEnum.TransitionOut,
            "uncover" => CommandKeyEnum.TransitionIn,
            _ => null,
        };

    bool ReadSpeaker(string[] words)
    {
        switch (words)
        {
            // This holds for speech only; a narration line replaces the box with its own.
            case ["think" or "shout"]:
                Box = words[0] == "think" ? TextBoxKindEnum.Monolog : TextBoxKindEnum.BigFont;
                break;
            case ["near" or "far"]:
                Perspective = Enum.Parse<PerspectiveEnum>(words[0], ignoreCase: true);
                break;
            // Entering this way keeps ScriptReader from adding its white fade-in. After an exit it
            // empties the speaker's slot, so the figure enters anew when it next speaks.
            case ["enter" or "exit", var way]: // Left and Right are where to; Top and Bottom are the edge
                var key = words[0] == "enter" ? CommandKeyEnum.SlideIn : CommandKeyEnum.SlideOut;
                Command(TargetKindEnum.Body, key, Enum.Parse<CommandValueEnum>(way), SlideTime);
                break;
            // Counts as leaving, like an exit. The screen's "unfilter" uses the same key, but Has
            // looks only at commands for the body, so it sends nobody away.
            case ["vanish"]:
                Command(TargetKindEnum.Body, CommandKeyEnum.FadeOut, CommandValueEnum.White);
                break;
            case ["jump"]:
                Command(TargetKindEnum.Body, CommandKeyEnum.Action, CommandValueEnum.Jump);
                break;
            case ["act", var emotion]:
                Command(TargetKindEnum.Body, CommandKeyEnum.EmotAnimation, Enum.Parse<CommandValueEnum>(emotion));
                break;
            // Like the screen's "effect", but aimed at the speaker and without a sound of its own.
            case ["struck", var effect]:
                Commands.Add((TargetKindEnum.Body, CommandKeyEnum.BattleEffect, "story_effect_" + effect, 0));
                break;
            default:
                // This is the last reader, so a refusal here makes Read throw.
                return false;
        }
        return true;
    }
}
