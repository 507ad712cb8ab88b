using Mirel.Engine;

namespace Tarvo.Client.Tests.Net;

/// <summary>A device on which nothing can be written any more.</summary>
sealed class FullDisk(string path) : PersistentFolder(path)
{
    protected override Stream Create(string path)
    {
        File.WriteAllText(path, "half a docu");
        throw new IOException("No space left on device.");
    }
}
