/*
 * Fills one result cell from a reward that already has its masters. Initialize sets the ribbon,
 * then uses Show for the main reward and, if there is one, the smaller second reward. Show puts
 * the reward in the first place of a pair and what it was converted to in the second. The
 * animation has to be started last, because the view blinks only those pairs whose second place
 * has been filled.
 */
using SkiaSharp;
using Tarvo.View.Shared;
using ObjectPairEnum = Tarvo.View.Shared.RewardItemBlinkView.ObjectPairEnum;

namespace Tarvo.Presenter.Shared;

/// <summary>A reward on a result screen. A duplicate alternates with the item that it became. Each cell shows one reward, once.</summary>
public sealed class RewardItemBlinkPresenter : BasePresenter
{
    readonly RewardItemBlinkView _view = new();
    /// <summary>
    /// Read while items are filled, so the longer Initialize sets it before it calls the shorter
    /// one.
    /// </summary>
    bool _isSkipResult;

    public RewardItemBlinkPresenter() => _view.Object.Add(this);

    public void Initialize(RewardItem2DTO pickItem, bool isSkipResult, bool isOverrideColor, SKColorF color)
    {
        _isSkipResult = isSkipResult;
        Initialize(pickItem, isOverrideColor, color);
    }

    /// <param name="pickItem">Must have its master rows: see <see cref="Model.RewardModel.SetMasters"/>.</param>
    /// <param name="color">The colour of the main reward's amount if a campaign has raised it.</param>
    public void Initialize(RewardItem2DTO pickItem, bool isOverrideColor = false, SKColorF color = default)
    {
        _view.SetLabel(pickItem.Kind, pickItem.Index);
        Show(pickItem.MainIcon, ObjectPairEnum.Main_0, ObjectPairEnum.Main_1, isOverrideColor ? color : null);
        // The second reward never takes the raised colour, which belongs to the main amount.
        if (pickItem.SubIcon is { } sub)
            Show(sub, ObjectPairEnum.Sub_0, ObjectPairEnum.Sub_1, null);
        _view.StartAnimation();
    }

    /// <summary>
    /// Uses the first master that is set, in the order seal, unit, item. A unit shows neither
    /// amount nor colour. Without any master both places stay empty.
    /// </summary>
    void Show(RewardItemPartDTO reward, ObjectPairEnum place, ObjectPairEnum convertedPlace, SKColorF? color)
    {
        if (reward.SealMaster is { } seal)
            SetSealToObject(_view.SetSeal(place), seal, reward.Quantity, color);
        else if (reward.UnitMaster is { } unit)
            _view.SetUnit(place).SetIconWithMaster(unit);
        else if (reward.ItemMaster is { } item)
            SetItemToObject(_view.SetItem(place), item, reward.Quantity, color);
        else
            return;
        // Without a conversion, or if the first converted item has no master, the second place
        // stays empty and the pair does not blink.
        if (reward.ExchangeItems is not [{ ItemMaster: { } became } first, ..])
            return;
        // Items and units use the amount of the first entry alone. A seal has one entry for each
        // copy, so entries of 10 A, 10 A and 5 B show 20 A.
        var amount = reward.SealMaster is null ? first.ItemAmount : CountExchangeItemAmount(first, reward.ExchangeItems);
        SetItemToObject(_view.SetItem(convertedPlace), became, amount, null);
    }

    static void SetSealToObject(SealIconPresenter icon, SealMaster sealMaster, int quantity, SKColorF? color)
    {
        icon.Initialize();
        icon.SetData(sealMaster, isUnknown: false);
        icon.SetAmount(quantity);
        if (color is { } raised)
            icon.SetAmountColor(raised);
    }

    void SetItemToObject(ItemIconPresenter icon, ItemMaster itemMaster, int quantity, SKColorF? color)
    {
        // Comes before Initialize, so the icon is already set up for a skipped result when it gets
        // its data.
        if (_isSkipResult)
            icon.SetUpForSkipResult();
        icon.Initialize(new ItemDTO(itemMaster) { Quantity = quantity }, quantity, raycastTarget: true);
        if (color is { } raised)
            icon.SetNumTextColorByColorTag((SKColor)raised);
    }

    /// <summary>Adds up the amounts, since each copy of a seal is converted separately.</summary>
    static int CountExchangeItemAmount(RewardItemConvertedDTO target, IEnumerable<RewardItemConvertedDTO> exchangeItems) =>
        exchangeItems.Where(item => item.ItemCode == target.ItemCode).Sum(static item => item.ItemAmount);
}
