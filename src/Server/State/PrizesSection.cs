namespace Tarvo.Server.State;

/// <summary>Prizes for places in rankings.</summary>
public sealed class PrizesSection
{
    /// <summary>Rankings whose prizes have been given, each with the end of the period that they were for.</summary>
    public Dictionary<string, string> Given { get; set; } = [];

    /// <summary>Prizes that were sent, and that the home screen has not told of yet.</summary>
    public List<HomePopupDTO> Untold { get; set; } = [];
}
