/*
 * Forwards size, colour and text to its MessageLineItemView; TipsView copies one presenter per
 * line and sizes it, then TipsPresenter sets its text.
 */
using SkiaSharp;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One line of a longer text.</summary>
public sealed class MessageLineItemPresenter : BasePresenter
{
    readonly MessageLineItemView _view = new();

    public MessageLineItemPresenter() => _view.Object.Add(this);

    public void SetTextSettings(SKColor fontColor, float fontSize) => _view.SetTextSettings(fontColor, fontSize);

    public void SetSize(float x, float y) => _view.SetSize(x, y);

    public void SetText(string lineText) => _view.SetText(lineText);
}
