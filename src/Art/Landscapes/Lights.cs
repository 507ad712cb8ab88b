/*
 * Maps words such as "dusk" to the Light that colours a whole picture. Easels are built with a
 * Light, and Light.On multiplies a colour by Tint and then blends it towards Veil.
 */
namespace Tarvo.Art;

/// <summary>Times of day and atmospheres by word.</summary>
static class Lights
{
    /// <summary>
    /// Words match exactly, including case, and the indexer throws on an unknown one. Colours are
    /// ARGB, so the first byte of a veil is its strength: in "night" white is tinted to 160, 168,
    /// 240, then moved 0x3C / 255, about 24 %, towards the veil. Entries that leave out Sun keep
    /// null, and without Clouds they keep 0. Each sky needs its third colour, because Painting
    /// reads Sky[2] for the glow behind landmarks.
    /// </summary>
    public static readonly Dictionary<string, Light> All = new()
    {
        ["day"] = new([0xFF5CB6F6, 0xFFB0E2FF, 0xFFFFF6DC], White, 0) { Sun = .4f, Clouds = .9f },
        ["dawn"] = new([0xFF8C9CE6, 0xFFF8C4D4, 0xFFFFEFC0], 0xFFFFEAEE, 0x1CE8B4E0) { Sun = .82f, Clouds = .7f },
        ["honey"] = new([0xFF8CD0DC, 0xFFFFEDB0, 0xFFFFD67E], 0xFFFFFAEE, 0) { Sun = .36f, Clouds = .7f },
        ["dusk"] = new([0xFF5A4CA8, 0xFFE886A6, 0xFFFFD08E], 0xFFFFDCDC, 0x2C8C54C0)
        {
            Sun = .86f,
            Clouds = .45f,
            IsDark = true,
        },
        ["ember"] = new([0xFF46224E, 0xFFB84A5A, 0xFFFFB86A], 0xFFFCC8B4, 0x2C6A2860)
        {
            Sun = .7f,
            Clouds = .2f,
            IsDark = true,
        },
        ["night"] = new([0xFF16143A, 0xFF342E74, 0xFF7A5EB0], 0xFFA0A8F0, 0x3C343084)
        {
            Sun = .36f,
            Clouds = .14f,
            IsDark = true,
            HasStars = true,
        },
        ["starless"] = new([0xFF0F0D2A, 0xFF231F52, 0xFF51428E], 0xFF9C9CE0, 0x3C2B2868) { IsDark = true },
        ["snowlight"] = new([0xFF0E1030, 0xFF222860, 0xFF5060A4], 0xFFBCCCF8, 0x30344C90) { IsDark = true },
        ["grey"] = new([0xFF7C8CB0, 0xFFAEBCD4, 0xFFDCE4EC], 0xFFE4ECFC, 0x248C9CBC) { Clouds = .5f },
        ["storm"] = new([0xFF262A4C, 0xFF4C5C80, 0xFF94B0B4], 0xFFB0C4E4, 0x30303C70) { Clouds = .22f, IsDark = true },
        ["deep"] = new([0xFF6ADCE0, 0xFF2C94C4, 0xFF1E5CA0], 0xFFB4E4FF, 0x442470B4),
        ["ice"] = new([0xFF0E1030, 0xFF222860, 0xFF5060A4], 0xFFC8ECFF, 0x98A8DCFF),
        ["blank"] = new([0xFF2E2A5C, 0xFF9E98C4, 0xFFF6F2FA], White, 0xB8F4F0FA),
        ["pencil"] = new([0xFFF0E8D8, 0xFFFAF4E6, 0xFFFFFAF0], White, 0xDCFFFAEE) { IsSketch = true },
    };
}
