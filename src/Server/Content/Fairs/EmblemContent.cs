/*
 * Turns the list of badges into rows: one item that counts points, then for each badge a threshold
 * and the item that stands for it. A badge's number is its place in the list plus one. The rows
 * and the look found for a code both rest on that number, so moving an entry would give existing
 * codes another badge.
 */
namespace Tarvo.Server.Content;

/// <summary>Emblems: badges for players who beat strong opponents.</summary>
sealed class EmblemContent : IContent
{
    /// <summary>The rainbow takes every quest of every EX boss. Add new ones at the end, however many points they take.</summary>
    static readonly (string Name, int Points, Art.Element Hue, Art.Rarity Foil)[] _emblems =
    [
        ("紙のバッジ", 1, Art.Element.Green, Art.Rarity.R),
        ("鉛のバッジ", 5, Art.Element.Black, Art.Rarity.R),
        ("銅のバッジ", 10, Art.Element.Red, Art.Rarity.SSR),
        ("銀のバッジ", 20, Art.Element.None, Art.Rarity.R),
        ("金のバッジ", 32, Art.Element.Yellow, Art.Rarity.SR),
        ("虹のバッジ", GrudgeContent.QuestCount, Art.Element.Purple, Art.Rarity.UR),
    ];

    /// <summary>Earned by beating a returning boss.</summary>
    public const string Point = "item_emblem_point";

    public static string CodeOf(int number) => $"emblem_{number:D4}";

    public static Art.ArtSubject LookOf(string code)
    {
        // Goes through the list until a code matches, so emblem_0003 gives the third entry; a code
        // that no entry has throws.
        var (index, emblem) = _emblems.Index().First(known => CodeOf(known.Index + 1) == code);
        return new(index + 1, emblem.Hue, emblem.Foil);
    }

    public void Fill(Tables tables)
    {
        tables.Add(ItemRows.Of(Point, "エンブレムポイント", ItemMaster.ITEM_KIND.EmblemClearCount, "強敵に勝った証。", isShown: false));
        // Numbers are taken before sorting: a seventh entry with 15 points would be added between
        // those with 10 and 20, yet stay emblem_0007.
        foreach (var (index, (name, points, _, _)) in _emblems.Index().OrderBy(emblem => emblem.Item.Points))
        {
            var code = CodeOf(index + 1);
            tables.Add(
                new EmblemMaster
                {
                    Code = code,
                    RequiredPoint = points,
                    ItemCode = Codes.ItemOf(code),
                }
            );
            // Rarity follows the place in the list, from 0 up to 3, and stays 3 from the fourth
            // entry on.
            tables.Add(
                ItemRows.Of(
                    Codes.ItemOf(code),
                    name,
                    ItemMaster.ITEM_KIND.Emblem,
                    "強敵にたくさん勝った人のバッジ。",
                    code,
                    rarity: Math.Min(3, index),
                    isShown: false
                )
            );
        }
    }
}
