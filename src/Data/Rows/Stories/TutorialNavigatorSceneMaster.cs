/*
 * Links an appearance to its navigator through TutorialNavigatorCode; TutorialSceneDataMaster rows
 * supply its content and refer back by code.
 */
namespace Tarvo.Data.Master;

/// <summary>An appearance of a navigator.</summary>
public sealed class TutorialNavigatorSceneMaster : Record
{
    public string Code { get; init; } = "";
    public string TutorialNavigatorCode { get; init; } = "";
    public string NavigatorName { get; init; } = "";
    public string NavigatorAssetCode { get; init; } = "";
}
