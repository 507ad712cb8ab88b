using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>
/// An event's curtain for players who come from outside, and its logo on the first visit. The loading screen stays until the map is built.
/// </summary>
public sealed class PreTransitionEvent : PreTransitionTemplates
{
    [Inject]
    readonly EventMapModels _eventMapModels;

    Model.EventMap.SceneModel EventMapSceneModel => _eventMapModels.EventMapSceneModel;

    protected override object DataObject => _eventMapModels;

    protected override IEnumerable<string> FindTemplates(SceneCodes prevSceneCode)
    {
        if (EventMapSceneModel.GetCurrentEventSectionMaster is not { } section)
            return [];
        if (!_eventMapModels.EventOpenSaveModel.IsEventContains(EventMapSceneModel.EventCode))
            return [section.PreTransitionAssetName, section.LogoAnimationAssetName];
        return prevSceneCode is SceneCodes.Battle or SceneCodes.Scenario or SceneCodes.EventMap ? [] : [section.PreTransitionAssetName];
    }

    protected override Task Prepare() => Wait.While(() => EventMapSceneModel.IsLoading, Gone);
}
