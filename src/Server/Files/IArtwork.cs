using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>
/// Lists the assets for one part of the world, usually from its rows. The server finds every implementation, makes the assets once, and
/// serves them in bundles.
/// </summary>
public interface IArtwork
{
    void List(AssetBook book, GameWorld world);
}
