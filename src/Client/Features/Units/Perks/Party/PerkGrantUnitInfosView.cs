namespace Tarvo.View.PerkGrant;

/// <summary>The cards of the perk party, each below its figure.</summary>
public sealed class PerkGrantUnitInfosView : BaseView
{
    public PerkGrantUnitInfosView(IEnumerable<SceneObject> unitInfos) =>
        this.Put(Ui.Row([.. unitInfos]).Gap(PerkGrantMainView.SlotGap).Placed(static p => p.Stretch()));
}
