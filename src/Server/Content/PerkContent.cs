/*
 * Builds a grid of talents by strength as passive abilities, then a table and an item for each
 * catalyst that point into it. Both steps get their ability codes from CodeOf, which keeps the
 * tables' contents in line with the abilities. The number of catalysts also sets how many
 * strengths there are.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Perks: small talents that a unit finds in itself, and the catalysts that wake them.</summary>
sealed class PerkContent : IContent
{
    public const string ExpItem = "item_perk_0001";
    public const string BattleExpItem = "item_perk_0002";
    public const string JourneyExpItem = "item_perk_0003";
    /// <summary>
    /// Must match the code that Fill derives for the first catalyst: "item_" before
    /// perk_table_0001.
    /// </summary>
    public const string SmallCatalyst = "item_perk_table_0001";

    static readonly (string Name, Does Does)[] _talents =
    [
        ("早起き", Does.Speed),
        ("力じまん", Does.AttackDamage),
        ("食いしんぼう", Does.MaxHp),
        ("聞き上手", Does.Intellect),
        ("勘のよさ", Does.Critical),
        ("石あたま", Does.Protect),
    ];

    /// <summary>Each catalyst wakes talents of a strength, and with some luck one of the next.</summary>
    static readonly string[] _catalysts = ["朝つゆの触媒", "夕やけの触媒", "真夜中の触媒"];

    public void Fill(Tables tables)
    {
        // Six talents in three strengths make 18 abilities. The gift is 2, 4 or 6, and the name
        // gets one ＋ fewer than its strength: 早起き, 早起き＋, 早起き＋＋.
        for (var rarity = 1; rarity <= _catalysts.Length; rarity++)
            foreach (var (index, (name, does)) in _talents.Index())
                PassiveRows.Add(
                    tables,
                    CodeOf(index, rarity),
                    name + new string('＋', rarity - 1),
                    new(does, 2 * rarity, IsOwn: true),
                    rarity,
                    "perk"
                );
        foreach (var (index, name) in _catalysts.Index())
        {
            var code = $"perk_table_{index + 1:D4}";
            // The catalyst's own strength and the next, capped at the last: 1 and 2, 2 and 3, then
            // 3 and 3, which Distinct makes a single 3 so that its talents aren't listed twice.
            var rarities = new[] { index + 1, Math.Min(index + 2, _catalysts.Length) }.Distinct();
            tables.Add(
                new PerkTableMaster
                {
                    Code = code,
                    ContentMasters =
                    [
                        .. rarities
                            .SelectMany(rarity => _talents.Index().Select(talent => CodeOf(talent.Index, rarity)))
                            .Select((ability, order) => new PerkTableContentMaster { SortOrder = order + 1, PassiveAbilityCode = ability }),
                    ],
                }
            );
            tables.Add(ItemRows.Of("item_" + code, name, Kind.PerkTable, "キャラクターにパークを付与する。", code, rarity: index + 1));
        }

        // The 50 in the description and the value must change together.
        tables.Add(
            ItemRows.Of(ExpItem, "素質の種", Kind.PerkExpItem, "パーク経験値が50たまる。土はいらない。", value: 50),
            ItemRows.Of(BattleExpItem, "パーク経験値", Kind.PerkExp, "パーク編成のキャラクターが育つ。", isShown: false),
            ItemRows.Of(JourneyExpItem, "旅のパーク経験値", Kind.JourneyPerkExp, "旅に出たキャラクターが育つ。", isShown: false)
        );
    }

    /// <summary>
    /// The talent counts from 0, the rarity from 1: talent 0 at rarity 2 is perk_0001_2.
    /// </summary>
    static string CodeOf(int talent, int rarity) => $"perk_{talent + 1:D4}_{rarity}";
}
