/*
 * Builds three canvases in front of the world, each on its own layer with its manager, and leaves
 * placing them to the caller. The overlay starts inactive and holds both the tap guard and the
 * Spinner, so activating that one object blocks taps and starts the spinner's delay. From then on
 * Spinner checks the clock and TravelBar on each frame to decide whether its star shows and where.
 */
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Presenter.Toast;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>Creates the managers that outlive all scenes: the overlay that blocks the player, the toasts and the tap effects.</summary>
static class KeptManagers
{
    public static Canvas Overlay()
    {
        var spinner = new Spinner();
        // TapGuard() returns its object hidden, so without Shown() the active overlay would let
        // taps through.
        var overlay = Ui.Layer("Overlay", SceneSkeleton.TapGuard().Shown(), spinner);
        overlay.Active = false;
        return SceneSkeleton
            .Front("OverlayLoading", Layers.Overlay)
            .Put(overlay)
            .With(new OverlayLoadingManager { LoadingObject = overlay, LoadingAnimationObject = spinner });
    }

    public static Canvas Toasts()
    {
        var parent = new SceneObject("Toasts");
        parent.Place.Pin(.5f, 1).At(0, -196);
        var manager = new StaticToastManager { ToastParentTransform = parent };
        manager.ToastPrefabList[StaticToastManager.ToastType.SingleTextInformation] = ObjectTemplate.Of<SingleTextInformationPresenter>();
        var canvas = SceneSkeleton.Front("Toasts", Layers.Toasts).With(manager);
        canvas.Object.Put(parent);
        return canvas;
    }

    public static Canvas TapEffects() => SceneSkeleton.Front("TapEffects", Layers.TapEffects).Put(new TapEffectManager());

    static SceneObject Shown(this SceneObject thing)
    {
        thing.Active = true;
        return thing;
    }

    /// <summary>
    /// A rotating star. It appears only after a moment, since most answers arrive before that. If a progress bar is visible, it is shown
    /// beside it.
    /// </summary>
    internal sealed class Spinner : Component
    {
        const float Size = 120;
        const double SecondsUnseen = .2;

        double _since;
        bool _isAside;

        readonly Sticker _star = new Sticker("spinner", static (c, r) =>
            c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Gold), 7, 6)
        );

        public Spinner()
        {
            Place.Stretch();
            this.Put(_star);
            Stand();
        }

        /// <summary>
        /// Restarts the delay at each showing. The immediate OnFrame hides a star left visible last
        /// time without waiting for the next frame.
        /// </summary>
        protected override void OnEnabled()
        {
            _since = Time.UnscaledNow;
            OnFrame();
        }

        void Stand()
        {
            if (_isAside)
                _star.OnScreen(1636, 888, Size, Size, LayoutAlign.LowerCenter);
            else
                _star.OnScreen(
                    (Screen.ReferenceWidth - Size) / 2,
                    (Screen.ReferenceHeight - Size) / 2,
                    Size,
                    Size,
                    LayoutAlign.MiddleCenter
                );
        }

        protected override void OnFrame()
        {
            // Moves the star only when the bar appears or goes. _isAside starts false, which
            // matches the centred position set in the constructor.
            if (_isAside != TravelBar.IsInSight)
            {
                _isAside = !_isAside;
                Stand();
            }
            _star.Object.Active = Time.UnscaledNow - _since >= SecondsUnseen;
            // One turn takes 1.5 seconds: at 2 s, 480 % 360 gives -120 degrees. The remainder is
            // taken before the cast to float, which keeps the angle precise on long runs.
            _star.Place.LocalRotation = _star.Place.LocalRotation with { Z = -(float)(Time.UnscaledNow * 240 % 360) };
        }
    }
}
