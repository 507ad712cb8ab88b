namespace Tarvo.Server.Content;

/// <summary>
/// The formats of codes. Numbers begin at 1. A code that players' files contain is either named after what it stands for, or numbered in a
/// list that only grows at its end.
/// </summary>
public static class Codes
{
    public const string FreeGem = "item_0000_0001";
    public const string PaidGem = "item_0000_0002";
    public const string PlayerExp = DefineValue.PLAYER_EXP;
    public const string Stamina = "item_0000_0004";

    /// <summary>Pay for the levels of units, and for those of seals.</summary>
    public const string UnitCoin = "item_0000_0011";
    public const string SealCoin = "item_0000_0012";

    /// <summary>Raise normal abilities, equipment and bonds.</summary>
    public const string SkillNote = "item_0000_0031";
    public const string Whetstone = "item_0000_0032";
    public const string TeaLeaves = "item_0000_0033";

    /// <summary>Needed for the later steps of any growth, and for the last steps only.</summary>
    public const string Quill = "item_0000_0034";
    public const string GoldLeaf = "item_0000_0035";
    public const string StaminaBread = "item_0000_0041";
    public const string GachaTicket = "item_0000_0051";

    /// <summary>Earned by doing damage, and spent in its own shop.</summary>
    public const string DamageCoin = "item_0000_0071";

    /// <summary>Evolves units of an element.</summary>
    public static string InkOf(UnitEnum.ELEMENT element) => $"item_ink_{(int)element:D4}";

    public static string Unit(int number) => $"unit_{number:D4}";

    public static string Seal(int number) => $"seal_0000_{number:D4}";

    public static string Enemy(int number) => $"enemy_{number:D4}";

    /// <summary>The buff that an effect leaves on a unit, or the debuff.</summary>
    public static string Buff(ActiveAbilityEnum.KIND does, bool isGood) => $"buff_{(int)does:D4}_{(isGood ? "up" : "down")}";

    /// <summary>The item that stands for something else: granting it gives the unit, the seal, the title …</summary>
    public static string ItemOf(string code) => $"item_{code}";

    /// <summary>The item that a second copy of a unit or seal turns into. It pays for growing the first.</summary>
    public static string PieceOf(string code) => $"piece_{code}";

    /// <summary>The code of one step of something: a level, a limit break.</summary>
    public static string Step(string code, int step) => $"{code}_{step:D3}";

    /// <summary>The entry of a list that a code was made for, by the number in it.</summary>
    public static T SourceOf<T>(string code, IEnumerable<T> list, Func<int, string> codeOf) =>
        list.Where((_, index) => codeOf(index + 1) == code).Single();

    /// <summary>The words of a land as part of an asset's name, from which the painter can read them again.</summary>
    public static string OfLand(string words) =>
        Art.Land.UnknownWords(words).FirstOrDefault() is { } unknown
            ? throw new FormatException($"\"{unknown}\" in \"{words}\" is no word for a land.")
            : new Art.Land(words).ToString().Replace(' ', '_');
}
