namespace Tarvo.View;

/// <summary>A text of a bonus's picture. Its parent is its frame, which goes when there is nothing to say.</summary>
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
