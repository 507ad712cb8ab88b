using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Tells the server how strong the player has become, whenever the game is left.</summary>
public sealed class TotalPowerReport
{
    /// <summary>Put in by the player's model. It sends nothing when nothing has changed.</summary>
    public Func<Task>? UpdateTotalPower { get; set; }

    /// <summary>It is only a report: without a connection the player goes on all the same.</summary>
    public async Task Send()
    {
        try
        {
            await (UpdateTotalPower?.Invoke() ?? Task.CompletedTask);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
