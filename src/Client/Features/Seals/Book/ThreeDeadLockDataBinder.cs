namespace Tarvo.Model.SealPictorialBook;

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
