/*
 * Translates one reward into calls on its card view. The main part decides the kind of card,
 * tested in the order unit, seal, item, and a unit may carry a seal as its sub part, in which case
 * the two alternate. Converted items of both parts follow in a row. Initialize adds objects to the
 * view, so call it once per instance.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.View.Gacha;
using Header = Tarvo.View.Gacha.GachaResultItemView.Header;

namespace Tarvo.Presenter.Gacha;

/// <summary>One pick: the unit or seal, its badge, and the items that replace it if the player had enough of it.</summary>
public sealed class GachaResultItemPresenter : BasePresenter
{
    /// <summary>
    /// Index of the last halo in the view's list.
    /// </summary>
    const int HeadHalo = 3;
    const int UsualLimitBreaks = 4;

    [Inject]
    readonly SealModel _sealModel;

    readonly GachaResultItemView _view = new();

    public GachaResultItemPresenter() => _view.Object.Add(this);

    public void Initialize(RewardItem2DTO rewardItem)
    {
        var (main, sub) = (rewardItem.MainIcon, rewardItem.SubIcon);
        if (main.UnitMaster is { } unit)
        {
            ApplyUnit(main, unit);
            if (sub?.SealMaster is { } own)
            {
                // The card keeps the unit's foil, but the seal's halo is lit in addition to the
                // unit's. Blinking starts after both captions and badges are set.
                ApplySeal(sub, own);
                _view.StartBlink();
            }
        }
        else if (main.SealMaster is { } seal)
        {
            _view.SetFoil((Rarity)seal.Rarity);
            ApplySeal(main, seal);
        }
        else if (main.ItemMaster is { } item)
        {
            _view.CreateMainItem().Initialize(item.AssetName, main.Quantity, false);
            _view.SetItemCaption(item.Name);
        }
        foreach (var item in main.ExchangeItems.Concat(sub?.ExchangeItems ?? []))
            ApplyItem(item);
    }

    void ApplyUnit(RewardItemPartDTO part, UnitMaster unitMaster)
    {
        _view.CreateUnitSD(unitMaster.SDName).Forget();
        // Rarities 1, 2 and 3 give halos 0, 1 and 2; a head gets its own, whatever its rarity.
        _view.SetHalo(unitMaster.Category == UnitEnum.CATEGORY.Head ? HeadHalo : unitMaster.Rarity - 1);
        _view.SetFoil(
            unitMaster.Rarity switch
            {
                >= 3 => Rarity.UR,
                2 => Rarity.SR,
                _ => Rarity.R,
            }
        );
        _view.SetUnitCaption(unitMaster.Name, unitMaster.Rarity);
        if (part.IsNew)
            _view.SetHeaderUnitImage(Header.New);
    }

    void ApplySeal(RewardItemPartDTO part, SealMaster sealMaster)
    {
        var icon = _view.CreateSealIcon();
        icon.Initialize();
        icon.SetData(sealMaster, isUnknown: false);
        _view.SetHalo(Math.Max(0, sealMaster.Rarity - 1));
        _view.SetSealCaption(sealMaster.Name, sealMaster.Rarity);
        _view.SetHeaderSealImage(HeaderOf(part, sealMaster));
    }

    /// <summary>
    /// The order of the tests matters. If the owned seal has 10 status entries, counts up to 4 give
    /// LimitBreak, 5 to 9 give ExBreak, and 10 or more give OverLimit. A seal that is neither new
    /// nor found in the model also gives OverLimit.
    /// </summary>
    Header HeaderOf(RewardItemPartDTO part, SealMaster sealMaster)
    {
        if (part.IsNew)
            return Header.New;
        if (_sealModel.GetSealByCode(sealMaster.Code) is not { } owned)
            return Header.OverLimit;
        return part.LimitBreakCount <= UsualLimitBreaks ? Header.LimitBreak
            : part.LimitBreakCount < owned.SealLimitBreakStatusMasters.Count ? Header.ExBreak
            : Header.OverLimit;
    }

    void ApplyItem(RewardItemConvertedDTO convertedItem)
    {
        // The icon gets 0 as its amount because the view writes the real one beside it.
        if (convertedItem.ItemMaster is { } item)
            _view.CreateItemIcon(convertedItem.ItemAmount).Initialize(item.AlphaAssetName, 0, false);
    }
}
