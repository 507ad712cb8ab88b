namespace Tarvo.Data.DTO;

/// <summary>The present box.</summary>
public sealed class PresentBoxesDTO : ResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}
