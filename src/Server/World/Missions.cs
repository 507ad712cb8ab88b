using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;
using Kind = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Server.World;

/// <summary>
/// Updates missions after every call, so that the other domains don't have to know them. Some count events (<see cref="Call.Happened"/>)
/// while they are open. The others check the present state, including what the player did before they opened.
/// </summary>
static class Missions
{
    const string Seals = "mission_category_code";

    /// <summary>Counts the events since the last time.</summary>
    /// <param name="all">Whether to check everything, not only what this call may have changed, because missions have opened.</param>
    /// <returns>The missions with new progress, if they are listed.</returns>
    public static List<MissionDTO> CountMissions(this Call call, bool all = false)
    {
        var section = call.State.Get<MissionsSection>();
        all |= call.Events.Exists(happened => happened.Kind == Kind.LoginDay);
        foreach (var (kind, code, amount) in call.Events)
            if (kind == Kind.TowerBreakThrough)
                section.Floors[code] = Math.Max(section.Floors.GetValueOrDefault(code), amount);

        var moved = new List<MissionDTO>();
        var progress = new MissionProgress(call, all);
        foreach (var row in call.World.Rows<MissionMaster>().Where(row => row.Kind != Kind.ClearCount))
            if (Find(call, row) is not { Cleared: true })
                Move(row, progress.Of(row));
        call.Events.Clear();

        // The bonus for a whole category depends on its other missions, so it comes last.
        foreach (var row in call.World.Rows<MissionMaster>().Where(row => row.Kind == Kind.ClearCount))
            Move(row, InCategory(call, row.CategoryCode).Count(other => other.Kind != Kind.ClearCount && CountsForBonus(other)));
        return moved.FindAll(call.IsListed);

        // Clients take all ready rewards of a panel by themselves. The bonus must wait for the player, so it gets ready only afterwards.
        bool CountsForBonus(MissionMaster row) =>
            Find(call, row) is { Cleared: true } mission
            && (mission.Completed || call.World.Find<MissionCategoryMaster>(row.CategoryCode)!.Kind != Category.PanelMission);

        void Move(MissionMaster row, long amount)
        {
            var mission = Find(call, row);
            // An active player has logged in today, even if the mission has opened only since then.
            if (mission == null && row.Kind == Kind.LoginDay)
                amount = 1;
            var before = mission?.KindAmount ?? 0;
            var goal = Math.Max(1, row.KindAmount);
            var now = (int)Math.Min(goal, progress.Counts(row.Kind) ? before + amount : amount);
            if (now <= before || !IsOpen(call, row))
                return;
            if (mission == null)
                section.Progress[row.Code, MissionsSection.BeginOf(call.World, row, call.Moment.GameDay())] = mission = new MissionDTO(
                    row.Code
                );
            mission.KindAmount = now;
            mission.Cleared = now >= goal;
            moved.Add(mission);
            if (mission.Cleared && call.IsListed(mission))
                call.ReadyMissions.Add(row.Code);
        }
    }

    /// <summary>All missions of which the player has a record.</summary>
    public static IEnumerable<MissionDTO> Known(Call call) =>
        call.World.Rows<MissionMaster>().Select(row => Find(call, row)).OfType<MissionDTO>();

    /// <summary>The player's present record of a mission; null if there is none.</summary>
    public static MissionDTO? Find(Call call, MissionMaster row)
    {
        var mission = call.State.Get<MissionsSection>().Progress[row.Code, MissionsSection.BeginOf(call.World, row, call.Moment.GameDay())];
        // On the mission's last day, the reward can be taken until the day ends.
        mission?.Expired = !mission.Completed && !call.Moment.GameDay().Begin().IsWithin("", row.EndAtText);
        return mission;
    }

    /// <summary>
    /// Whether clients get the record without requesting it. Towers report their rewards in their own record: clients would count them for
    /// the badge of the mission list, which doesn't show them.
    /// </summary>
    public static bool IsListed(this Call call, MissionDTO mission) =>
        call.World.Get<MissionCategoryMaster>(call.World.Get<MissionMaster>(mission.MissionCode).CategoryCode).Kind != Category.Tower;

    /// <summary>Whether the mission is in its period, and its category is unlocked.</summary>
    public static bool IsOpen(Call call, MissionMaster row) =>
        call.Moment.IsWithin(row.BeginningAtText, row.EndAtText)
        && call.World.Find<MissionCategoryMaster>(row.CategoryCode) is { } category
        && (category.RequireCategoryCode.Length == 0 || IsFinished(call, category.RequireCategoryCode));

    /// <summary>Whether all rewards of a category have been taken.</summary>
    public static bool IsFinished(Call call, string categoryCode) =>
        InCategory(call, categoryCode)
            .Where(row => call.Moment.IsWithin(row.BeginningAtText, row.EndAtText))
            .All(row => Find(call, row) is { Completed: true });

    /// <summary>Missions with a reward to take, in the given categories.</summary>
    public static List<MissionMaster> Ready(Call call, Func<MissionCategoryMaster, bool> categories) =>
        [
            .. Known(call)
                .Where(mission => mission is { Cleared: true, Completed: false, Expired: false })
                .Select(mission => call.World.Find<MissionMaster>(mission.MissionCode)!)
                .Where(row => categories(call.World.Find<MissionCategoryMaster>(row.CategoryCode)!)),
        ];

    public static int ReadyCount(Call call, Category kind) => Ready(call, category => category.Kind == kind).Count;

    /// <summary>The counts for the badges. If the client names a category of seal missions, only that one is counted.</summary>
    public static (int Missions, int Collection, bool IsPanelReady) Badges(Call call)
    {
        var seals = call.Has(Seals) ? call.Text(Seals) : null;
        var usual = Ready(call, category =>
            category.Kind == Category.Seal
                ? seals is null || category.Code == seals
                : category.Kind
                    is not (
                        Category.Collection
                        or Category.Tower
                        or Category.PanelMission
                        or Category.BattlePass
                        or Category.EventBattlePass
                    )
        );
        return (usual.Count, ReadyCount(call, Category.Collection), ReadyCount(call, Category.PanelMission) > 0);
    }

    public static IReadOnlyList<MissionMaster> InCategory(Call call, string categoryCode) =>
        call.World.Of<MissionMaster>(row => row.CategoryCode, categoryCode);
}
