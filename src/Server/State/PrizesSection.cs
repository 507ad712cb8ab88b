namespace Tarvo.Server.State;

/// <summary>Prizes for places in rankings.</summary>
public sealed class PrizesSection
{
    /// <summary>The places whose prizes have been sent, by ranking and the end of its period.</summary>
    public ByTime<int> Places { get; set; } = [];

    /// <summary>Prizes that were sent, and that the home screen has yet to tell of.</summary>
    public List<HomePopupDTO> News { get; set; } = [];
}
