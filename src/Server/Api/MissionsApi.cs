/*
 * Lists the player's missions and pays out their rewards. Progress is recounted in the After hook,
 * before a list is built, and again once rewards are granted. Complete and CompleteAll both insist
 * on missions that are ready and whose stamina fits, then hand them to Take, which marks them as
 * completed, grants the rewards and reports the changes.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Missions: their progress and their rewards. Other domains only report events.</summary>
sealed class MissionsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("missions", call => Missions.Known(call).Where(call.IsListed));
        routes.After(call =>
        {
            // A call that is no POST and reported no events skips the count. List makes its own,
            // so it doesn't depend on this hook.
            if (call.Events.Count > 0 || HttpMethods.IsPost(call.Visit.Request.Method))
                call.CountMissions();
        });
        routes.Get("missions", List);
        routes.Post("missions/complete", Complete);
        routes.Post("missions/complete_all", CompleteAll);
    }

    static object List(Call call)
    {
        call.CountMissions(all: true);
        var category = call.Text("category_code");
        if (category.Length == 0)
            return call.AnswerWhole("u.missions");
        call.World.Get<MissionCategoryMaster>(category);
        call.User.Set("missions", Missions.Known(call).Where(mission => Row(call, mission).CategoryCode == category));
        return call.Answer("u.missions");
    }

    static object Complete(Call call)
    {
        var row = call.World.Get<MissionMaster>(call.Text("mission_code"));
        Refusal.Unless(Missions.Ready(call, category => category.Code == row.CategoryCode).Contains(row), "この報酬は受け取れません。");
        Refusal.Unless(HasRoom(call, row), Full);
        return Take(call, [row]);
    }

    /// <summary>Takes all ready rewards, except for those that would exceed the limit on stamina.</summary>
    static object CompleteAll(Call call)
    {
        var category = call.World.Get<MissionCategoryMaster>(call.Text("category_code"));
        var ready = Missions.Ready(call, other => other == category);
        Refusal.Unless(ready.Count > 0, "受け取れる報酬がありません。");
        // Each mission is judged alone, before anything is granted, so together they may still
        // exceed the limit. Take therefore checks again.
        var fitting = ready.Where(row => HasRoom(call, row)).ToList();
        Refusal.Unless(fitting.Count > 0, Full);
        return Take(call, fitting);
    }

    const string Full = "スタミナが上限に達するため、受け取れません。";

    /// <summary>
    /// Expects at least one row, and all of one category, because rows[0] decides for the whole
    /// batch which missions are reported.
    /// </summary>
    static Envelope Take(Call call, IReadOnlyList<MissionMaster> rows)
    {
        // Where is lazy, so HasRoom runs for each row after the grants of the rows before it. With
        // room for 30 stamina and two missions that give 20 each, the first leaves 10, and the
        // second is skipped and stays uncompleted.
        foreach (var row in rows.Where(row => HasRoom(call, row)))
        {
            var mission = Missions.Find(call, row)!;
            mission.Completed = true;
            call.User.Changed("missions", mission);
            foreach (var reward in Rewards(call, row))
                call.Grant(reward.ItemCode, reward.Amount);
        }

        // A reward may advance other missions. After one of the album's, clients take all missions they get for the same category's.
        var isAlbum = CategoryOf(call, rows[0]).Kind == MissionEnum.CATEGORY_KIND.Collection;
        call.User.Changed(
            "missions",
            call.CountMissions(all: true).Where(mission => !isAlbum || IsOf(call, mission, rows[0].CategoryCode))
        );
        call.Touch("battle_passes");
        return call.RewardAnswer("u.missions u.battle_passes");
    }

    /// <summary>
    /// One reward that would waste stamina holds back the whole mission with its other rewards. A
    /// mission without rewards fits.
    /// </summary>
    static bool HasRoom(Call call, MissionMaster row) =>
        !Rewards(call, row).Any(reward => call.WastesStamina(reward.ItemCode, reward.Amount));

    static IReadOnlyList<MissionRewardItemMaster> Rewards(Call call, MissionMaster row) =>
        call.World.Of<MissionRewardItemMaster>(reward => reward.MissionCode, row.Code);

    static MissionMaster Row(Call call, MissionDTO mission) => call.World.Find<MissionMaster>(mission.MissionCode)!;

    static MissionCategoryMaster CategoryOf(Call call, MissionMaster row) => call.World.Find<MissionCategoryMaster>(row.CategoryCode)!;

    static bool IsOf(Call call, MissionDTO mission, string categoryCode) => Row(call, mission).CategoryCode == categoryCode;
}
