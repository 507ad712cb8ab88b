/*
 * Shows one line in a label that doesn't wrap, because TipsView.Lines has already broken the text;
 * 800 by 52 holds only until SetSize is called.
 */
using SkiaSharp;

namespace Tarvo.View;

/// <summary>One line of a longer text.</summary>
public sealed class MessageLineItemView : BaseView
{
    readonly Label _lineText = Ui.Text(Type.Question with { Wrap = false });

    public MessageLineItemView()
    {
        _lineText.Place.Stretch();
        this.Put(_lineText).Sized(800, 52);
    }

    public void SetTextSettings(SKColor fontColor, float fontSize) => (_lineText.Color, _lineText.FontSize) = (fontColor, fontSize);

    public void SetSize(float x, float y) => Place.Sized(x, y);

    public void SetText(string lineText) => _lineText.Text = lineText;
}
