namespace Tarvo.Shared;

public static class RichTextLabelExtensions
{
    const string ELLIPSIS = "…";

    /// <summary>The label's text, cut to the width of its rectangle and ended with an ellipsis if need be.</summary>
    public static string OmissionTextWidth(this Label label)
    {
        var (text, width) = (label.Text, label.Place.Size.X);
        bool Fits(string shown) => label.Measure(shown).X < width;

        var length = 0;
        while (length < text.Length && Fits(text[..(length + 1)]))
            length++;
        if (length == text.Length)
            return text;
        if (length > 0 && !Fits(text[..length] + ELLIPSIS))
            length--;
        return text[..length] + ELLIPSIS;
    }

    /// <summary>The height of the text as it is laid out.</summary>
    public static float GetRenderedHeight(this Label label) => label.PreferredHeight;
}
