using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Towers, climbed floor by floor.</summary>
sealed class TowersApi : IApi, IContest
{
    /// <summary>The highest floor of the others in a tower without a top.</summary>
    const int BestEndless = 120;

    /// <summary>How long results are counted at the start of each day. Meanwhile nobody is ranked.</summary>
    static readonly TimeSpan _counting = new(1, 10, 0);

    public QuestEnum.TYPE Type => QuestEnum.TYPE.Tower;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("towers", Towers);
        routes.Get("towers/ranking", call => Rankings.Answer(call, Board(call, Tower(call))));
        routes.Get("towers/clear_parties", call =>
        {
            var (tower, floor) = (Tower(call), call.Count("level"));
            // Only those who have come that far, according to the ranking.
            var climbers = (Board(call, tower) with { IsFresh = false })
                .Others.Where(line => line.Value >= floor)
                .Select(line => line.Rival);
            return call.Answer().With("clear_parties", Rankings.ClearParties(call, QuestAt(call, tower, floor), climbers.ToHashSet()));
        });
        routes.Post("towers/recover", Recover);
    }

    /// <summary>The ranking of everybody who climbs the tower.</summary>
    public static Rankings.Board Board(Call call, TowerMaster tower)
    {
        var isCounting = call.Moment - call.Moment.GameDay().Begin() < _counting;
        return new(
            tower.Code,
            tower.MaxLevel > 0 ? tower.MaxLevel * 5 / 4 : BestEndless,
            isCounting ? 0 : Progress(call, tower.Code).CurrentLevel - 1
        )
        {
            IsOfFloors = true,
            IsFresh = isCounting,
            PartyType = QuestEnum.TYPE.Tower,
            Rules = QuestAt(call, tower, 1).RuleCodes,
            Most = tower.MaxLevel > 0 ? tower.MaxLevel : long.MaxValue,
        };
    }

    public void Enter(Call call, QuestMaster quest, BattlePlan plan)
    {
        var (tower, progress) = Climbed(call, quest) ?? throw new Refusal("この階層には、いまは挑めません。");
        Refusal.Unless(IsOpen(call, tower), "この塔は、本日はのぼれません。");
        Refusal.Unless(tower.HasTriesLeft(progress), "本日の回数上限に達しています。");
    }

    public void Leave(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        // A new version of the game may have changed the floors since the battle.
        if (!outcome.IsWon || Climbed(call, quest) is not var (tower, progress))
            return;
        call.Happened(MissionEnum.KIND.TowerBreakThrough, progress.CurrentLevel, tower.Code);
        var climbed = call.State.Get<TowersSection>().Towers;
        if (!climbed.Contains(progress))
            climbed.Add(progress);
        if (!tower.IsFree(progress.CurrentLevel))
            call.Tallies[tower.Code, call.Today]++;
        progress.CurrentLevel++;
        // Count first: the record includes the number of waiting rewards, also for this floor.
        call.CountMissions();
        call.User.Changed("towers", Progress(call, tower.Code));
    }

    static object Recover(Call call)
    {
        var (tower, progress) = (Tower(call), Progress(call, Tower(call).Code));
        Refusal.Unless(progress.DailyClearCount > 0, "本日の挑戦回数が、まだ残っています。");
        var feather = call
            .World.Rows<ItemMaster>()
            .First(item => item.Kind == ItemMaster.ITEM_KIND.TowerRecover && item.KindCode == tower.Code);
        call.Charge(feather.Code, 1);
        call.Tallies[tower.Code, call.Today] = 0;
        call.User.Changed("towers", Progress(call, tower.Code));
        return call.Answer("u.items u.towers");
    }

    /// <summary>The tower in which the quest is the player's next floor; null if there is none.</summary>
    static (TowerMaster Tower, TowerDTO Progress)? Climbed(Call call, QuestMaster quest)
    {
        foreach (var tower in call.World.Rows<TowerMaster>())
        {
            var progress = Progress(call, tower.Code);
            if ((tower.MaxLevel == 0 || progress.CurrentLevel <= tower.MaxLevel) && QuestAt(call, tower, progress.CurrentLevel) == quest)
                return (tower, progress);
        }

        return null;
    }

    static IEnumerable<TowerDTO> Towers(Call call)
    {
        var towers = call.State.Get<TowersSection>().Towers;
        foreach (var tower in towers)
        {
            tower.DailyClearCount = call.Tallies[tower.TowerCode, call.Today];
            if (call.World.Find<TowerMaster>(tower.TowerCode)?.MissionCategoryCode is { Length: > 0 } category)
                tower.ReceivableMissionCount = Missions.Ready(call, row => row.Code == category).Count;
        }

        return towers;
    }

    /// <summary>The player's progress in a tower. It is added to the player's towers with the first floor won.</summary>
    static TowerDTO Progress(Call call, string code) => Towers(call).FirstOrDefault(tower => tower.TowerCode == code) ?? new(code);

    static bool IsOpen(Call call, TowerMaster tower)
    {
        var now = call.Moment.DateTime;
        return tower.IsTowerEnableNowTime(now)
            || call.World.Rows<CampaignContentMaster>()
                .Any(row =>
                    row.KindCode == tower.Code
                    && row.IsTowerEnableNowTime(now)
                    && call.World.Find<CampaignMaster>(row.CampaignCode)?.IsSessionForDate(now) == true
                );
    }

    /// <summary>All normal quests of the table for this level, then a boss, again and again. The bosses take turns.</summary>
    static QuestMaster QuestAt(Call call, TowerMaster tower, int level)
    {
        var world = call.World;
        var table = world
            .Of<TowerQuestGroupMaster>(row => row.GroupCode, tower.QuestTableGroupCode)
            .Where(row => row.FromLevel <= level)
            .MaxBy(row => row.FromLevel);
        var rows = world.Of<TowerQuestTableMaster>(row => row.GroupCode, table?.TowerQuestTableCode ?? "");
        var normal = rows.Where(row => row.Kind == TowerQuestTableMaster.KIND.Normal).OrderBy(row => row.Index).ToList();
        var bosses = rows.Where(row => row.Kind == TowerQuestTableMaster.KIND.Boss).OrderBy(row => row.Index).ToList();
        var (cycle, place) = Math.DivRem(level, normal.Count + 1);
        return world.Get<QuestMaster>((place != 0 ? normal[place - 1] : bosses[(cycle - 1) % bosses.Count]).QuestCode);
    }

    static TowerMaster Tower(Call call) => call.World.Get<TowerMaster>(call.Text("tower_code"));
}
