using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The last look before boxes are opened, until the player wants to see it no more.</summary>
public sealed class ItemBoxConfirmationDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly ItemBoxDialogModel _model;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    readonly ItemBoxConfirmationDialogView _view;

    public ItemBoxConfirmationDialogPresenter()
        : this(new ItemBoxConfirmationDialogView()) { }

    ItemBoxConfirmationDialogPresenter(ItemBoxConfirmationDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CancelButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not ItemBoxConfirmationDialogData { Choice: var choice })
            return;
        foreach (var thing in choice.RewardItemMasters)
            thing.Quantity = thing.ItemAmount * _model.TradeCount;
        _view.Initialize(_model.MaxTradeCount, _model.TradeCount, _model.ItemDTO.ItemMaster.Name, choice.RewardItemMasters);
        _view.DecideButtonObservable.Subscribe(_ =>
        {
            _systemConfigModel.SetIsUseItemBoxNoticeOnItemList(!_view.IsNoShow);
            _systemConfigModel.Save();
            Answer(ButtonMode.DECIDE);
        });
    }
}
