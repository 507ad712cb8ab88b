/*
 * Creates the perks as passive abilities that help only their owner, one for each talent at each
 * rarity, and the catalysts with the tables of perks they draw from. Fill writes the perks first,
 * then a table and an item for each catalyst, and last the experience items. CodeOf ties them
 * together: the tables name perks by the same codes under which they were added.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Perks: small talents of units, and the catalysts that awaken them.</summary>
sealed class PerkContent : IContent
{
    public const string ExpItem = "item_perk_0001";
    public const string BattleExpItem = "item_perk_0002";
    public const string JourneyExpItem = "item_perk_0003";
    public const string SmallCatalyst = "item_perk_table_0001";
    public const string MiddleCatalyst = "item_perk_table_0002";
    public const string LargeCatalyst = "item_perk_table_0003";
    public const string RareCatalyst = "item_perk_table_0004";
    public const string SureCatalyst = "item_perk_table_0005";
    /// <summary>
    /// Rarities run from 0 to this one inclusive, so a catalyst may only list rarities in that
    /// range.
    /// </summary>
    public const int HighestRarity = 4;

    /// <summary>Add new ones at the end.</summary>
    static readonly (string Name, Does Does)[] _talents =
    [
        ("早起き", Does.Speed),
        ("力じまん", Does.AttackDamage),
        ("食いしんぼう", Does.MaxHp),
        ("聞き上手", Does.Intellect),
        ("勘のよさ", Does.Critical),
        ("石あたま", Does.Protect),
    ];

    /// <param name="Rarity">The item's rarity. Clients ask before they spend the rarest.</param>
    /// <param name="Perks">The rarities of the perks that it draws.</param>
    /// <param name="Talents">How many of the talents it can draw, from the first on; all by default.</param>
    sealed record Catalyst(string Code, string Name, int Rarity, int[] Perks, string Description, int Talents = int.MaxValue);

    /// <summary>
    /// With Talents at 3 and one rarity, the last one holds exactly three perks, perk_0001_2 to
    /// perk_0003_2, as its description promises.
    /// </summary>
    static readonly Catalyst[] _catalysts =
    [
        new(SmallCatalyst, "朝つゆの触媒", 1, [0, 1, 2], "夜明けのつゆが固まった結晶。\nNかRかSRの天啓が3つ候補に出る。"),
        new(MiddleCatalyst, "夕焼けの触媒", 2, [2, 3], "しずむ日の色をうつした結晶。\nSRかSSRの天啓が3つ候補に出る。"),
        new(LargeCatalyst, "真夜中の触媒", 3, [3], "いちばん静かな時間の結晶。\nSSRの天啓が3つ候補に出る。"),
        new(RareCatalyst, "流れ星の触媒", 4, [3, 4], "願いごとが間に合ったときの結晶。\nSSRかURの天啓が3つ候補に出る。"),
        new(SureCatalyst, "三つ葉の触媒", 2, [2], "葉は3枚、天啓も3つだけ。\n決まったSRの天啓から選べる。\n再抽選はできない。", Talents: 3),
    ];

    public void Fill(Tables tables)
    {
        // The percentages are 1, 2, 4, 6 and 8; Max keeps rarity 0 from giving nothing. Rarity 0
        // needs its own name, as a negative count of ＋ would throw.
        for (var rarity = 0; rarity <= HighestRarity; rarity++)
            foreach (var (index, (name, does)) in _talents.Index())
                PassiveRows.Add(
                    tables,
                    CodeOf(index, rarity),
                    rarity == 0 ? "ひかえめな" + name : name + new string('＋', rarity - 1),
                    new(does, Math.Max(1, 2 * rarity), IsOwn: true),
                    rarity
                );
        foreach (var catalyst in _catalysts)
        {
            // The table's code is the item's without its first five characters:
            // item_perk_table_0001 opens perk_table_0001. The rarest perks come first in the
            // table.
            var code = catalyst.Code["item_".Length..];
            tables.Add(
                new PerkTableMaster
                {
                    Code = code,
                    ContentMasters =
                    [
                        .. catalyst
                            .Perks.OrderDescending()
                            .SelectMany(rarity => _talents.Take(catalyst.Talents).Select((_, talent) => CodeOf(talent, rarity)))
                            .Select((ability, order) => new PerkTableContentMaster { SortOrder = order + 1, PassiveAbilityCode = ability }),
                    ],
                }
            );
            tables.Add(ItemRows.Of(catalyst.Code, catalyst.Name, Kind.PerkTable, catalyst.Description, code, rarity: catalyst.Rarity));
        }

        // The value of 50 also stands in the description, so both change together.
        tables.Add(
            ItemRows.Of(ExpItem, "スピリット", Kind.PerkExpItem, "ひらめきのもと。天啓経験値が50たまる。", value: 50),
            ItemRows.Of(BattleExpItem, "天啓経験値", Kind.PerkExp, "天啓を待つユニットが育つ。", isShown: false),
            ItemRows.Of(JourneyExpItem, "おつかいの天啓経験値", Kind.JourneyPerkExp, "おつかいに出たユニットが育つ。", isShown: false)
        );
    }

    /// <summary>
    /// The talent is an index from 0, so reordering _talents would change what existing codes mean.
    /// </summary>
    static string CodeOf(int talent, int rarity) => $"perk_{talent + 1:D4}_{rarity}";
}
