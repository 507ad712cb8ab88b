namespace Tarvo.View;

/// <summary>The bar along the upper edge: the screen's title on the left, stamina and gems on the right, and room between them.</summary>
public sealed class ShareHeaderView : BaseView
{
    readonly SceneObject _contentParent = new("Contents");
    readonly List<SceneObject> _addContents = [];

    public ShareHeaderView(params ReadOnlySpan<SceneObject> parts)
    {
        (Place.AnchorMin, Place.AnchorMax, Place.Pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (Place.SizeDelta, Place.AnchoredPosition) = (new(0, 104), default);
        _contentParent.Place.Pin(1, 1).At(-812, -66).Sized(0, 0);
        this.Put(parts).Put(_contentParent);
    }

    /// <summary>The parent of a screen's own content.</summary>
    public SceneObject ContentParent => _contentParent;

    public void AddContent(SceneObject content, float offset_x, float offset_y)
    {
        content.SetParent(_contentParent);
        content.Place.AnchoredPosition = new(offset_x, offset_y);
        _addContents.Add(content);
    }

    /// <summary>Removes the content that was added last.</summary>
    public void RemoveContent()
    {
        if (_addContents is not [.., var last])
            return;
        _addContents.RemoveAt(_addContents.Count - 1);
        if (!last.IsGone)
            last.Destroy();
    }
}
