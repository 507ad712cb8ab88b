using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Dialog;

/// <summary>The events to search for bonuses. The dialog shows the first one that has any.</summary>
public sealed class EventEffectDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.EventEffect;

    public IReadOnlyList<string> EventCodes { get; set; } = [];

    public void SetEventCodes(IReadOnlyList<string> eventCodes) => EventCodes = eventCodes;
}
