using Mirel.Engine;

namespace Tarvo.Client.Tests.Net;

/// <summary>A device with a full disk: every write breaks off.</summary>
sealed class FullDisk(string path) : PersistentFolder(path)
{
    protected override Stream Create(string path)
    {
        File.WriteAllText(path, "half a docu");
        throw new IOException("No space left on device.");
    }
}
