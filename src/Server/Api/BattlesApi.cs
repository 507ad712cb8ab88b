using Tarvo.Server.Battle;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Begins battles and settles them. They are fought elsewhere, over a socket.</summary>
sealed class BattlesApi(BattleHall hall, IEnumerable<IContest> contests) : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.Post("battles/start", Start);
        routes.Post("battles/finish", Finish);
    }

    object Start(Call call)
    {
        var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
        var party = call.PartyFor(quest);
        var isBuffed = call.Bool("is_use_quest_buff", false);
        call.QuestToPlay(quest);
        call.CheckEntry(quest, party);
        Refusal.Unless(!isBuffed || call.World.AllowsQuestBuff(quest), "このクエストではクエストバフを使えません。");
        var price = isBuffed ? GameRules.QuestBuffCost : 1;
        call.ChargeQuest(quest, price);

        var plan = Muster.Plan(call, quest, party, isBuffed);
        ContestOf(quest)?.Enter(call, quest, plan);
        var fight = new Fight(plan, new Random(call.Random.Next()));
        var room = hall.Open(call.State.ID, fight);
        var battles = call.State.Get<BattlesSection>();
        (battles.BattleID, battles.QuestCode, battles.Price) = (room.ID, quest.Code, price);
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
        var quest = call.World.Find<QuestMaster>(battles.QuestCode);
        if (battles.BattleID == 0 || quest == null)
            return Nothing(call);
        var room = hall.Of(call.State.ID);
        if (room?.ID != battles.BattleID)
        {
            // The server forgot the battle over a restart, so it never took place.
            foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, quest.Code))
                call.GrantQuietly(cost.ItemCode, cost.ItemAmount * battles.Price);
            battles.BattleID = 0;
            return Nothing(call);
        }

        if (room.Outcome is not { } outcome)
            throw new Refusal("バトルがまだ終わっていません。\nタイトル画面に戻ります。", status: AppStatus.BattleMismatch);
        var answer = Settle(call, quest, outcome, room.ID);
        battles.BattleID = 0;
        return answer;
    }

    object Settle(Call call, QuestMaster quest, BattleOutcome outcome, int id)
    {
        var record = call.OpenQuests().First(record => record.QuestCode == quest.Code);
        call.Happened(MissionEnum.KIND.BattleCount, code: quest.Code);
        Count(MissionEnum.KIND.BattleEnemyCount, outcome.FallenMonsters);
        Count(MissionEnum.KIND.BattleSpecialCount, outcome.Finales);
        Count(MissionEnum.KIND.BattleSealUse, outcome.SealUses);
        if (outcome.IsWon)
            new Spoils(call, quest, record).Take(outcome.Earns);
        else
            call.Reward.Changed("quest_result", new QuestResultDTO());
        var contest = ContestOf(quest);
        contest?.Leave(call, quest, outcome);
        call.User.First("quests", record);
        return FinishAnswer.Of(
            call,
            new BattleResultDTO
            {
                Id = id,
                QuestCode = quest.Code,
                Kind = BattleResultDTO.KIND.solo,
                Status = BattleResultDTO.STATUS.finish,
                Result = outcome.Result,
            },
            outcome.Milliseconds / 1000,
            quest.IsDamageRanking ? (int)Math.Min(int.MaxValue, outcome.Damage) : 0,
            outcome.Report,
            (contest as AllOutBattlesApi)?.State(call, quest)
        );

        void Count(MissionEnum.KIND kind, int amount)
        {
            if (amount > 0)
                call.Happened(kind, amount);
        }
    }

    /// <summary>Without a battle in the answer a client goes home.</summary>
    static object Nothing(Call call) => new { update_player_entity = call.Answer("u.player u.items") };

    IContest? ContestOf(QuestMaster quest) => contests.FirstOrDefault(contest => contest.Type == quest.QuestType);
}
