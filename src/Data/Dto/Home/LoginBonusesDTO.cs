namespace Tarvo.Data.DTO;

/// <summary>The bonuses received at this login.</summary>
public sealed class LoginBonusesDTO : Record
{
    public IReadOnlyList<LoginBonusDTO> LoginBonuses { get; init; } = [];
}
