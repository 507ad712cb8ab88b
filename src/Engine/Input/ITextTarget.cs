namespace Mirel.Engine;

/// <summary>A text field. The focused one gets all keys and texts.</summary>
public interface ITextTarget
{
    void OnText(string text);

    /// <summary>Called with the text that the input method is composing; empty once it has ended.</summary>
    void OnComposing(string text, int caret);

    /// <summary>Called when the input method is interrupted. Accepts the composition, since the player already sees it there.</summary>
    /// <returns>The accepted text.</returns>
    string TakeComposed();

    /// <summary>Returns false for an Escape that had nothing to undo, so that it works as the back key too.</summary>
    bool OnKey(Key key, bool control, bool shift);

    /// <summary>The pointer went down outside, or another field took the focus.</summary>
    void OnFocusLost();
}
