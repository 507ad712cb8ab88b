namespace Mirel.Engine;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> _toggles = [];

    /// <summary>Whether the one that is on may be tapped off.</summary>
    public bool AllowsOff { get; set; }

    public Toggle? Current => _toggles.Find(static t => t.IsOn);

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            TurnOthersOff(toggle, true);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool IsLastOn(Toggle toggle) => toggle.IsOn && _toggles.TrueForAll(t => t == toggle || !t.IsOn);

    internal void TurnOthersOff(Toggle toggle, bool notify)
    {
        foreach (var other in _toggles.ToArray())
            if (other != toggle && other.IsOn)
                if (notify)
                    other.IsOn = false;
                else
                    other.SetWithoutNotify(false);
    }
}
