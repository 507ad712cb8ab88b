namespace Tarvo.Data.Master;

/// <summary>The players who get a login bonus.</summary>
public sealed class LoginBonusConditionMaster : Record
{
    public string Code { get; init; } = "";
    public LoginBonusEnum.CONDITION Kind { get; init; }
}
