/*
 * Holds fixed colours that painters can name without a prefix through a static using, as Outfits
 * does.
 */
namespace Tarvo.Art;

/// <summary>Colours of figures and their belongings, in addition to those of the <see cref="Palette"/>.</summary>
static class Pigments
{
    /// <summary>
    /// Values are ARGB. Gleam (0x99, 60% opaque) and Blush (0x70, 44%) let the paint below show
    /// through; the others are opaque.
    /// </summary>
    public static readonly SKColor Wood = new(0xFFA9714A),
        Straw = new(0xFFEBC87E),
        Steel = new(0xFFDCE5F4),
        Slate = new(0xFF8E93B4),
        Sumi = new(0xFF3B3760),
        Leaf = new(0xFF58B368),
        Lime = new(0xFFB2DD72),
        Rose = new(0xFFFFA3BC),
        Scarlet = new(0xFFE8484F),
        Orange = new(0xFFFF9440),
        Lemon = new(0xFFFFE680),
        Aqua = new(0xFF8FDCF2),
        Indigo = new(0xFF3558B0),
        Violet = new(0xFF9A66DC),
        Lilac = new(0xFFD5B8F7),
        Snow = new(0xFFF7FAFF),
        Lip = new(0xFF7C2C48),
        Gleam = new(0x99FFFFFF),
        Blush = new(0x70FF7F86);
}
