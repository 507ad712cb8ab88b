using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>How many, for how much? Whoever can't pay hears it here, and may get gems first.</summary>
public sealed class BuyConfirmationDialogPresenter : BaseDialogPresenter<BuyConfirmationDialogView>
{
    const string NotEnoughGem = "NOT_ENOUGH_GEM";

    [Inject]
    readonly BuyConfirmationDialogModel _model;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    readonly GoodsPicture _picture;

    public BuyConfirmationDialogPresenter()
        : this(new GoodsPicture(BuyConfirmationDialogView.PictureSize)) { }

    BuyConfirmationDialogPresenter(GoodsPicture picture)
        : this(picture, new BuyConfirmationDialogView(picture)) { }

    BuyConfirmationDialogPresenter(GoodsPicture picture, BuyConfirmationDialogView view)
        : base(view)
    {
        _picture = picture;
        AnswerOn(view.CancelObservable, ButtonMode.CANCEL);
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = NotEnoughGem,
                TitleText = "ジェムが たりません",
                MessageText = "ジェムが たりません。\nジェムを 手に入れますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "ジェムを 見る",
                NoButtonLabel = "やめる",
            }
        );
    }

    public override void Initialize(DialogData? data)
    {
        if (_model.ShopItemDTO is not { } item)
            return;
        _picture.Show(item);
        _view.Initialize(item, _model.Currency, _model.MaxBuyCount);
        _view.SetOwned(item is { IsPack: false, RewardItemMasters: [var reward, ..] } ? CountOf(reward) : null);
        _view.SliderObservable.Subscribe(value => Change(() => _model.SetBuyCount((int)value))).AddTo(this);
        _view.MinusObservable.Subscribe(_ => Change(_model.DecreaseCount)).AddTo(this);
        _view.PlusObservable.Subscribe(_ => Change(_model.IncrementCount)).AddTo(this);
        _view.DecideObservable.Subscribe(_ => OnClickDecideButton()).AddTo(this);
        // Gems that were bought meanwhile count at once.
        Watch.Value(() => _playerDataModel.Gem).Subscribe(_ => UpdateContent()).AddTo(this);
        UpdateContent();
    }

    void Change(Action change)
    {
        change();
        UpdateContent();
    }

    void UpdateContent() =>
        _view.UpdateContent(_model.CanBuy, _model.BuyCount, _model.MaxBuyCount, _model.CurrencyItemQuantity, _model.QuantityAfter);

    /// <summary>Heroes and seals aren't counted: who has one has one.</summary>
    int CountOf(ItemMaster master) =>
        master.IsUnit ? Convert.ToInt32(_unitModel.CheckHasUnitByCode(master.KindCode))
        : master.IsSeal ? Convert.ToInt32(_sealModel.GetSealByCode(master.KindCode) is not null)
        : _itemModel.GetItemByCode(master.Code)?.Quantity ?? 0;

    void OnClickDecideButton()
    {
        if (_model.CanBuy)
            Answer(ButtonMode.DECIDE);
        else if (_model.IsGem)
            ShowSimpleDialog(GetSimpleMessageDialogData(NotEnoughGem)!, () =>
                    ShowDialog(new PaymentShopDialogData { IsBattlePass = false }, SharedDialogs.PaymentShop)
                )
                .Forget();
        else
            Utility.ShowToast($"{_model.Currency?.Name}が たりません", Object.Id);
    }
}
