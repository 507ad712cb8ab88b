/*
 * Moves the texts on by one step in each frame and restarts them together once the last has
 * finished, so that short texts wait for the longest.
 */
namespace Tarvo.Shared;

/// <summary>Scrolls several long texts, and starts each pass of all of them together.</summary>
public sealed class ScrollTextController : Component
{
    IReadOnlyList<ScrollText> _scrollTextList = [];

    public void InitializeScrollText(IReadOnlyList<ScrollText> scrollTextList) => _scrollTextList = scrollTextList;

    public void ResetScrollText()
    {
        foreach (var text in _scrollTextList)
            text.ResetTextScroll();
    }

    protected override void OnFrame()
    {
        if (_scrollTextList.Count == 0)
            return;
        var isOver = true;
        foreach (var text in _scrollTextList)
        {
            text.UpdateScrollText();
            // A text that isn't live counts as finished, so that it can't hold up the others.
            isOver &= text.IsEndScroll || !text.IsLive;
        }
        if (isOver)
            ResetScrollText();
    }
}
