using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Starts and settles battles. They are fought over a socket, not here.</summary>
sealed class BattlesApi(BattleHall hall, IEnumerable<IContest> contests) : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.Post("battles/start", Start);
        routes.Parting("battles/finish", Finish);
    }

    object Start(Call call)
    {
        SettleLeftBehind(call);
        var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
        var party = call.PartyFor(quest);
        var isBuffed = call.Bool("is_use_quest_buff", false);
        call.QuestToPlay(quest);
        Refusal.Unless(quest.EnemyGroupCodes.Count > 0, "このクエストにバトルはありません。");
        call.CheckEntry(quest, party);
        Refusal.Unless(!isBuffed || call.World.AllowsQuestBuff(quest), "このクエストではクエストバフを使えません。");
        var price = isBuffed ? GameRules.QuestBuffCost : 1;
        call.ChargeQuest(quest, price);

        var plan = Muster.Plan(call, quest, party, isBuffed);
        plan.FirstFaces = call.Has("unit_ids") ? call.Longs("unit_ids") : [];
        ContestOf(quest)?.Enter(call, quest, plan);
        var fight = new Fight(plan, new Random(call.Random.Next()));
        var room = hall.Prepare(call.State.ID, fight);
        call.State.OnceSaved(() => hall.Open(call.State.ID, room));
        var battles = call.State.Get<BattlesSection>();
        (battles.BattleID, battles.QuestCode, battles.Price, battles.Outcome) = (room.ID, quest.Code, price, null);
        return fight.Opening(
            new()
            {
                Id = room.ID,
                QuestCode = quest.Code,
                WsUrl = BattleEndpoints.Address(call.Visit.Request),
                WsIndex = room.Key,
            }
        );
    }

    object Finish(Call call)
    {
        var battles = call.State.Get<BattlesSection>();
        if (Quest(call) is not { } quest)
            return Nothing(call);
        if (Room(call) is not { } room)
        {
            SettleLeftBehind(call);
            return Nothing(call);
        }

        if (room.Outcome is not { } outcome)
            throw new Refusal("バトルがまだ終わっていません。\nタイトル画面に戻ります。", status: AppStatus.BattleMismatch);
        battles.BattleID = 0;
        Settle(call, quest, outcome);
        return FinishAnswer.Of(
            call,
            new BattleResultDTO
            {
                Id = room.ID,
                QuestCode = quest.Code,
                Kind = BattleResultDTO.KIND.solo,
                Status = BattleResultDTO.STATUS.finish,
                Result = outcome.Result,
            },
            outcome.Seconds,
            quest.IsDamageRanking ? (int)Math.Min(int.MaxValue, outcome.Damage) : 0,
            outcome.Report,
            (ContestOf(quest) as AllOutBattlesApi)?.State(call, quest)
        );
    }

    /// <summary>
    /// Settles a battle whose result the client never requested, because the game was closed. A won battle brings its usual rewards; one
    /// that is still being fought is given up.
    /// </summary>
    public void SettleLeftBehind(Call call)
    {
        if (Quest(call) is not { } quest)
            return;
        var (battles, room) = (call.State.Get<BattlesSection>(), Room(call));
        if ((room is { HasBegun: true } ? room.OutcomeIfLeft() : battles.Outcome) is not { } outcome)
        {
            PayBack(call, quest);
            return;
        }

        battles.BattleID = 0;
        Settle(call, quest, outcome);
        if (room != null)
            call.State.OnceSaved(room.GiveUp);
    }

    /// <summary>Whether the player closed the game during a battle, and isn't fighting it elsewhere.</summary>
    public bool HasLeftBattle(Call call) => Quest(call) != null && Room(call) is not { IsDeserted: false };

    void Settle(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        var record = call.RecordOf(quest) ?? call.OpenQuest(quest);
        call.CountStamina(quest, call.State.Get<BattlesSection>().Price);
        call.Happened(MissionEnum.KIND.BattleCount, code: quest.Code);
        Count(MissionEnum.KIND.BattleEnemyCount, outcome.FallenMonsters);
        Count(MissionEnum.KIND.BattleSpecialCount, outcome.Finales);
        Count(MissionEnum.KIND.BattleSealUse, outcome.SealUses);
        if (outcome.IsWon && ContestOf(quest)?.IsPractice(call, quest) != true)
            new Spoils(call, quest, record).Take(outcome.Earns);
        else
            call.Reward.Changed("quest_result", new QuestResultDTO());
        ContestOf(quest)?.Leave(call, quest, outcome);
        call.User.First("quests", record);
        // The answer that started the battle had no place for the tickets that it cost.
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, quest.Code))
            if (call.State.Get<ItemsSection>().Amounts.ContainsKey(cost.ItemCode))
                call.ItemChanged(cost.ItemCode);

        void Count(MissionEnum.KIND kind, int amount)
        {
            if (amount > 0)
                call.Happened(kind, amount);
        }
    }

    /// <summary>Refunds a battle that never took place: it never began, or a restart of the server ended it undecided.</summary>
    static void PayBack(Call call, QuestMaster quest)
    {
        var battles = call.State.Get<BattlesSection>();
        call.PayBackQuest(quest, battles.Price);
        battles.BattleID = 0;
    }

    /// <summary>The quest of the player's unfinished battle; null if there is none.</summary>
    static QuestMaster? Quest(Call call)
    {
        var battles = call.State.Get<BattlesSection>();
        return battles.BattleID == 0 ? null : call.World.Find<QuestMaster>(battles.QuestCode);
    }

    BattleRoom? Room(Call call) => hall.Of(call.State.ID) is { } room && room.ID == call.State.Get<BattlesSection>().BattleID ? room : null;

    /// <summary>Without a battle in the answer, clients return home. They may have missed what the battle brought.</summary>
    static object Nothing(Call call) => new { update_player_entity = call.AnswerWhole(FinishAnswer.Changes) };

    IContest? ContestOf(QuestMaster quest) => contests.FirstOrDefault(contest => contest.Type == quest.QuestType);
}
