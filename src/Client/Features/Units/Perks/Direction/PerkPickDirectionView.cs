/*
 * Puts a dark guard and the animations on a canvas of their own and switches both together. The
 * canvas is sorted one step below Layers.Dialogs, which leaves dialogs above it.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>Darkens the screen and its header during an animation, and blocks all taps.</summary>
public sealed class PerkPickDirectionView : BaseView
{
    readonly Image _tapGuard = new() { Color = Palette.Night.Deep(.5f).Fade(.9f) };
    readonly SceneObject _animRootObj;

    public PerkPickDirectionView(IEnumerable<SceneObject> anims)
    {
        _animRootObj = Ui.Layer("Anims", [.. anims]);
        _tapGuard.Place.Stretch();
        Place.Stretch();
        this.With(new Canvas { OverridesSorting = true, SortingOrder = Layers.Dialogs - 1 }).Put(_tapGuard, _animRootObj);
        // Starts hidden, since an active guard would block taps before any animation runs.
        Hide();
    }

    public void Show() => _animRootObj.Active = _tapGuard.Object.Active = true;

    public void Hide() => _tapGuard.Object.Active = _animRootObj.Active = false;
}
