namespace Tarvo.Data.Master;

/// <summary>One day of a login bonus.</summary>
public sealed class LoginBonusScheduleMaster : Record
{
    public string Code { get; init; } = "";
    public string LoginBonusCode { get; init; } = "";
    public int Day { get; init; }
}
