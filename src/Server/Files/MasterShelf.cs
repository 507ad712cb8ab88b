using System.Runtime.CompilerServices;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The master files of each week's world, written once and kept as long as that world.</summary>
public sealed class MasterShelf(Almanac almanac, SharedSettings settings)
{
    readonly ConditionalWeakTable<GameWorld, Lazy<MasterFiles>> _files = [];

    public MasterFiles Of(GameWorld world) => _files.GetValue(world, key => new(() => new MasterFiles(key, settings))).Value;

    /// <summary>Finds a file of this week, or of an earlier one, since the week may change while a client is downloading.</summary>
    public string? Find(string name) =>
        Of(almanac.World).Find(name) ?? _files.Select(week => week.Value.Value.Find(name)).FirstOrDefault(file => file != null);
}
