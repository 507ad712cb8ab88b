using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A link with the tags that it asks for, one for each of its rows.</summary>
public sealed class LinkEffectDetailDialogData : DialogData
{
    public required PassiveAbilityMaster PassiveAbilityMaster { get; init; }
    public required IReadOnlyDictionary<string, PassiveAbilityTagMaster> PassiveAbilityTagMasterDic { get; init; }
    public required IReadOnlyList<TagMaster?> RequireTagMasters { get; init; }
}
