namespace Tarvo.Data.Container;

/// <summary>Seals that can be shown before anything has been downloaded.</summary>
public sealed class DownloadSceneSealData(IEnumerable<ObjectTemplate> sealPrefabList)
{
    public IReadOnlyList<ObjectTemplate> SealPrefabList { get; } = [.. sealPrefabList];
}
