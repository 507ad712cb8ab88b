using Mirel.Engine;
using R3;

namespace Tarvo.Core.Component;

/// <summary>A field for names and search words: no spaces, no controls, no characters of two units.</summary>
public class RichTextInputFieldWrapper : TextField
{
    /// <summary>Fires once each time the keyboard is given back.</summary>
    public Observable<Unit> TouchScreenKeyboardActiveStateObservable => KeyboardClosed;

    public RichTextInputFieldWrapper() => Filters.Add(ValidateChar);

    public static char ValidateChar(string text, int charIndex, char addChar) => TextFilters.Plain(text, charIndex, addChar);
}
