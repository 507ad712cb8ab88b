using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>Which screen's list is shown, and whose it will be again when that screen closes.</summary>
public sealed class SceneTrail
{
    readonly List<SceneCodes> _previous = [];

    /// <summary>The title, which has no list, when no screen shows one.</summary>
    public SceneCodes Current { get; private set; } = SceneCodes.Title;

    /// <summary>The screen below; none on the first one.</summary>
    public SceneCodes? Below => _previous.Count > 0 ? _previous[0] : null;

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
        Current = Below ?? SceneCodes.Title;
        if (_previous.Count > 0)
            _previous.RemoveAt(0);
    }
}
