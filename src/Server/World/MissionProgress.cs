using System.Globalization;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Server.World;

/// <summary>
/// The progress of missions, from the player's state and the events of a call. A mission's "kind_code" or "unit_code" names its subject
/// (empty: all), and "kind_value" the level from which something counts (0: the highest level itself is the progress).
/// </summary>
/// <param name="all">False to look only at what the call may have changed. The rest then counts as 0, which changes no mission.</param>
sealed class MissionProgress(Call call, bool all)
{
    readonly Lazy<List<UnitDTO>> _units = new(() => Sees<UnitsSection>(call, all) ? call.State.Get<UnitsSection>().Units : []);
    readonly Lazy<List<SealDTO>> _seals = new(() => Sees<SealsSection>(call, all) ? call.State.Get<SealsSection>().Seals : []);

    /// <summary>The quests that the player has ever won.</summary>
    readonly Lazy<List<QuestMaster>> _quests = new(() =>
        !Sees<QuestsSection>(call, all) ? [] : [.. call.World.Rows<QuestMaster>().Where(quest => call.HasEverWon(quest.Code))]
    );

    static bool Sees<T>(Call call, bool all) => all || call.State.IsTouched<T>();

    /// <summary>Whether a kind counts events. The progress of the others depends only on the present state.</summary>
    public bool Counts(Kind kind) =>
        kind
            is Kind.UseStamina
                or Kind.UnitLevelUp
                or Kind.UnitEvolutionUp
                or Kind.UnitAttainmentUp
                or Kind.SealLevelUp
                or Kind.BattleCount
                or Kind.BattleEnemyCount
                or Kind.BattleSpecialCount
                or Kind.BattleSealUse
                or Kind.QuestCount
                or Kind.QuestCategoryCount
                or Kind.QuestTypeCount
                or Kind.EventItem
                or Kind.EventGacha
                or Kind.Story
                or Kind.StoryCategory
                or Kind.AccountLink
                or Kind.Chat
                or Kind.LoginDay
                or Kind.EditProfile;

    public long Of(MissionMaster row) =>
        row.Kind switch
        {
            Kind.Immediately => Math.Max(1, row.KindAmount),
            Kind.PlayerLevel => call.State.Get<PlayerSection>().Level,
            Kind.CollectionBookLevel => Sees<SealsSection>(call, all) ? Albums.CountOf(call) : 0,
            Kind.UnitCount => Units(row).Count(),
            Kind.UnitLevel => From(row, Units(row), unit => unit.Level),
            Kind.UnitEvolution => From(row, Units(row), unit => unit.EvolutionCount),
            Kind.UnitAttainment => From(row, Units(row), unit => unit.AttainmentCount),
            Kind.Equipment => Units(row).Count(unit => unit.CurrentEquipment != null),
            Kind.EquipmentLevel => From(row, Units(row), unit => unit.CurrentEquipment?.Level ?? 0),
            Kind.SealLevel or Kind.SealLevelRarity or Kind.SealLevelKind => From(row, Seals(row), seal => seal.Level),
            Kind.SealLimitBreak or Kind.SealLimitBreakRarity or Kind.SealLimitBreakKind => From(row, Seals(row), Breaks),
            Kind.SealExBreak or Kind.SealExBreakRarity or Kind.SealExBreakKind => From(row, Seals(row), ExBreaks),
            Kind.QuestKind => _quests.Value.Count(quest => IsMeant(row.KindCode, quest.Code)),
            Kind.QuestCategoryKind => _quests.Value.Count(quest => IsMeant(row.KindCode, CategoryOf(quest))),
            Kind.QuestTypeKind => _quests.Value.Count(quest => IsMeant(row.KindCode, Number((int)quest.QuestType))),
            Kind.TowerBreakThrough => call.State.Get<MissionsSection>().Floors.GetValueOrDefault(row.KindCode) >= row.KindValue
                ? Math.Max(1, row.KindAmount)
                : 0,
            Kind.UnitLevelUp when IsAllRaised(Units(row), static unit => unit.Level < HeroContent.MaxLevel) => row.KindAmount,
            Kind.SealLevelUp when IsAllRaised(Seals(row), CanRise) => row.KindAmount,
            _ => call.Events.Where(happened => IsMeant(row, happened.Kind, happened.Code)).Sum(happened => happened.Amount),
        };

