/*
 * Supplies the release quest and the destination scene for the button to the towers.
 */
using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Presenter.QuestList;

/// <summary>Leads to the list of towers.</summary>
public sealed class TowerQuestButtonPresenter(CustomButton button) : ContentButtonPresenter(button)
{
    protected override string ReleaseQuestCode => ApplicationConfig.Config.TowerReleaseRequiredQuestCode;

    protected override void Go() => EnterScene(SceneCodes.Tower);
}
