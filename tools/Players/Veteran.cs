using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Players;

/// <summary>Gives a player on the server what would take weeks of play: for tests and tools, inside <see cref="PlayerStore.Change"/>.</summary>
public static class Veteran
{
    /// <summary>The currencies for raising units and seals.</summary>
    static readonly Kind[] _currencies = [Kind.UnitReinforceCurrency, Kind.SealReinforceCurrency];

    /// <summary>All other items that the bag counts.</summary>
    static readonly Kind[] _supplies =
    [
        Kind.TrainingTicket,
        Kind.TowerRecover,
        Kind.DamageChallengeCoin,
        Kind.StaminaGain,
        Kind.CommonGachaTicket,
        Kind.EventCoin,
        Kind.BondReinforceMent,
        Kind.BossOrb,
        Kind.EventBossOrb,
        Kind.UnitPiece,
        Kind.SealPiece,
        Kind.EquipmentBoostStone,
        Kind.BoostFeather,
        Kind.BoostFlower,
        Kind.BoostNecklace,
        Kind.BoostRing,
        Kind.BoostFoldingFan,
        Kind.BoostCane,
        Kind.PerkExpItem,
        Kind.PerkTable,
        Kind.Other,
    ];

    /// <summary>All chapters won, three of every four units and seals, and plenty of everything. The units can still grow.</summary>
    public static void MakeVeteran(this PlayerState player, GameWorld world)
    {
        player.Get<PlayerSection>().Level = 60;
        player.Win(world, [.. world.Rows<QuestMaster>().Where(IsOfChapter).Select(quest => quest.Code)]);
        player.GiveUnits(world, Most(world.Rows<UnitMaster>()).Select(unit => unit.Code));
        player.RaiseUnits(world, 40);
        player.GiveSeals(Most(world.Rows<SealMaster>()).Select(seal => seal.Code));

        var items = player.Get<ItemsSection>();
        (items.FreeGems, items.PaidGems) = (30_000, 3_000);
        foreach (var item in world.Rows<ItemMaster>().Where(item => _currencies.Contains(item.Kind) || _supplies.Contains(item.Kind)))
        {
            var plenty = _currencies.Contains(item.Kind) ? 5_000_000 : 900;
            items.Amounts[item.Code] = item.LimitQuantity > 0 ? Math.Min(plenty, item.LimitQuantity / 2) : plenty;
        }

        bool IsOfChapter(QuestMaster quest) => world.CategoryOf(quest)?.Code == ChapterContent.CategoryCode;

        static IEnumerable<T> Most<T>(IEnumerable<T> rows) => rows.Where((_, index) => index % 4 != 3);
    }

    /// <summary>Opens quests for the player, whatever their conditions.</summary>
    public static void Open(this PlayerState player, GameWorld world, params IEnumerable<string> questCodes)
    {
        foreach (var code in questCodes)
            player.OpenQuest(world, world.Get<QuestMaster>(code));
    }

    /// <summary>Marks quests as won with all stars, and hands over the keys that they bring.</summary>
    public static void Win(this PlayerState player, GameWorld world, params IReadOnlyList<string> questCodes)
    {
        foreach (var row in questCodes.Select(world.Get<QuestMaster>))
        {
            var (quest, stars) = (
                player.OpenQuest(world, row),
                world.Of<QuestMissionMaster>(star => star.MissionGroupCode, row.MissionGroupCode)
            );
            quest.TotalClearCount = Math.Max(1, quest.TotalClearCount);
            quest.CompleteMissionCodes = [.. stars.Select(star => star.Code)];
        }

        var amounts = player.Get<ItemsSection>().Amounts;
        foreach (var reward in questCodes.SelectMany(code => world.Of<QuestClearRewardMaster>(row => row.QuestCode, code)))
            if (world.Get<ItemMaster>(reward.ItemCode).Kind == ItemMaster.ITEM_KIND.quest_map_release)
                amounts[reward.ItemCode] = amounts.GetValueOrDefault(reward.ItemCode) + reward.ItemAmount;
    }

    /// <summary>Sets the player's points in an event or a contest.</summary>
    public static void SetPoints(this PlayerState player, GameWorld world, string code, long value) =>
        player.Get<PointsSection>().Sums[code, world.Get<ContentsPointMaster>(code).BeginningAt] = new() { Value = value };

    /// <summary>Sets the player's points in a gacha.</summary>
    public static void SetGachaPoints(this PlayerState player, GameWorld world, string gachaCode, int points)
    {
        var gacha = world.Get<GachaMaster>(gachaCode);
        player.Get<GachasSection>().Points[gacha.GachaCeilingCode, gacha.BeginningAtText] = points;
    }

    /// <summary>The player's record of a battle pass, to change it.</summary>
    public static BattlePassDTO PassOf(this PlayerState player, GameWorld world, string code)
    {
        var row = world.Get<BattlePassMaster>(code);
        return player.Get<BattlePassesSection>().Rounds[code, row.BeginningAt] ??= BattlePasses.Begun(world, row);
    }

    /// <summary>Adds those of the units that the player lacks.</summary>
    public static void GiveUnits(this PlayerState player, GameWorld world, params IEnumerable<string> unitCodes)
    {
        var units = player.Get<UnitsSection>().Units;
        foreach (var code in unitCodes.Except(units.Select(unit => unit.UnitCode)).ToList())
            units.Add(UnitRules.Create(world, units.Count + 1, player.ID, code));
    }

    /// <summary>Raises all units to a level, with matching abilities.</summary>
    public static void RaiseUnits(this PlayerState player, GameWorld world, int level)
    {
        foreach (var unit in player.Get<UnitsSection>().Units)
            (UnitGrowth.Of(unit) with { Level = level, Ability = 1 + level / 7, SpecialAbility = 1 + level / 15 }).Apply(world, unit);
    }

    /// <summary>Adds those of the seals that the player lacks.</summary>
    public static void GiveSeals(this PlayerState player, params IEnumerable<string> sealCodes)
    {
        var seals = player.Get<SealsSection>().Seals;
        foreach (var code in sealCodes.Except(seals.Select(seal => seal.SealCode)).ToList())
            seals.Add(
                new SealDTO
                {
                    Id = seals.Count + 1,
                    CollectionBookId = player.ID,
                    SealCode = code,
                    Level = 1,
                }
            );
    }
}
