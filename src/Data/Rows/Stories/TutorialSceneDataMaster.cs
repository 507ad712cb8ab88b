namespace Tarvo.Data.Master;

/// <summary>A line, a picture or a highlighted element of a navigator's appearance.</summary>
public sealed class TutorialSceneDataMaster : Record
{
    public string Code { get; init; } = "";
    public string TutorialNavigatorSceneCode { get; init; } = "";
    public TutorialEnum.SceneType SceneType { get; init; }
    public string TypeValue { get; init; } = ""; // the line, picture or element, depending on the scene type
    public TutorialEnum.Position Position { get; init; }
    public TutorialEnum.EffectTargetKind TargetKind { get; init; }
    public TutorialEnum.EffectKind EffectKey { get; init; }
    public TutorialEnum.EffectDetailKind EffectValue { get; init; }
}
