using System.Text;

namespace Mirel.Engine;

/// <summary>An asset that the stage itself doesn't read: settings, for whoever knows their form.</summary>
public sealed record RawAsset(string Name, byte[] Data)
{
    public string Text => Encoding.UTF8.GetString(Data);
}
