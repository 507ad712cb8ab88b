using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Title;

/// <summary>The game's name: a row of letters, which hop one after the other now and then.</summary>
sealed class TitleLogo : Component
{
    public const string Name = "ホシハリのくに";
    const float Size = 172;

    /// <summary>From the upper edge of the screen to the name's middle.</summary>
    const float Top = 226;
    const float HopEvery = 6;
    const float HopTime = .45f;
    const float HopGap = .08f;

    static readonly SKColor[] _colors =
    [
        Palette.Coral,
        Palette.Gold,
        Palette.Mint,
        new(0xFF6CB8FF),
        new(0xFFB98AF2),
        new(0xFFFF9EC4),
        Palette.Coral,
    ];

    readonly Sticker[] _letters;
    double _start;

    public TitleLogo()
    {
        Place.Pin(.5f, 1).At(0, -Top);
        Place.Pivot = new(.5f);
        _letters = [.. Letters().Select((letter, i) => Ui.Letters(letter.Text, Size, letter.Tilt, _colors[i]))];
        foreach (var (letter, sticker) in Letters().Zip(_letters))
        {
            // The outer object has the letter's place, the inner one hops.
            var holder = new SceneObject("Letter").Put(sticker);
            holder.Place.At(letter.X, letter.Tilt);
            this.Put(holder);
        }
    }

    /// <summary>Draws the same name without animation, on a canvas of this width.</summary>
    public static void Draw(SKCanvas canvas, float width)
    {
        foreach (var (i, (text, x, tilt)) in Letters().Index())
            canvas.Letters(text, width / 2 + x, Top - tilt, Size, tilt, _colors[i]);
    }

    /// <summary>Returns each letter with its distance from the middle. They are tilted unevenly, as if stuck on by hand.</summary>
    static IEnumerable<(string Text, float X, float Tilt)> Letters()
    {
        const float gap = Size * .04f;
        var x = -(Name.Sum(static letter => Print.Width(letter.ToString(), Size)) + (Name.Length - 1) * gap) / 2;
        foreach (var (i, letter) in Name.Index())
        {
            var wide = Print.Width(letter.ToString(), Size);
            yield return (letter.ToString(), x + wide / 2, i % 2 == 0 ? 5 : -5);
            x += wide + gap;
        }
    }

    protected override void OnEnabled() => _start = Time.UnscaledNow;

    protected override void OnFrame()
    {
        var round = (float)((Time.UnscaledNow - _start) % HopEvery) - (HopEvery - 1.5f);
        for (var i = 0; i < _letters.Length; i++)
        {
            var time = Math.Clamp((round - i * HopGap) / HopTime, 0, 1);
            _letters[i].Place.AnchoredPosition = new Vector2(0, 22 * MathF.Sin(time * MathF.PI));
        }
    }
}
