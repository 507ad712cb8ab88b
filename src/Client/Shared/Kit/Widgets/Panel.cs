using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A sheet of paper with a stitched edge; its title, if any, is a label stuck over the upper edge.</summary>
public sealed class Panel : Graphic
{
    readonly Ribbon _ribbon;

    public Panel(string? title = null)
    {
        _ribbon = new Ribbon(title ?? "").Hidden(string.IsNullOrEmpty(title));
        _ribbon.With(new LayoutElement { Ignored = true });
        _ribbon.Place.Pin(.5f, 1).At(0, 0);
        _ribbon.Place.Pivot = new(.5f, .5f);
        this.Put(_ribbon);
        Place.Resized += () => _ribbon.MaxWidth = Math.Max(200, Place.Size.X - 96);
    }

    /// <summary>Empty for none.</summary>
    public string Title
    {
        get => _ribbon.Title;
        set
        {
            _ribbon.Title = value;
            _ribbon.Object.Active = value.Length > 0;
        }
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(canvas, box, "panel", 36, static (c, r) => c.Panel(r), Color, alpha);
}
