/*
 * Builds the layers of the rank-up effect and the state graph that animates them.
 * EmblemRankUpPresenter drives it in a fixed order: Initialize loads the pictures, PlayAnimation
 * shows the layers, and the Animator goes from RankUp to WaitOnTap by itself. After a tap the
 * presenter plays Tap, waits for Default and calls StopAnimation. The clips find the layers by
 * paths such as "Root/Before", so a layer's name and its path must change together.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The old emblem shakes and vanishes, and the new one drops in front of rotating rays.</summary>
public sealed class EmblemRankUpView : BaseView
{
    public const string Default = "Default";
    public const string RankUp = "RankUp";
    public const string WaitOnTap = "WaitOnTap";
    public const string Tap = "Tap";

    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };
    readonly SceneObject _animRoot;
    readonly Image _beforeIcon = new() { TakesHits = false };
    readonly Image _afterIcon = new() { TakesHits = false };
    readonly CustomButton _closeButton;

    public EmblemRankUpView()
    {
        var shade = Ui.Shade().Placed(static p => p.Stretch());
        // The shade itself is the button, so a tap anywhere on it counts.
        _closeButton = Ui.Touchable(shade);
        // The Tap clip plays a sound of its own, so the button stays silent.
        _closeButton.SEMute = true;
        _closeButton.Feedback = null;
        _animRoot = Ui.Layer(
            "Root",
            shade,
            Sunburst.Of(Palette.Gold.Light(.5f), 1000),
            _beforeIcon.Sized(400, 400).Named("Before"),
            _afterIcon.Sized(480, 480).Named("After"),
            Ui.Text(Type.Great with { Size = 76, Color = Palette.Gold }, "エンブレム ランクアップ！")
                .Placed(static p => p.At(0, 320).Sized(1200, 110))
                .Named("Title"),
            Ui.Text(Type.OnPicture with { Size = 32 }, "クリックで次へ").Placed(static p => p.At(0, -380).Sized(600, 56)).Named("Hint")
        );
        _animRoot.Add(new CanvasGroup());
        // Hidden until PlayAnimation, so that the shade doesn't cover the screen before the
        // effect.
        _animRoot.Active = false;
        // Sits on the view's own object, not on the root layer, so it stays usable while the root
        // is inactive, and the clip paths start with "Root".
        Animator = Object.Add(new Animator(Graph()));
        this.With(_audioSource).Put(_animRoot).Place.Stretch();
    }

    public Animator Animator { get; }
    public Observable<Unit> OnCloseObservable => _closeButton.Clicked;

    public async Task Initialize(EmblemDialogData data)
    {
        // For the first emblem there is no old one to shake, so its layer is hidden.
        _beforeIcon.Object.Active = data.CurrentCode.Length > 0;
        if (data.CurrentCode.Length > 0)
            SetImage(_beforeIcon, data.CurrentCode).Forget();
        // Only the new emblem is awaited: the caller starts the animation after this, and the
        // picture must be there when it drops in.
        await SetImage(_afterIcon, data.NextCode);
    }

    public void PlayAnimation() => _animRoot.Active = true;

    public void StopAnimation()
    {
        _audioSource.Stop();
        _animRoot.Active = false;
    }

    /// <summary>
    /// Called through the clip's event by method name, at 1 second into RankUp.
    /// </summary>
    public void PlayRankUpSound() => this.PlaySound("levelup").Forget();

    public void PlayFadeOutSound() => this.PlaySound("peel").Forget();

    static AnimatorGraph Graph()
    {
        // The old emblem is gone at 0.85 s, while the new one fades in from 0.8 s and shrinks from
        // 2.4 past its final size to settle at 1. The hint ends its fade at 1.7 s, the clip's
        // length, just as WaitOnTap begins and taps start to count.
        var rankUp = new Clip(RankUp, 1.7f)
            .Alpha("Root", (0, 0), (.2f, 1))
            .Rotation("Root/Before", (.3f, 0), (.4f, 8), (.5f, -8), (.6f, 8), (.7f, 0))
            .Scale("Root/Before", (0, 1), (.7f, 1), (.85f, 0))
            .Alpha("Root/After", (0, 0), (.8f, 0), (.95f, 1))
            .Scale("Root/After", (.8f, 2.4f), (1.05f, .92f), (1.2f, 1.06f), (1.35f, 1))
            .Scale("Root/Rays", (0, 0), (1, 0), (1.3f, 1))
            .Scale("Root/Title", (0, 0), (1.1f, 0), (1.3f, 1.15f), (1.45f, 1))
            .Alpha("Root/Hint", (0, 0), (1.5f, 0), (1.7f, 1))
            .Event(1, nameof(PlayRankUpSound));
        // The last key equals the first, so the loop repeats without a jump.
        var waiting = new Clip(WaitOnTap, 6, loops: true).Rotation("Root/Rays", (0, 0), (3, 360f / Sunburst.Beams), (6, 0));
        var leaving = new Clip(Tap, .25f).Alpha("Root", (0, 1), (.25f, 0)).Event(.01f, nameof(PlayFadeOutSound));
        // RankUp leads to WaitOnTap and Tap to Default, the states that the presenter waits for.
        // WaitOnTap has no successor and loops until Tap is played.
        return AnimatorGraph.Of(new(Default), new(RankUp, rankUp, WaitOnTap), new(WaitOnTap, waiting), new(Tap, leaving, Default));
    }
}
