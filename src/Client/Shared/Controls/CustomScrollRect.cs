using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// A scroll view with a marker at each edge. The left and right ones are lit while there is more content on that side, the top and bottom
/// ones while the content can be moved that way. Drags across its axis go to the outer scroll view, and so does the wheel over a row in a
/// list.
/// </summary>
public class CustomScrollRect : ScrollView
{
    const float ScrollBottomPos = 0.001f;
    const float CanNotScrollPos = 0.999f;

    public Graphic? TopImage { get; set; }
    public Graphic? BottomImage { get; set; }
    public Graphic? LeftImage { get; set; }
    public Graphic? RightImage { get; set; }
    public SKColorF GrayOutColor { get; set; } = new(.5f, .5f, .5f);

    ScrollView? _parentScrollRect;

    public void SetParentScrollRect(ScrollView? parent) => _parentScrollRect = parent;

    /// <summary>The outer scroll view: the one that was set, or else the nearest if it scrolls along the other axis.</summary>
    ScrollView? Around =>
        _parentScrollRect ?? (Object.Parent?.GetInParents<ScrollView>() is { } outer && outer.Vertical != Vertical ? outer : null);

    /// <summary>Starts updating the markers, for layouts whose <c>SizeDelta</c> is their real size.</summary>
    public void Initialize() => Start(static place => place.SizeDelta).Forget();

    /// <summary>The same for stretched layouts, whose <c>SizeDelta</c> isn't their real size.</summary>
    public void InitializeForStretch() => Start(static place => place.Size).Forget();

    async Task Start(Func<Place, Vector2> size)
    {
        await Wait.NextFrame(Gone);
        Moved.Subscribe(_ => ColorMarkers()).AddTo(this);
        if (Content is null)
            return;
        var (view, content) = (size((Viewport ?? Object).Place), size(Content.Place));
        Show(TopImage, view.Y < content.Y);
        Show(BottomImage, view.Y < content.Y);
        Show(LeftImage, view.X < content.X);
        Show(RightImage, view.X < content.X);
        ColorMarkers();
    }

    static void Show(Graphic? marker, bool shown)
    {
        if (marker is not null)
            marker.Object.Active = shown;
    }

    void ColorMarkers()
    {
        var at = NormalizedPosition;
        Light(TopImage, at.Y > ScrollBottomPos);
        Light(BottomImage, at.Y < CanNotScrollPos);
        Light(LeftImage, at.X > ScrollBottomPos);
        Light(RightImage, at.X < CanNotScrollPos);
    }

    void Light(Graphic? marker, bool lit)
    {
        if (marker is not null)
            marker.Color = lit ? new SKColorF(1, 1, 1) : GrayOutColor;
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        // Give the drag to the list itself, since the row may scroll out of view on the way.
        if (((!Horizontal && way.X > way.Y) || (!Vertical && way.Y > way.X)) && Around is { } around)
            e.LeaveDragTo(around.Object);
        else
            base.OnBeginDrag(e);
    }

    public override void OnWheel(PointerEvent e)
    {
        if (!Vertical && !e.IsWheelAside && Around is { Vertical: true, HasMore: true } list)
            list.OnWheel(e);
        else
            base.OnWheel(e);
    }
}
