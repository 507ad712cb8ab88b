using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>Remembers which screen's list is shown, and which ones to return to when that screen closes.</summary>
public sealed class SceneTrail
{
    readonly List<SceneCodes> _previous = [];

    /// <summary>The title screen, which has no list, while no list is shown.</summary>
    public SceneCodes Current { get; private set; } = SceneCodes.Title;

    public void Enter(SceneCodes code)
    {
        if (Current != SceneCodes.Title)
        {
            // The player has come full circle: forget the older screens.
            if (_previous.Contains(code))
                _previous.Clear();
            _previous.Insert(0, Current);
        }
        Current = code;
    }

    public void Back()
    {
        Current = _previous.FirstOrDefault(SceneCodes.Title);
        if (_previous.Count > 0)
            _previous.RemoveAt(0);
    }
}
