namespace Tarvo.Shared;

/// <summary>Writes a date into a label, with a prefix and a suffix. It is on the label's object, so it is placed like a label.</summary>
public sealed class DateTimeText : Component
{
    readonly Label _text;
    readonly string _prefix,
        _format,
        _suffix;

    public DateTimeText(Label text, string prefix = "", string format = "yyyy/MM/dd HH:mm:ss", string suffix = "")
    {
        (_text, _prefix, _format, _suffix) = (text, prefix, format, suffix);
        text.Object.Add(this);
    }

    public void SetDateTime(DateTime dateTime) => _text.Text = _prefix + dateTime.ToString(_format) + _suffix;
}
