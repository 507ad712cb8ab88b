/*
 * Shows the download as a bar, a percentage and one line of text. Two labels share the place of
 * that line, and SetActiveTitleProgress shows one and hides the other. The step's text starts
 * empty, so until the first call only the advice can be read.
 */
using System.Globalization;
using Tarvo.Art;

namespace Tarvo.View.Download;

/// <summary>The progress of the download: a bar, and a text about the current step.</summary>
public sealed class ProgressView : BaseView
{
    readonly TravelBar _mainProgress = new();
    readonly Label _progressText = Ui.Text(Type.OnPicture with { Size = 36, Color = Palette.Gold }, "0.0", TextAlign.MiddleRight);
    readonly Label _titleProgressText = Ui.Text(Type.OnPicture with { Size = 30 }, "", TextAlign.MiddleLeft);
    readonly Label _attentionText = Ui.Text(
        Type.OnPicture with
        {
            Size = 30,
        },
        "ゲームを閉じずに、そのままお待ちください。",
        TextAlign.MiddleLeft
    );

    public ProgressView()
    {
        Place.Stretch();
        // The number's box ends where that of the % sign begins, 1380 + 180 = 1560, and the sign
        // ends with the bar at 1600.
        this.Put(
            _mainProgress.OnScreen(320, 946, 1280, 30, LayoutAlign.LowerCenter),
            _titleProgressText.OnScreen(320, 992, 1040, 48, LayoutAlign.LowerCenter),
            _attentionText.OnScreen(320, 992, 1040, 48, LayoutAlign.LowerCenter),
            _progressText.OnScreen(1380, 992, 180, 48, LayoutAlign.LowerCenter),
            Ui.Text(Type.OnPicture with { Size = 28, Color = Palette.Gold }, "%", TextAlign.MiddleRight)
                .OnScreen(1560, 994, 40, 48, LayoutAlign.LowerCenter)
        );
    }

    /// <summary>0 to 1.</summary>
    public void SetMainProgress(float value)
    {
        // The value isn't clamped here, so the caller keeps the range. 0.457 is shown as 45.7,
        // with a point in any system language.
        _mainProgress.Value = value;
        _progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{value * 100:F1}");
    }

    public void SetTitleProgress(string text) => _titleProgressText.Text = text;

    /// <summary>Shows the text about the current step, or a piece of advice in its place.</summary>
    public void SetActiveTitleProgress(bool isActive)
    {
        _titleProgressText.Object.Active = isActive;
        _attentionText.Object.Active = !isActive;
    }
}
