namespace Tarvo.Model.SealPictorialBook;

/// <summary>A volume of the album in its original layout, or the seals without a volume.</summary>
public sealed class ThreeDeadLockDataBinder
{
    /// <summary>0 for seals without a volume.</summary>
    public int Volume { get; init; }

    /// <summary>Counts from 0. The turn <see cref="EndTurnNum"/> is included.</summary>
    public int StartTurnNum { get; init; }
    public int EndTurnNum => StartTurnNum + (Lines.Count + SceneModel.LINE_CONTENT_NUM - 1) / SceneModel.LINE_CONTENT_NUM - 1;
    public bool IsExtra { get; init; }

    /// <summary>Cells by their column. If a row is longer than a line, its columns continue on the next one.</summary>
    public List<OrderedDictionary<int, SealCell>> Lines { get; } = [];
}
