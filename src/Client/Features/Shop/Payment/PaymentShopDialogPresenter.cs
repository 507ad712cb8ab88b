/*
 * Runs the money shop dialog from opening to answer. Initialize wires the close events and starts
 * Open, which waits a frame, insists on a registered birthday, subscribes to the model and the
 * purchase flow, and only then initialises the model. A successful result starts the purchase
 * flow's own initialisation, whose sellable codes come back to OnAfterInitializedIAP and are
 * matched with the server's list to fill the view. The battle pass code kept in the injected model
 * selects the kind of shop and is cleared when the wait for a button ends.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;
using PAYMENT_KIND = Tarvo.Data.Enum.Shared.PaymentShopEnum.PAYMENT_KIND;

namespace Tarvo.Presenter.Shop;

/// <summary>The shop for real money. Asks for the player's age, gets the server's list, and shows what the store can sell of it.</summary>
public sealed class PaymentShopDialogPresenter : BaseDialogPresenter<PaymentShopDialogView, PaymentShopDialogData>
{
    const string APP_PAY_DIALOG_DATA_KEY = "CONFIRM_TRANSITION_APP_PAY";

    [Inject]
    readonly PaymentShopDialogModel _model;

    [Inject]
    readonly AgeConfirmationDialogModel _ageConfirmationDialogModel;

    [Inject]
    readonly IAPManager _iapManager;

    [Inject]
    readonly PaymentPurchaseFlow _purchaseFlow;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    protected override void Initialize(PaymentShopDialogData data)
    {
        // Comes before SetTitle, because the view chooses its layout from the model's
        // IsBattlePass.
        _model.SetBattlePass(data.IsBattlePass ? data.BattlePassCode : null);
        _view.SetTitle(_model.IsBattlePass);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _purchaseFlow.CloseObservable.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        Open().Forget();
    }

    public override async Task<ButtonMode> WaitButton()
    {
        try
        {
            return await base.WaitButton();
        }
        finally
        {
            // Clears the pass code even when the wait throws, so that it doesn't stay in the model
            // after this dialog.
            _model.SetBattlePass("");
        }
    }

    protected override void OnDestroyed()
    {
        // The tap guard raised in InitializeIAP is also lowered here, so that closing the dialog
        // in the middle of an initialisation doesn't leave it up.
        _iapManager.ResetPurchasing();
        _iapManager.HideTapGuard();
    }

    async Task Open()
    {
        // The dialog is registered as open from the next frame on. Whatever opens after that is above it.
        await Wait.NextFrame(Gone);
        // Without a registered birthday the dialog answers CLOSE before it subscribes to anything
        // or initialises the model.
        if (!await ShowBirthDaySetting())
        {
            Answer(ButtonMode.CLOSE);
            return;
        }
        // Held until this method ends, so loading covers the whole model initialisation and is
        // released even if that throws.
        using var hold = HoldLoading();
        // The subscriptions come before _model.Initialize, because its result arrives through
        // them. A later UpdateContentCommand repeats only the IAP step, not the loading of the
        // banner.
        _model.InitializedCommand.Subscribe(OnInitializedModel).AddTo(this);
        _model.UpdateContentCommand.Subscribe(InitializeIAP).AddTo(this);
        _purchaseFlow.SellableObservable.Subscribe(OnAfterInitializedIAP).AddTo(this);
        _view.AppPayTransitionButtonObservable.Subscribe(_ => OnClickAppPayTransitionButton());
        _view.CurrencyHeader.Initialize(_model);
        // OfType drops a master that is null, so the header gets two currencies at most.
        _view.CurrencyHeader.SetCurrencyMasters([
            .. new[] { _itemMasterModel.PayedGemItemMaster, _itemMasterModel.FreeGemItemMaster }.OfType<ItemMaster>(),
        ]);
        _view.Fill(cell =>
        {
            cell.ClickItemObservable.Subscribe(dto => _purchaseFlow.OnClickItem(dto, Gone).Forget());
            cell.GrayCoverObservable.Subscribe(OnClickGrayCover);
        });
        await _model.Initialize();
    }

    async Task<bool> ShowBirthDaySetting()
    {
        // The result is read from the model after the dialog and not taken from its button, so
        // leaving without registering gives false.
        if (!_model.RegisterBirthday)
            await ShowDialogAsync(new(), ObjectTemplate.Of<AgeConfirmationDialogPresenter>(), () =>
            {
                _model.AgeVerification(_ageConfirmationDialogModel.Year, _ageConfirmationDialogModel.Month);
                Utility.ShowToast("生まれた年と月を登録しました", Object.Id);
            });
        return _model.RegisterBirthday;
    }

    void OnInitializedModel(bool success)
    {
        InitializeIAP(success);
        ShowAppPayButton().Forget();
    }

    void InitializeIAP(bool success)
    {
        if (!success)
            return;
        // The guard goes up before the purchase flow starts. After a failed result neither
        // happens.
        _iapManager.ShowTapGuard(true);
        _purchaseFlow.InitializeIAP();
    }

    /// <summary>
    /// Runs for each list of codes that the purchase flow reports as sellable. Example: A, B and C
    /// are in their sales period and the store reports A and C, but C is first-time-only and sold
    /// out. The badges then get A and C, while the list shows only A.
    /// </summary>
    void OnAfterInitializedIAP(IReadOnlyList<string> paymentCodes)
    {
        var (shop, now) = (_model.PaymentShopModel, ServerTime.Now);
        var onSale = _model.IsBattlePass
            ? shop.GetDuringSalesPeriodPaymentMasterByCurrentTime(now)
            : shop.GetDuringSalesPeriodPaymentMasterByCurrentTimeWithPaymentKind(now, PAYMENT_KIND.NORMAL_SHOP);
        var sellable = onSale.Where(master => paymentCodes.Contains(master.Code)).ToList();
        _badgesSaveModel.ApplyPaymentShopCodes(sellable.Select(static master => master.Code));
        _view.UpdateItemData([.. sellable.Select(shop.GetPaymentDto).Where(static dto => !(dto.IsFirstTimeOnly && dto.IsSoldOut))]);
        _view.CurrencyHeader.OnUpdateItem();
    }

    void OnClickGrayCover(bool includedPossessionLimitItem) =>
        Utility.ShowToast(includedPossessionLimitItem ? "これ以上持てないものが含まれています" : "購入上限に達しています", Object.Id);

    async Task ShowAppPayButton()
    {
        // Only the first banner is used. Without one, or when its sprite comes back as null, the
        // button stays hidden as the view created it.
        if (_model.PaymentShopModel.PaymentBanners is [var banner, ..] && await BannerProxy.GetSprite(banner.AssetURL, Gone) is { } sprite)
            _view.SetAppPayButtonImage(sprite);
    }

    void OnClickAppPayTransitionButton()
    {
        // The banner is read at the time of the tap, and its page opens only from the callback of
        // the question.
        if (_model.PaymentShopModel.PaymentBanners is not [var banner, ..])
            return;
        var question = ShopMessages.Question(
            "確認",
            "ゲームの外のページをブラウザで開きます。\nよろしいですか？",
            "開く",
            APP_PAY_DIALOG_DATA_KEY
        );
        ShowSimpleDialog(question, () => BrowserTabs.OpenURL(banner.ActionAddress)).Forget();
    }
}
