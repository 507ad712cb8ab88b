/*
 * Lists the perks that a catalyst can bring, for reading only. The item's kind code leads to a
 * perk table, and each entry of that table leads to a perk master, whose name, stars and
 * description go to the same choice view that the selecting dialogs use. The close button gives
 * the only answer.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Every perk that a catalyst can bring.</summary>
public sealed class PerkTableItemDetailDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly PerkChoiceView _view;

    public PerkTableItemDetailDialogPresenter()
        : this(new PerkChoiceView("触媒で つくパーク", "とじる", "")) { }

    PerkTableItemDetailDialogPresenter(PerkChoiceView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        // Done before the data is checked, so the button is hidden even when there is no item to
        // show.
        _view.HideDecideButton();
        if (data is not PerkTableItemDetailDialogData { PerkTableItem.ItemMaster: { } item })
            return;
        // A kind without a table gives an empty list. Entries are sorted before they become perks,
        // because the sort order belongs to the entry, and those without a master are left out.
        var contents = _perkGrantMasterModel.GetPerkTableMasterByCode(item.KindCode)?.ContentMasters ?? [];
        _view.Show([
            .. contents
                .OrderBy(static content => content.SortOrder)
                .Select(content => _passiveAbilityMasterModel.GetMaster(content.PassiveAbilityCode))
                .OfType<PassiveAbilityMaster>()
                .Select(static perk => (perk.Name, new string('★', perk.Rarity), perk.Description)),
        ]);
    }
}
