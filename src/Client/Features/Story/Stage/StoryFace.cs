using static Tarvo.Data.Master.StorySceneEffectMaster;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>The facial expression that a line gives a figure, until that figure's next line.</summary>
/// <param name="Body">The figure's number in the row, from 1 to 5.</param>
public sealed record StoryFace(int Body, string Motion)
{
    /// <summary>The face of the figure with an emotion icon. Without one, the speaker's face, by text box and punctuation.</summary>
    public static StoryFace? Of(StorySceneMaster row)
    {
        var icon = row.StorySceneEffectMasters?.Find(e => e is { TargetKind: TargetKindEnum.Body, CommandKey: CommandKeyEnum.EmotIcon });
        if (icon is not null && Shown(icon.CommandValueE) is { } shown)
            return new(row.ActionBody, shown);
        return row.SpeakerBodyNumber > 0 && row.TextBoxKind != TextBoxKindEnum.Narration ? new(row.SpeakerBodyNumber, Spoken(row)) : null;
    }

    static string? Shown(CommandValueEnum icon) =>
        icon switch
        {
            CommandValueEnum.Angry or CommandValueEnum.AngryR => "face_anger",
            CommandValueEnum.Happy or CommandValueEnum.HappyR => "face_joy",
            CommandValueEnum.Disappointe or CommandValueEnum.DisappointeR => "face_sorrow",
            CommandValueEnum.Question or CommandValueEnum.QuestionR or CommandValueEnum.Pelloq or CommandValueEnum.PelloqR =>
                "face_thought",
            CommandValueEnum.Shy or CommandValueEnum.ShyR => "face_shy",
            CommandValueEnum.Panic or CommandValueEnum.PanicR => "face_panic",
            _ => null,
        };

    static string Spoken(StorySceneMaster row) =>
        row.TextBoxKind == TextBoxKindEnum.BigFont ? "face_shout"
        : row.TextBoxKind == TextBoxKindEnum.Monolog ? "face_thought"
        : row.Message.Contains("！？", StringComparison.Ordinal) ? "face_surprise"
        : "face_calm";
}
