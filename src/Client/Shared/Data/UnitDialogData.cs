using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>Another star for a unit.</summary>
public sealed class AttainmentUpDialogData : DialogData
{
    public required UnitDTO TargetUnit { get; set; }
    public required ItemDTO TargetItem { get; set; }
}

public sealed class UnitAttainmentDialogData : DialogData
{
    public string UnitCode { get; private set; } = "";

    public void SetUnitCode(string unitCode) => UnitCode = unitCode;
}

/// <summary>The bond with a unit has grown.</summary>
public sealed class UnitImpressionLevelUpDialogData(UnitDTO selectedUnit, bool directionWitLevel) : DialogData
{
    public UnitDTO SelectedUnit { get; } = selectedUnit;

    /// <summary>Shows the new level, too.</summary>
    public bool DirectionWitLevel { get; } = directionWitLevel;
}

public sealed class PerkListDialogData : DialogData
{
    public IReadOnlyList<string> PerkAbilityCodes { get; set; } = [];
    public Action? OnClickPerkTransitionButtonCallback { get; set; }
}

public sealed class PerkReDrawDialogData : DialogData
{
    public required PerkLevelDTO PerkGrantLevelData { get; set; }
}

public sealed class PerkSelectConfirmDialogData : DialogData
{
    public required PassiveAbilityMaster PassiveAbilityMaster { get; set; }
}

public sealed class PerkSelectDialogData : DialogData
{
    public required PerkGrantUnitDTO PerkGrantUnitData { get; set; }
    public int TargetLevel { get; set; }
}

/// <summary>The perks that an item can bring.</summary>
public sealed class PerkTableItemDetailDialogData : DialogData
{
    public required ItemDTO PerkTableItem { get; set; }
}

/// <summary>A stored party, squad by squad.</summary>
public sealed class PartyPresetDetailDialogData : DialogData
{
    public IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>> UnitDic { get; set; } = new Dictionary<int, IReadOnlyList<UnitDTO>>();
    public required PartyPresetDTO PartyPreset { get; set; }
}

/// <summary>Copies of a seal, spent to raise its limit.</summary>
public sealed class SealReinforceLimitBreakConfirmDialogData : DialogData
{
    public required SealDTO TargetSeal { get; set; }
    public int LimitBreakCount { get; set; }
    public int PlayerMasterSealCount { get; set; } = 100;
}

public sealed class CollectionBonusDialogData : DialogData
{
    public required CollectionBookDTO CollectionBook { get; set; }
    public IReadOnlyList<MissionDTO> CollectionMissions { get; set; } = [];
}

public sealed class CollectionBonusMissionDialogData : DialogData
{
    public required MissionDTO CollectionMission { get; set; }
}

/// <summary>The filter or the sort order of a list.</summary>
public sealed class FilterDialogData : DialogData
{
    public bool IsThreeDeadlockSortTargetCategory { get; set; }
    public bool IsPictorialBook { get; set; }
    public Action? ShowThreeDeadlockToast { get; set; }

    /// <summary>Opens on the filter; otherwise on the sort order.</summary>
    public bool IsFilter { get; set; }
    public bool IsProfile { get; set; }
}
