namespace Tarvo.Data.DTO;

/// <summary>The gem balance after purchases in the web store.</summary>
public sealed class PaymentForceSyncDTO : ResponseBaseDTO
{
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<AppPayItemDTO> AppPayItems => UserDataDTO?.AppPayItems ?? [];
}
