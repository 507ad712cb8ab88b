/*
 * Fills the list of offers for a gacha's points and keeps it current. Initialize walks through the
 * offers, AddOffer makes a unit or an item entry for each, and Follow shows its numbers, refreshes
 * them when the points are updated and connects its button. A tap on an enabled button leads to
 * OnClickExchange with newly made data, one on a disabled button to a toast with the reason.
 */
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Lists the offers for a gacha's points, one exchange at a time.</summary>
public sealed partial class PointExchangeDialogPresenter : BaseDialogPresenter<PointExchangeDialogView, GachaExchangeDialogData>
{
    /// <summary>
    /// Internal because the confirmation shows the same text for its disabled button.
    /// </summary>
    internal const string ShortageText = "交換に必要なPtが不足しています";
    const string ExchangeLimitText = "交換上限に達しています";

    [Inject]
    readonly GachaSceneModel _gachaSceneModel;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public PointExchangeDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AddWarnings();
    }

    protected override void Initialize(GachaExchangeDialogData data)
    {
        _view.Initialize(_gachaSceneModel.CurrentGachaMaster?.EndAt);
        _view.InformationButtonObservable.Subscribe(_ => OnClickInformationButton());
        // A missing list counts as empty. An offer is left out if it has no rewards or if its
        // first reward has no item master, because the first reward decides which kind of entry it
        // gets.
        foreach (var offer in _gachaSceneModel.GetGachaCeilingItemMasters(_data.GachaCeilingMaster.Code) ?? [])
            if (offer.Rewards is [var reward, ..] && _itemMasterModel.GetMasterByCode(reward.ItemCode) is { } item)
                AddOffer(offer, reward, item);
    }

    void OnClickInformationButton() => ShowDialog(NoticeOf(_data.GachaMaster), SharedDialogs.WebPage);

    /// <summary>The server's page about how the exchange works.</summary>
    internal static WebViewDialogData NoticeOf(GachaMaster gacha) =>
        new() { Title = "ポイント交換について", Url = "/pages/gachas/ceiling_notification?gacha_code=" + Uri.EscapeDataString(gacha.Code) };

    void AddOffer(GachaCeilingItemMaster offer, GachaCeilingItemRewardMaster reward, ItemMaster item)
    {
        // A unit item without a unit master falls through to the plain item entry, so the offer is
        // still listed.
        if (item.IsUnit && _unitMasterModel.GetUnitMaster(item.KindCode) is { } unit)
        {
            // The seal comes from the second reward: an offer of a unit and a seal gives the seal,
            // one of a unit alone gives null. The count is checked first because Rewards[1] would
            // throw on a single reward.
            var seal =
                offer.Rewards.Count > 1 && _itemMasterModel.GetMasterByCode(offer.Rewards[1].ItemCode) is { } second
                    ? _sealMasterModel.GetSealMaster(second.KindCode)
                    : null;
            var entry = _view.AddScrollCharacter();
            Follow(
                offer,
                (points, count) => entry.Initialize(offer, unit, seal, points, count),
                entry.ExchangeButtonObservable,
                entry.ExchangeButtonNotInteractableObservable,
                () => ConfirmOf(offer, unit, seal)
            );
        }
        else
        {
            var entry = _view.AddScrollItem();
            Follow(
                offer,
                (points, count) => entry.Initialize(offer, item, reward.ItemAmount, points, count),
                entry.ExchangeButtonObservable,
                entry.ExchangeButtonNotInteractableObservable,
                () => ConfirmOf(offer, item, reward.ItemAmount)
            );
        }
    }

    /// <summary>Keeps the entry up to date, also after an exchange, and handles its button.</summary>
    void Follow(
        GachaCeilingItemMaster offer,
        Action<int, int> show,
        Observable<Unit> clicks,
        Observable<Unit> vainClicks,
        Func<GachaExchangeConfirmDialogData> confirm
    )
    {
        // Fills in the entry at once, so it has numbers before the first update arrives.
        Show();
        // This stream belongs to the model and not to the entry, so AddTo ends the subscription
        // together with the dialog. Without it, an update could still reach the entry of a closed
        // dialog.
        _gachaModel.OnUpdateGachaCeiling.Subscribe(_ => Show()).AddTo(this);
        // Calls confirm at each tap, so every confirmation gets its own data with the present
        // points and count.
        clicks.Subscribe(_ => OnClickExchange(confirm()).Forget());
        vainClicks.Subscribe(_ => ShowToast(offer));

        // Looks the points up by the offer's own ceiling code. A player without a record has 0
        // points.
        void Show() => show(_gachaModel.GetGachaCeiling(offer.GachaCeilingCode)?.Point ?? 0, GetExchangeCount(offer.Code));
    }

    /// <summary>
    /// An offer that was never exchanged has no record and counts as 0.
    /// </summary>
    int GetExchangeCount(string code) => _gachaSceneModel.GetGachaCeilingItem(code)?.Count ?? 0;

    /// <summary>
    /// Goes by the gacha selected in the scene model; without a selection or a record it is 0.
    /// </summary>
    int GetCurrentInventoryPoint() => _gachaSceneModel.GetCurrentGachaCeiling()?.Point ?? 0;

    void ShowToast(GachaCeilingItemMaster offer)
    {
        // The limit goes before the price: with a limit of 3, 3 exchanges made and too few points,
        // the toast names the limit. A limit of 0 can't be reached.
        var isAtLimit = offer.ExchangeLimit != 0 && GetExchangeCount(offer.Code) >= offer.ExchangeLimit;
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                new ToastModel
                {
                    Title = "Shortage",
                    Description = isAtLimit ? ExchangeLimitText : ShortageText,
                    CallObjectID = 0,
                },
            ]
        );
    }
}
