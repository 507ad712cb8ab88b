namespace Tarvo.Model;

public sealed class LoginBonusModel : BaseModel
{
    public IReadOnlyList<LoginBonusDTO> LoginBonuses { get; private set; } = [];

    /// <summary>Receives the bonuses of this login.</summary>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached; the list stays as it was.</exception>
    public async Task GetLoginBonus() => Take(await new UserProxy(this).GetLoginBonus());

    public void Take(IReadOnlyList<LoginBonusDTO> loginBonuses) => LoginBonuses = loginBonuses;
}
