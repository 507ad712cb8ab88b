using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>The dashed frame around the selected decoration. Its line keeps its width at any scale.</summary>
sealed class DecorationGuide : Renderer
{
    /// <summary>How far inside the card a handle stays, so that nothing beside the card covers it.</summary>
    const float Margin = 20;

    float _scale = 1;

    public DecorationGuide() => TakesHits = false;

    public float Scale
    {
        set => Change(ref _scale, value);
    }

    /// <summary>The card. The handles of a decoration that is larger stay inside it, so that they can be reached.</summary>
    public Place? Room { get; set; }

    protected override void OnAfterFrame()
    {
        if (Room is not { } room)
            return;
        var (margin, box) = (new Vector2(Margin), Place.Box);
        foreach (var corner in Object.Children.Select(static corner => corner.Place))
        {
            var at = box.Min + corner.AnchorMin * box.Size;
            var inside = Vector2.Clamp(room.ToLocal(Place.ToWorld(at)), room.Box.Min + margin, room.Box.Max - margin);
            var shift = Place.ToLocal(room.ToWorld(inside)) - at;
            if (Vector2.Distance(shift, corner.AnchoredPosition) > .1f)
                corner.AnchoredPosition = shift;
        }
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var round = 16 / _scale;
        using var rim = Ink.Line(Palette.Night.Fade(.55f * alpha), 9 / _scale);
        using var line = Ink.Line(SKColors.White.Fade(alpha), 4 / _scale);
        using var dashes = SKPathEffect.CreateDash([14 / _scale, 12 / _scale], 0);
        line.PathEffect = dashes;
        canvas.DrawRoundRect(box, round, round, rim);
        canvas.DrawRoundRect(box, round, round, line);
    }
}
