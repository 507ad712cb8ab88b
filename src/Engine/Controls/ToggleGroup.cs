namespace Mirel.Engine;

/// <summary>A group of toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> _toggles = [];

    /// <summary>Whether the player can switch off the toggle that is on.</summary>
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
