using SkiaSharp;

namespace Mirel.Engine;

/// <summary>The Japanese fonts of this machine: rounded ones if there are any, otherwise plain ones.</summary>
public static class Fonts
{
    static readonly string[] _families =
    [
        "M PLUS Rounded 1c",
        "Rounded Mplus 1c",
        "Rounded-X Mplus 1c",
        "Zen Maru Gothic",
        "Kosugi Maru",
        "Hiragino Maru Gothic ProN",
        "Noto Sans CJK JP",
        "Noto Sans JP",
        "Source Han Sans JP",
        "Hiragino Sans",
        "Yu Gothic UI",
        "Yu Gothic",
        "Meiryo",
        "BIZ UDPGothic",
        "IPAexGothic",
        "IPAPGothic",
        "TakaoPGothic",
        "VL PGothic",
        "MS PGothic",
    ];

    public static readonly FontFace Bold = Find(SKFontStyle.Bold);
    public static readonly FontFace Regular = Find(SKFontStyle.Normal);

    /// <summary>Whether the machine has a Japanese font. If not, <see cref="Hint"/> says what to do.</summary>
    public static bool HasJapanese { get; private set; }

    public static string Hint =>
        "No Japanese font found. Please install one, for example: "
        + (OperatingSystem.IsWindows() ? "Japanese Supplemental Fonts, in Settings, Optional features" : "sudo apt install fonts-noto-cjk");

    /// <summary>
    /// Finds a family that really contains kana and kanji: some systems return their default font for any name. Windows doesn't, but may
    /// report a font's Japanese name.
    /// </summary>
    static FontFace Find(SKFontStyle style)
    {
        var manager = SKFontManager.Default;
        foreach (var family in _families)
        {
            var face = manager.MatchFamily(family, style);
            if (face is not null && (face.FamilyName == family || OperatingSystem.IsWindows()) && Holds(face))
                return Found(face);
            face?.Dispose();
        }
        if (manager.MatchCharacter(null, style, ["ja"], 'あ') is { } any && Holds(any))
            return Found(any);
        if (style == SKFontStyle.Bold)
            Console.Error.WriteLine(Hint);
        return new FontFace(manager.MatchFamily(null!, style) ?? SKTypeface.Default, style);

        static bool Holds(SKTypeface typeface) => FontFace.Holds(typeface, 'あ') && FontFace.Holds(typeface, '漢');

        FontFace Found(SKTypeface typeface)
        {
            HasJapanese = true;
            return new FontFace(typeface, style);
        }
    }

    /// <summary>Finds another font that has the character. Not every system can be asked, so it tries all, plain ones first.</summary>
    internal static SKTypeface? Fallback(int character, SKFontStyle style)
    {
        var manager = SKFontManager.Default;
        if (manager.MatchCharacter(null, style, ["ja"], character) is { } match && FontFace.Holds(match, character))
            return match;
        lock (_gate)
        {
            _all ??= manager
                .GetFontFamilies()
                .OrderByDescending(f => f.Contains("Sans"))
                .ThenBy(f => f.Contains("Mono"))
                .Select(f => new Lazy<SKTypeface?>(() => manager.MatchFamily(f, SKFontStyle.Bold)))
                .ToArray();
            return _all.Select(f => f.Value).FirstOrDefault(f => f is not null && FontFace.Holds(f, character));
        }
    }

    static readonly Lock _gate = new();
    static Lazy<SKTypeface?>[]? _all;
}
