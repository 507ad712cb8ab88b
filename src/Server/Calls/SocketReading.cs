using System.Net.WebSockets;

namespace Tarvo.Server.Calls;

/// <summary>Reads messages from a client's socket, however many parts they come in.</summary>
static class SocketReading
{
    /// <param name="buffer">Receives the message. One that is too long ends the connection.</param>
    /// <returns>The message within the buffer; null if the connection has ended.</returns>
    public static async Task<ReadOnlyMemory<byte>?> ReadMessage(this WebSocket socket, byte[] buffer, CancellationToken token)
    {
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), token);
            length += part.Count;
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", token);
                return null;
            }

            if (part.EndOfMessage)
                return buffer.AsMemory(0, length);
            if (length == buffer.Length)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, "", token);
                return null;
            }
        }
    }
}
