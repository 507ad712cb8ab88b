/*
 * Adds the hidden point item and, for each badge in the list, an emblem row with the points it
 * requires and the item that stands for it.
 */
namespace Tarvo.Server.Content;

/// <summary>Emblems: badges of those who beat strong opponents.</summary>
sealed class EmblemContent : IContent
{
    /// <summary>
    /// The order matters: the position gives each badge its number and its rarity, so inserting one
    /// in the middle would change the codes of those after it.
    /// </summary>
    static readonly (string Name, int Points)[] _emblems =
    [
        ("紙のバッジ", 1),
        ("鉛のバッジ", 5),
        ("銅のバッジ", 10),
        ("銀のバッジ", 20),
        ("金のバッジ", 40),
    ];

    /// <summary>Earned by beating a boss who came back.</summary>
    public const string Point = "item_emblem_point";

    /// <summary>
    /// Numbers begin at 1, so the first badge is emblem_0001.
    /// </summary>
    public static string CodeOf(int number) => $"emblem_{number:D4}";

    public void Fill(Tables tables)
    {
        tables.Add(ItemRows.Of(Point, "エンブレムポイント", ItemMaster.ITEM_KIND.EmblemClearCount, "強敵に勝った証。", isShown: false));
        foreach (var (index, (name, points)) in _emblems.Index())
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
            // Rarity follows the position but stops at 3, so the five badges get 0, 1, 2, 3 and 3.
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
