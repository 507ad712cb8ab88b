using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Writes a date into a label, with words around it.</summary>
public sealed class DateTimeText(Label text, string prefix = "", string format = "yyyy/MM/dd HH:mm:ss", string suffix = "") : Component
{
    public void SetDateTime(DateTime dateTime) => text.Text = prefix + dateTime.ToString(format) + suffix;
}
