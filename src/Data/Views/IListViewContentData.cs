namespace Tarvo.Data;

/// <summary>What one cell of a list shows.</summary>
public interface IListViewContentData;
