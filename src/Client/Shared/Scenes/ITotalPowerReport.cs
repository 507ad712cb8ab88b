namespace Tarvo.Shared;

/// <summary>Tells the server how strong the player is, whenever the player leaves the game or turns away from it.</summary>
public interface ITotalPowerReport
{
    /// <summary>Sends nothing when the server knows it already, or while a unit's growth hasn't been sent.</summary>
    Task UpdateTotalPower();
}
