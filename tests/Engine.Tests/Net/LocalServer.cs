using System.Net;
using System.Net.Sockets;

namespace Mirel.Engine.Tests;

/// <summary>A web server on this machine that answers with whatever the test says.</summary>
sealed class LocalServer : IDisposable
{
    readonly HttpListener _listener = new();

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        // The system names a free port; somebody else may take it before the listener does.
        for (var tries = 0; ; tries++)
        {
            Port = FreePort();
            _listener.Prefixes.Clear();
            _listener.Prefixes.Add($"http://127.0.0.1:{Port}/");
            try
            {
                _listener.Start();
                break;
            }
            catch (HttpListenerException) when (tries < 5) { }
        }
        _ = Listen(answer);
    }

    public int Port { get; }
    public string Url => $"http://127.0.0.1:{Port}";

    public static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    async Task Listen(Func<HttpListenerContext, Task> answer)
    {
        try
        {
            while (true)
                _ = Answer(await _listener.GetContextAsync());
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }

        async Task Answer(HttpListenerContext context)
        {
            try
            {
                await answer(context);
                context.Response.Close();
            }
            catch (Exception error)
                when (error is HttpListenerException or ObjectDisposedException or InvalidOperationException or IOException)
            {
                // The client has left.
            }
        }
    }

    public void Dispose() => _listener.Close();
}
