/*
 * Connects the purchase confirmation to the model that holds the chosen goods and quantity.
 * Initialize fills the view, then passes stepper changes to the model and redraws the balance from
 * it. The dialog doesn't buy anything itself: it answers DECIDE if the player can pay, and
 * otherwise explains what is missing.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Confirms the goods, the quantity and the price. Players who can't pay are told so here, and can get gems first.</summary>
public sealed class BuyConfirmationDialogPresenter : BaseDialogPresenter<BuyConfirmationDialogView>
{
    [Inject]
    readonly BuyConfirmationDialogModel _model;

    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    public override void Initialize(DialogData? data)
    {
        // The model must have been given its goods before this dialog opens.
        var item = _model.ShopItemDTO ?? throw new InvalidOperationException("No goods have been chosen.");
        _view.ShopItem.UpdateData(item);
        _view.Contents.Add("もらえるもの", _itemMasterModel.WithAmounts(_shopModel.GetRewards(item)));
        // Set before the subscriptions below, because the view's UpdateContent picks its notice by
        // it. One owned unit or seal among the rewards is enough.
        _view.TurnsIntoOther = item.RewardItemMasters.Any(reward => (reward.IsUnit || reward.IsSeal) && CountOf(reward) > 0);
        _view.Initialize(_model.Currency, _model.MaxBuyCount, _model.IsBulkPurchasable());
        _view.CountObservable.Subscribe(count =>
        {
            // The model limits the count and derives the balance from it, so it must be updated
            // before the redraw.
            _model.SetBuyCount(count);
            UpdateContent();
        });
        _view.DecideObservable.Subscribe(_ => OnClickDecideButton());
        AnswerOn(_view.CancelObservable, ButtonMode.CANCEL);
        AnswerOn(_view.Contents.CloseCommand, ButtonMode.CLOSE);
        // Gems that were bought meanwhile count at once.
        _itemModel.PlayerData.UpdateGemObservable.Subscribe(_ => UpdateContent()).AddTo(this);
        // Prepend shows the owned amount at once; later server changes refresh it. Only the first
        // reward is counted, and a pack or goods without rewards give null, which hides the field.
        _itemModel
            .ServerChangedObservable.Prepend(Unit.Default)
            .Subscribe(_ =>
                _view.UpdateCurrentItemNum(item is { IsPack: false, RewardItemMasters: [var reward, ..] } ? CountOf(reward) : null)
            )
            .AddTo(this);
    }

    /// <summary>
    /// With 500 owned and a price of 600, one piece leaves -100 and can't be bought. A balance of
    /// exactly 0 can.
    /// </summary>
    void UpdateContent() => _view.UpdateContent(_model.CanBuy, _model.CurrencyItemQuantity, _model.QuantityAfter);

    /// <summary>Returns the amount that the player has. Units, seals and buffs aren't counted: they are 0 or 1.</summary>
    int CountOf(ItemMaster master) =>
        master.IsUnit ? Convert.ToInt32(_unitModel.CheckHasUnitByCode(master.KindCode))
        : master.IsSeal ? Convert.ToInt32(_sealModel.GetSealByCode(master.KindCode) is not null)
        : master.IsQuestRevisedStatusUp ? Convert.ToInt32(_questRevisedStatusModel.HaveQuestRevisedStatus(master))
        : _purse.GetInventoryItemAmount(master);

    void OnClickDecideButton()
    {
        // Worked out anew at each click, so gems bought since the dialog opened are included. A
        // shortage of gems offers the payment shop; a shortage of another currency only gives a
        // toast, and the dialog stays open.
        if (_model.CanBuy)
            Answer(ButtonMode.DECIDE);
        else if (_model.IsGem)
            ShowSimpleDialog(ShopMessages.NotEnoughGems(_model.Currency!.Name), () =>
                    ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop)
                )
                .Forget();
        else
            Utility.ShowToast($"{_model.Currency?.Name}が足りません", Object.Id);
    }
}
