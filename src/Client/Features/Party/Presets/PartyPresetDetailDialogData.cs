/*
 * Carries a saved formation to its detail dialog, with the units keyed by squad index.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A saved formation, squad by squad.</summary>
public sealed class PartyPresetDetailDialogData : DialogData
{
    public IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>> UnitDic { get; set; } = new Dictionary<int, IReadOnlyList<UnitDTO>>();
    public required PartyPresetDTO PartyPreset { get; set; }
}
