namespace Tarvo.Server.State;

/// <summary>The ids under which players know each other.</summary>
static class DisplayIDs
{
    const long First = 100_000;

    /// <summary>Empty for a caller without a player.</summary>
    public static string Of(long playerID) => playerID == 0 ? "" : (First + playerID).ToString();

    public static long PlayerOf(long displayID) => displayID - First;
}
