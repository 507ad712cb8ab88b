namespace Mirel.Engine;

/// <summary>A part that knows how large it would like to be. Layouts ask it, and ask again after the event.</summary>
public interface IPreferredSize
{
    float PreferredWidth { get; }

    /// <summary>At the width that the part has now.</summary>
    float PreferredHeight { get; }

    event Action? PreferredSizeChanged;
}
