using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>All that was granted at once.</summary>
public class RewardItemListDialogData : DialogData
{
    public GemDTO RewardGem { get; set; } = new();
    public PlayerDTO RewardPlayer { get; set; } = new();
    public IReadOnlyList<IconFrameDTO> IconFrames { get; set; } = [];
    public IReadOnlyList<StoryDTO> Stories { get; set; } = [];
    public IReadOnlyList<StampDTO> Stamps { get; set; } = [];
    public IReadOnlyList<LogoDTO> Logos { get; set; } = [];
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds { get; set; } = [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds { get; set; } = [];
    public IReadOnlyList<RewardItem2DTO> RewardItems { get; set; } = [];

    /// <summary>Kinds of items that a campaign marks with its colour.</summary>
    public IReadOnlySet<int>? CampaignTargetItemKindSet { get; set; }
    public SKColorF CampaignColor { get; set; }
    public bool IsHideStaminaIcon { get; set; }
}

/// <summary>The rewards of an item gacha, opened one after another on a plate.</summary>
public sealed class ItemGachaRewardDialogData : RewardItemListDialogData
{
    /// <summary>Empty where there is no plate.</summary>
    public string PlateAssetName { get; set; } = "";
}

/// <summary>Points and things that were exchanged for what a draw gave too often.</summary>
public sealed class ExchangeRewardDialogData : DialogData
{
    public IReadOnlyList<CeilingPointRewardData> PointRewardItems { get; set; } = [];
    public IReadOnlyList<RewardItem2DTO> ExchangeRewardItems { get; set; } = [];
    public string Title { get; set; } = "";
    public string SubTitle { get; set; } = "";

    public sealed class CeilingPointRewardData
    {
        public required ItemDTO Item { get; set; }
        public int Point { get; set; }
    }
}

/// <summary>Items only.</summary>
public sealed class OnlyItemRewardDialogData : DialogData
{
    public IReadOnlyList<ItemDTO> RewardItems { get; set; } = [];
    public string Title { get; set; } = "";
    public string SubTitle { get; set; } = "";
}

/// <summary>A unit or seal that the player gets for the first time.</summary>
public sealed class NewItemOverlayData : DialogData
{
    public NewItemOverlayData(RewardItem2DTO item, bool skippable)
    {
        UnitMaster = item.MainIcon.UnitMaster;
        SealMaster = UnitMaster is null ? item.MainIcon.SealMaster : item.SubIcon?.SealMaster;
        IsNew = item.MainIcon.IsNew;
        IsSkippable = skippable;
    }

    /// <summary>The seal itself, or the one that came with the unit.</summary>
    public SealMaster? SealMaster { get; set; }
    public UnitMaster? UnitMaster { get; set; }
    public bool IsNew { get; set; }
    public bool IsTutorial { get; set; }
    public bool IsSkippable { get; set; }
}

/// <summary>The player has reached a new level.</summary>
public sealed class PlayerRankupModalData : DialogData
{
    public required PlayerDTO NowPlayer { get; set; }

    /// <summary>What was added.</summary>
    public required PlayerDTO RewardPlayer { get; set; }
    public IReadOnlyList<PlayerLevelStatusMaster> Masters { get; set; } = [];
    public int MaxStamina { get; set; }
    public int AddStaminaByLevelUp { get; set; }
}

public sealed class TitleRewardDialogData : DialogData
{
    public required TitleDTO Title { get; set; }
}

/// <summary>A stamp that a seal brought at its highest level.</summary>
public sealed class SealReinforceRewardDialogData : DialogData
{
    public required StampDTO Stamp { get; set; }
}

public sealed class LoginBonusRewardItemDialogData : DialogData
{
    public ItemMaster? ItemMaster { get; private set; }
    public int ItemAmount { get; private set; }

    public void SetItemData(ItemMaster? itemMaster, int itemAmount)
    {
        ItemMaster = itemMaster;
        ItemAmount = itemAmount;
    }
}

/// <summary>What the units of a journey brought home.</summary>
public sealed class JourneyResultData : DialogData
{
    public required JourneyCompleteDTO JourneyComplete { get; set; }
    public IReadOnlyList<UnitDTO> PrevUnits { get; set; } = [];
}
