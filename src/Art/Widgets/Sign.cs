/*
 * Keeps the game's icons as SVG path strings and draws them in one colour at any place and size.
 * Of and Named translate an element or a word into such a string, and Draw turns the string into a
 * shape. The string alone decides how it is painted, so adding a sign takes no change to Draw.
 * Named matches whole words in lower case and returns null for others, so its result has to be
 * checked before it goes to Draw.
 */
namespace Tarvo.Art;

/// <summary>Signs for buttons, as path data in a box of 32 units. Closed shapes are filled, open ones are drawn as lines.</summary>
public static class Sign
{
    /// <summary>
    /// The origin is the middle of a sign, and negative y is up. Holes run against the direction of
    /// their outline: in Target the circles sweep 1, 0 and 1, which leaves a ring with a dot
    /// inside. SVG drops an arc that ends where it starts, so filled circles consist of two halves,
    /// and the open ones in Lens and Clock stop .1 short. The dots in Info, Help and List are lines
    /// of .1, which get their visible size from the line's width. Keep these small offsets when
    /// editing a sign.
    /// </summary>
    public const string Back = "M6-13L-8 0L6 13",
        Next = "M-6-13L8 0L-6 13",
        Close = "M-11-11L11 11M11-11L-11 11",
        Plus = "M0-13V13M-13 0H13",
        Minus = "M-13 0H13",
        Check = "M-13 0L-4 10L13-10",
        Pause = "M-12-13H-4V13H-12ZM4-13H12V13H4Z",
        Fast = "M-15-12L0 0L-15 12ZM1-12L16 0L1 12Z",
        Again = "M13-4A14 14 0 1 0 12 7M14-15V-4H3",
        Auto = "M0-17A17 17 0 1 1 0 17A17 17 0 1 1 0-17ZM-7-11V11L12 0Z",
        Wand =
            "M-17 13L0-4L4 0L-13 17ZM8-18L10-10L18-8L10-6L8 2L6-6L-2-8L6-10ZM-10-14L-9-11L-6-10L-9-9L-10-6L-11-9L-14-10L-11-11ZM12 7L13 10L16 11L13 12L12 15L11 12L8 11L11 10Z",
        Podium = "M-4-14H4V15H-4ZM-17-3H-9V15H-17ZM9 4H17V15H9Z",
        Bulb = "M0-17C14-17 16-3 8 3L6 7H-6L-8 3C-16-3-14-17 0-17ZM-5 12H5L3 17H-3Z",
        Cards = "M-1-14L17-10L11 16L-7 12ZM-18-9L-6-13L-11 10L-13 11Z",
        Smile =
            "M0-16A16 16 0 1 1 0 16A16 16 0 1 1 0-16ZM-6-9A4 4 0 1 0-6-1A4 4 0 1 0-6-9ZM6-9A4 4 0 1 0 6-1A4 4 0 1 0 6-9ZM-11 2C-8 16 8 16 11 2Z",
        Page = "M-12-16H4L13-7V16H-12ZM-8-5V0H9V-5ZM-8 5V10H9V5Z",
        Letter = "M-16-12H16L0 1ZM-16-6L0 7L16-6V12H-16Z",
        Swap = "M-13-8H12M6-14L13-8L6-2M13 8H-12M-6 2L-13 8L-6 14",
        Camera = "M-17-9H-8L-5-14H5L8-9H17V14H-17ZM0-6A8 8 0 1 0 0 10A8 8 0 1 0 0-6Z",
        Pin = "M0 17C-22-6-10-17 0-17C10-17 22-6 0 17ZM0-11A6 6 0 1 0 0 1A6 6 0 1 0 0-11Z",
        Chest = "M-16-3C-16-18 16-18 16-3ZM-16 2H-6V8H6V2H16V15H-16Z",
        Packet = "M-13-17L-8-13L-4-17L0-13L4-17L8-13L13-17V17L8 14L4 17L0 14L-4 17L-8 14L-13 17ZM0-11L-4-4L-11 0L-4 4L0 11L4 4L11 0L4-4Z",
        Brush = "M17-17C12-6 6 0 2 3L-3-2C0-6 6-12 17-17ZM-7 2L-2 7C-3 15-10 17-17 15C-12 11-15 4-7 2Z",
        Picture = "M-17-13H17V13H-17ZM-14 10H14L6-1L1 4L-5-6ZM8-11A4 4 0 1 0 8-3A4 4 0 1 0 8-11Z",
        List = "M-13-11H-12.9M-3-11H14M-13 0H-12.9M-3 0H14M-13 11H-12.9M-3 11H14",
        Lens = "M-3-14A11 11 0 1 1-3.1-14M6 6L14 14",
        Ribbon = "M-11-16H11V16L0 7L-11 16Z",
        Hearts =
            "M-6 7C-24-4-18-16-11-14Q-7-13-6-8Q-5-13-1-14C5-16 10-8 3 0C-2-1-5 3-4 6ZM8 17C-6 9-1 1 4 2Q7 3 8 6Q9 3 12 2C17 1 22 9 8 17Z",
        Trophy = "M-10-15H10V-12H17C17-3 13 0 8 1C7 4 5 5 2 6V11H9V16H-9V11H-2V6C-5 5-7 4-8 1C-13 0-17-3-17-12H-10Z",
        Menu = "M-13-11H13M-13 0H13M-13 11H13",
        Home = "M-16 0L0-15L16 0H11V14H4V4H-4V14H-11V0Z",
        Flag = "M-12-16H-7V17H-12ZM-7-14C1-19 6-9 15-14V3C6 8 1-2-7 3Z",
        Profile = "M-17-13H17V13H-17ZM-7-8A4 4 0 1 0-7 0A4 4 0 1 0-7-8ZM-14 8H0C0 0-14 0-14 8ZM4-6V-3H14V-6ZM4 1V4H14V1Z",
        Unit = "M0-16A8 8 0 1 1 0 0A8 8 0 1 1 0-16ZM-15 16C-15-1 15-1 15 16Z",
        Party =
            "M-8-14A6 6 0 1 1-8-2A6 6 0 1 1-8-14ZM9-14A6 6 0 1 1 9-2A6 6 0 1 1 9-14ZM-18 14C-18-2 0-2 0 14ZM4 14C4 8 3 4 0 1C6-4 19-2 19 14Z",
        Seal = "M-15-15H15V3L3 15H-15ZM6 14L14 6H6Z",
        Bag = "M-15-6H-9C-9-20 9-20 9-6H15L12 16H-12ZM-4-6H4C4-13-4-13-4-6Z",
        Gift = "M-16-6H16V1H-16ZM-13 4H13V16H-13ZM0-7C-6-20-18-16-11-7ZM0-7C6-20 18-16 11-7Z",
        Task = "M-15-9L-11-5L-4-13M3-8H15M-15 6L-11 10L-4 2M3 7H15",
        Bell = "M-14 8C-8 2-12-16 0-16C12-16 8 2 14 8ZM-5 12H5C4 18-4 18-5 12Z",
        Chat = "M-15-14H15V7H1L-8 16V7H-15Z",
        Filter = "M-15-14H15L5 1V13L-5 9V1Z",
        Sort = "M-8-13V12M-14 6L-8 13L-2 6M8 13V-12M2-6L8-13L14-6",
        Lock = "M-13-2H13V15H-13ZM-9-4C-9-20 9-20 9-4H4C4-13-4-13-4-4Z",
        Heart = "M0 15C-24 0-16-16-7-14Q-1-12 0-6Q1-12 7-14C16-16 24 0 0 15Z",
        Bolt = "M4-18L-12 3H-2L-5 18L12-4H2Z",
        Info = "M0-3V13M0-13V-12.9",
        Help = "M-8-7C-8-18 9-18 9-8C9-1 0-2 0 5M0 13V13.1",
        Eye = "M-17 0C-9-14 9-14 17 0C9 14-9 14-17 0ZM0-6A6 6 0 1 0 0 6A6 6 0 1 0 0-6Z",
        Clock = "M0-14A14 14 0 1 1-.1-14M0-7V0L6 4",
        Sword = "M16-16L14-5L-2 10L-10 2L5-14ZM-14 1L-1 14L-5 17L-9 12L-14 17L-17 14L-12 9L-17 4Z",
        Shield = "M0-17C6-12 12-12 15-12C15 4 9 12 0 17C-9 12-15 4-15-12C-12-12-6-12 0-17Z",
        Book = "M-17-12C-10-15-5-13-2-10V14C-5 11-10 10-17 12ZM17-12C10-15 5-13 2-10V14C5 11 10 10 17 12Z",
        Gear =
            "M-3-17H3L4-12L9-10L13-13L17-7L13-3V3L17 7L13 13L9 10L4 12L3 17H-3L-4 12L-9 10L-13 13L-17 7L-13 3V-3L-17-7L-13-13L-9-10L-4-12ZM0-7A7 7 0 1 0 0 7A7 7 0 1 0 0-7Z",
        Tower = "M-12-17H-7V-12H-3V-17H3V-12H7V-17H12V-6H8L11 17H4V8C4 3-4 3-4 8V17H-11L-8-6H-12Z",
        Ticket = "M-17-11H17V-5C11-5 11 5 17 5V11H-17V5C-11 5-11-5-17-5Z",
        Panels = "M-14-14H-3V-3H-14ZM3-14H14V-3H3ZM-14 3H-3V14H-14ZM3 3H14V14H3Z",
        Slip = "M-11-4H11V17H-11ZM-2-9L3-19L8-17L3-9Z",
        Signpost = "M-2-17H2V17H-2ZM-11-13H10L16-8L10-3H-11ZM11 2H-10L-16 7L-10 12H11Z",
        Wing = "M17-15C16-6 12-3 7-2L13 0C10 6 5 7 0 7L5 10C0 15-8 14-16 14C-16-4-4-12 17-15Z",
        Target = "M0-16A16 16 0 1 1 0 16A16 16 0 1 1 0-16ZM0-13A13 13 0 1 0 0 13A13 13 0 1 0 0-13ZM0-6A6 6 0 1 1 0 6A6 6 0 1 1 0-6Z",
        Cure = "M3-14C11-21 21-11 14-3L-3 14C-11 21-21 11-14 3ZM0-7L-7 0L0 7L7 0Z",
        Sprout = "M-2 16V3C-12 4-17-3-17-11C-7-11-2-7 0-2C2-11 8-15 17-15C17-5 12 1 2 2V16Z",
        Skull = "M-8 15V8C-22 2-16-16 0-16C16-16 22 2 8 8V15ZM-6-7A5 5 0 1 0-6 3A5 5 0 1 0-6-7ZM6-7A5 5 0 1 0 6 3A5 5 0 1 0 6-7Z",
        Wall = "M-16-14H-2V-7H-16ZM3-14H16V-7H3ZM-9-3H9V3H-9ZM-16 7H-2V14H-16ZM3 7H16V14H3Z",
        Dome = "M-16 12C-18-20 18-20 16 12H10C11-11-11-11-10 12ZM0 3A4 4 0 1 1 0 11A4 4 0 1 1 0 3Z",
        Umbrella = "M-17 1C-16-20 16-20 17 1H2V16H-7V13H-1V1Z",
        Rebound = "M-12 12H3A10 10 0 0 0 3-8H-12M-5-16L-13-8L-5 0",
        Horn = "M-16-5H-7L13-15V15L-7 5V14H-12V5H-16Z",
        Chevrons = "M-12-2L0-13L12-2M-12 13L0 2L12 13",
        Crown = "M-16-11L-7-1L0-14L7-1L16-11L13 13H-13Z",
        Thorns = "M0-17L4-7L12-12L8-3L17 0L8 3L12 12L4 7L0 17L-4 7L-12 12L-8 3L-17 0L-8-3L-12-12L-4-7Z",
        HandMirror = "M0-19A12 13 0 1 1 0 7A12 13 0 1 1 0-19ZM0-15A8 9 0 1 0 0 3A8 9 0 1 0 0-15ZM-4-4L1-11L3-9L-2-2ZM-2 8H2L5 18H-5Z",
        Anchor = "M0-15V14M-7-8H7M-14 3C-11 18 11 18 14 3",
        Flask = "M-6-16H6V-13H4V-5L15 15H-15L-4-5V-13H-6Z",
        Tag = "M-16-16H-1L17 2L2 17L-16-1ZM-8-12A4 4 0 1 0-8-4A4 4 0 1 0-8-12Z",
        Link = "M-3-7H-9A7 7 0 0 0-9 7H-3M3-7H9A7 7 0 0 1 9 7H3M-6 0H6",
        Arrow = "M0-16L15 2H6V16H-6V2H-15Z",
        Star = "M0-16L5-5L17-4L8 4L11 16L0 9L-11 16L-8 4L-17-4L-5-5Z";

