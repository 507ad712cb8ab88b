/*
 * Looks up the master of each perk code, shows them as a list and connects the two buttons. Both
 * close the dialog with the same answer, but the perk button also runs the caller's callback and
 * enters the perk screen.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists a unit's perks; its button leads to the perk screen.</summary>
public sealed class PerkListViewDialogPresenter : BaseDialogPresenter<PerkListViewDialogView, PerkListDialogData>
{
    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly ContentListViewModel _listModel = new(ObjectTemplate.Of<UnitPerkStatusCellPresenter>());

    protected override void Initialize(PerkListDialogData data)
    {
        // The setter can be handed null, which then counts as no perks and shows the text for an
        // empty list.
        var codes = data.PerkAbilityCodes ?? [];
        _view.List.Initialize(_listModel);
        _listModel.SetData([
            .. codes.Select(code => new UnitPerkListViewContentData
            {
                PassiveAbilityMaster = _passiveAbilityMasterModel.GetMaster(code),
                Level = -1,
                IsReleased = true,
            }),
        ]);
        _view.List.UpdateItemData();
        _view.SetNothingTextObjActive(codes.Count == 0);
        _view.PerkTransitionButtonObservable.Subscribe(_ =>
        {
            // Runs before the scene is entered, so the caller can still act while on the current
            // screen.
            data.OnClickPerkTransitionButtonCallback?.Invoke();
            EnterScene(SceneCodes.PerkGrant);
        });
        AnswerOn(_view.CloseButtonObservable.Merge(_view.PerkTransitionButtonObservable), ButtonMode.CLOSE);
    }
}
