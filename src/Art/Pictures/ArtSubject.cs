namespace Tarvo.Art;

/// <summary>
/// The subject of a picture. It is the same person, creature or thing in every kind of picture. The seed decides whatever isn't set.
/// </summary>
public sealed record ArtSubject(int Seed, Element Element, Rarity Rarity)
{
    public Being Being { get; init; } = Being.Person;
    public Weapon? Weapon { get; init; }
    public CreatureKind? CreatureKind { get; init; }
    public Good Good { get; init; } = (Good)Lot.Pick(Seed, "good", (int)Good.Lantern);
    public SealKind SealKind { get; init; } = (SealKind)Lot.Pick(Seed, "seal", 4);
    public Land Land { get; init; } = Land.Of("", Seed);

    /// <summary>The sign on icons of abilities and effects, as path data of <see cref="Art.Sign"/>; and whether it stands for something bad.</summary>
    public string Sign { get; init; } = Art.Sign.Star;
    public bool Bad { get; init; }

    /// <summary>The arrow beside the sign: 1 for a value that rises, -1 for one that falls.</summary>
    public int Trend { get; init; }

    /// <summary>One of the <see cref="Motifs"/>: the thing itself, or what the figure on a seal holds.</summary>
    public string Motif { get; init; } = "";

    /// <summary>Emblem, two colours and lettering of logos and banners, in the words of <see cref="Art.Livery"/>.</summary>
    public string Livery { get; init; } = "";

    /// <summary>The diagram on a tips page, in the words of <see cref="Diagrams"/>.</summary>
    public string Diagram { get; init; } = "";

    /// <summary>The words on banners, titles, logos and the like. If there are none, the seed picks some.</summary>
    public string Label { get; init; } = "";

    /// <summary>A person's look in words, as <see cref="Art.Figure.Look"/> takes them.</summary>
    public string Look { get; init; } = "";

    /// <summary>The other contents of a gacha's poster. If null, it shows passers-by.</summary>
    public ArtBill? Bill { get; init; }

    /// <summary>The face on a stamp.</summary>
    public Mood Feels { get; init; }

    /// <summary>Whether the figure is shown in its second form.</summary>
    public bool Awakened { get; init; }

    /// <summary>The person. Angels and devils with a motif, or without their own look, have wings, and a halo or horns.</summary>
    public Figure Figure =>
        new(Seed, Element)
        {
            Arms = Weapon,
            Look =
                Look.Length == 0 ? Costume.ByLot(Seed, Being)
                : Motif.Length > 0 ? $"{Look} {Costume.MarksOf(Being)}"
                : Look,
            Awakened = Awakened,
        };

    public Cutout Thing => Motif.Length > 0 ? Motifs.Of(Motif) : Items.Of(Good, Element.Hue());

    public Creature Creature => new(Seed, Element) { Shape = CreatureKind, Awakened = Awakened };

    /// <summary>
    /// Creates a subject from just a name. Numbers in it form the seed; words such as "red", "ssr", "dusk", "angel" or "ticket" are taken
    /// literally.
    /// </summary>
    public static ArtSubject Of(string name)
    {
        var (seed, numbered) = (0, false);
        var words = name.ToLowerInvariant().Split('_', '-', '.', ' ');
        foreach (var word in words)
            if (int.TryParse(word, out var number))
                (seed, numbered) = (unchecked(seed * 1000 + number) & 0x7FFFFFF, true);
        if (!numbered)
            seed = Lot.Pick(0, name, 0x7FFFFFF);

        T Said<T>(T otherwise)
            where T : struct, Enum =>
            words.Select(w => Enum.TryParse<T>(w, true, out var v) && !char.IsDigit(w[0]) ? v : (T?)null).FirstOrDefault(v => v is not null)
            ?? otherwise;

        var subject = new ArtSubject(seed, Said((Element)(1 + Lot.Pick(seed, "element", 7))), Said((Rarity)Lot.Pick(seed, "rarity", 4)));
        return subject with
        {
            Sign = words.Select(Art.Sign.Named).FirstOrDefault(s => s is not null) ?? subject.Sign,
            Bad = words.Any(w => w is "down" or "debuff" or "poison" or "stun" or "weak" or "bad"),
            Trend =
                words.Contains("up") ? 1
                : words.Contains("down") ? -1
                : 0,
            Being = Said(words.Contains("enemy") ? Being.Creature : Being.Person),
            Good = Said(subject.Good),
            Land = Land.Of(string.Join(' ', words), seed),
            SealKind = Said(subject.SealKind),
            Weapon = words
                .Select(w => Enum.TryParse<Weapon>(w, true, out var v) && !char.IsDigit(w[0]) ? v : (Weapon?)null)
                .FirstOrDefault(v => v is not null),
        };
    }
}
