using System.Collections;
using System.Reflection;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Ways;

/// <summary>A snapshot of the player and the device, from which another game can start.</summary>
sealed class Moment : IDisposable
{
    readonly PlayerState _player;
    readonly object _saved;

    public Moment(ServerFixture server, long player, string device)
    {
        _player = server.Get<PlayerStore>().Find(player)!;
        _saved = Field("_saved").GetValue(_player)!;
        // Links point to the server's files, and are created again.
        foreach (
            var file in new DirectoryInfo(device)
                .EnumerateFiles("*", SearchOption.AllDirectories)
                .Where(static file => file.LinkTarget is null)
        )
        {
            var copy = Path.Combine(Device, Path.GetRelativePath(device, file.FullName));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            file.CopyTo(copy);
        }
    }

    public string Device { get; } = Directory.CreateTempSubdirectory("tarvo-device-").FullName;

    /// <summary>Resets the player on the server to this moment.</summary>
    public void Restore()
    {
        _player.Undo();
        ((IDictionary)Field("_sections").GetValue(_player)!).Clear();
        Field("_saved").SetValue(_player, _saved);
    }

    public void Dispose() => Directory.Delete(Device, recursive: true);

    static FieldInfo Field(string name) => typeof(PlayerState).GetField(name, BindingFlags.Instance | BindingFlags.NonPublic)!;
}
