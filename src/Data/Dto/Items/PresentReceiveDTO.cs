namespace Tarvo.Data.DTO;

/// <summary>Presents taken from the box.</summary>
public sealed class PresentReceiveDTO : RewardResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}
