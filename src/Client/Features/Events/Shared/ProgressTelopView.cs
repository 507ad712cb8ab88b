/*
 * Shows the caption in a label stretched over 1400 by 150; the caller supplies the line break.
 */
namespace Tarvo.View.EventMap;

/// <summary>Two lines over a curtain.</summary>
public sealed class ProgressTelopView : BaseView
{
    readonly Label _telop = Ui.Text(Type.Great with { LineSpacing = 12 });

    public ProgressTelopView() => this.Put(_telop.Placed(static p => p.Stretch())).Sized(1400, 150);

    public void SetTelop(string telop) => _telop.Text = telop;
}
