using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;
using Kind = Tarvo.Data.Enum.Shared.MissionEnum.KIND;
using Reset = Tarvo.Data.Enum.Shared.MissionEnum.RESET_KIND;

namespace Tarvo.Server.World;

/// <summary>
/// Moves missions on. Some count what happens (<see cref="Call.Happened"/>), from the moment they are open; the others ask how
/// things stand, and see what was there before them, too. This runs after every call, so that no domain has to know missions.
/// </summary>
static class Missions
{
    const string Seals = "mission_category_code";

    /// <summary>Counts what has happened since the last time.</summary>
    /// <param name="all">Looks at everything, not only at what this call may have changed: when missions have opened.</param>
    /// <returns>The missions that moved, as far as they are listed.</returns>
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

        // Bonuses for a whole category look at the others, so they come last.
        foreach (var row in call.World.Rows<MissionMaster>().Where(row => row.Kind == Kind.ClearCount))
            Move(row, InCategory(call, row.CategoryCode).Count(other => other.Kind != Kind.ClearCount && CountsForBonus(other)));
        return moved.FindAll(call.IsListed);

        // A client takes all that is ready on a panel by itself. The bonus is to wait for the player, so it gets ready only afterwards.
        bool CountsForBonus(MissionMaster row) =>
            Find(call, row) is { Cleared: true } mission
            && (mission.Completed || call.World.Find<MissionCategoryMaster>(row.CategoryCode)!.Kind != Category.PanelMission);

        void Move(MissionMaster row, long amount)
        {
            var mission = Find(call, row);
            // A player who is playing has logged in today, even if the mission has opened only since then.
            if (mission == null && row.Kind == Kind.LoginDay)
                amount = 1;
            var before = mission?.KindAmount ?? 0;
            var goal = Math.Max(1, row.KindAmount);
            var now = (int)Math.Min(goal, progress.Counts(row.Kind) ? before + amount : amount);
            if (now <= before || !IsOpen(call, row))
                return;
            if (mission == null)
                section.Progress[row.Code, BeginOf(call.World, row, call.Moment.GameDay())] = mission = new MissionDTO(row.Code);
            mission.KindAmount = now;
            mission.Cleared = now >= goal;
            moved.Add(mission);
            if (mission.Cleared && call.IsListed(mission))
                call.ReadyMissions.Add(row.Code);
        }
    }

    /// <summary>Everything that the player has a record of.</summary>
    public static IEnumerable<MissionDTO> Known(Call call) =>
        call.World.Rows<MissionMaster>().Select(row => Find(call, row)).OfType<MissionDTO>();

    /// <summary>The player's record of a mission as it is now, if there is one.</summary>
    public static MissionDTO? Find(Call call, MissionMaster row)
    {
        var mission = call.State.Get<MissionsSection>().Progress[row.Code, BeginOf(call.World, row, call.Moment.GameDay())];
        // On its last day a reward can be taken to the end.
        mission?.Expired = !mission.Completed && !call.Moment.GameDay().Begin().IsWithin("", row.EndAtText);
        return mission;
    }

    /// <summary>The start of the day, the week or the fair that a mission's record is of.</summary>
    public static string BeginOf(GameWorld world, MissionMaster row, DateOnly today) =>
        world.Find<MissionCategoryMaster>(row.CategoryCode)?.ResetType switch
        {
            Reset.Daily => today.Text(),
            Reset.Weekly => today.Week().Text(),
            _ => row.BeginningAtText,
        };

    /// <summary>
    /// Whether a client gets the record unasked. A tower tells of its rewards through its own record: a client would count them
    /// into the badge of the mission list, which doesn't show them.
    /// </summary>
    public static bool IsListed(this Call call, MissionDTO mission) =>
        call.World.Get<MissionCategoryMaster>(call.World.Get<MissionMaster>(mission.MissionCode).CategoryCode).Kind != Category.Tower;

    /// <summary>In its period, and its category's turn has come.</summary>
    public static bool IsOpen(Call call, MissionMaster row) =>
        call.Moment.IsWithin(row.BeginningAtText, row.EndAtText)
        && call.World.Find<MissionCategoryMaster>(row.CategoryCode) is { } category
        && (category.RequireCategoryCode.Length == 0 || IsFinished(call, category.RequireCategoryCode));

    /// <summary>Whether all rewards of a category have been taken.</summary>
    public static bool IsFinished(Call call, string categoryCode) =>
        InCategory(call, categoryCode)
            .Where(row => call.Moment.IsWithin(row.BeginningAtText, row.EndAtText))
            .All(row => Find(call, row) is { Completed: true });

    /// <summary>Missions with a reward to take, of the categories asked for.</summary>
    public static List<MissionMaster> Ready(Call call, Func<MissionCategoryMaster, bool> categories) =>
        [
            .. Known(call)
                .Where(mission => mission is { Cleared: true, Completed: false, Expired: false })
                .Select(mission => call.World.Find<MissionMaster>(mission.MissionCode)!)
                .Where(row => categories(call.World.Find<MissionCategoryMaster>(row.CategoryCode)!)),
        ];

    public static int ReadyCount(Call call, Category kind) => Ready(call, category => category.Kind == kind).Count;

    /// <summary>What the badges tell. Of the seal missions only the category that the client names counts, if it names one.</summary>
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
