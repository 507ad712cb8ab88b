using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>Locks the screen while the game waits for something. It outlives all scenes.</summary>
/// <remarks>Screens use <see cref="ScreenHolds"/>. <see cref="Show"/> and <see cref="Hide"/> are one switch, for server calls.</remarks>
public class OverlayLoadingManager : Component
{
    sealed class Holder
    {
        public OverlayLoadingManager? Instance;
    }

    /// <summary>Seconds after which a screen that is locked during a download shows the spinner, even if nobody asked for one.</summary>
    const float Patience = 1;

    /// <summary>Downloads count as one wait if no more than this many seconds lie between them.</summary>
    const float Breath = .3f;

    float _sinceFetching;
    float _waited;
    bool _isSwitchedOn;
    bool _withSpinner;

    public static OverlayLoadingManager? I => Stage.Current.Shared.Get<Holder>().Instance;

    public SceneObject? LoadingObject { get; set; }

    /// <summary>The spinner inside <see cref="LoadingObject"/>.</summary>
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
        Refresh();
    }

    bool IsWaitingForAssets => _waited > Patience;

    protected override void OnFrame()
    {
        var wasWaiting = IsWaitingForAssets;
        _sinceFetching = AssetSystem.Current.IsFetching ? 0 : _sinceFetching + Time.UnscaledDelta;
        _waited = IsShown && _sinceFetching < Breath ? _waited + Time.UnscaledDelta : 0;
        if (IsWaitingForAssets != wasWaiting)
            Refresh();
    }

    public static void Show() => Switch(true);

    public static void ShowWithoutAnimation() => Switch(false);

    static void Switch(bool withSpinner)
    {
        if (I is not { _isSwitchedOn: false } manager)
            return;
        (manager._isSwitchedOn, manager._withSpinner) = (true, withSpinner);
        Refresh();
    }

    public static void Hide()
    {
        I?._isSwitchedOn = false;
        Refresh();
    }

    internal static void Refresh()
    {
        if (I is not { IsGone: false, LoadingObject: { } overlay } manager)
            return;
        var holds = ScreenHolds.Current;
        overlay.Active = manager._isSwitchedOn || holds.BlocksTaps;
        manager
            .LoadingAnimationObject
            ?.Active =
                !overlay.ActiveSelf || (manager._isSwitchedOn && manager._withSpinner) || holds.ShowsLoading || manager.IsWaitingForAssets;
    }
}
