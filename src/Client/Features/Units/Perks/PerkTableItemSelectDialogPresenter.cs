/*
 * Shows the catalysts that the player owns and draws perks with the chosen one. Initialize loads
 * the list and connects the clicks: choosing stores the item and marks it, and deciding runs Draw,
 * which asks the model to draw for the unit and level in the dialog data. The dialog answers
 * DECIDE only after that request succeeds, so the opener can tell a finished draw from CLOSE.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Chooses the catalyst from which perks are drawn. It ends with "decide" once they are.</summary>
public sealed class PerkTableItemSelectDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    readonly PerkChoiceView _view;
    IReadOnlyList<ItemDTO> _items = [];
    ItemDTO? _selectItem;
    PerkTableItemSelectDialogData? _data;
    bool _isDrawing;

    public PerkTableItemSelectDialogPresenter()
        : this(new PerkChoiceView("触媒を えらぶ", "もどる", "触媒を もっていません")) { }

    PerkTableItemSelectDialogPresenter(PerkChoiceView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _data = data as PerkTableItemSelectDialogData;
        // Kept as a field because the view reports a choice as an index, which has to point into
        // the same list that was shown.
        _items = _perkGrantModel.GetPerkCatalystsInInventory();
        _view.Show([.. _items.Select(static item => (item.ItemMaster.Name, $"×{item.Quantity:N0}", item.ItemMaster.Description))]);
        _view.ChooseObservable.Subscribe(index =>
        {
            _selectItem = _items[index];
            _view.Mark(index);
        });
        _view.DecideButtonObservable.Subscribe(_ => Draw().Forget());
    }

    async Task Draw()
    {
        // Both an item and the dialog data are needed for the request; without either one, the
        // message is shown and nothing is sent.
        if (_selectItem is not { } item || _data is not { } data)
        {
            Utility.ShowToast("触媒を選んでください", Object.Id);
            return;
        }
        if (_isDrawing)
            return;
        // Set before the await so that a second click can't send another draw. If the request
        // throws, Answer is skipped, the dialog stays open, and the flag is released for another
        // try.
        _isDrawing = true;
        try
        {
            await _perkGrantModel.PerkRandomPick(item.ItemCode, data.UnitId, data.Level);
            Answer(ButtonMode.DECIDE);
        }
        finally
        {
            _isDrawing = false;
        }
    }
}
