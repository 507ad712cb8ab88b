/*
 * Shows what opening the boxes will give, and answers DECIDE or CLOSE. The box, the count and the
 * contents come from the shared model, the chosen content from the dialog's data.
 */
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Asks for confirmation before boxes are opened, until the player switches this off.</summary>
public sealed class ItemBoxConfirmationDialogPresenter : BaseDialogPresenter<ItemBoxConfirmationDialogView, ItemBoxConfirmationDialogData>
{
    [Inject]
    readonly ItemBoxDialogModel _model;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    public ItemBoxConfirmationDialogPresenter() => AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(ItemBoxConfirmationDialogData data)
    {
        // A random box ignores the choice and lists everything that could come out.
        var contents = _model.IsRandom
            ? [.. _model.ItemBoxRewardItemViewInfos.SelectMany(static choice => choice.RewardItemMasters)]
            : data.Choice.RewardItemMasters;
        // Starts from ItemAmount each time, so reopening doesn't multiply twice. For 5 per box and
        // 3 boxes, a chosen content shows 15, a random one 5.
        foreach (var thing in contents)
            thing.Quantity = thing.ItemAmount * (_model.IsRandom ? 1 : _model.TradeCount);
        _view.Initialize(_model.ItemDTO, _model.TradeCount, _model.IsRandom, contents);
        _view.DecideButtonObservable.Subscribe(_ =>
        {
            // Stored the other way round, as "ask" instead of "don't ask". Cancelling leaves the
            // setting unchanged.
            _systemConfigModel.SetIsUseItemBoxNoticeOnItemList(!_view.IsNoShow);
            _systemConfigModel.Save();
            Answer(ButtonMode.DECIDE);
        });
    }
}
