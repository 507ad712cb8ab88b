namespace Tarvo.Server.State;

/// <summary>
/// All that goes by days and rounds, as it was on the latest day before the date made a leap. If the machine gets its date back within some
/// days, the player goes on from here: an empty battery is enough for a year long past, and others want to see the next fair.
/// </summary>
public sealed class Bookmark
{
    /// <summary>The day to which the date has leapt.</summary>
    public DateOnly LeftFor { get; set; }

    public RoundsSection Rounds { get; set; } = new();
    public QuestsSection Quests { get; set; } = new();

    public static Bookmark Of(PlayerState player, DateOnly latest, DateOnly leftFor)
    {
        var bookmark = new Bookmark
        {
            LeftFor = leftFor,
            Rounds = Copy<RoundsSection>(),
            Quests = Copy<QuestsSection>(),
        };
        (bookmark.Rounds.LatestDay, bookmark.Rounds.Bookmark) = (latest, null);
        return bookmark;

        T Copy<T>()
            where T : class, new() => ServerJson.Copy(player.Get<T>());
    }

    public void Restore(PlayerState player)
    {
        player.Put(Rounds);
        Restore(player.Get<QuestsSection>());
    }

    /// <summary>What was done meanwhile stays done, since its rewards do, too.</summary>
    void Restore(QuestsSection quests)
    {
        var known = quests.Quests.ToDictionary(static quest => quest.QuestCode);
        var lastID = quests.Quests.Select(static quest => quest.ID).DefaultIfEmpty().Max();
        foreach (var quest in Quests.Quests)
        {
            var now = known.GetValueOrDefault(quest.QuestCode);
            if (now?.TotalClearCount >= quest.TotalClearCount)
                continue;
            quest.ID = now?.ID ?? ++lastID;
            quests.Quests.RemoveAll(other => other == now);
            quests.Quests.Add(quest);
        }

        quests.GroupAchievements = Joined(quests.GroupAchievements, Quests.GroupAchievements, static boxes => boxes.QuestGroupCode);
        quests.RevisedStatuses = Joined(quests.RevisedStatuses, Quests.RevisedStatuses, static status => status.QuestRevisedStatusCode);
    }

    static List<T> Joined<T>(List<T> now, List<T> before, Func<T, string> code) => [.. now.Concat(before).DistinctBy(code)];
}
