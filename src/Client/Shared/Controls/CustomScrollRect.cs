using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// A scroll view with a marker at each edge: left and right are lit while there is more that way, top and bottom while the content can be
/// pulled that way. Drags across its own axis go to the scroll view around it, and so does the wheel over a row in a list.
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

    /// <summary>The one that was set, or else the nearest if it moves the other way.</summary>
    ScrollView? Around =>
        _parentScrollRect ?? (Object.Parent?.GetInParents<ScrollView>() is { } outer && outer.Vertical != Vertical ? outer : null);

    /// <summary>Lights the markers from now on; sizes are those set by hand.</summary>
    public void Initialize() => Start(static place => place.SizeDelta).Forget();

    /// <summary>The same for stretched layouts, whose set size isn't their real one.</summary>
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
        // A row may leave its list's view on the way, so the list itself has the drag.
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
