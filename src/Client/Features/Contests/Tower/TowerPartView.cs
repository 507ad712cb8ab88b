namespace Tarvo.View;

/// <summary>The base of views that a tower can decorate with its own templates.</summary>
public abstract class TowerPartView : BaseView
{
    /// <summary>Returns null if there is no such template. Is cancelled if the view is destroyed meanwhile.</summary>
    protected async Task<ObjectTemplate?> FindTemplate(string assetName)
    {
        var template = await CheckAsset<ObjectTemplate>(assetName, Gone) ? await LoadPrefabAsset(assetName, Gone) : null;
        Gone.ThrowIfCancellationRequested();
        return template;
    }
}
