using Tarvo.View.MainQuest;

namespace Tarvo.View.EventMap;

/// <summary>The UI over an event's map. The event's own clouds replace the black mask.</summary>
public sealed class UIView() : MainQuest.UIView(MapControls.All & ~MapControls.Tips)
{
    /// <summary>Adventures show their figure from further away, so enlarge it.</summary>
    const float AdventureSDScale = 4;

    ClipPlayer? _mapInAnimation;

    public static void SetSDScaleForAdventure(SceneObject sdObject) =>
        sdObject.Place.LocalScale = new(AdventureSDScale, AdventureSDScale, 1);

    /// <summary>Brings a part of the map in front of the screen's buttons.</summary>
    public void Lift(SceneObject part) => Overlay.Put(part);

    public async Task LoadMapInPrefab(string assetPath)
    {
        if (await CheckAsset<ObjectTemplate>(assetPath, Gone) && await LoadPrefabAsset(assetPath) is { } template && !IsGone)
            _mapInAnimation = vInstantiate(template, Overlay).GetInChildren<ClipPlayer>();
    }

    public override async Task PlayMapInAnimation()
    {
        if (_mapInAnimation is not { } animation)
            return;
        animation.Play();
        await Wait.While(() => animation.IsPlaying, Gone);
    }
}
