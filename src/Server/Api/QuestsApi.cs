using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The quests that a player may go on.</summary>
sealed class QuestsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("quests", call => call.State.Get<QuestsSection>().Quests);
        routes.UserList("quest_group_achievements", call => call.State.Get<QuestsSection>().GroupAchievements);
        routes.UserList("quest_stage_rewards", call => call.State.Get<QuestsSection>().StageRewards);
        routes.NewPlayer(Release);
        routes.Get("quests", call =>
        {
            Release(call);
            return call.AnswerWhole("u.quests");
        });
    }

    /// <summary>Opens every quest whose time and turn have come. Run it after each win, too.</summary>
    public static void Release(Call call)
    {
        var quests = call.State.Get<QuestsSection>().Quests;
        var known = quests.ToDictionary(quest => quest.QuestCode);
        foreach (var row in call.World.Rows<QuestMaster>())
        {
            var isFree = row.ReleaseConditionCodesText.Length == 0;
            var isNext =
                row.ReleaseQuestCode.Length == 0 || known.TryGetValue(row.ReleaseQuestCode, out var before) && before.TotalClearCount > 0;
            if (known.ContainsKey(row.Code) || !isFree || !isNext || !call.Now.IsWithin(row.BeginningAtText, row.EndAtText))
                continue;
            var quest = new QuestDTO
            {
                ID = quests.Count + 1,
                PlayerID = call.State.ID,
                QuestCode = row.Code,
            };
            quests.Add(quest);
            known.Add(row.Code, quest);
            call.User.Changed("quests", quest);
        }
    }
}
