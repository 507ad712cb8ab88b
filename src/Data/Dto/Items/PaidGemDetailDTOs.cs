namespace Tarvo.Data.DTO;

/// <summary>The paid gems, by purchase price.</summary>
public sealed class PaidGemDetailDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PaidGemDetailDTO> Details => UserDataDTO?.PaidGemDetails ?? [];
}
