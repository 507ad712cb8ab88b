using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>Locks the screen while something is on its way. It outlives all scenes.</summary>
public class OverlayLoadingManager : Component
{
    sealed class Holder
    {
        public OverlayLoadingManager? Instance;
    }

    public static OverlayLoadingManager? I => Stage.Current.Shared.Get<Holder>().Instance;

    public SceneObject? LoadingObject { get; set; }

    /// <summary>The spinner inside it.</summary>
    public SceneObject? LoadingAnimationObject { get; set; }

    public static bool IsShown => I?.LoadingObject?.ActiveSelf == true;

    protected override void OnCreated()
    {
        var holder = Stage.Current.Shared.Get<Holder>();
        if (holder.Instance is { IsGone: false } other && other != this)
        {
            Object.Destroy();
            return;
        }
        holder.Instance = this;
        Object.Keep();
    }

    public static void Show() => Switch(true);

    public static void ShowWithoutAnimation() => Switch(false);

    static void Switch(bool withSpinner)
    {
        if (I is not { LoadingObject: { ActiveSelf: false } overlay } manager)
            return;
        overlay.Active = true;
        if (manager.LoadingAnimationObject is { } spinner)
            spinner.Active = withSpinner;
    }

    public static void Hide()
    {
        if (I is not { LoadingObject: { ActiveSelf: true } overlay } manager)
            return;
        overlay.Active = false;
        if (manager.LoadingAnimationObject is { } spinner)
            spinner.Active = true;
    }
}
