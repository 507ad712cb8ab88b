namespace Tarvo.Art;

/// <summary>The characters that the program shows before any download. The server's heroes with these names use the same looks.</summary>
public static class Cast
{
    public static Figure Haruno { get; } =
        new(1, Element.Red) { Arms = Weapon.Sword, Look = "knot chestnut-hair swept apron glue-knife big-star showing" };

    public static Figure Nagi { get; } =
        new(2, Element.Blue) { Arms = Weapon.Staff, Look = "short navy-hair soft-eyes coat sailor-cap life-ring lighthouse sentry" };

    public static Figure Toneri { get; } =
        new(3, Element.Green)
        {
            Arms = Weapon.Spear,
            Look = "tall spiky moss-hair jagged tan-skin sharp-eyes tunic antlers signpost leaf-spear striding winking",
        };

    public static Figure Mimoza { get; } =
        new(4, Element.Yellow)
        {
            Arms = Weapon.Sword,
            Look = "twin-tails ginger-hair happi red-trim blossoms shop-flag paper-fan waving beaming",
        };

    public static Figure ShopKeeper { get; } =
        new(5, Element.Green, Armed: false) { Look = "braids brown-hair wispy soft-eyes apron red-trim beret spectacles waving" };

    /// <summary>The mascot: a puffy star with a peeling corner.</summary>
    public static Creature Pukuri { get; } = new(0, Element.Yellow);
}
