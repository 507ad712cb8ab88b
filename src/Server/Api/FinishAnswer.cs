using Tarvo.Server.Calls;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The result of a quest, in the same form for fought and skipped ones.</summary>
static class FinishAnswer
{
    /// <summary>The parts of the player's data that a quest may change.</summary>
    public const string Changes =
        "u.player u.gem u.items u.units u.seals u.quests u.quest_group_achievements u.towers u.emblem_point u.perk_party_units "
        + "u.contents_points u.quest_revised_statuses u.collection_book";

    public static object Of(
        Call call,
        BattleResultDTO battle,
        int seconds = 0,
        int score = 0,
        BattleFinishDTO.BattleReportDTO? report = null,
        AllOutBattleDTO? allOutBattle = null
    )
    {
        call.ReleaseQuests();
        call.CountMissions();
        return new
        {
            battle,
            total_time = seconds,
            current_battle_score = score,
            battle_report = report ?? new(),
            mission_reward_receivable_count = Missions.Badges(call).Missions,
            all_out_battle = allOutBattle,
            update_player_entity = call.Answer(Changes + " r.player r.gem r.items r.quest_result r.perk_point_exchange_result"),
        };
    }
}
