using System.Net;
using System.Net.Sockets;

namespace Mirel.Engine.Tests;

/// <summary>A web server on this machine that answers with whatever the test says.</summary>
sealed class LocalServer : IDisposable
{
    /// <summary>A port that the system never gives to a server, so no server answers there.</summary>
    public const string Nobody = "127.0.0.1:9";

    readonly HttpListener _listener;

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        (_listener, Port) = Start();
        _ = Listen(answer);
    }

    public int Port { get; }
    public string Url => $"http://127.0.0.1:{Port}";

    static (HttpListener, int) Start()
    {
        for (var tries = 0; ; tries++)
        {
            var port = FreePort();
            // A listener that has failed to start can't be reused.
            var listener = new HttpListener();
            listener.Prefixes.Add($"http://127.0.0.1:{port}/");
            try
            {
                listener.Start();
                return (listener, port);
            }
            catch (HttpListenerException) when (tries < 5)
            {
                // Another program has taken the port in the meantime.
            }
        }
    }

    static int FreePort()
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
                // The client has disconnected.
            }
        }
    }

    public void Dispose() => _listener.Close();
}
