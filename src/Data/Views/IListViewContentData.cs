namespace Tarvo.Data;

/// <summary>The content of a list cell.</summary>
public interface IListViewContentData;
