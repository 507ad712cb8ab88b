using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The colours of numbers and names by what they say: enough, too little, locked.</summary>
public sealed class TemplateColors
{
    readonly List<TemplateColor> _colors =
    [
        new("White", SKColors.White),
        new("Lock", new SKColor(200, 200, 200, 208)),
        new("Warning", Palette.CoralDeep),
        new("Attention", Palette.GoldDeep),
        new("True", Palette.MintDeep),
        new("Interactable", Palette.Plum),
        new("CharacterDeath", Palette.Haze),
        new("NoRate", Palette.Quiet),
    ];

    /// <exception cref="KeyNotFoundException">Names are case-sensitive.</exception>
    public SKColor GetColor(string name) =>
        _colors.Find(c => c.Name == name)?.Color ?? throw new KeyNotFoundException($"There is no colour {name}.");
}
