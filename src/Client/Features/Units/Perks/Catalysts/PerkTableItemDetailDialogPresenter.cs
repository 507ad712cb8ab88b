/*
 * Fills the catalyst dialog when it opens: the item goes to the view's header, and its KindCode
 * leads to a perk table whose entries become the rows of the list.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A catalyst, and every perk that it can bring.</summary>
public sealed class PerkTableItemDetailDialogPresenter : BaseDialogPresenter<PerkTableItemDetailDialogView, PerkTableItemDetailDialogData>
{
    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly ContentListViewModel _contentListViewModel = new(ObjectTemplate.Of<PerkTableItemDetailContentPresenter>());

    protected override void Initialize(PerkTableItemDetailDialogData data)
    {
        _view.Initialize(data.PerkTableItem);
        // A catalyst without a perk table gives an empty list.
        var contents = _perkGrantMasterModel.GetPerkTableMasterByCode(data.PerkTableItem.ItemMaster.KindCode)?.ContentMasters ?? [];
        // Sorting comes before the lookup because SortOrder belongs to the table entry, not to the
        // perk. OfType then drops the entries for which GetMaster returned null.
        _contentListViewModel.SetData([
            .. contents
                .OrderBy(static content => content.SortOrder)
                .Select(content => _passiveAbilityMasterModel.GetMaster(content.PassiveAbilityCode))
                .OfType<PassiveAbilityMaster>()
                .Select(static perk => new PerkTableItemDetailContentData { PassiveAbilityMaster = perk }),
        ]);
        _view.PerkList.Initialize(_contentListViewModel);
        _view.PerkList.UpdateItemData();
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }
}
