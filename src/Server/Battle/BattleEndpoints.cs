using System.Globalization;
using Tarvo.Server.Calls;

namespace Tarvo.Server.Battle;

/// <summary>The addresses for battles: a socket to fight on, and a short answer for clients that only ask for a battle's state.</summary>
sealed class BattleEndpoints(BattleHall hall, IHostApplicationLifetime life) : IEndpoints
{
    const string Path = "/battle";

    /// <summary>A computer that goes to sleep closes no connection. Only its silence shows that the battle has to wait.</summary>
    static readonly WebSocketAcceptContext _kept = new()
    {
        KeepAliveInterval = TimeSpan.FromSeconds(2),
        KeepAliveTimeout = TimeSpan.FromSeconds(8),
    };

    /// <summary>The address that clients get at the start of a battle.</summary>
    public static string Address(HttpRequest request) => $"{(request.IsHttps ? "wss" : "ws")}://{request.Host}{Path}";

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet(Path, Fight);

        // An unknown battle is over.
        endpoints.MapGet(Path + "/mode/{id:int}", (int id) =>
            ((int)(hall.Find(id)?.Mode ?? BattleDTO.BattleModeKind.FINISHED)).ToString(CultureInfo.InvariantCulture)
        );
    }

    async Task Fight(HttpContext http)
    {
        var room = long.TryParse(http.Request.Query["player_id"], out var player) ? hall.Of(player) : null;
        var isInvited =
            room != null
            && http.Request.Query["battle_id"] == room.ID.ToString(CultureInfo.InvariantCulture)
            && http.Request.Cookies["INDEX"] == room.Key.ToString(CultureInfo.InvariantCulture);
        if (!http.WebSockets.IsWebSocketRequest || !isInvited)
        {
            http.Response.StatusCode = isInvited ? StatusCodes.Status400BadRequest : StatusCodes.Status403Forbidden;
            return;
        }

        using var end = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted, life.ApplicationStopping);
        await room!.Serve(() => http.WebSockets.AcceptWebSocketAsync(_kept), end.Token);
    }
}
