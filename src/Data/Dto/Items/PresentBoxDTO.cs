namespace Tarvo.Data.DTO;

/// <summary>The player's waiting and recently received presents, and what else can be claimed.</summary>
public sealed class PresentBoxDTO : Record
{
    public int TotalCount { get; set; }
    public IReadOnlyList<PresentDTO> Presents { get; set; } = [];
    public IReadOnlyList<PresentDTO> ReceivedPresents { get; set; } = [];
    public int MissionRewardReceivableCount { get; set; }
    public int CollectionRewardReceivableCount { get; set; }
    public bool IsPanelMissionReceivable { get; set; }
}
