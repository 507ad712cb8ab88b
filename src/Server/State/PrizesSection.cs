namespace Tarvo.Server.State;

/// <summary>Prizes for places in rankings.</summary>
public sealed class PrizesSection
{
    /// <summary>The places whose prizes have been sent, by ranking and the end of its period.</summary>
    public ByTime<int> Places { get; set; } = [];

    /// <summary>Prizes for the home screen to tell of, and how many of them it has been given since the last login.</summary>
    public List<HomePopupDTO> News { get; set; } = [];
    public int Told { get; set; }

    /// <summary>How many of them it was given after an earlier login. They come once more, and go.</summary>
    public int Retold { get; set; }
}
