namespace Mirel.Engine;

/// <summary>A volume control for a group of sounds. The volume of its parent group applies as well.</summary>
public sealed class AudioMixerGroup
{
    /// <summary>At this volume and below nothing is heard.</summary>
    public const float Silent = -80;

    readonly List<AudioMixerGroup> _groups = [];
    readonly AudioMixerGroup? _parent;
    volatile float _gain = 1;
    float _decibels;

    internal AudioMixerGroup(string name, AudioMixerGroup? parent) => (Name, _parent, _gain) = (name, parent, parent?._gain ?? 1);

    public string Name { get; }

    /// <summary>0 leaves the sound as it is, -80 is silence.</summary>
    public float Decibels
    {
        get => _decibels;
        set
        {
            _decibels = float.IsNaN(value) ? Silent : Math.Clamp(value, Silent, 20);
            Refresh();
        }
    }

    /// <summary>The volume as a factor, including all groups above. The sound thread reads it.</summary>
    public float Gain => _gain;

    /// <summary>Returns the subgroup with this name, and creates it on first use.</summary>
    public AudioMixerGroup Group(string name)
    {
        var group = _groups.Find(g => g.Name == name);
        if (group is null)
            _groups.Add(group = new AudioMixerGroup(name, this));
        return group;
    }

    /// <summary>This group and all its subgroups, parents first.</summary>
    internal IEnumerable<AudioMixerGroup> All() => _groups.SelectMany(g => g.All()).Prepend(this);

    void Refresh()
    {
        _gain = (_parent?._gain ?? 1) * (_decibels <= Silent ? 0 : MathF.Pow(10, _decibels / 20));
        foreach (var group in _groups)
            group.Refresh();
    }
}
