namespace Tarvo.Art;

/// <summary>Every colour of the game: night indigo, paper cream, one gold, one coral; an element adds its own hue.</summary>
public static class Palette
{
    public static readonly SKColor Night = new(0xFF231F47),
        Dusk = new(0xFF5B4B9E),
        Haze = new(0xFF8D84AE), // indigo, dark to light
        Paper = new(0xFFFFF8EA),
        Crease = new(0xFFF1E4CE),
        White = SKColors.White, // for printing on
        Coral = new(0xFFFF6B6B),
        CoralDeep = new(0xFFDB3F58), // the main action
        Gold = new(0xFFFFC845),
        GoldDeep = new(0xFFEB8F1C), // precious things
        Mint = new(0xFF5BD6B4),
        MintDeep = new(0xFF249C8A), // life, growth, "on"
        Wine = new(0xFFB4325C),
        WineDeep = new(0xFF7A1D45), // actions that can't be undone
        Plum = new(0xFF352D5F),
        Quiet = new(0xFF7C729E),
        Shadow = new(0x661B1440);

    public static SKColor Hue(this Element e) =>
        e switch
        {
            Element.Red => new(0xFFF25F5C),
            Element.Blue => new(0xFF4A9BF0),
            Element.Green => new(0xFF53BE6C),
            Element.Yellow => new(0xFFF7BE3F),
            Element.Purple => new(0xFFA96BE3),
            Element.Black => new(0xFF564F78),
            Element.White => new(0xFFDDE4F6),
            _ => new(0xFFB9B2CC),
        };

    public static SKColor Hue(this Rarity r) =>
        r switch
        {
            Rarity.R => new(0xFF9FB6DA),
            Rarity.SR => Gold,
            Rarity.SSR => new(0xFFF07AB4),
            _ => new(0xFF8C7BF0),
        };

    /// <summary>Returns the colours in which a foil of this rarity shimmers.</summary>
    public static SKColor[] Foil(this Rarity r) =>
        r switch
        {
            Rarity.R => [new(0xFFC9D6EC), new(0xFF8FA6CF)],
            Rarity.SR => [new(0xFFFFE9A6), new(0xFFF2AE35)],
            Rarity.SSR => [new(0xFFFFC3DD), new(0xFFFFE6A8), new(0xFFE07BD8)],
            _ => [new(0xFFFFB9DA), new(0xFFFFF0A6), new(0xFFA9F0D2), new(0xFF9FD2FF), new(0xFFCFAEFF)],
        };

    public static SKColor To(this SKColor a, SKColor b, float t) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * t),
            (byte)(a.Green + (b.Green - a.Green) * t),
            (byte)(a.Blue + (b.Blue - a.Blue) * t),
            a.Alpha
        );

    public static SKColor Deep(this SKColor c, float t) => c.To(Night, t);

    public static SKColor Light(this SKColor c, float t) => c.To(White, t);

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)(alpha * 255));
}
