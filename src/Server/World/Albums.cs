using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Support = Tarvo.Data.Enum.Scene.SealStatus.SupportBonus;

namespace Tarvo.Server.World;

/// <summary>
/// The bonuses of the seal album. Its level is the number of seals that count for it. The limit breaks of the five best seals of each kind
/// support the party, and missions of the album raise the stats of every unit.
/// </summary>
static class Albums
{
    const int SupportingSeals = 5;

    /// <summary>The collector's rank, as shown to players.</summary>
    public static int CountOf(Call call) =>
        call.State.Get<SealsSection>().Seals.Count(seal => call.World.Find<SealMaster>(seal.SealCode) is { IsExcludeCollection: false });

    /// <summary>The ranking of all collectors.</summary>
    public static Rankings.Board Board(Call call) =>
        new("album", 0, CountOf(call)) { Parties = 0, ValueOf = rival => rival.SealsIn(call.World) };

    /// <summary>The highest rank, for a full album.</summary>
    public static int SizeIn(GameWorld world) => world.Rows<SealMaster>().Count(static seal => !seal.IsExcludeCollection);

    public static void Renew(Call call)
    {
        var (book, world) = (call.State.Get<CollectionSection>().Book, call.World);
        var count = CountOf(call);
        var before = book.Level;
        var level = world.Rows<CollectionLevelMaster>().Where(row => row.Level <= Math.Max(1, count)).MaxBy(row => row.Level)!;
        book.Level = Math.Max(before, level.Level);
        book.CollectionLevelCode = world.Rows<CollectionLevelMaster>().First(row => row.Level == book.Level).Code;
        RenewSupport(call);
        foreach (var reached in world.Rows<CollectionLevelMaster>().Where(row => row.Level > before && row.Level <= book.Level))
        foreach (var reward in world.Of<CollectionLevelRewardItemMaster>(row => row.CollectionLevelCode, reached.Code))
            call.Grant(reward.ItemCode, reward.ItemAmount);
    }

    /// <summary>Separate, since a limit break changes the support at once, in time for the next battle.</summary>
    public static void RenewSupport(Call call)
    {
        var (book, seals, world) = (call.State.Get<CollectionSection>().Book, call.State.Get<SealsSection>().Seals, call.World);
        book.PassiveStatuses =
        [
            .. Enum.GetValues<Support>()
                .Select(kind => new PassiveStatusDTO
                {
                    Id = (int)kind + 1,
                    CollectionBookId = book.Id,
                    Kind = (int)kind,
                    Value = seals.Select(seal => SupportOf(world, seal, kind)).OrderDescending().Take(SupportingSeals).Sum(),
                }),
        ];
        call.Touch("collection_book");
    }

    /// <summary>Adds a bonus for every unit, in ten-thousandths of its figure.</summary>
    public static void Add(CollectionBookDTO book, Kind kind, int amount)
    {
        switch (kind)
        {
            case Kind.CollectionHp:
                book.Hp += amount;
                break;
            case Kind.CollectionMp:
                book.Mp += amount;
                break;
            case Kind.CollectionIntellect:
                book.Intellect += amount;
                break;
            case Kind.CollectionAgility:
                book.Agility += amount;
                break;
            case Kind.CollectionOffense:
                book.Offense += amount;
                break;
            case Kind.CollectionDefenseRatio:
                book.DefenseRatio += amount;
                break;
            case Kind.CollectionCriticalRatio:
                book.CriticalRatio += amount;
                break;
            case Kind.CollectionCriticalDamageRatio:
                book.CriticalDamageRatio += amount;
                break;
        }
    }

    static int SupportOf(GameWorld world, SealDTO seal, Support kind) =>
        world
            .Of<SealLimitBreakStatusMaster>(row => row.SealCode, seal.SealCode)
            .First(row => row.LimitBreakCount == seal.LimitBreakCount)
            .SupportOf(kind);
}
