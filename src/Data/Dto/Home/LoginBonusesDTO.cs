/*
 * Wraps the list of login bonuses, which is empty by default.
 */
namespace Tarvo.Data.DTO;

public sealed class LoginBonusesDTO : Record
{
    public IReadOnlyList<LoginBonusDTO> LoginBonuses { get; init; } = [];
}
