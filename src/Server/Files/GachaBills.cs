/*
 * Chooses the subjects drawn on a gacha's banner and on its explanatory pages. Of takes three
 * faces, from Luck for the luck pool and from Rarest for the others, and folds the second and
 * third into the Bill of the first, so that one subject carries the whole picture. Tips builds its
 * bills around the first featured hero instead. Nothing is kept between calls.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The figures on a gacha's banner. They come from its own items, so that no picture promises what a draw can't bring.</summary>
static class GachaBills
{
    const int Shown = 3;

    public static ArtSubject Of(GameWorld world, Lotteries.Lottery lottery)
    {
        // Both branches must give three faces, as indexes 0 to 2 are read without a check. Fewer
        // than three different seeds would throw here.
        var faces = lottery.Pool == Lotteries.Pool.Luck ? Luck(world) : Rarest(world, lottery);
        return faces[0] with
        {
            Land = lottery.Land,
            Livery = lottery.Livery,
            Bill = new(lottery.Name, lottery.Call, faces[1], faces[2])
            {
                AreSeals = lottery.Pool == Lotteries.Pool.Seals,
                HasWindow = lottery.Featured.Length > 0,
            },
        };
    }

    /// <summary>Pages that explain what a featured hero brings along, what a draw earns, and what that buys.</summary>
    public static ArtSubject[] Tips(GameWorld world, Lotteries.Lottery lottery)
    {
        const int price = GachaContent.PointsForHero;
        // Needs a featured hero, since an empty Featured makes the index throw. The seal is
        // reached through the item that SealOf names, whose KindCode is the seal's code.
        var unit = world.Get<UnitMaster>(Codes.Unit(lottery.Featured[0]));
        var own = world.Get<SealMaster>(world.Get<ItemMaster>(GachaContent.SealOf(lottery.Featured[0])).KindCode);
        var (hero, seal) = (Subjects.Of(unit), Subjects.Of(own, unit));
        ArtBill[] pages =
        [
            new("＋", "ピックアップのユニットは、自分のシールを連れてやってくる。", hero, seal) { AreSeals = true },
            new("→", "1回引くごとに、交換ポイントが1たまる。", Thing(Good.Ticket, Element.Red, "1回引く"), Points(1)),
            new("→", $"{price}ポイントで、好きなピックアップのユニットと交換できる。", Points(price), hero),
        ];
        return [.. pages.Select(page => hero with { Land = lottery.Land, Bill = page })];

        static ArtSubject Points(int count) => Thing(Good.Coin, Element.Purple, $"{count} Pt");
    }

    static ArtSubject Thing(Good good, Element hue, string name) =>
        new(1, hue, Rarity.R)
        {
            Being = Being.Thing,
            Good = good,
            Label = name,
        };

    /// <summary>The featured heroes, then the rarest items. Gachas with the same items start at different ones.</summary>
    static ArtSubject[] Rarest(GameWorld world, Lotteries.Lottery lottery)
    {
        // Only the first reward of a lot decides its face. Items that aren't units pass the filter
        // just for the seal pool, so Seal is called for no other.
        var lots = world
            .Of<GachaItemMaster>(row => row.GroupCode, GachaContent.PoolOf(lottery.Code))
            .Select(lot => world.Get<ItemMaster>(lot.Rewards[0].ItemCode))
            .Where(item => lottery.Pool == Lotteries.Pool.Seals || item.IsUnit)
            .Select(item => item.IsUnit ? Hero(item.KindCode) : Seal(world.Get<SealMaster>(item.KindCode)));
        // With Id 2 the turn is 6, and a rank of 5 items then skips 6 % 5 = 1, which gives the
        // order 2, 3, 4, 5, 1.
        var turn = Shown * (int)world.Get<GachaMaster>(lottery.Code).Id;
        // Joining the rank to itself lets the rotation wrap round without losing an item. Higher
        // ranks still come first, whatever the turn.
        var rarest = lots.GroupBy(who => who.Rarity)
            .OrderByDescending(rank => rank.Key)
            .SelectMany(rank => rank.Concat(rank).Skip(turn % rank.Count()).Take(rank.Count()));
        // DistinctBy keeps the first of equal seeds, so a featured hero who is also among the lots
        // stays in front and appears once.
        return [.. lottery.Featured.Select(hero => Hero(Codes.Unit(hero))).Concat(rarest).DistinctBy(who => who.Seed).Take(Shown)];

        ArtSubject Hero(string code) => Subjects.Of(world.Get<UnitMaster>(code));
        ArtSubject Seal(SealMaster seal) => Subjects.Of(seal, world.Find<UnitMaster>(seal.UnitCode));
    }

    /// <summary>The mascot between the two best prizes.</summary>
    static ArtSubject[] Luck(GameWorld world)
    {
        return
        [
            new(1, Element.Yellow, Rarity.R) { Being = Being.Creature, CreatureKind = CreatureKind.Mascot },
            Prize(Codes.FreeGem, Good.Gem, Element.Blue),
            Prize(Codes.GachaTicket, Good.Ticket, Element.Red),
        ];

        ArtSubject Prize(string code, Good good, Element hue) => Thing(good, hue, world.Get<ItemMaster>(code).Name);
    }
}