    bool IsMeant(MissionMaster row, Kind kind, string code) =>
        row.Kind switch
        {
            // A won quest and a read story are a single event each, which several kinds of mission count.
            Kind.QuestCategoryCount => kind == Kind.QuestCount && IsMeant(row.KindCode, CategoryOf(call.World.Find<QuestMaster>(code))),
            Kind.QuestTypeCount => kind == Kind.QuestCount
                && call.World.Find<QuestMaster>(code) is { } quest
                && IsMeant(row.KindCode, Number((int)quest.QuestType)),
            Kind.StoryCategory => kind == Kind.Story
                && call.World.Of<StoryIntermediateMaster>(story => story.StoryCode, code)
                    .Any(story => IsMeant(row.KindCode, story.StoryCategoryCode)),
            _ => kind == row.Kind && IsMeant(row.KindCode.Length > 0 ? row.KindCode : row.UnitCode, code),
        };

    static bool IsMeant(string wanted, string code) => wanted.Length == 0 || wanted == code;

    IEnumerable<UnitDTO> Units(MissionMaster row) =>
        _units.Value.Where(unit => IsMeant(row.UnitCode.Length > 0 ? row.UnitCode : row.KindCode, unit.UnitCode));

    /// <summary>Seals by code, rarity or kind, depending on the mission's kind.</summary>
    IEnumerable<SealDTO> Seals(MissionMaster row) =>
        _seals.Value.Where(seal =>
            IsMeant(
                row.KindCode,
                row.Kind switch
                {
                    Kind.SealLevelRarity or Kind.SealLimitBreakRarity or Kind.SealExBreakRarity => Number(MasterOf(seal).Rarity),
                    Kind.SealLevelKind or Kind.SealLimitBreakKind or Kind.SealExBreakKind => Number((int)MasterOf(seal).Kind),
                    _ => seal.SealCode,
                }
            )
        );

    static long From<T>(MissionMaster row, IEnumerable<T> things, Func<T, int> level) =>
        row.KindValue > 0 ? things.Count(thing => level(thing) >= row.KindValue) : things.Select(level).DefaultIfEmpty().Max();

    /// <summary>If there is nothing left to raise, a daily or weekly mission couldn't be completed, so it counts as done.</summary>
    static bool IsAllRaised<T>(IEnumerable<T> things, Func<T, bool> canRise) => things.Any() && !things.Any(canRise);

    /// <summary>Whether the seal can still level up, if need be after a limit break with the player's pieces.</summary>
    bool CanRise(SealDTO seal) =>
        seal.Level < StickerContent.MaxLevel
        && (
            seal.Level
                < call.World.Of<SealLimitBreakStatusMaster>(row => row.SealCode, seal.SealCode)
                    .First(row => row.LimitBreakCount == seal.LimitBreakCount)
                    .MaxLevel
            || call.State.Get<ItemsSection>().Amounts.GetValueOrDefault(Codes.PieceOf(seal.SealCode)) > 0
        );

    static int Breaks(SealDTO seal) => Math.Min(seal.LimitBreakCount, SealMaster.LIMIT_BREAK_MAX_COUNT);

    static int ExBreaks(SealDTO seal) => Math.Max(0, seal.LimitBreakCount - SealMaster.LIMIT_BREAK_MAX_COUNT);

    SealMaster MasterOf(SealDTO seal) => call.World.Find<SealMaster>(seal.SealCode)!;

    string CategoryOf(QuestMaster? quest) =>
        quest == null ? "-" : call.World.Find<QuestGroupMaster>(quest.QuestGroupCode)?.CategoryCode ?? "-";

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}
