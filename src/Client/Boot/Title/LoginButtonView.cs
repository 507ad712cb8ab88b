/*
 * Covers the whole title with a transparent button, so that a tap anywhere counts, and shows a
 * labelled button over it. The clicks of both come out as one stream, and EnableLoginButton
 * switches both together. The constructor leaves them off, so nothing can be tapped until a caller
 * enables them.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>A tap anywhere begins the game. The button in the middle says so.</summary>
public sealed class LoginButtonView : BaseView
{
    readonly CustomButton _loginButton = new() { SeTypeValue = CustomButton.SE_TYPE.DECIDE };
    readonly CustomButton _tapStartButtonImage = Ui.Primary("はじめる", size: 56);

    public LoginButtonView()
    {
        Place.Stretch();
        _loginButton.With(new Image { Color = SKColors.Transparent });
        _loginButton.Place.Stretch();
        _tapStartButtonImage.OnScreen(680, 812, 560, 132, LayoutAlign.LowerCenter).Hidden();
        this.Put(_loginButton, _tapStartButtonImage);
        EnableLoginButton(false);
    }

    public Observable<Unit> OnClickLoginButton => Observable.Merge(_loginButton.Clicked, _tapStartButtonImage.Clicked);

    public void EnableLoginButton(bool enable)
    {
        _loginButton.Object.Active = _loginButton.Interactable = enable;
        // Reads ActiveSelf before the last line changes it, so the button pops from 0.8 to full
        // size only when it goes from hidden to shown. Enabling it twice doesn't replay the
        // motion.
        if (enable && !_tapStartButtonImage.Object.ActiveSelf)
            Tweens
                .To(() => .8f, v => _tapStartButtonImage.Place.LocalScale = new Vector3(v, v, 1), 1, .25f)
                .Ease(Ease.OutBack)
                .Unscaled()
                .With(_tapStartButtonImage);
        _tapStartButtonImage.Object.Active = enable;
    }

    /// <summary>Sets the sound of the next press.</summary>
    public void ChangeLoginButtonSE(AudioClip clip)
    {
        // Either button may take the next tap, so both need the sound.
        _loginButton.SetNextSe(clip);
        _tapStartButtonImage.SetNextSe(clip);
    }
}
