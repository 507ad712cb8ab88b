using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A battle that begins: its server, the player's party and all enemies.</summary>
public sealed class BattleStartDTO : Record
{
    public BattleDTO Battle { get; init; } = new();
    public BattlePartyDTO BattleParty { get; init; } = new();
    public IReadOnlyList<BattleEnemyUnitDTO> Enemies { get; init; } = [];
}

/// <summary>The battle and where it is fought.</summary>
public sealed class BattleDTO : Record
{
    /// <summary>Where the battle server says that a battle stands.</summary>
    public enum BattleModeKind
    {
        ERROR = -1,
        BEFORE_START = 0,
        IN_BATTLE = 1,
        FINALIZING = 3,
        FINISHED = 10,
        NOW_CALLING = 9999,
    }

    public long Id { get; init; }
    public float InitialSealPower { get; init; }
    public string QuestCode { get; init; } = "";
    public int MaxSealPower { get; init; }
    public int MaxSealInHand { get; init; }
    public int SealUseIntervalMsec { get; init; }
    public int IncreaseSealPowerMsec { get; init; }
    public string WsUrl { get; init; } = "";

    /// <summary>Names the battle server, and is sent back to it.</summary>
    public int WsIndex { get; init; }
}

/// <summary>The player's side.</summary>
public sealed class BattlePartyDTO : Record
{
    public IReadOnlyList<BattlePlayerUnitDTO> BattleUnits { get; init; } = [];
    public IReadOnlyList<BattleSealDTO> BattleSeals { get; init; } = [];

    /// <summary>Battle indexes of the units listed for their special ability.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityUnitIndexes { get; set; } = [];

    /// <summary>Battle indexes of the units that wait for it.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityWaitUnitIndexes { get; set; } = [];
}

/// <summary>A seal in hand.</summary>
public sealed class BattleSealDTO : Record
{
    public int Id { get; init; }
    public int HandIndex { get; set; }
    public string SealCode { get; init; } = "";
    public int Level { get; init; }

    public SealMaster? SealMaster { get; private set; }
    public ActiveAbilityMaster? ActiveAbilityMaster { get; private set; }
    public IReadOnlyList<ActiveAbilityEffectMaster> ActiveAbilityEffectMasters { get; private set; } = [];
    public string Description => SealMaster?.Description ?? "";
    public string AbilityDescription => ActiveAbilityMaster?.Description ?? "";

    public void SetMaster(
        SealMaster? sealMaster,
        ActiveAbilityMaster? activeAbilityMaster,
        IReadOnlyList<ActiveAbilityEffectMaster> activeAbilityEffectMasters
    )
    {
        SealMaster = sealMaster;
        ActiveAbilityMaster = activeAbilityMaster;
        ActiveAbilityEffectMasters = activeAbilityEffectMasters;
    }
}
