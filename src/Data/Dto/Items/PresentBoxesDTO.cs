/*
 * Exposes the response's present box, or null without player data.
 */
namespace Tarvo.Data.DTO;

public sealed class PresentBoxesDTO : ResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}
