using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>The map with everything on it, wider than the screen if need be, and the buttons to the neighbouring chapters.</summary>
public class MapView : BaseView
{
    const float SlideTime = .5f;

    readonly CustomButton _previousButton = Ui.IconButton(Sign.Back, Act.Secondary, 84);
    readonly CustomButton _nextButton = Ui.IconButton(Sign.Next, Act.Secondary, 84);
    readonly SceneObject _content = new("Content");
    readonly SceneObject _things = new("Things");

    /// <summary>Not elastic, since there is nothing beyond the land.</summary>
    readonly CustomScrollRect _scroll = new()
    {
        Horizontal = true,
        Vertical = false,
        Elastic = false,
    };

    readonly Sticker _ground;
    readonly MapGround _land;
    CanvasGroup? _figure;

    public MapView(MapGround ground)
    {
        _land = ground;
        _ground = new Sticker("map-ground", static (_, _) => { }, 0);
        Place.Stretch();
        var viewport = new SceneObject("Viewport");
        viewport.Place.Stretch();
        viewport.Place.Resized += Fit;
        (_scroll.Viewport, _scroll.Content) = (viewport, _content);
        _scroll.Object.Add(new Image { Color = SKColors.Transparent });
        _scroll.Place.Stretch();
        (_content.Place.AnchorMin, _content.Place.AnchorMax, _content.Place.Pivot) = (new(0, 0), new(0, 1), new(0, .5f));
        _ground.Place.Stretch();
        _things.Place.Sized(ground.Width, Screen.ReferenceHeight);
        _previousButton.Place.Pin(0, .5f).At(20, -20);
        _nextButton.Place.Pin(1, .5f).At(-20, -20);
        this.Put(
            _scroll.Put(viewport.Put(_content.Put(_ground, _things))).Named("Scroll"),
            _previousButton.Named("PreviousChapter").Hidden(),
            _nextButton.Named("NextChapter").Hidden()
        );
        Fit();
    }

    public Observable<Unit> PreviousButtonObservable => _previousButton.Clicked;
    public Observable<Unit> NextButtonObservable => _nextButton.Clicked;

    /// <summary>Adds an object to the map, with its middle at the given point. Its parent has that position.</summary>
    public void Add(SceneObject part, SKPoint at)
    {
        var holder = new SceneObject("Place").Put(part);
        (holder.Place.AnchorMin, holder.Place.AnchorMax) = (new(0, 1), new(0, 1));
        holder.Place.At(at.X, -at.Y).Sized(0, 0);
        _things.Put(holder);
    }

    /// <summary>For a map in front of a separate background.</summary>
    protected void HideLand() => _ground.Object.Active = false;

    /// <summary>Makes the land fill the window, whatever its shape.</summary>
    void Fit()
    {
        var view = _scroll.Viewport!.Place.Size;
        var (width, height) = (Math.Max(_land.Width, view.X), Math.Max(Screen.ReferenceHeight, view.Y));
        _content.Place.SizeDelta = new(width, 0);
        var (x, y) = ((width - _land.Width) / 2, (view.Y > 0 ? view.Y - Screen.ReferenceHeight : 0) / 2);
        _ground.Show((_land.Land, _land.Seed, _land.Road.Length, _land.Sights.Length, width, height, "map-ground"), (c, r) =>
        {
            if (_land.Road.Length == 0)
                Landscapes.Draw(c, r, _land.Land, _land.Seed, .5f, .5f, 1);
            else
                Landscapes.Map(
                    c,
                    r,
                    _land.Land,
                    _land.Seed,
                    // The road begins at the window's edge, however wide the window is.
                    [.. _land.Road.Select((p, index) => new SKPoint(index == 0 ? p.X : p.X + x, p.Y + y))],
                    _land.Sights.Select(s => (s.Land, s.At + new SKPoint(x, y))),
                    _land.Clearings.Select(clearing => SKRect.Create(clearing.Location + new SKPoint(x, y), clearing.Size))
                );
        });
        Focus(_focus);
    }

    float _focus;

    public void Initialize(bool isForth, bool isNext) => SetButtons(isForth, isNext);

    public void SetButtons(bool isActivePrevious, bool isActiveNext) =>
        (_previousButton.Object.Active, _nextButton.Object.Active) = (isActivePrevious, isActiveNext);

    /// <summary>A greyed-out button still takes taps, so that it can show why it is locked.</summary>
    public void SetNextGrayOutImage(bool isEnable) => _nextButton.Disable = isEnable;

    public void SetSDRawImage(SceneObject? sdObject) => _figure = sdObject?.Get<CanvasGroup>();

    /// <summary>Only makes the player's figure transparent, so that it keeps its place and goes on loading.</summary>
    public void SetEnableSDRawImage(bool enable) => _figure?.Alpha = enable ? 1 : 0;

    /// <summary>Scrolls a point of the map to the middle of the screen, as far as the land allows.</summary>
    public void Focus(float abscissa)
    {
        _focus = abscissa;
        _scroll.StopMovement();
        _content.Place.AnchoredPosition = PositionFor(abscissa);
    }

    public async Task FocusScrollAnim(float abscissa)
    {
        _focus = abscissa;
        _scroll.StopMovement();
        var place = _content.Place;
        await Tweens
            .To(() => place.AnchoredPosition, v => place.AnchoredPosition = v, PositionFor(abscissa), SlideTime)
            .Ease(Ease.Linear)
            .With(this)
            .ToTask();
    }

    Vector2 PositionFor(float abscissa)
    {
        var view = _scroll.Viewport!.Place.Size.X;
        var shift = (_content.Place.SizeDelta.X - _land.Width) / 2;
        return new(-Math.Clamp(abscissa + shift - MathF.Floor(view / 2), 0, Math.Max(0, _content.Place.SizeDelta.X - view)), 0);
    }
}
