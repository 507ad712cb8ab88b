/*
 * Turns units, enemies, seals and plain texts into ArtSubject values, which the other artwork
 * classes pass to pictures and templates. Host and the overload for seals start from a unit's
 * subject and replace some properties, so a change to the unit's overload reaches them too.
 * Numbers at the end of codes serve as seeds and as positions in the content lists, counted from
 * 1. Host wraps its hero number: with 30 heroes, 31 is the first again. Arguments passes on only
 * what a figure needs, without rarity, land or label.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Describes rows in the painter's terms. All pictures and figures of a row show the same subject.</summary>
static class Subjects
{
    public static readonly ArtSubject Mascot = new(12, Element.Yellow, default)
    {
        Being = Being.Creature,
        CreatureKind = CreatureKind.Mascot,
    };

    /// <summary>
    /// The code's number is also the position in Heroes.All: 0001 reads entry 0, and a code beyond
    /// the list throws. Weapons count from 0 but kinds from 1, so the order of both enums must
    /// agree. Categories other than Angel and Devil become persons here, without the wider mapping
    /// that seals use.
    /// </summary>
    public static ArtSubject Of(UnitMaster unit) =>
        new(NumberOf(unit.Code), Of(unit.ElementType), (Rarity)Math.Clamp(unit.Rarity, 0, 3))
        {
            Being = unit.Category is UnitEnum.CATEGORY.Angel or UnitEnum.CATEGORY.Devil ? Of((int)unit.Category) : Being.Person,
            Weapon = (Weapon)((int)unit.Kind - 1),
            Look = Heroes.All[NumberOf(unit.Code) - 1].Look,
            Label = unit.Name,
        };

    /// <summary>
    /// Enemies have only two rarities in pictures, by whether they are bosses. The look comes from
    /// Monsters by code, and not from the row.
    /// </summary>
    public static ArtSubject Of(EnemyUnitMaster enemy) =>
        new(NumberOf(enemy.Code), Of(enemy.ElementType), enemy.IsBoss ? Rarity.SSR : Rarity.R)
        {
            Being = Being.Creature,
            CreatureKind = Monsters.Of(enemy.Code).Look,
            Label = enemy.Name,
        };

    /// <summary>
    /// The seed and element are fixed, so tips differ only in their text and diagram.
    /// </summary>
    public static ArtSubject Of(Advice advice) => new(1, Element.None, default) { Label = advice.Text, Diagram = advice.Diagram };

    /// <summary>A name as a logo shows it.</summary>
    public static ArtSubject Logo(string name, string livery) => new(1, Element.None, default) { Label = name, Livery = livery };

    /// <summary>A hero who presents something, in front of a land, with words beside.</summary>
    public static ArtSubject Host(GameWorld world, int hero, string land, string words) =>
        Of(world.Get<UnitMaster>(Codes.Unit((hero - 1) % Heroes.All.Count + 1))) with
        {
            Land = land,
            Label = words,
        };

    /// <summary>A unit's seal shows just that unit. The others show what their entry in the album says.</summary>
    public static ArtSubject Of(SealMaster seal, UnitMaster? unit) =>
        (unit == null ? DwellerOf(seal) : Of(unit)) with
        {
            Rarity = (Rarity)seal.Rarity,
            SealKind = (SealKind)(int)seal.Kind,
            Label = seal.Name,
        };

    /// <summary>
    /// Describes a seal that belongs to no unit. The caller then sets the rarity, kind and label,
    /// so the default rarity here doesn't last.
    /// </summary>
    static ArtSubject DwellerOf(SealMaster seal)
    {
        // The first word is the motif and the rest the look: "fox red scarf" gives "fox" and "red
        // scarf". A single word leaves the look empty.
        var words = Stickers.All[NumberOf(seal.Code) - 1].Look.Split(' ', 2);
        var look = words.ElementAtOrDefault(1) ?? "";
        // A helper with no look is the mascot and takes its element; one with a look is a person.
        var isMascot = seal.IsHelper && look.Length == 0;
        // The offset gives seal 0012 the seed 7012, apart from the 12 of a unit or enemy with the
        // same number.
        return new(7_000 + NumberOf(seal.Code), isMascot ? Mascot.Element : ElementOf(seal.Kind), default)
        {
            Being = seal.IsHelper && !isMascot ? Being.Person : Of((int)seal.Category),
            CreatureKind = isMascot ? CreatureKind.Mascot : null,
            Motif = words[0],
            Look = look,
        };
    }

    /// <summary>
    /// Maps by name, so the two enums may number their members differently. Unlisted values become
    /// None.
    /// </summary>
    public static Element Of(UnitEnum.ELEMENT element) =>
        element switch
        {
            UnitEnum.ELEMENT.Red => Element.Red,
            UnitEnum.ELEMENT.Blue => Element.Blue,
            UnitEnum.ELEMENT.Green => Element.Green,
            UnitEnum.ELEMENT.Yellow => Element.Yellow,
            UnitEnum.ELEMENT.Purple => Element.Purple,
            UnitEnum.ELEMENT.Black => Element.Black,
            UnitEnum.ELEMENT.White => Element.White,
            _ => Element.None,
        };

    /// <summary>The arguments with which a client's recipe builds the same subject.</summary>
    public static object Arguments(this ArtSubject who) =>
        new
        {
            seed = who.Seed,
            element = who.Element.ToString(),
            being = who.Being.ToString(),
            weapon = who.Weapon?.ToString() ?? "",
            look = who.Look,
            creature = who.CreatureKind?.ToString() ?? "",
        };

    /// <summary>
    /// Takes a number because units and seals have separate category enums. Both are read as
    /// UnitEnum.CATEGORY, so their values must agree.
    /// </summary>
    static Being Of(int category) =>
        (UnitEnum.CATEGORY)category switch
        {
            UnitEnum.CATEGORY.Angel => Being.Angel,
            UnitEnum.CATEGORY.Devil => Being.Devil,
            UnitEnum.CATEGORY.Amulet => Being.Thing,
            UnitEnum.CATEGORY.Helper => Being.Creature,
            _ => Being.Person,
        };

    static Element ElementOf(SealEnum.KIND kind) =>
        kind switch
        {
            SealEnum.KIND.Offense => Element.Red,
            SealEnum.KIND.Defense => Element.Blue,
            SealEnum.KIND.Intellect => Element.Green,
            _ => Element.Yellow,
        };

    /// <summary>
    /// Reads the last four characters, so a code ending in 0012 gives 12, whatever precedes it.
    /// Shorter codes and endings that aren't numbers throw.
    /// </summary>
    public static int NumberOf(string code) => int.Parse(code[^4..], System.Globalization.CultureInfo.InvariantCulture);
}
