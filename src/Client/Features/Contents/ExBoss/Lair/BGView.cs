/*
 * Loads a background prefab by name and stretches it over the view, unless the view is gone once
 * the load ends.
 */
using Mirel.Engine;

namespace Tarvo.View.EXBossQuest;

/// <summary>Fills the screen with a stage's background.</summary>
public sealed class BGView : BaseView
{
    public BGView() => Place.Stretch();

    public async Task SetBG(string assetName)
    {
        if (await LoadPrefabAsset(assetName, Gone) is { } template && !IsGone)
            vInstantiate(template, Object).Place.Stretch();
    }
}