    /// <summary>
    /// Returns an element's sign, which identifies it in addition to its colour: flame, drop, leaf, bolt, moon, night, light.
    /// </summary>
    public static string Of(Element e) =>
        e switch
        {
            Element.Red => "M1-18C6-12 7-7 6-1C10-3 12-6 13-10C19 4 12 16 0 16C-12 16-19 4-13-9C-12-5-10-2-6 0C-7-7-4-13 1-18Z",
            Element.Blue => "M0-17C6-8 11-1 11 5A11 11 0 0 1-11 5C-11-1-6-8 0-17Z",
            Element.Green => "M14-14C15 4 7 14-5 12L-12 16L-10 8C-14-4-2-13 14-14Z",
            Element.Yellow => Bolt,
            Element.Purple => "M6-16A16 16 0 1 0 15 8A13 13 0 0 1 6-16Z",
            Element.Black => "M0-16L12 0L0 16L-12 0Z",
            _ => "M0-17Q2-2 17 0Q2 2 0 17Q-2 2-17 0Q-2-2 0-17Z",
        };

    /// <summary>Returns the sign for a word that the game uses in names, or null.</summary>
    internal static string? Named(string word) =>
        word switch
        {
            "slash" or "blow" or "stab" or "attack" or "offense" or "strike" => Sword,
            "guard" or "defense" or "defence" or "front" => Shield,
            "critical" or "pierce" => Target,
            "hp" => Heart,
            "bond" => Hearts,
            "heal" or "back" or "intellect" => Cure,
            "regeneration" or "revive" => Sprout,
            "agility" or "speed" or "bp" => Wing,
            "magic" or "special" or "finale" or "illusion" or "sp" => Star,
            "leader" or "center" => Flag,
            "time" or "recast" or "delay" or "stun" => Clock,
            "lock" or "silence" => Lock,
            "protect" => Dome,
            "barrier" => Wall,
            "resist" => Umbrella,
            "reflect" => Rebound,
            "provoke" => Horn,
            "poison" => Skull,
            "antidote" => Flask,
            "spirit" => Chevrons,
            "guardian" => Crown,
            "discern" => Eye,
            "bastion" => Tower,
            "thorns" => Thorns,
            "glare" => HandMirror,
            "endure" => Anchor,
            "cost" => Tag,
            "link" => Link,
            "mission" => Task,
            "redraw" => Again,
            "skip" => Fast,
            _ => null,
        };

