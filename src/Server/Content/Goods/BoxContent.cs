/*
 * Turns a hand-written list of boxes into rows on four levels: the item, the box it opens, the
 * rewards in that box and the items in each reward. Only codes join the levels, since AddContent
 * gives every row its parent's code and appends a number counted from 1. The second reward of
 * item_box_0003 is item_box_0003_2, and its first item is item_box_0003_2_1.
 */
using Box = Tarvo.Data.Master.ItemBoxMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Boxes of items: some let the player choose, some open automatically when an item runs short, some are a surprise.</summary>
sealed class BoxContent : IContent
{
    public const string InkBox = "item_box_0001";
    public const string SupplyBox = "item_box_0002";
    public const string JunkBox = "item_box_0003";
    public const string SealBox = "item_box_0004";

    sealed record Chest(string Code, string Name, Box Kind, int Rarity, string About, params Content[] Contents);

    /// <summary>
    /// One reward, which is won or chosen as a whole: all its items come together.
    /// </summary>
    sealed record Content(int Weight, params (string Item, int Amount)[] Items);

    /// <summary>
    /// Position matters, since Fill derives sort order and priority from it; inserting a box moves
    /// those after it. Weights count relative to the others in the same box. Those of JunkBox add
    /// up to 100, so 9 means nine in a hundred, while boxes with equal contents give each a 1.
    /// </summary>
    static readonly Chest[] _chests =
    [
        new(
            InkBox,
            "インクの小箱",
            Box.AutoUse,
            3,
            "好きな色のインクがひとつ入っている。「箱を自動で使う」なら、足りないときに開く。",
            [
                .. Enum.GetValues<UnitEnum.ELEMENT>()
                    .Where(element => element >= UnitEnum.ELEMENT.Red)
                    .Select(element => new Content(1, (Codes.InkOf(element), 1))),
            ]
        ),
        new(
            SupplyBox,
            "旅支度の箱",
            Box.Normal,
            2,
            "かばんの形の箱。しおりか、のり壺か、覚え書きと砥石か、ひとつだけ選べる。",
            new(1, (Codes.UnitCoin, 1000)),
            new(1, (Codes.SealCoin, 500)),
            new(1, (Codes.SkillNote, 5), (Codes.Whetstone, 5))
        ),
        new(
            JunkBox,
            "拾いものの箱",
            Box.Random,
            2,
            "波打ちぎわで拾った箱。振ると、いい音がする。",
            new(60, (Codes.UnitCoin, 300)),
            new(30, (Codes.StaminaBread, 1)),
            new(9, (Codes.GachaTicket, 1)),
            new(1, (Codes.FreeGem, 500))
        ),
        new(
            SealBox,
            "シールの贈り箱",
            Box.Normal,
            4,
            "七枚のシールとのり壺から、好きなものをひとつ選べる。持っているシールは、強化に使うものに変わる。",
            [.. Enumerable.Range(1, 7).Select(seal => new Content(1, (Codes.ItemOf(Codes.Seal(seal)), 1))), new(1, (Codes.SealCoin, 3000))]
        ),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, chest) in _chests.Index())
        {
            // The item and its box share one code, and KindCode repeats it to lead from one to the
            // other. The asset name drops the first five characters without checking them, so a
            // code must begin with item_: item_box_0001 becomes box_0001.
            tables.Add(
                new ItemMaster
                {
                    Code = chest.Code,
                    AssetNameText = chest.Code["item_".Length..],
                    Name = chest.Name,
                    Kind = ItemMaster.ITEM_KIND.ItemBox,
                    KindCode = chest.Code,
                    Rarity = chest.Rarity,
                    SortOrder = 200 + index,
                    Description = chest.About,
                }
            );
            tables.Add(
                new ItemBoxMaster
                {
                    Code = chest.Code,
                    Priority = index + 1,
                    Kind = chest.Kind,
                }
            );
            // Numbers follow the order of the contents, so reordering them gives existing reward
            // codes to other rewards.
            foreach (var (number, content) in chest.Contents.Index())
                AddContent(tables, chest.Code, $"{chest.Code}_{number + 1}", content);
        }
    }

    static void AddContent(Tables tables, string box, string code, Content content)
    {
        tables.Add(
            new ItemBoxRewardMaster
            {
                Code = code,
                ItemBoxCode = box,
                Weight = content.Weight,
            }
        );
        tables.Add(
            content.Items.Select(
                (item, index) =>
                    new ItemBoxRewardItemMaster
                    {
                        Code = $"{code}_{index + 1}",
                        ItemBoxRewardCode = code,
                        ItemCode = item.Item,
                        ItemAmount = item.Amount,
                    }
            )
        );
    }
}
