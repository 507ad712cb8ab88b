using SkiaSharp;

namespace Tarvo.View;

/// <summary>Blocks all taps while a screen mustn't be interrupted. It is invisible, and covers everything behind it.</summary>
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

    /// <summary>For sequences that overlap: the guard stays until the last of them has ended or failed.</summary>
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

    /// <summary>Makes it as large as the screen.</summary>
    public void SetTapGuard() => Place.Size = Stage.Current.Screen.Size;

    /// <summary>Makes it cover the screen, wherever it is in the tree.</summary>
    public void SetTapGuardScreenCenter()
    {
        _isCentered = true;
        SetTapGuard();
        for (var at = Object; at is not null; at = at.Parent)
            if (at.Get<Canvas>() is not null)
                Place.Position = at.Place.Position;
    }
}
