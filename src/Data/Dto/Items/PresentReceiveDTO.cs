namespace Tarvo.Data.DTO;

/// <summary>The response to claiming presents.</summary>
public sealed class PresentReceiveDTO : RewardResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}
