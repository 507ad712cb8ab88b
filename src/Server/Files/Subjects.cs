using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Who or what a row is, in the painter's terms. All pictures and figures of a row show the same subject.</summary>
static class Subjects
{
    public static readonly ArtSubject Mascot = new(12, Element.Yellow, default)
    {
        Being = Being.Creature,
        CreatureKind = CreatureKind.Mascot,
    };

    public static ArtSubject Of(UnitMaster unit) =>
        new(NumberOf(unit.Code), Of(unit.ElementType), (Rarity)Math.Clamp(unit.Rarity, 0, 3))
        {
            Being = unit.Category is UnitEnum.CATEGORY.Angel or UnitEnum.CATEGORY.Devil ? Of((int)unit.Category) : Being.Person,
            Weapon = (Weapon)((int)unit.Kind - 1),
            Look = Heroes.All[NumberOf(unit.Code) - 1].Look,
            Label = unit.Name,
        };

    public static ArtSubject Of(EnemyUnitMaster enemy) =>
        new(NumberOf(enemy.Code), Of(enemy.ElementType), enemy.IsBoss ? Rarity.SSR : Rarity.R)
        {
            Being = Being.Creature,
            CreatureKind = Monsters.Of(enemy.Code).Look,
            Label = enemy.Name,
        };

    /// <summary>A hero who invites to something, in front of a land, with words beside.</summary>
    public static ArtSubject Host(GameWorld world, int hero, string land, string words) =>
        Of(world.Get<UnitMaster>(Codes.Unit((hero - 1) % Heroes.All.Count + 1))) with
        {
            Land = land,
            Label = words,
        };

    /// <summary>A seal that shows a unit shows just that unit; helpers are the mascot and its like.</summary>
    public static ArtSubject Of(SealMaster seal, UnitMaster? unit) =>
        (unit == null ? new ArtSubject(7_000 + NumberOf(seal.Code), ElementOf(seal.Kind), default) : Of(unit)) with
        {
            Rarity = (Rarity)seal.Rarity,
            SealKind = (SealKind)(int)seal.Kind,
            Being = unit != null ? Of(unit).Being : Of((int)seal.Category),
            CreatureKind = seal.IsHelper ? CreatureKind.Mascot : null,
            Label = seal.Name,
        };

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

    /// <summary>What a recipe in the client needs to build the same subject again.</summary>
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

    static int NumberOf(string code) => int.Parse(code[^4..], System.Globalization.CultureInfo.InvariantCulture);
}
