namespace Tarvo.Data.Master;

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
