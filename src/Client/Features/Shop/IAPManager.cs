/*
 * Blocks the player's taps and back key around a purchase, with a spinner if wanted. ShowTapGuard
 * and HideTapGuard belong in pairs, or the back key stays off.
 */
using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Buys things for money. Each scene has one.</summary>
public sealed class IAPManager : Component
{
    readonly SceneObject _tapGuard = SceneSkeleton.TapGuard();
    readonly SceneObject _connecting = new KeptManagers.Spinner();

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    public IAPManager()
    {
        _connecting.Active = false;
        this.Put(SceneSkeleton.Front("PurchaseGuard", Layers.TapGuard).Put(_tapGuard, _connecting));
    }

    /// <summary>Shuts the player out while a purchase runs.</summary>
    public void ShowTapGuard(bool showLoading)
    {
        // Calls aren't counted: a second one changes nothing, not even the spinner, and a single
        // HideTapGuard ends them all.
        if (_tapGuard.ActiveSelf)
            return;
        _sharedSceneModel.SetCanUseBackKey(false);
        (_tapGuard.Active, _connecting.Active) = (true, showLoading);
    }

    public void HideTapGuard()
    {
        (_tapGuard.Active, _connecting.Active) = (false, false);
        _sharedSceneModel.SetCanUseBackKey(true);
    }
}
