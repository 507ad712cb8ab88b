namespace Tarvo.Art.Sound;

/// <summary>Parses names of notes and chords. Notes are numbered in semitones, with middle C as 60.</summary>
static class Pitch
{
    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    /// <summary>Returns the note within its octave, and the length of its name, such as c, f# or bb.</summary>
    static (int Tone, int Letters) Tone(string name)
    {
        var tone = "c d ef g a b".IndexOf(char.ToLowerInvariant(name[0]), StringComparison.Ordinal);
        if (tone < 0)
            throw new FormatException($"No such note: {name}");
        return name.Length < 2 ? (tone, 1)
            : name[1] == '#' ? (tone + 1, 2)
            : name[1] == 'b' ? (tone + 11, 2)
            : (tone, 1);
    }

    /// <summary>Parses a note such as "c#5".</summary>
    public static int Note(string name)
    {
        var (tone, letters) = Tone(name);
        return 12 * (name[letters] - '0' + 1) + tone - (name[1] == 'b' && tone >= 11 ? 12 : 0);
    }

    /// <summary>Parses a chord such as "F#m7" or "G/B" into its tones around middle C and its bass.</summary>
    public static (int[] Voices, int Bass) Chord(string name)
    {
        var parts = name.Split('/');
        var (root, letters) = Tone(parts[0]);
        int[] steps = parts[0][letters..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "6" => [0, 4, 7, 9],
            "dim" => [0, 3, 6],
            "sus4" => [0, 5, 7],
            "add9" => [0, 2, 4, 7],
            var kind => throw new FormatException($"No such chord: {kind}"),
        };
        var voices = steps.Select(step => 55 + (root + step + 5) % 12).Order().ToArray();
        var bass = parts.Length > 1 ? Tone(parts[1]).Tone : root;
        return (voices, 33 + (bass + 3) % 12);
    }
}
