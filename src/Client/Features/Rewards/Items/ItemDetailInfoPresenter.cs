/*
 * Works out how many of an item the player has and shows it beside the icon and name. The number
 * comes from the model in charge of the item's kind, and the quantity in the DTO counts only when
 * no other rule applies. Kinds without a meaningful amount show the name alone.
 */
using Tarvo.Model;
using Tarvo.View.Shared;
using KIND = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Presenter.Shared;

/// <summary>An item with its name, how many the player has and, if requested, how many are needed.</summary>
public sealed class ItemDetailInfoPresenter : BasePresenter
{
    /// <summary>These have no amount, since they take effect when the player receives them.</summary>
    static readonly KIND[] REQUIRED_CONDITIONAL_DISPLAY_KINDS =
    [
        KIND.PlayerExp,
        KIND.PerkExp,
        KIND.JourneyPerkExp,
        KIND.BattlePassExpDaily,
        KIND.BattlePassExpWeekly,
        KIND.BattlePassExpMonthly,
        KIND.PaidBattlePassTicket,
        KIND.Subscription,
        KIND.Story,
    ];

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemDetailInfoView _view;

    public ItemDetailInfoPresenter()
    {
        _view = new(_itemIconPresenter.Sized(ItemDetailInfoView.IconSize, ItemDetailInfoView.IconSize));
        _view.Object.Add(this);
    }

    public void Initialize(ItemDTO dto, int requireAmount)
    {
        _itemIconPresenter.Initialize(dto, raycastTarget: false);
        // Here a required amount is hidden too, even if it is not 0.
        if (REQUIRED_CONDITIONAL_DISPLAY_KINDS.Contains(dto.ItemMaster.Kind))
            _view.InitializeByKind(dto.ItemMaster.Name, 0, requireAmount, showCurrentAmount: false, showRequireAmount: false);
        else
            _view.Initialize(dto.ItemMaster.Name, GetCurrentAmount(dto), requireAmount);
    }

    /// <summary>
    /// Things that can be owned only once are looked up by KindCode and give 1 or 0, so a unit's
    /// DTO with a quantity of 3 still shows 1 if the player has that unit.
    /// </summary>
    int GetCurrentAmount(ItemDTO item)
    {
        var master = item.ItemMaster;
        var code = master.KindCode;
        // The first matching arm wins. IsQuestRevisedStatusUp is therefore asked only for kinds
        // not named above it, and item.Quantity is the last resort. Gems and stamina are read from
        // the purse, where a negative amount such as -5 shows as 0.
        return master.Kind switch
        {
            KIND.Unit => One(_unitModel.Units.Any(unit => unit.UnitCode == code)),
            KIND.Seal => One(_sealModel.GetSealByCode(code) is not null),
            KIND.HomeBackground => One(_homeModel.HomeBackgrounds.Any(background => background.HomeBackgroundCode == code)),
            KIND.ProfileBackground => One(_profileModel.ProfileBackgrounds.Any(background => background.ProfileBackgroundCode == code)),
            KIND.Logo => One(_profileModel.Logos.Any(logo => logo.LogoCode == code)),
            KIND.Title => One(_profileModel.Titles.Any(title => title.TitleCode == code)),
            KIND.IconFrame => One(_profileModel.IconFrames.Any(frame => frame.IconFrameCode == code)),
            KIND.Stamp => 1,
            KIND.EmblemClearCount => _profileModel.Profile.EmblemPoint,
            KIND.PaidGem or KIND.FreeGem or KIND.Stamina => Math.Max(0, _purse.GetInventoryItemAmount(master)),
            _ when master.IsQuestRevisedStatusUp => One(_questRevisedStatusModel.HaveQuestRevisedStatus(master)),
            _ => item.Quantity,
        };
    }

    static int One(bool isOwned) => isOwned ? 1 : 0;
}
