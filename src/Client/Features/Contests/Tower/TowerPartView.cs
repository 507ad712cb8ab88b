namespace Tarvo.View;

/// <summary>A view that a tower may adorn with templates of its own, and that does without them where the tower has none.</summary>
public abstract class TowerPartView : BaseView
{
    /// <summary>Ends as cancelled when the view is gone meanwhile.</summary>
    protected async Task<ObjectTemplate?> FindTemplate(string assetName)
    {
        var template = await CheckAsset<ObjectTemplate>(assetName, Gone) ? await LoadPrefabAsset(assetName, Gone) : null;
        Gone.ThrowIfCancellationRequested();
        return template;
    }
}