    /// <summary>
    /// Centres the sign on x and y, which are not its top left corner. Any path data in the same
    /// box will do, not just the constants above: PlayingCards passes shapes of its own. The sign
    /// must not be null, since its text is searched for a Z. The canvas is handed back with the
    /// position and scale it had before.
    /// </summary>
    public static void Draw(SKCanvas c, string sign, float x, float y, float size, SKColor color)
    {
        // Dividing by 36 instead of 32 leaves room for the line around the shape. At size 36 the
        // scale is 1, and a filled sign 32 wide grows by 1.25 on each side to 34.5, which still
        // fits. At size 72 the scale is 2.
        var (p, k) = (Shape.Svg(sign), size / 36);
        c.Save();
        // Moving comes before scaling, so that x and y stay in the caller's units. The other way
        // round, a sign for (100, 50) at scale 2 would land at (200, 100).
        c.Translate(x, y);
        c.Scale(k);
        // One capital Z anywhere makes the whole sign a filled one. Filling also closes the parts
        // that lack a Z, so a sign can't mix filled shapes with open lines of full width. The
        // search respects case: a path closed with a small z would be drawn as lines only.
        if (sign.Contains('Z'))
            c.DrawPath(p, Ink.Fill(color));
        // An open sign consists of nothing but this line, so it is thick. A filled one gets a thin
        // line in the same colour, which widens the shape by 1.25 and narrows its holes by as
        // much. The widths are in the sign's own units and grow with it: 6.5 becomes 13 at size
        // 72.
        c.DrawPath(p, Ink.Line(color, sign.Contains('Z') ? 2.5f : 6.5f));
        c.Restore();
    }
}
