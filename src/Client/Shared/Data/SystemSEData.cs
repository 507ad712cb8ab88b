namespace Tarvo.Data.Container;

/// <summary>The sounds of buttons and toggles.</summary>
public sealed class SystemSEData(IEnumerable<SEDataPack> seDataList)
{
    public enum Kind
    {
        DECIDE = 1,
        CLOSE = 2,
        CANCEL = 3,
        SELECT = 4,
        LOCK = 5,
        FREE = 6,
        SELECT_CHARA = 7,
    }

    readonly List<SEDataPack> _seDataList = [.. seDataList];

    /// <summary>Returns null for a kind without a sound.</summary>
    public AudioClip? GetSeData(Kind kind) => _seDataList.Find(pack => pack.Kind == kind)?.AudioClip;
}
