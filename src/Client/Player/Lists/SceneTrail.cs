using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>Which screen's list is shown, and whose it will be again when that screen closes.</summary>
public sealed class SceneTrail
{
    readonly List<SceneCodes> _previous = [];

    /// <summary>The title, which has no list, when no screen shows one.</summary>
    public SceneCodes Current { get; private set; } = SceneCodes.Title;

    public void Enter(SceneCodes code)
    {
        if (Current != SceneCodes.Title)
        {
            // Coming round in a circle: there is nothing to go back to.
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
