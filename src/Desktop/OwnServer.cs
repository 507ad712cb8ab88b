using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.Files;
using Tarvo.Server.State;

namespace Tarvo.Desktop;

/// <summary>
/// The server that comes with the game. If a separately started one is running with the same players, the game uses that instead.
/// </summary>
/// <param name="settings">Gets the server's address, and until then messages for the player who waits.</param>
sealed class OwnServer(ClientSettings settings) : IAsyncDisposable
{
    /// <summary>Null until the server is ready, and if the game uses a separate one.</summary>
    GameServer? _server;

    /// <summary>Completes when the game can be played.</summary>
    public async Task Start()
    {
        var options = new GameServerOptions
        {
            Settings = settings.Shared,
            Progress = text => settings.ServerNews = text,
            Painted = part => settings.ServerProgress = part,
        };
        string? address = null;
        while (address is null)
            address = await FindSeparate(options) ?? await TryStart(options);
        settings.ServerAddress = address;
        NativeHeap.KeepPicturesApart();
        // Painting leaves a lot of garbage.
        if (settings.ServerProgress > 0)
            NativeHeap.Tidy();
    }

    /// <summary>
    /// Ends the server once it has saved everything. Doesn't wait for one that is still painting: nobody plays on it yet, and it would
    /// finish its pictures first.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        try
        {
            if (_server is not null)
                await _server.DisposeAsync();
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"The game server failed: {error.Message}");
        }
    }

    /// <summary>Returns the address of a separate server once it is ready; null if none is running.</summary>
    async Task<string?> FindSeparate(GameServerOptions options)
    {
        for (var turn = 0; PlayerStore.IsInUse(options.StateFolder); turn++)
        {
            if (AddressIn(options.AddressFile) is { } address)
                return address;
            if (turn == 20)
                settings.ServerNews = "このパソコンのゲームサーバーを待っています…";
            await Task.Delay(TimeSpan.FromSeconds(.2));
        }
        return null;
    }

    static string? AddressIn(string file)
    {
        try
        {
            return File.ReadAllText(file) is var text && Device.IsWebAddress(text) ? text : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Returns the new server's address once it is ready; null if a separate server has started at the same moment.</summary>
    async Task<string?> TryStart(GameServerOptions options)
    {
        try
        {
            var server = await GameServer.StartAsync(options);
            // The first time, the server paints its pictures, which may take longer than a client waits for a response.
            await server.Get<AssetLibrary>().Catalog();
            _server = server;
            return server.Address;
        }
        catch (StateFolderInUseException)
        {
            return null;
        }
    }
}
