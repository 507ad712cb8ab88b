using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A unit or seal that the player gets for the first time.</summary>
public sealed class NewItemOverlayData : DialogData
{
    public NewItemOverlayData(RewardItem2DTO item, bool skippable)
    {
        UnitMaster = item.MainIcon.UnitMaster;
        SealMaster = UnitMaster is null ? item.MainIcon.SealMaster : item.SubIcon?.SealMaster;
        IsNew = item.MainIcon.IsNew;
        IsSealNew = (UnitMaster is null ? item.MainIcon : item.SubIcon)?.IsNew == true;
        IsSkippable = skippable;
    }

    /// <summary>The seal itself, or the one that came with the unit.</summary>
    public SealMaster? SealMaster { get; set; }
    public UnitMaster? UnitMaster { get; set; }
    public bool IsNew { get; set; }

    /// <summary>Separate from <see cref="IsNew"/>, since the player may already own either the unit or its seal.</summary>
    public bool IsSealNew { get; set; }
    public bool IsTutorial { get; set; }
    public bool IsSkippable { get; set; }

    /// <summary>Whether to hide the screen behind it, which can be full of text.</summary>
    public bool HidesScreen { get; init; }
}
