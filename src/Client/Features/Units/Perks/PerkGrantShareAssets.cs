using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Shows how rare a perk is: with an icon, and with the plate behind its text.</summary>
public sealed class PerkGrantShareAssets
{
    static readonly string[] _names = ["N", "R", "SR", "SSR", "UR"];

    readonly SpriteRow _perkRarityImages = new(5, 128, 64, static (c, r, i) => c.Plate(r, _names[i], Foil(i)));
    readonly SpriteRow _perkRarityPlateImages = new(5, 880, 116, static (c, r, i) => c.Plate(r, "", Foil(i)));

    public Sprite GetPerkRaritySprite(int rarity) => _perkRarityImages.Need(rarity, "Non Existent PerkRarity Index");

    public Sprite GetPerkRarityPlateSprite(int rarity) => _perkRarityPlateImages.Need(rarity, "Non Existent PerkRarity Index");

    /// <summary>The colour of the text on a plate. Only the plate of the lowest rarity is dark.</summary>
    public static SkiaSharp.SKColor GetPerkRarityTextColor(int rarity) => rarity == 0 ? Palette.White : Palette.Plum;

    static SkiaSharp.SKColor[] Foil(int rarity) => rarity == 0 ? [Palette.Haze, Palette.Dusk] : ((Rarity)(rarity - 1)).Foil();
}
