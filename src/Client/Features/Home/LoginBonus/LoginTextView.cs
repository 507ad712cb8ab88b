namespace Tarvo.View;

/// <summary>A text in a login bonus's picture. Its parent is its frame, which is hidden if the text is empty.</summary>
public sealed class LoginTextView(LoginTextView.KIND kind, Label text) : Component
{
    public enum KIND
    {
        Name,
        Comment,
        TimeLimit,
    }

    public KIND GetKind => kind;

    public void SetText(string value)
    {
        (text.Object.Parent ?? text.Object).Active = value.Length > 0;
        text.Text = value;
    }
}
