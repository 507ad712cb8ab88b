/*
 * Chooses the animations to play before the damage challenge appears. A regular challenge uses its
 * open section's curtain, while an event uses its current section's curtain and logo.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Plays the challenge's curtain, and an event's logo on the first visit.</summary>
public sealed class PreTransitionDamageRanking : PreTransitionTemplates
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    protected override IEnumerable<string> FindTemplates(SceneCodes prevSceneCode)
    {
        if (_eventSceneModel.EventMaster is null)
            return [_regularMasterModel.GetOpenRegularSectionMasterForDamageRanking()?.PreTransitionAssetName ?? ""];
        if (_eventSceneModel.GetCurrentEventSectionMaster is not { } section)
            return [];
        // An empty name takes the place of an animation to leave out. Coming back from a battle in
        // an event already seen gives two empty names; a first visit from elsewhere gives the
        // curtain, then the logo.
        return
        [
            prevSceneCode is SceneCodes.Battle or SceneCodes.EventMap ? "" : section.PreTransitionAssetName,
            _eventOpenSaveModel.IsEventContains(section.EventCode) ? "" : section.LogoAnimationAssetName,
        ];
    }
}
