using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The dialog that shows where the player can get something. Await one of the set-ups, then show the dialog.</summary>
public sealed class ReverseLookupDialogModel : DialogModel
{
    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ReverseLookupDialogPresenter>();

    public bool IsSealReinforce { get; private set; }

    // For a caller that is a dialog itself, and is closed, hidden and shown together with this one.
    public Action? CloseCommandAction { get; private set; }
    public Action? HideCommandAction { get; private set; }
    public Action? ShowCommandAction { get; private set; }

    public async Task Initialize(SealMaster? sealMaster, bool isSealReinforce)
    {
        if (sealMaster is null)
            return;
        IsSealReinforce = isSealReinforce;
        await _reverseLookupDataModel.Initialize(sealMaster, isSealReinforce);
    }

    /// <param name="requireAmount">-1 when no number is needed.</param>
    public Task Initialize(ItemDTO itemDto, int requireAmount) => _reverseLookupDataModel.Initialize(itemDto, requireAmount);

    public Task Initialize(string itemCode, bool reopen) => _reverseLookupDataModel.Initialize(itemCode, reopen);

    public Task ReOpen() => Initialize(_reverseLookupDataModel.TargetItemMaster?.Code ?? "", true);

    public void SetCommandActions(Action? closeCommandAction, Action? hideCommandAction, Action? showCommandAction) =>
        (CloseCommandAction, HideCommandAction, ShowCommandAction) = (closeCommandAction, hideCommandAction, showCommandAction);
}
