/*
 * Carries out an exchange, from the tap on an offer to its result. OnClickExchange shows the
 * confirmation, then a warning if WarningOf has one, and hands Trade to the last question as the
 * action to do. The answer of the trade decides between a small dialog, for items only, and the
 * result scene. Points and counts are read from the models when they are needed, so each step
 * works with the present values.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Presenter.Gacha;

/// <summary>The part that makes an exchange: asks again, warns if it would be a waste, and shows the result.</summary>
partial class PointExchangeDialogPresenter
{
    /// <summary>
    /// AddWarnings stores each message under one of these names, and WarningOf asks for it by the
    /// same name, so a new case needs a change in both.
    /// </summary>
    const string MaxUnit = "MAX_UNIT";
    const string MaxSeal = "MAX_SEAL";
    const string MaxUnitSeal = "MAX_UNIT_SEAL";

    static readonly ObjectTemplate _confirmDialogPrefab = ObjectTemplate.Of<PointExchangeConfirmDialogPresenter>();
    static readonly ObjectTemplate _exchangeItemResultDialogPrefab = ObjectTemplate.Of<ExchangeItemResultDialogPresenter>();

    [Inject]
    readonly GachaResultSceneModel _gachaResultSceneModel;

    [Inject]
    readonly GrowthLimits _growthLimits;

    /// <summary>
    /// Has to run before WarningOf looks a message up, so the constructor calls it.
    /// </summary>
    void AddWarnings()
    {
        foreach (
            var (key, what) in (ReadOnlySpan<(string, string)>)
                [
                    (MaxUnit, "このユニットの奥義に使う分は、もう足りています。"),
                    (MaxSeal, "このシールの限界突破に使う分は、もう足りています。"),
                    (MaxUnitSeal, "奥義と限界突破に使う分は、もう足りています。"),
                ]
        )
            _simpleMessageDialogDataList.Add(
                new()
                {
                    DataUniqueName = key,
                    TitleText = "注意",
                    MessageText = what + "\nそれでも交換しますか？",
                    Buttons = ButtonMode.BUNDLE_YES_NO,
                    YesButtonLabel = "交換する",
                    NoButtonLabel = "やめる",
                }
            );
    }

    /// <summary>
    /// The seal is null for a unit offered without one.
    /// </summary>
    GachaExchangeConfirmDialogData ConfirmOf(GachaCeilingItemMaster offer, UnitMaster unit, SealMaster? seal)
    {
        var data = ConfirmOf(offer);
        (data.UnitMaster, data.SealMaster) = (unit, seal);
        return data;
    }

    GachaExchangeConfirmDialogData ConfirmOf(GachaCeilingItemMaster offer, ItemMaster item, int rewardAmount)
    {
        var data = ConfirmOf(offer);
        (data.ItemMaster, data.RewardAmount) = (item, rewardAmount);
        return data;
    }

    /// <summary>
    /// Reads the count and the points anew on each call, so the confirmation shows the values at
    /// the tap and not those from when the list was made.
    /// </summary>
    GachaExchangeConfirmDialogData ConfirmOf(GachaCeilingItemMaster offer) =>
        new()
        {
            CeilingItemMaster = offer,
            ExchangeCount = GetExchangeCount(offer.Code),
            InventoryPoint = GetCurrentInventoryPoint(),
            EndTime = _gachaSceneModel.CurrentGachaMaster?.EndAt,
            GachaMaster = _data.GachaMaster,
        };

    async Task OnClickExchange(GachaExchangeConfirmDialogData data)
    {
        // Set only by Trade. If the player refuses either question it stays null, and the method
        // ends without showing a result.
        GachaResultDTOs? result = null;
        // The waste is checked only after the first question is accepted. Without a warning Trade
        // follows at once; with one, it waits for the second answer.
        await AskAndDo(_dialogManager.Show(data, _confirmDialogPrefab), () =>
            WarningOf(data.CeilingItemMaster) is { } warning ? AskAndDo(warning, Trade) : Trade()
        );
        if (result is null)
            return;
        // The small dialog needs a result of items only with at least one pick, and shows the
        // first. A result with a unit, without picks or without CeilingResults goes to the result
        // scene.
        if (result.CeilingResults is { HasItemsOnly: true, Picks: [var first, ..] })
            ShowItem(first.MainIcon);
        else
            LoadScene(SceneCodes.GachaResult, addHistory: false);

        async Task Trade()
        {
            // Gives the result scene's model its gacha before LoadScene can open that scene.
            _gachaResultSceneModel.SetGachaConfirmDialogData(new GachaLotConfirmDialogData { GachaMaster = _data.GachaMaster });
            // Sends the points as they are now, not data.InventoryPoint, which dates from the tap.
            result = await _gachaModel.PointTrade(_data.GachaMaster.Code, data.CeilingItemMaster.Code, GetCurrentInventoryPoint());
        }
    }

    void ShowItem(RewardItemPartDTO icon)
    {
        if (icon.ItemMaster is { } item)
            ShowDialog(
                new ExchangeItemResultDialogData { ItemMaster = item, Amount = icon.Quantity },
                _exchangeItemResultDialogPrefab,
                callBack: ExchangeItem
            );
    }

    /// <summary>The new item may be a ticket that makes another gacha available.</summary>
    void ExchangeItem()
    {
        // Refreshed before the list, since CheckGachaAvailable answers from this stored data and
        // would otherwise still judge by the state before the exchange.
        _gachaSceneModel.UpdateAvailableJudgeGachaDic();
        Object.Scene?.FindAny<GachaTabPresenter>()?.UpdateScrollView();
    }

    /// <summary>Returns the question before an exchange that is a waste, since the unit or seal is at its limit; otherwise null.</summary>
    SimpleMessageDialogData? WarningOf(GachaCeilingItemMaster offer) =>
        (_growthLimits.IsUnitMaxSpecialAbility(offer.Rewards), _growthLimits.IsSealMaxLimitBreak(offer.Rewards)) switch
        {
            (true, true) => GetSimpleMessageDialogData(MaxUnitSeal),
            (true, false) => GetSimpleMessageDialogData(MaxUnit),
            (false, true) => GetSimpleMessageDialogData(MaxSeal),
            _ => null,
        };
}
