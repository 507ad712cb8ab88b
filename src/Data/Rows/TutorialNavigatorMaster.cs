namespace Tarvo.Data.Master;

/// <summary>Who speaks at a step of the tutorial.</summary>
public sealed class TutorialNavigatorMaster : Record
{
    public string Code { get; init; } = "";
    public int KindState { get; init; } // the "NAVIGATION_INDEX" of a tutorial state
    public string AssetName { get; init; } = "";
}

/// <summary>One appearance of a navigator.</summary>
public sealed class TutorialNavigatorSceneMaster : Record
{
    public string Code { get; init; } = "";
    public string TutorialNavigatorCode { get; init; } = "";
    public string NavigatorName { get; init; } = "";
    public string NavigatorAssetCode { get; init; } = "";
}

/// <summary>What the navigator says, shows or points at.</summary>
public sealed class TutorialSceneDataMaster : Record
{
    public string Code { get; init; } = "";
    public string TutorialNavigatorSceneCode { get; init; } = "";
    public TutorialEnum.SceneType SceneType { get; init; }
    public string TypeValue { get; init; } = ""; // the line, picture or element that the scene type names
    public TutorialEnum.Position Position { get; init; }
    public TutorialEnum.EffectTargetKind TargetKind { get; init; }
    public TutorialEnum.EffectKind EffectKey { get; init; }
    public TutorialEnum.EffectDetailKind EffectValue { get; init; }
}
