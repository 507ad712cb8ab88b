using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The looks of the large buttons that lead to the game's features, and of those in their groups.</summary>
public sealed class ContentButtonShareAssets
{
    static readonly (string Name, string Sign, Act Act)[] _main =
    [
        ("ユニット", Sign.Unit, Act.Secondary),
        ("シール", Sign.Seal, Act.Secondary),
        ("シール図鑑", Sign.Book, Act.Secondary),
        ("ガチャ", Sign.Packet, Act.Gold),
        ("おつかい", Sign.Signpost, Act.Secondary),
    ];

    static readonly (string Name, string Sign, Act Act)[] _sub =
    [
        ("ユニット強化", Sign.Unit, Act.Secondary),
        ("天啓付与", Sign.Bulb, Act.Secondary),
    ];

    readonly SpriteRow _mainButtonIcons = new(_main.Length, 300, 108, static (c, r, i) => Button(c, r, _main[i]));
    readonly SpriteRow _subButtonIcons = new(_sub.Length, 300, 96, static (c, r, i) => Button(c, r, _sub[i]));

    /// <summary>For buttons drawn by the kit, which also show when they are pressed or locked.</summary>
    public static (string Name, string Sign, Act Act) MainButtonLook(int index) => _main[index];

    /// <inheritdoc cref="MainButtonLook"/>
    public static (string Name, string Sign, Act Act) SubButtonLook(int index) => _sub[index];

    public Sprite GetMainButtonIcon(int index) => _mainButtonIcons.Need(index, "Non Existent Attribute Index");

    public Sprite GetSubButtonIcon(int index) => _subButtonIcons.Need(index, "Non Existent Attribute Index");

    static void Button(SKCanvas c, SKRect r, (string Name, string Sign, Act Act) look) =>
        c.Button(r.Grow(-12), look.Name, look.Act, look.Sign, size: 32);
}
