/*
 * Paints five rows of seal icons, each picture on first use, and returns them by number. Numbers
 * are cast straight to Rarity and SealKind, so the order of those enums, together with the order
 * of the arrays here, decides which picture an index gets. The getters give null past the end of a
 * row and throw below zero.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The icons of seals: frame and rarity, kind, and the kind of unit on them.</summary>
public sealed class SealShareAssets
{
    const int Size = 64;
    /// <summary>
    /// Read with the same index as _hues: kind 0 is a sword on coral, kind 3 a star on deep gold.
    /// Both arrays need an entry for each of the four kinds, or painting throws.
    /// </summary>
    static readonly string[] _signs = [Sign.Sword, Sign.Shield, Sign.Cure, Sign.Star];
    static readonly SKColor[] _hues = [Palette.Coral, Element.Blue.Hue(), Palette.MintDeep, Palette.GoldDeep];
    /// <summary>
    /// The letter at index i gets the hue of element 1 + i, so reordering the letters also changes
    /// their colours.
    /// </summary>
    static readonly string[] _races = ["頭", "天", "魔", "守", "次", "助"];

    readonly SpriteRow _frameSprites = new(4, 256, 256, static (c, r, i) => Frame(c, r, (Rarity)i));
    readonly SpriteRow _rarityIconSprites = new(4, 96, 48, static (c, r, i) => c.Plate(r, $"{(Rarity)i}", ((Rarity)i).Foil()));
    readonly SpriteRow _typeIconSprites = new(4, Size, Size, static (c, r, i) => Kind(c, r, i));
    readonly SpriteRow _typeDecorationSprites = new(4, 256, 256, static (c, r, i) => Decoration(c, r, i));
    readonly SpriteRow _raceIconSprites = new(6, Size, Size, static (c, r, i) => c.Letter(r, ((Element)(1 + i)).Hue(), _races[i]));

    public Sprite? GetFrameSprite(int rarity) => _frameSprites.UpToEnd(rarity);

    public Sprite? GetRarityIconSprite(int rarity) => _rarityIconSprites.UpToEnd(rarity);

    public Sprite? GetTypeIconSprite(int kind) => _typeIconSprites.UpToEnd(kind);

    public Sprite? GetTypeDecorationSprite(int kind) => _typeDecorationSprites.UpToEnd(kind);

    public Sprite? GetRaceIconSprite(int index) => _raceIconSprites.UpToEnd(index);

    /// <summary>Draws only the glow of the foil, since seals are die-cut and have no card behind them.</summary>
    static void Frame(SKCanvas c, SKRect r, Rarity rarity)
    {
        var hue = rarity.Hue();
        // The repeated hue keeps the middle strong before it falls through half strength to
        // nothing at half the width, so the square box shows no edge.
        c.DrawRect(r, Ink.Glow(new(r.MidX, r.MidY), r.Width / 2, hue, hue, hue, hue.Fade(.5f), hue.Fade(0)));
    }

    static void Kind(SKCanvas c, SKRect r, int kind)
    {
        var shape = Seals.Shape((SealKind)kind, r.MidX, r.MidY, r.Width * .4f);
        c.Sticker(shape, Ink.Down(r, _hues[kind].Light(.15f), _hues[kind].Deep(.1f)), 4, 1);
        Sign.Draw(c, _signs[kind], r.MidX, r.MidY, r.Width * .44f, SKColors.White);
    }

    /// <summary>
    /// The same outline and hue as the icon from Kind, but faint and without a sign.
    /// </summary>
    static void Decoration(SKCanvas c, SKRect r, int kind) =>
        c.DrawPath(Seals.Shape((SealKind)kind, r.MidX, r.MidY, r.Width * .41f), Ink.Fill(_hues[kind].Fade(.2f)));
}
