namespace Tarvo.Data.Master;

/// <summary>The bonuses that an event gives for a period.</summary>
public sealed class EventEffectGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string EventCode { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}

/// <summary>What owning a unit gives during an event.</summary>
public sealed class EventEffectUnitMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string EffectGroupCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string BattleEffectTableCode { get; init; } = "";
    public string DropEffectTableCode { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";

    public bool IsBattleEffect => BattleEffectTableCode.Length > 0;

    public bool IsDropEffect => DropEffectTableCode.Length > 0;
}

/// <summary>What owning a seal gives during an event.</summary>
public sealed class EventEffectSealMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string EffectGroupCode { get; init; } = "";
    public string SealCode { get; init; } = "";
    public string DropEffectTableCode { get; init; } = "";
    public string BattleEffectTableCode { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";

    public bool IsBattleEffect => BattleEffectTableCode.Length > 0;

    public bool IsDropEffect => DropEffectTableCode.Length > 0;
}

/// <summary>A set of items that an effect applies to.</summary>
public sealed class EventEffectTargetItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}

/// <summary>A set of quest groups that an effect applies to.</summary>
public sealed class EventEffectTargetQuestGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}

/// <summary>One item of a set.</summary>
public sealed class EventEffectItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
}

/// <summary>One quest group of a set.</summary>
public sealed class EventEffectQuestGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
}
