/*
 * Shows a downloaded picture above a close button and an optional link button. SetImage loads the
 * sprite and puts it into the image, and OnDestroyed disposes it together with the dialog.
 */
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>An announcement that consists of a picture.</summary>
public sealed class HomePopup_HomeInformationDialogView : DialogView
{
    const float PictureWidth = 1020;
    const float PictureHeight = 468;

    /// <summary>
    /// Transparent until there is a sprite, so no blank area shows during the download or after one
    /// that gave nothing.
    /// </summary>
    readonly Image _image = new() { Color = SKColors.Transparent };
    readonly CustomButton _transitionButton = Ui.Primary("");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public HomePopup_HomeInformationDialogView()
    {
        var picture = _image.Sized(PictureWidth, PictureHeight).High(PictureHeight);
        Body(Ui.Dialog("お知らせ", PictureWidth + 120, picture, Ui.Buttons(_closeButton, _transitionButton)));
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> TransitionObservable => _transitionButton.Clicked;

    /// <param name="text">Null for an announcement without a link.</param>
    public void SetTransitionButton(string? text) => _transitionButton.Say(text ?? "").Object.Active = text is not null;

    public async Task SetImage(string url)
    {
        // A null result leaves the image transparent, and the buttons work regardless.
        if (await NetworkSprite.Load(url, Gone) is { } sprite)
            SetImage(sprite);
    }

    /// <summary>The dialog owns the picture, and disposes it.</summary>
    public void SetImage(Sprite sprite) => (_image.Sprite, _image.Color) = (sprite, SKColors.White);

    protected override void OnDestroyed()
    {
        // The sprite is still null if the dialog closes before the picture has arrived.
        _image.Sprite?.Dispose();
        base.OnDestroyed();
    }
}
