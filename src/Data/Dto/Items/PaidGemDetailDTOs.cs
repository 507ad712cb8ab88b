namespace Tarvo.Data.DTO;

/// <summary>The paid gems by the store that sold them.</summary>
public sealed class PaidGemDetailDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PaidGemDetailDTO> Details => UserDataDTO?.PaidGemDetails ?? [];
}
