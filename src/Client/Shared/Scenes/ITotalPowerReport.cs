namespace Tarvo.Shared;

/// <summary>Reports the player's total power to the server when the player leaves or pauses the game.</summary>
public interface ITotalPowerReport
{
    /// <summary>Sends nothing if the server already knows the value, or while a unit's growth hasn't been sent.</summary>
    Task UpdateTotalPower();
}
