/*
 * Holds at most one background instance and swaps it when another stage's prefab has loaded.
 */
namespace Tarvo.View.EXBossQuest;

/// <summary>Fills the screen with a stage's background.</summary>
public sealed class BGView : BaseView
{
    SceneObject? _bg;

    public BGView() => Place.Stretch();

    public async Task SetBG(string assetName)
    {
        // The view can be destroyed during the load, so this is checked again afterwards.
        if (await LoadPrefabAsset(assetName, Gone) is not { } template || IsGone)
            return;
        // Only released now, so the old background stays visible during the load and after a
        // failed one.
        ReleaseBG();
        (_bg = vInstantiate(template, Object)).Place.Stretch();
    }

    public void ReleaseBG()
    {
        _bg?.Destroy();
        _bg = null;
    }

    protected override void OnDisabled() => ReleaseAssets();
}
