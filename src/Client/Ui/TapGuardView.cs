using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.View;

/// <summary>Swallows all taps while a screen must not be interrupted. Nothing of it can be seen; it lies over what it was put before.</summary>
public sealed class TapGuardView : BaseView
{
    public TapGuardView(bool isShown = false)
    {
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Active = isShown;
        SetTapGuard();
    }

    public void ShowTapGuard() => SetActiveTapGuard(true);

    public void HideTapGuard() => SetActiveTapGuard(false);

    public void SetActiveTapGuard(bool isActive) => Object.Active = isActive;

    /// <summary>As large as the screen.</summary>
    public void SetTapGuard() => Place.Size = Stage.Current.Screen.Size;

    /// <summary>Covers the screen wherever it hangs.</summary>
    public void SetTapGuardScreenCenter()
    {
        SetTapGuard();
        for (var at = Object; at is not null; at = at.Parent)
            if (at.Get<Canvas>() is not null)
                Place.Position = at.Place.Position;
    }
}
