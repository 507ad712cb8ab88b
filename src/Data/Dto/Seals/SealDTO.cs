using System.Collections.ObjectModel;
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A seal (collectible sticker) that the player owns, or one that is only displayed.</summary>
public sealed class SealDTO : Record
{
    public long Id { get; set; }
    public long CollectionBookId { get; set; }
    public string SealCode { get; set; } = "";
    public int Level { get; set; }

    /// <summary>The first four are normal limit breaks, and any further ones are extra.</summary>
    public int LimitBreakCount { get; set; }
    public bool IsFavorite { get; set; }

    public SealMaster SealMaster { get; private set; } = null!;

    public IReadOnlyList<SealLevelStatusMaster> SealLevelStatusMasters { get; private set; } = [];

    public IReadOnlyList<SealLimitBreakStatusMaster> SealLimitBreakStatusMasters { get; private set; } = [];

    public IReadOnlyList<SealLevelRequiredItemMaster> SealLevelRequiredItemMasters { get; private set; } = [];

    public IReadOnlyList<SealLimitBreakRequiredItemMaster> SealLimitBreakRequiredItemMasters { get; private set; } = [];

    /// <summary>The seal's ability, with one row per level.</summary>
    public IReadOnlyList<ActiveAbilityMaster> SealAbilityMasters { get; private set; } = [];

    public IReadOnlyDictionary<string, TagMaster> TagMasterDic { get; private set; } = ReadOnlyDictionary<string, TagMaster>.Empty;

    /// <summary>Whether the player owns the unit that the seal shows. The home screen then puts that unit beside it.</summary>
    public bool HasUnitSD { get; private set; }

    public SealLevelStatusMaster? NowStatusMaster => SealLevelStatusMasters.FirstOrDefault(master => master.Level == Level);

    public SealLimitBreakStatusMaster? NowLimitBreakMaster =>
        SealLimitBreakStatusMasters.FirstOrDefault(master => master.LimitBreakCount == LimitBreakCount);

    public ActiveAbilityMaster NowActiveAbilityMaster => SealAbilityMasters[Math.Min(Level, SealAbilityMasters.Count) - 1];

    /// <summary>At the last limit break, this is the current row.</summary>
    public SealLimitBreakStatusMaster NextLimitBreakMaster
    {
        get
        {
            var now = SealLimitBreakStatusMasters.ToList().FindIndex(master => master.LimitBreakCount == LimitBreakCount);
            return SealLimitBreakStatusMasters[Math.Min(now + 1, SealLimitBreakStatusMasters.Count - 1)];
        }
    }

    /// <summary>The cost of the next limit break.</summary>
    public SealLimitBreakRequiredItemMaster? NextItemLimitBreak
    {
        get
        {
            var code = NowLimitBreakMaster!.Code;
            return SealLimitBreakRequiredItemMasters.FirstOrDefault(master => master.SealLimitBreakStatusCode == code);
        }
    }

    /// <summary>The cost of the next level.</summary>
    public SealLevelRequiredItemMaster? NextItemLevelStatus
    {
        get
        {
            var code = NowStatusMaster!.Code;
            return SealLevelRequiredItemMasters.FirstOrDefault(master => master.SealLevelStatusCode == code);
        }
    }

    /// <summary>Creates a seal that the player doesn't own, at its highest level and normal limit break.</summary>
    public static SealDTO ForDummy(
        SealMaster sealMaster,
        IReadOnlyList<SealLevelStatusMaster>? levelStatusMasters,
        IReadOnlyList<SealLimitBreakStatusMaster>? limitBreakStatusMasters
    ) =>
        OtherPlayerData(
            sealMaster,
            levelStatusMasters?.Max(master => master.Level) ?? 1,
            limitBreakStatusMasters is null ? 0 : SealMaster.LIMIT_BREAK_MAX_COUNT
        );

    public static SealDTO OtherPlayerData(SealMaster sealMaster, int seal_level, int seal_limit_break_count) =>
        new()
        {
            SealCode = sealMaster.Code,
            SealMaster = sealMaster,
            Level = seal_level,
            LimitBreakCount = seal_limit_break_count,
        };

    public void SetMaster(
        SealMaster sealMaster,
        IReadOnlyList<SealLevelStatusMaster> sealLevelStatusMasters,
        IReadOnlyList<SealLimitBreakStatusMaster> sealLimitBreakStatusMasters,
        IReadOnlyList<SealLevelRequiredItemMaster> sealLevelRequiredItemMasters,
        IReadOnlyList<SealLimitBreakRequiredItemMaster> sealLimitBreakRequiredItemMasters,
        IReadOnlyList<ActiveAbilityMaster> activeAbilityMasters,
        IReadOnlyDictionary<string, TagMaster> tagMasterDic
    )
    {
        SealMaster = sealMaster;
        SealLevelStatusMasters = sealLevelStatusMasters;
        SealLimitBreakStatusMasters = sealLimitBreakStatusMasters;
        SealLevelRequiredItemMasters = sealLevelRequiredItemMasters;
        SealLimitBreakRequiredItemMasters = sealLimitBreakRequiredItemMasters;
        SealAbilityMasters = activeAbilityMasters;
        TagMasterDic = tagMasterDic;
    }

    public void SetHasUnitSD(bool hasUnitSD) => HasUnitSD = hasUnitSD;

    /// <summary>Copies everything except the id and the attached rows.</summary>
    public void Replace(SealDTO newSeal)
    {
        CollectionBookId = newSeal.CollectionBookId;
        SealCode = newSeal.SealCode;
        Level = newSeal.Level;
        LimitBreakCount = newSeal.LimitBreakCount;
        IsFavorite = newSeal.IsFavorite;
    }

    public int GetNormalLimitBreakCount() => Math.Min(LimitBreakCount, SealMaster.LIMIT_BREAK_MAX_COUNT);

    public int GetExLimitBreakCount() => Math.Max(LimitBreakCount - SealMaster.LIMIT_BREAK_MAX_COUNT, 0);
}
