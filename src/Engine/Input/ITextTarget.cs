namespace Mirel.Engine;

/// <summary>The text field that has the focus: keys and texts go to it alone.</summary>
public interface ITextTarget
{
    void OnText(string text);

    /// <summary>What the input method is still composing; empty when it ended.</summary>
    void OnComposing(string text, int caret);

    /// <summary>The input method is cut off: what it was composing counts as written, since the player sees it there.</summary>
    /// <returns>What was taken.</returns>
    string TakeComposed();

    /// <summary>Answers false for an Escape that had nothing to take back: then it is the back key, too.</summary>
    bool OnKey(Key key, bool control, bool shift);

    /// <summary>The pointer went down outside, or another field took the focus.</summary>
    void OnFocusLost();
}
