namespace Tarvo.Model;

/// <summary>The rows of a content list, and the template of its cells.</summary>
public sealed class ContentListViewModel(ObjectTemplate contentPrefab)
{
    public ObjectTemplate ContentPrefab { get; } = contentPrefab;
    public IReadOnlyList<IListViewContentData> Contents { get; private set; } = [];

    public void SetData(IReadOnlyList<IListViewContentData> contents) => Contents = contents;
}
