namespace Mirel.Engine;

/// <summary>The game's volume controls for music and effects, which can have subgroups.</summary>
public sealed class AudioMixer
{
    readonly AudioMixerGroup _master = new("Master", null);

    AudioMixer(string name) => (Name, Bgm, Se) = (name, _master.Group("BGM"), _master.Group("SE"));

    /// <summary>The game's only mixer.</summary>
    public static AudioMixer Main { get; } = new("MainAudioMixer");

    public string Name { get; }

    /// <summary>Music.</summary>
    public AudioMixerGroup Bgm { get; }

    /// <summary>Effects: clicks, hits, voices.</summary>
    public AudioMixerGroup Se { get; }

    /// <summary>Sets a group's volume in decibels, from -80 (silent) upwards. False when there is no such group.</summary>
    public bool SetFloat(string name, float decibels)
    {
        if (Find(name) is not { } group)
            return false;
        group.Decibels = decibels;
        return true;
    }

    /// <summary>Reads a group's volume in decibels.</summary>
    public bool GetFloat(string name, out float decibels)
    {
        var group = Find(name);
        decibels = group?.Decibels ?? 0;
        return group is not null;
    }

    AudioMixerGroup? Find(string name) => _master.All().FirstOrDefault(g => g.Name == name);
}
