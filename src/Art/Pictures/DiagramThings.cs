/*
 * Draws the single things that Diagrams puts in its rows and rings, each from one word into a
 * given rectangle. Draw first looks in _things, then tries the word as a coin, a Good, a motif and
 * a sign, and throws if all of these fail. The entries in _things are small scenes made from other
 * painters of the game, so a tips page shows the same seals, cards and faces as the rest. Some of
 * them call Draw again with another word: a marked card draws "amulet-card", which in turn draws
 * "amulet".
 */
namespace Tarvo.Art;

/// <summary>
/// The things behind the words of a diagram: those defined here, a fair's coin as in "tally-Red-lantern", a <see cref="Good"/>, a motif, or
/// the word of a <see cref="Sign"/>.
/// </summary>
static class DiagramThings
{
    /// <summary>
    /// Path data around the origin. The tip of the raised finger is at about y = -45 and the fist
    /// ends at 48, so the hand is some 93 high before Pull scales it.
    /// </summary>
    const string Hand = "M-9 8V-36C-9-48 9-48 9-36V-8C22-12 42-6 42 10C42 34 32 48 10 48C-8 48-18 34-34 12C-38 0-24-6-9 14Z";

    /// <summary>
    /// These four have no entry in Cast and are described here in the words of Figure.Look. The
    /// same figures appear alone, in parties and in Pull, so a change here shows in several
    /// diagrams.
    /// </summary>
    static readonly Figure _guard = Friend(Element.Blue, Weapon.Spear, "stout short navy-hair armour plumed-helm book-shield sentry");
    static readonly Figure _fighter = Friend(Element.Red, Weapon.Sword, "spiky ginger-hair sharp-eyes tunic headband brandishing");
    static readonly Figure _healer = Friend(Element.Green, Weapon.Staff, "long mint-hair soft-eyes robe laurel waving");
    static readonly Figure _singer = Friend(Element.Purple, Weapon.Staff, "bob pink-hair curly soft-eyes poncho waving");

    /// <summary>
    /// The keys are the words used in diagrams, and their case matters. They are looked up first,
    /// so a key that is also the name of a Good, a motif or a sign hides it. Pictures that belong
    /// together differ in size on purpose: "times-2" fills 68% of the width, "times-4" 84% and
    /// "times-6" all of it. No entry may lead back to itself through Draw, or it would never end.
    /// </summary>
    static readonly Dictionary<string, Action<SKCanvas, SKRect>> _things = new()
    {
        ["haruno"] = (c, r) => Cast.Haruno.Cut().DrawInside(c, r),
        ["guardsman"] = (c, r) => _guard.Cut().DrawInside(c, r),
        ["fighter"] = (c, r) => _fighter.Cut().DrawInside(c, r),
        ["healer"] = (c, r) => _healer.Cut().DrawInside(c, r),
        ["party"] = (c, r) => Party(c, r, _guard, _fighter, _healer),
        ["second-party"] = (c, r) => Party(c, r, Cast.Nagi, Cast.Haruno, Cast.Toneri),
        ["third-party"] = (c, r) => Party(c, r, _singer, Cast.Mimoza, Cast.ShopKeeper),
        ["pukuri"] = (c, r) => Cast.Pukuri.Cut().DrawInside(c, r),
        ["small-pukuri"] = (c, r) => Cast.Pukuri.Cut().DrawInside(c, r.Grow(-r.Width * .22f)),
        ["monster"] = (c, r) => Monster(CreatureKind.InkBlot, Element.Purple).DrawInside(c, r.Grow(-r.Width * .1f)),
        ["brute"] = (c, r) => Monster(CreatureKind.EraserGolem, Element.Red).DrawInside(c, r),
        ["boss"] = (c, r) => Monster(CreatureKind.WaveSerpent, Element.Blue).DrawInside(c, r),
        ["rock"] = (c, r) => Monster(CreatureKind.WrestlerRock, Element.Yellow).DrawInside(c, r),
        ["angel"] = (c, r) => Seal(c, r, Being.Angel, SealKind.Recovery, Element.Green, "sewn-cloud", "curls blond-hair robe"),
        ["amulet"] = (c, r) => Seal(c, r, Being.Thing, SealKind.Defence, Element.Blue, "weathercock", ""),
        ["devil"] = (c, r) => Seal(c, r, Being.Devil, SealKind.Attack, Element.Red, "shower", "spiky navy-hair poncho"),
        ["head"] = (c, r) => Seal(c, r, Being.Person, SealKind.Special, Element.Red, "", Cast.Haruno.Look),
        ["angel-card"] = (c, r) => PlayingCard(c, r, Being.Angel, "angel"),
        ["amulet-card"] = (c, r) => PlayingCard(c, r, Being.Thing, "amulet"),
        ["devil-card"] = (c, r) => PlayingCard(c, r, Being.Devil, "devil"),
        ["head-card"] = (c, r) => PlayingCard(c, r, Being.Person, "head"),
        ["counting-card"] = CountingCard,
        ["missed-card"] = MissedCard,
        ["reroll"] = Reroll,
        ["times-2"] = (c, r) => Burst(c, r.Grow(-r.Width * .16f), "×2", Element.Blue.Hue().Light(.3f), Element.Blue.Hue()),
        ["times-4"] = (c, r) => Burst(c, r.Grow(-r.Width * .08f), "×4", Gold, GoldDeep),
        ["times-6"] = (c, r) => Burst(c, r, "×6", Coral, CoralDeep),
        ["spares"] = (c, r) => Ornaments.PlainItem(c, r, new(1, Element.Blue, default) { Good = Good.Layers, Motif = "weathercock" }),
        ["pull"] = Pull,
        ["hit"] = (c, r) => Burst(c, r, "9999", Gold, Coral),
        ["badge"] = (c, r) => Ornaments.Emblem(c, r, new(1, Element.Yellow, Rarity.SR) { Sign = Sign.Star }),
    };

