using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Title;

/// <summary>The game's name: letters that are stuck on one by one, and hop along the row now and then.</summary>
sealed class TitleLogo : Component
{
    public const string Name = "ホシハリのくに";
    const float Size = 172;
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

    readonly SceneObject[] _letters;
    double _start;

    public TitleLogo()
    {
        var width = Name.Sum(letter => Print.Width(letter.ToString(), Size)) + (Name.Length - 1) * Size * .04f;
        Place.Sized(width, Size);
        var x = -width / 2;
        _letters = new SceneObject[Name.Length];
        for (var i = 0; i < Name.Length; i++)
        {
            var letter = Name[i].ToString();
            var wide = Print.Width(letter, Size);
            // The outer object belongs to the entry, the inner one to the hops.
            var holder = new SceneObject(PartName(i));
            holder.Place.Sized(wide, Size).At(x + wide / 2, i % 2 == 0 ? 5 : -5);
            _letters[i] = Ui.Letters(letter, Size, i % 2 == 0 ? 5 : -5, _colors[i]);
            this.Put(holder.Put(_letters[i]));
            holder.Add(new CanvasGroup());
            x += wide + Size * .04f;
        }
    }

    public static string PartName(int letter) => $"Letter{letter}";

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
