using Tarvo.Core.Component;

namespace Tarvo.View;

/// <summary>A list of fixed size in a dialog. Its cells are reused as it scrolls.</summary>
public sealed class ContentListViewView : BaseView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);

    public ContentListViewView(float width, float height)
    {
        _infiniteScroll.Place.Stretch();
        this.Put(_infiniteScroll).Sized(width, height);
    }

    /// <summary>Creates as many cells as it takes to cover the list.</summary>
    public void CreateQuestGroupCells(ObjectTemplate contentPrefab, Action<SceneObject> setUp) =>
        _infiniteScroll.Fill(contentPrefab, setUp);

    public void UpdateItemData(IReadOnlyList<IListViewContentData> data) => _infiniteScroll.UpdateItemData(data);

    public void MoveAt(int index) => _infiniteScroll.MoveAt(index);
}
