namespace Tarvo.Data.Master;

/// <summary>A line of a story: the characters and their positions, the speaker, the picture and the sound.</summary>
public sealed class StorySceneMaster : Record
{
    public const int DefaultTransitionWaitTime = 2000;
    public const string PlayerNameTag = "<player>";

    public enum ChoiceKindEnum
    {
        Start = 1,
        End = 2,
    }

    public enum PerspectiveEnum
    {
        None = 0,
        Default = 1,
        Near = 2,
        Far = 3,
    }

    public enum TextBoxKindEnum
    {
        Default = 0,
        Narration = 1,
        Monolog = 2,
        BigFont = 3,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCode { get; init; } = "";
    public int LineNum { get; init; }
    public string Body1 { get; init; } = "";
    public string Body2 { get; init; } = "";
    public string Body3 { get; init; } = "";
    public string Body4 { get; init; } = "";
    public string Body5 { get; init; } = "";
    public int SpeakerBodyNumber { get; init; } // 1 to 5
    public string SpeakerName { get; init; } = "";
    public string Message { get; init; } = ""; // empty or "@": no message frame
    public int ActionBody { get; init; } // 1 to 5: the body for effects, perspective and position
    public int Expression { get; init; }
    public int Motion { get; init; }
    public PerspectiveEnum Perspective { get; init; }
    public TextBoxKindEnum TextBoxKind { get; init; }
    public string BodyPosition { get; init; } = ""; // empty to stay
    public string ComicMark { get; init; } = "";
    public ChoiceKindEnum ChoiceKind { get; init; }
    public int BranchNumber { get; init; } // 0 for none
    public string BgAssetName { get; init; } = ""; // empty to keep the current one
    public string StillAssetName { get; init; } = ""; // empty to hide it
    public string MovieAssetName { get; init; } = ""; // empty to hide it
    public string BgmAssetName { get; init; } = ""; // empty keeps the music, "stop" and "fadeout" end it

    [JsonPropertyName("se_asset_names")]
    public string SeAssetNamesText { get; init; } = ""; // an item that begins with "loop:" loops

    public string VoiceAssetName { get; init; } = "";

    /// <summary>The commands of this line; null until the story model attaches them.</summary>
    [JsonIgnore]
    public List<StorySceneEffectMaster>? StorySceneEffectMasters { get; set; }

    /// <summary>Empty text gives one empty name, which the sound player skips.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> SeAssetNames => SeAssetNamesText.Split(',');

    public string MessageWithPlayerName(string playerName) => Message.Replace(PlayerNameTag, playerName);

    public void SetEffectMaster(List<StorySceneEffectMaster>? masters) => StorySceneEffectMasters = masters;

    public void AddForTransitionIn() => AddTransition(StorySceneEffectMaster.CommandKeyEnum.TransitionIn, DefaultTransitionWaitTime);

    public void AddForTransitionOut() => AddTransition(StorySceneEffectMaster.CommandKeyEnum.TransitionOut, 200);

    void AddTransition(StorySceneEffectMaster.CommandKeyEnum transition, int time)
    {
        const int screen = (int)StorySceneEffectMaster.TargetKindEnum.Screen;
        StorySceneEffectMasters ??= [];
        StorySceneEffectMasters.Add(new StorySceneEffectMaster(screen, (int)transition, "", time));
        StorySceneEffectMasters.Add(new StorySceneEffectMaster(screen, (int)StorySceneEffectMaster.CommandKeyEnum.Wait, "", time));
    }
}
