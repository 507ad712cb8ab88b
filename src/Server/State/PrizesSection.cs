namespace Tarvo.Server.State;

/// <summary>Prizes for places in rankings.</summary>
public sealed class PrizesSection
{
    /// <summary>The places whose prizes have been sent, by ranking and the end of its period.</summary>
    public ByTime<int> Places { get; set; } = [];

    /// <summary>Prizes sent that the home screen hasn't announced yet.</summary>
    public List<HomePopupDTO> News { get; set; } = [];
}
