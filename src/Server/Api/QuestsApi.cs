/*
 * Lists a player's quests, and lets the player skip won ones, release locked ones and open the
 * boxes of groups and stages. QuestsSection holds what must be remembered: star boxes and charms
 * by period, and the stage treasures already taken. Skip and the two box handlers finish their own
 * checks before they pay anything out. GrantCharm has no route, but runs when a gift of a charm
 * kind is granted.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Api;

/// <summary>The quests that are open to a player, the boxes at their end, and charms that help in some of them.</summary>
sealed class QuestsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        // Reading the list also changes state: quests that have become due are released first, so
        // that they appear in this same answer.
        routes.UserList("quests", call =>
        {
            call.ReleaseQuests();
            return call.QuestRecords();
        });
        // Looks up each group's entry for its current period. A group without one gives null,
        // which OfType leaves out.
        routes.UserList("quest_group_achievements", call =>
            call.World.Rows<QuestGroupMaster>()
                .Select(group => call.State.Get<QuestsSection>().StarBoxes[group.Code, QuestsSection.BeginOf(call.World, group.Code)])
                .OfType<QuestGroupAchievementDTO>()
        );
        routes.UserList("quest_stage_rewards", call => call.State.Get<QuestsSection>().StageRewards);
        routes.UserList("quest_revised_statuses", call => call.Charms());
        routes.NewPlayer(call => call.ReleaseQuests());
        // Steps through the enum by value, so the charm kinds must stay consecutive. A kind
        // inserted between them would be registered too, and without an arm of its own in
        // GrantCharm it would count as Bp.
        for (var kind = Kind.QuestRevisedHp; kind <= Kind.QuestRevisedBp; kind++)
            routes.Grants(kind, GrantCharm);
        routes.Get("quests", call => call.AnswerWhole("u.quests"));
        routes.Post("quests/quest_skip", Skip);
        routes.Post("quests/release", Release);
        routes.Get("quests/clear_parties", call =>
        {
            var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
            return call.Answer().With("clear_parties", Rankings.ClearParties(call, quest));
        });
        routes.Post("quests/receive_saint_box", OpenStarBox);
        routes.WeekOver(StarBoxes.SendLeftRewards);
        routes.Post("quests/receive_stage_reward", OpenTreasure);
    }

    static object Skip(Call call)
    {
        var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
        // A quest without a category gives null here, which counts as not being a story boss.
        var isStoryBoss = quest.IsBoss && call.World.CategoryOf(quest)?.IsRegularMapQuestCategory == true;
        var count = call.Count("count", isStoryBoss ? DefineValue.BOSS_MAX_SKIP_COUNT : GameRules.MaxSkips);
        var record = call.QuestToPlay(quest, count);
        Refusal.Unless(
            record.TotalClearCount > 0 && quest.SkippableKind != QuestEnum.SKIP_KIND.NoSkip,
            "このクエストはスキップできません。"
        );
        // Each challenge must have been completed in some earlier run. A quest without challenges
        // passes, since All is true for an empty list.
        Refusal.Unless(
            call.World.Of<QuestMissionMaster>(row => row.MissionGroupCode, quest.MissionGroupCode)
                .All(mission => record.CompleteMissionCodes.Contains(mission.Code)),
            "全てのチャレンジをクリアすると使用できます。"
        );
        // A SkippableCount of 0 means no daily limit. With a limit of 3 and 1 skip used today, 2
        // more pass, as 1 + 2 <= 3, but 3 more are refused.
        Refusal.Unless(
            quest.SkippableCount == 0 || record.DailySkipCount + count <= quest.SkippableCount,
            "本日のスキップ回数上限に達しています。"
        );
        // Charged for all runs together, after the last of the checks above, so that none of those
        // refusals costs anything.
        call.ChargeQuest(quest, count);
        call.CountStamina(quest, count);
        call.CountSkips(record, count);
        // Spoils are made anew for each run: a count of 3 takes them three times, and doesn't
        // multiply one result by 3.
        for (var run = 0; run < count; run++)
            new Spoils(call, quest, record).Take(_ => false);
        call.User.First("quests", record);
        // No battle took place, but the answer has the form of one that was finished and won. The
        // kind speed_ticket marks it as a skip.
        return FinishAnswer.Of(
            call,
            new BattleResultDTO
            {
                QuestCode = quest.Code,
                Kind = BattleResultDTO.KIND.speed_ticket,
                Status = BattleResultDTO.STATUS.finish,
                Result = BattleResultDTO.RESULT.won,
            }
        );
    }

    static object Release(Call call)
    {
        var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
        // A quest that is already open has a record, so a repeated request stops here and isn't
        // charged again.
        Refusal.Unless(call.RecordOf(quest) == null, "このクエストはすでに解放されています。");
        Refusal.Unless(quest.ReleaseQuestCode.Length == 0 || call.HasWon(quest.ReleaseQuestCode), "このクエストはまだ解放できません。");
        Refusal.Unless(call.IsOn(quest), "このクエストは開催期間外です。");
        // Only quests with at least one condition can be opened by request. Without this check, a
        // quest with none would open for nothing.
        Refusal.Unless(quest.ReleaseConditionCodes.Any(code => code.Length > 0), "このクエストは解放できません。");
        // Items are used up, while everything else only has to be owned. For a value of 5, an ITEM
        // condition takes five, and another kind asks for five and leaves them.
        foreach (var condition in quest.ReleaseConditionCodes.Select(call.World.Get<QuestReleaseConditionMaster>))
            if (condition.Kind == (int)QuestReleaseConditionMaster.CONDITION_KIND.ITEM)
                call.Charge(condition.KindCode, condition.KindValue);
            else
                Refusal.Unless(call.Owned(condition.KindCode) >= condition.KindValue, "解放に必要なアイテムが足りません。");
        call.OpenQuest(quest);
        return call.Answer("u.quests u.items u.gem");
    }

    static object OpenStarBox(Call call)
    {
        var group = call.World.Get<QuestGroupMaster>(call.Text("quest_group_code"));
        // A null result means that no box is left. Otherwise the pattern splits the result into
        // the box and whether its stars are reached.
        if (call.NextStarBox(group) is not var (box, isReady))
            throw new Refusal("受け取れる宝箱がありません。");
        Refusal.Unless(isReady, "星が足りません。");
        // This is the extension on call and not the handler itself. It returns the rewards, which
        // are still to be granted.
        foreach (var reward in call.OpenStarBox(group, box))
            call.Grant(reward.ItemCode, reward.ItemAmount);
        return call.RewardAnswer("u.quest_group_achievements");
    }

    /// <summary>Opens the treasure of a stage whose quests are all won. This unlocks the next stage.</summary>
    static object OpenTreasure(Call call)
    {
        var stage = call.World.Get<QuestStageMaster>(call.Text("quest_stage_code"));
        var taken = call.State.Get<QuestsSection>().StageRewards;
        // The list of taken rewards is the only mark that a treasure is open, so the entry added
        // below is what prevents a second opening.
        Refusal.Unless(!taken.Exists(reward => reward.QuestStageCode == stage.Code), "この宝箱はすでに開いています。");
        Refusal.Unless(
            call.World.Of<QuestStageContentMaster>(row => row.QuestStageCode, stage.Code).All(content => call.HasWon(content.QuestCode)),
            "まだクリアしていないクエストがあります。"
        );
        var rewards = call.World.Of<QuestStageRewardMaster>(row => row.QuestStageCode, stage.Code);
        foreach (var reward in rewards)
            call.Grant(reward.ItemCode, reward.ItemAmount);
        // The ids follow the length of the list, 1 for the first entry and 2 for the second, which
        // holds as long as entries are only added. The entry names the first reward row, so a
        // stage needs at least one.
        taken.Add(
            new()
            {
                Id = taken.Count + 1,
                QuestStageCode = stage.Code,
                QuestStageRewardCode = rewards[0].Code,
            }
        );
        call.User.Changed("quest_stage_rewards", taken[^1]);
        return call.RewardAnswer("u.quest_stage_rewards");
    }

    /// <summary>Adds up charms of a kind, each in the period for which it is valid.</summary>
    static void GrantCharm(Gift gift)
    {
        var row = gift.Call.World.Get<QuestRevisedStatusMaster>(gift.Item.KindCode);
        // The start of the period is part of the key, so the same charm begins again from zero in
        // a later period. The entry is made with the first gift.
        var status = gift.Call.State.Get<QuestsSection>().Charms[row.Code, row.BeginningAtText] ??= new()
        {
            Id = gift.Call.World.IDOf(row),
            PlayerId = gift.Call.State.ID,
            QuestRevisedStatusCode = row.Code,
        };
        // Three charms of value 20 give 60, which raises an Hp of 40 to 100.
        var gain = gift.Item.KindValue * gift.Amount;
        // Assigned to a discard, because a switch expression can't stand alone as a statement. The
        // last arm serves QuestRevisedBp.
        _ = gift.Item.Kind switch
        {
            Kind.QuestRevisedHp => status.Hp += gain,
            Kind.QuestRevisedMp => status.Mp += gain,
            Kind.QuestRevisedIntellect => status.Intellect += gain,
            Kind.QuestRevisedAgility => status.Agility += gain,
            Kind.QuestRevisedOffense => status.Offense += gain,
            Kind.QuestRevisedDefenseRatio => status.DefenseRatio += gain,
            Kind.QuestRevisedCriticalRatio => status.CriticalRatio += gain,
            Kind.QuestRevisedCriticalDamageRatio => status.CriticalDamageRatio += gain,
            _ => status.Bp += gain,
        };
        gift.Call.User.Changed("quest_revised_statuses", status);
    }
}
