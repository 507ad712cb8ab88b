using System.Text;

namespace Mirel.Engine;

/// <summary>An asset that the engine doesn't decode, such as settings. Callers parse it themselves.</summary>
public sealed record RawAsset(string Name, byte[] Data)
{
    public string Text => Encoding.UTF8.GetString(Data);
}
