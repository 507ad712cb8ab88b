using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Client.Tests;

/// <summary>A client without a window, on a device of its own, that talks to a server.</summary>
public class TestGame : HeadlessGame
{
    readonly string _folder;
    readonly bool _ownsFolder;

    /// <param name="folder">The device's folder from an earlier run; null for a new device.</param>
    public TestGame(string serverAddress, string? folder = null)
    {
        _ownsFolder = folder is null;
        _folder = folder ?? Directory.CreateTempSubdirectory("tarvo-device-").FullName;
        Storage.Open(_folder);
        AssetSystem.Current = new AssetSystem(Storage.Folder, Storage.Cache);
        ClientStart.Prepare();
        Get<ClientSettings>().ServerAddress = serverAddress;
    }

    public string Folder => _folder;

    /// <summary>A shared model of this run.</summary>
    public T Get<T>()
        where T : class => Stage.Shared.Get<T>();

    public override void Dispose()
    {
        base.Dispose();
        // A task that is still on the thread pool may write a last file while the folder is being deleted.
        if (_ownsFolder && !SpinWait.SpinUntil(IsFolderGone, TimeSpan.FromSeconds(10)))
            Directory.Delete(_folder, recursive: true);
    }

    bool IsFolderGone()
    {
        try
        {
            Directory.Delete(_folder, recursive: true);
            return true;
        }
        catch (IOException)
        {
            return !Directory.Exists(_folder);
        }
    }
}