    /// <summary>
    /// The order of the branches decides what a word means when it fits more than one.
    /// </summary>
    public static void Draw(SKCanvas c, string word, SKRect r)
    {
        // Single items get a margin of a tenth on each side: in a space of 200 they are 160 wide.
        var small = r.Grow(-r.Width * .1f);
        if (_things.TryGetValue(word, out var draw))
            draw(c, r);
        else if (word.Split('-', 3) is ["tally", var hue, var emblem])
            Ornaments.PlainItem(c, small, new(1, Enum.Parse<Element>(hue), default) { Good = Good.Tally, Motif = emblem });
        else if (Enum.TryParse<Good>(word, true, out var good))
            Items.Of(good).DrawInside(c, small, 5);
        else if (Motifs.Has(word))
            Motifs.Of(word).DrawInside(c, small, 5);
        else if (Sign.Named(word.Split('-')[0]) is not null)
            Ornaments.BuffIcon(c, r.Grow(-r.Width * .07f), ArtSubject.Of(word));
        else
            throw new FormatException($"\"{word}\" is nothing that a diagram can show.");
    }

    /// <summary>
    /// The fixed seed keeps these figures the same from one page to the next.
    /// </summary>
    static Figure Friend(Element element, Weapon weapon, string look) => new(1, element) { Arms = weapon, Look = look };

    static Cutout Monster(CreatureKind kind, Element element) => new Creature(1, element) { Shape = kind }.Cut();

    /// <summary>
    /// If both motif and look are given, as for the angel and the devil, ArtSubject.Figure adds the
    /// marks of the being to the look. The head has no motif, so its look is taken as it stands.
    /// </summary>
    static void Seal(SKCanvas c, SKRect r, Being being, SealKind kind, Element element, string motif, string look) =>
        Seals.Draw(
            c,
            r.MidX,
            r.MidY,
            r.Width * .44f,
            new(1, element, Rarity.SR)
            {
                Being = being,
                SealKind = kind,
                Motif = motif,
                Look = look,
            }
        );

