/*
 * Serves the chat's channels over WebSockets at /chat/{channel}. Map registers the route; Connect
 * checks the request, accepts the socket and hands it to a ChatConnection. The linked token ends
 * that connection when the client's request is aborted or the server stops.
 */
using Tarvo.Server.Calls;

namespace Tarvo.Server.Chat;

/// <summary>A socket for each channel of the chat.</summary>
sealed class ChatEndpoints(ChatHall hall, Neighbours neighbours, GameServerOptions options, IHostApplicationLifetime life) : IEndpoints
{
    const string Path = "/chat";

    /// <summary>The address for clients, which replace "http" with "ws" themselves.</summary>
    public static string Address(HttpRequest request, int channel) => $"{request.Scheme}://{request.Host}{Path}/{channel}";

    public void Map(IEndpointRouteBuilder endpoints) => endpoints.MapGet(Path + "/{channel:int}", Connect);

    async Task Connect(HttpContext http, int channel)
    {
        // These checks come before the socket is accepted, while a status can still be sent.
        // Channel 5 gets 400, but 403 if the request is from another site.
        var isStranger = http.Request.IsFromOtherSite();
        if (!http.WebSockets.IsWebSocketRequest || isStranger || channel is < 1 or > ChatHall.ChannelCount)
        {
            http.Response.StatusCode = isStranger ? StatusCodes.Status403Forbidden : StatusCodes.Status400BadRequest;
            return;
        }

        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        using var end = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted, life.ApplicationStopping);
        await new ChatConnection(socket, hall, neighbours, channel, options.Clock).Serve(end.Token);
    }
}
