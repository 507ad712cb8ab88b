using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Model.SealPictorialBook;

/// <summary>
/// A place of the album. With a seal it shows that seal, grey unless there is a record; without one, a cover that says whether the place is
/// still to be filled.
/// </summary>
public readonly record struct SealCell(SealOrderMaster? Order, SealMaster? Master, SealDTO? Seal);

/// <summary>One volume of the album as it was laid out, or what belongs to no volume.</summary>
public sealed class ThreeDeadLockDataBinder
{
    /// <summary>0 for what belongs to no volume.</summary>
    public int Volume { get; init; }

    /// <summary>From 0, and up to the end one.</summary>
    public int StartTurnNum { get; init; }
    public int EndTurnNum => StartTurnNum + (Lines.Count + SceneModel.LINE_CONTENT_NUM - 1) / SceneModel.LINE_CONTENT_NUM - 1;
    public bool IsExtra { get; init; }

    /// <summary>Cells by their column, which counts on from line to line where a row is longer than a line.</summary>
    public List<OrderedDictionary<int, SealCell>> Lines { get; } = [];
}
