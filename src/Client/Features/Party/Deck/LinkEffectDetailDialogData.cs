using Mirel.MVRP.Data;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A link with the tags that it asks for, one for each of its rows.</summary>
public sealed class LinkEffectDetailDialogData : DialogData
{
    public required PassiveAbilityMaster PassiveAbilityMaster { get; init; }
    public IReadOnlyList<PassiveAbilityTagMaster> PassiveAbilityTagMasters { get; init; } = [];
    public IReadOnlyList<TagMaster?> RequireTagMasters { get; init; } = [];

    /// <summary>Such as "[海 × 2, 夜 × 1]".</summary>
    public string RequiredTagText =>
        $"[{string.Join(", ", PassiveAbilityTagMasters.Zip(RequireTagMasters, static (row, tag) => $"{tag?.Name} × {row.RequireNum}"))}]";
}
