using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>
/// Names the assets that one corner of the world asks for, usually by walking over its rows. The server finds every class of
/// this kind, makes the assets once, and serves them in bundles.
/// </summary>
public interface IArtwork
{
    void List(AssetBook book, GameWorld world);
}
