namespace Tarvo.Data.Master;

/// <summary>Who receives a login bonus.</summary>
public sealed class LoginBonusConditionMaster : Record
{
    public string Code { get; init; } = "";
    public LoginBonusEnum.CONDITION Kind { get; init; }
}
