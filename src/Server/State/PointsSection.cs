namespace Tarvo.Server.State;

/// <summary>Points of events and contests, by code and period.</summary>
public sealed class PointsSection
{
    public ByTime<Sum> Sums { get; set; } = [];

    public sealed class Sum
    {
        public long Value { get; set; }

        /// <summary>Codes of the steps whose rewards the player has taken.</summary>
        public HashSet<string> Taken { get; set; } = [];
    }
}