    /// <summary>
    /// The first stands at the top in the middle, the second at the lower left, the third at the
    /// lower right. Each portrait takes .46 of the inner width, which leaves a gap of .08 between
    /// the lower two.
    /// </summary>
    static void Party(SKCanvas c, SKRect r, Figure first, Figure second, Figure third)
    {
        c.DrawPath(Shape.Round(r, r.Width * .14f), Ink.Fill(Haze.Light(.6f)));
        r = r.Grow(-r.Width * .07f);
        var size = r.Width * .46f;
        Portrait(c, Box(r.MidX - size / 2, r.Top, size, size), first);
        Portrait(c, Box(r.Left, r.Bottom - size, size, size), second);
        Portrait(c, Box(r.Right - size, r.Bottom - size, size, size), third);
    }

    static void Portrait(SKCanvas c, SKRect r, Figure who) => c.Frame(r, Rarity.SR, who.Element.Hue(), () => who.Bust(c, r));

    /// <summary>A finger that pulls a shining portrait upwards.</summary>
    static void Pull(SKCanvas c, SKRect r)
    {
        // The layers go from back to front: glow, portrait, arrow, hand. In a space of 200 the
        // portrait is 128 wide and begins 68 below the top.
        var face = Box(r.Left + r.Width * .18f, r.Top + r.Height * .34f, r.Width * .64f, r.Width * .64f);
        c.DrawCircle(face.MidX, face.MidY, r.Width * .56f, Ink.Glow(new(face.MidX, face.MidY), r.Width * .56f, Gold, Gold, Gold.Fade(0)));
        Portrait(c, face, _fighter);
        // The arrow ends 20 above the rectangle, so the thing needs some free space over it.
        Diagrams.Arrow(c, new(r.MidX, face.Top - 12), new(r.MidX, r.Top - 20), Coral);
        new Cutout().Add(Shape.Svg(Hand).At(0, 0, 1, -24), White).Draw(c, face.Right, face.Bottom - r.Width * .06f, r.Width / 240, rim: 6);
    }

    static void Burst(SKCanvas c, SKRect r, string text, SKColor top, SKColor bottom)
    {
        c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width * .48f, 11, .7f), Ink.Down(r, top, bottom));
        // Longer texts get smaller letters: "9999" has .24 of the width, "×2" has .34.
        c.Text(text, r.MidX, r.MidY, r.Width * (text.Length > 2 ? .24f : .34f), White, Center, Night);
    }

    // --- the mini game

    static void PlayingCard(SKCanvas c, SKRect r, Being family, string seal)
    {
        // The card is narrower than its space, 84% of the width at full height. The seal on it is
        // found by its word, so card and seal can't differ.
        PlayingCards.Draw(c, new(r.Left + r.Width * .08f, r.Top, r.Right - r.Width * .08f, r.Bottom), family, PlayingCards.Of(family).Name);
        Draw(c, seal, Box(r.MidX - r.Width * .34f, r.Top + r.Height * .09f, r.Width * .68f, r.Width * .68f));
    }

    static void CountingCard(SKCanvas c, SKRect r)
    {
        Draw(c, "amulet-card", r);
        // The bubble sits on the upper right corner and sticks out of the rectangle: at a width of
        // 200, by 4 on the right and 20 at the top.
        var bubble = Box(r.Right - r.Width * .3f, r.Top - r.Width * .1f, r.Width * .32f, r.Width * .32f);
        PlayingCards.DrawCountdown(c, bubble);
        c.Text("2", bubble.MidX, bubble.MidY + bubble.Height * .15f, bubble.Height * .5f, Plum, Center);
    }

    static void MissedCard(SKCanvas c, SKRect r)
    {
        Draw(c, "amulet-card", r);
        // The larger white cross comes first and shows around the coloured one as a rim.
        Sign.Draw(c, Sign.Close, r.MidX, r.MidY - r.Height * .08f, r.Width * .74f, White);
        Sign.Draw(c, Sign.Close, r.MidX, r.MidY - r.Height * .08f, r.Width * .64f, CoralDeep);
    }

    static void Reroll(SKCanvas c, SKRect r)
    {
        // The button keeps the full width but only .6 of the height, centred in its space.
        var button = Box(r.Left, r.MidY - r.Height * .3f, r.Width, r.Height * .6f);
        c.Sticker(Shape.Round(button, 36), Ink.Down(button, Gold, GoldDeep));
        Sign.Draw(c, Sign.Again, r.MidX, r.MidY, r.Width * .36f, White);
    }
}
