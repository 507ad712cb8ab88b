using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Pages that explain something new, in the order in which they were added.</summary>
public sealed class TipsDialogData : DialogData
{
    readonly List<TipsEnum.TIPS_KIND> _notOpenedTipsKinds = [];

    public IReadOnlyList<TipsEnum.TIPS_KIND> NotOpenedTipsKinds => _notOpenedTipsKinds;
    public string KindCode { get; set; } = "";

    /// <summary>Adds one kind.</summary>
    public TipsEnum.TIPS_KIND TipsKind
    {
        set => _notOpenedTipsKinds.Add(value);
    }
}
