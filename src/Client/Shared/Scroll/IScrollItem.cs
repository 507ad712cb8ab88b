namespace Tarvo.Interface;

/// <summary>A cell of a recycling list.</summary>
public interface IScrollItem
{
    /// <summary>Shows a data item. Called for every visible cell whenever the list moves, so the same item again must be cheap.</summary>
    void UpdateItem(object itemData, int index);
}
