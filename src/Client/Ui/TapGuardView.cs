using SkiaSharp;

namespace Tarvo.View;

/// <summary>Swallows all taps while a screen must not be interrupted. Nothing of it can be seen; it lies over what it was put before.</summary>
public sealed class TapGuardView : BaseView
{
    int _holds;
    bool _isCentered;

    public TapGuardView(bool isShown = false)
    {
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Active = isShown;
        SetTapGuard();
    }

    protected override void OnEnabled()
    {
        Stage.Current.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= Fit;

    void Fit()
    {
        if (_isCentered)
            SetTapGuardScreenCenter();
        else
            SetTapGuard();
    }

    /// <summary>For sequences that overlap: the guard is up until the last of them is done, or has failed.</summary>
    public IDisposable HoldTapGuard()
    {
        _holds++;
        ShowTapGuard();
        return Disposable.Create(() =>
        {
            if (--_holds == 0 && !IsGone)
                HideTapGuard();
        });
    }

    public void ShowTapGuard() => SetActiveTapGuard(true);

    public void HideTapGuard() => SetActiveTapGuard(false);

    public void SetActiveTapGuard(bool isActive) => Object.Active = isActive;

    /// <summary>As large as the screen.</summary>
    public void SetTapGuard() => Place.Size = Stage.Current.Screen.Size;

    /// <summary>Covers the screen wherever it hangs.</summary>
    public void SetTapGuardScreenCenter()
    {
        _isCentered = true;
        SetTapGuard();
        for (var at = Object; at is not null; at = at.Parent)
            if (at.Get<Canvas>() is not null)
                Place.Position = at.Place.Position;
    }
}
