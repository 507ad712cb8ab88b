/*
 * Lays out one number with its marks and words, and plays a single clip that pops, lifts and fades
 * it. The constructor builds every mark; Initialize then shows those that apply, sets text, colour
 * and scale, and measures what is visible. The measured area is kept in _area for the callout,
 * which reads it through a function. IsPlaying tells the owner when the number is finished.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Container;

namespace Tarvo.View.Battle;

/// <summary>A number that pops up, rises and fades. Its colour shows the element; the words above it explain a high or low value.</summary>
public sealed class DamageNumView : BaseView
{
    const int NORMAL_FONT_SIZE = 64;

    /// <summary>The scale of all hits but critical ones.</summary>
    const float PlainScale = .8f;

    /// <summary>Small, so that faces stay visible when a whole party is healed at once.</summary>
    const float HealScale = .6f;
    const float WordGap = 10;
    const float MarkGap = 4;

    static readonly SKColor _poison = new(0xFFD34FD0);

    readonly Label _text = new("", Type.Great with { Size = NORMAL_FONT_SIZE, Shrink = false });
    readonly Label _criticalObj = Word("会心！", Palette.Gold);
    readonly Label _weakObj = Word("弱点", Palette.Coral.Light(.3f));
    readonly Label _resistObj = Word("耐性", Palette.Haze.Light(.4f));
    readonly Label _spObj = Word("BP", Palette.Gold);
    readonly Image _weaponObj = new Image { TakesHits = false }.Sized(44, 44);
    readonly Sticker _smallReductionObj = Ui.Glyph(Sign.Shield, 34, Element.Blue.Hue().Light(.3f));
    readonly Sticker _largeReductionObj = Ui.Glyph(Sign.Shield, 50, Element.Blue.Hue());
    readonly ClipPlayer _player;
    Box _area;

    public DamageNumView()
    {
        var words = Ui.Row(_criticalObj, _weakObj, _resistObj);
        words.Spacing = WordGap;
        words.Place.Sized(420, 36).At(0, 50);
        var number = Ui.Row(_weaponObj, _largeReductionObj, _smallReductionObj, _text, _spObj);
        number.Spacing = MarkGap;
        number.Place.Sized(640, 90);
        var body = new SceneObject("Body").Put(number, words);
        body.Add(new CanvasGroup());
        Object.Put(body);
        // The body grows from 0.6 to 1.15 at 0.13 s and settles at 1 by 0.2 s. It rises by 40
        // until 0.7 s, then fades out by 0.95 s. The clip finds its target by the name "Body" and
        // leaves the root alone, so the scale that Initialize sets on the root isn't overwritten.
        _player = new ClipPlayer(
            new Clip("Pop", .95f)
                .Scale("Body", (0, .6f), (.13f, 1.15f), (.2f, 1))
                .Alpha("Body", (0, 1), (.7f, 1), (.95f, 0))
                .Position("Body", new Frame<Vector2>(0, default, Ease.OutQuad), new Frame<Vector2>(.7f, new(0, 40)))
        )
        {
            PlaysOnEnable = true,
        };
        // Only the body moves during the clip, so its current position is added to the measured
        // area to keep the callout on the visible number.
        this.With(_player).With(new Callout(() => _area with { Min = _area.Min + body.Place.AnchoredPosition }));
    }

    static Label Word(string text, SKColor color) => new(text, Type.OnPicture with { Size = 28, Color = color, Shrink = false });

    public bool IsPlaying => _player.IsPlaying;

    public void Initialize(int num, EffectInfo? damage, UnitShareAssets signs, bool isPoison, bool isSp)
    {
        // A gain gets a plus and a loss shows just its amount: 250 reads "+250" and -250 reads
        // "250". The cast to long keeps Math.Abs from overflowing on int.MinValue.
        _text.Text = (num >= 1 ? "+" : "") + Math.Abs((long)num).ToString(CultureInfo.InvariantCulture);
        // The effect decides if there is one. Without it, a value above 0 counts as healing.
        var isHeal = damage?.IsHeal ?? num > 0;
        SetTextColor(damage?.Attr ?? -1, isPoison, isSp, isHeal);
        // Critical is tested first, so a critical heal is shown at full size, not at HealScale.
        var scale =
            damage is { Critical: true } ? 1
            : isHeal ? HealScale
            : PlainScale;
        Place.LocalScale = new(scale, scale, 1);
        // BP numbers show no weapon. Otherwise 0 means none, and 1 to 5 take the icons 0 to 4; a
        // higher value such as 7 is clamped to icon 4.
        var weapon = isSp ? 0 : damage?.WeaponAttr ?? 0;
        if (weapon != 0)
            _weaponObj.Sprite = signs.GetWeaponIcon(Math.Clamp(weapon - 1, 0, 4));
        var reduction = damage?.MitigationRatio ?? 0;
        // Healing has no weakness or resistance.
        var isHit = damage is { IsHeal: false };
        Show(_spObj, isSp);
        Show(_criticalObj, damage?.Critical ?? false);
        Show(_resistObj, isHit && damage!.IsResist);
        Show(_weakObj, isHit && damage!.IsWeak);
        Show(_weaponObj, weapon != 0);
        // At most one shield shows: a ratio equal to LargeReductionValue already gets the large
        // one.
        Show(_smallReductionObj, reduction is >= UnitView.SmallReductionValue and < UnitView.LargeReductionValue);
        Show(_largeReductionObj, reduction >= UnitView.LargeReductionValue);
        // Comes after the marks are switched and the text is set, since the width depends on both.
        _area = Measure();

        static void Show(Component mark, bool isShown) => mark.Object.Active = isShown;
    }

    Box Measure()
    {
        const float Rim = 8;
        const float WordsTop = 68;
        var words = Width(WordGap, _criticalObj, _weakObj, _resistObj);
        var width = Math.Max(words, Width(MarkGap, _weaponObj, _largeReductionObj, _smallReductionObj, _text, _spObj)) + 2 * Rim;
        // At a font size of 64, half is 32. Without words the box reaches from -32 to 32. With
        // words it is 32 + 68 = 100 high and ends at 68, the top of the word row, which is centred
        // at 50 and 36 high.
        var half = _text.FontSize / 2;
        return new(new(-width / 2, -half), new(width, half + (words > 0 ? WordsTop : half)));

        // Adds a gap and the width of each active part. With none active the sum is 0, which is
        // how Measure knows that there are no words.
        static float Width(float gap, params Component[] parts) =>
            parts
                .Where(static part => part.Object.ActiveSelf)
                .Sum(part => gap + (part is Label label ? label.PreferredWidth : part.Place.Size.X));
    }

    /// <summary>Sets a gradient from white to the hue, with a dark rim.</summary>
    public void SetTextColor(int attribute, bool isPoison, bool isSp, bool isHeal)
    {
        // The order sets the priority: poison hides healing, healing hides BP, and only what is
        // left takes the hue of its element.
        var hue =
            isPoison ? _poison
            : isHeal ? Palette.Mint
            : isSp ? Palette.GoldDeep
            : HueOf(((UnitEnum.ELEMENT)attribute).ToArt());
        _text.Style = _text.Style with { Gradient = new(SKColors.White, hue.Light(.2f)), RimColor = hue.To(Palette.Night, .9f) };
    }

    static SKColor HueOf(Element element) =>
        element switch
        {
            Element.None => Palette.Crease,
            Element.Black => Palette.Haze,
            _ => element.Hue(),
        };
}
