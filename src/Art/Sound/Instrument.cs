namespace Tarvo.Art.Sound;

/// <summary>
/// An instrument built from sine waves. Each partial has a pitch relative to the note, a volume and a rate of decay. Without any sharp
/// edges, it stays pleasant to listen to for hours.
/// </summary>
/// <param name="Attack">Seconds until a note reaches its full volume.</param>
/// <param name="Release">Seconds for which a note fades after its end.</param>
/// <param name="Chorus">The detuning between two voices, in cents; 0 for a single voice.</param>
/// <param name="Vibrato">How far the pitch varies, in cents.</param>
sealed record Instrument(float Attack, float Release, float Chorus, float Vibrato, params Instrument.Partial[] Partials)
{
    internal readonly record struct Partial(float Pitch, float Volume, float Fading = 0);

    /// <summary>
    /// For melodies: the octaves above the written notes, and the strength, since instruments that fade quickly must play louder.
    /// </summary>
    public int Octaves { get; init; }
    public float Strength { get; init; } = 1;

    const int TableBits = 12;
    static readonly float[] _sine = [.. Enumerable.Range(0, 1 << TableBits).Select(i => MathF.Sin(i * MathF.Tau / (1 << TableBits)))];

    public static readonly Instrument MusicBox = new(
        .002f,
        .9f,
        0,
        0,
        new(1, 1, 2.6f),
        new(3.01f, .32f, 5),
        new(5.42f, .12f, 9),
        new(2, .12f, 4)
    )
    {
        Octaves = 1,
        Strength = 1.5f,
    };
    public static readonly Instrument Glockenspiel = new(.001f, .7f, 0, 0, new(1, 1, 3.4f), new(2.76f, .4f, 7), new(5.4f, .18f, 14))
    {
        Octaves = 1,
        Strength = 1.4f,
    };
    public static readonly Instrument Marimba = new(.003f, .16f, 0, 0, new(1, 1, 7), new(4, .28f, 18), new(9.2f, .08f, 34))
    {
        Strength = 2.4f,
    };
    public static readonly Instrument Pluck = new(
        .003f,
        .12f,
        4,
        0,
        new(1, 1, 4.5f),
        new(2, .5f, 7),
        new(3, .28f, 10),
        new(4, .14f, 14),
        new(5, .08f, 18)
    );
    public static readonly Instrument Harp = new(.003f, .6f, 3, 0, new(1, 1, 2.4f), new(2, .34f, 4), new(3, .14f, 7), new(4, .06f, 11));
    public static readonly Instrument Piano = new(
        .004f,
        .22f,
        2.5f,
        0,
        new(1, 1, 1.6f),
        new(2, .46f, 2.6f),
        new(3, .2f, 4),
        new(4.01f, .12f, 6),
        new(5.02f, .05f, 9),
        new(7, .03f, 14)
    )
    {
        Strength = 1.7f,
    };
    public static readonly Instrument Flute = new(.05f, .12f, 0, 9, new(1, 1), new(2, .26f, .2f), new(3, .08f), new(4, .03f));
    public static readonly Instrument Clarinet = new(.035f, .09f, 0, 6, new(1, 1), new(3, .34f), new(5, .14f), new(7, .06f), new(2, .05f))
    {
        Strength = .95f,
    };
    public static readonly Instrument Strings = new(
        .14f,
        .32f,
        9,
        5,
        new(1, 1),
        new(2, .5f),
        new(3, .3f),
        new(4, .18f),
        new(5, .1f),
        new(6, .06f)
    );

    /// <summary>Strings with a fast attack, for melodies. The others swell too slowly for short notes.</summary>
    public static readonly Instrument Violins = Strings with { Attack = .05f };
    public static readonly Instrument Brass = new(
        .045f,
        .12f,
        6,
        5,
        new(1, .9f),
        new(2, .72f),
        new(3, .5f),
        new(4, .3f),
        new(5, .18f),
        new(6, .1f),
        new(7, .05f)
    )
    {
        Strength = .85f,
    };
    public static readonly Instrument Pad = new(.35f, .7f, 11, 0, new(1, 1), new(2, .22f), new(3, .1f), new(4, .03f));
    public static readonly Instrument Bass = new(
        .008f,
        .08f,
        0,
        0,
        new(1, .9f, .9f),
        new(2, .7f, 1.6f),
        new(3, .4f, 2.5f),
        new(4, .18f, 4)
    );
    public static readonly Instrument Spiccato = new(
        .008f,
        .07f,
        7,
        0,
        new(1, 1, 6),
        new(2, .6f, 7),
        new(3, .4f, 9),
        new(4, .22f, 11),
        new(5, .12f, 13)
    );

    public void Play(Wave wave, float start, float seconds, float hertz, float volume, float pan = 0)
    {
        var voices = Chorus > 0 ? 2 : 1;
        for (var v = 0; v < voices; v++)
        {
            var detuned = hertz * MathF.Pow(2, (v * 2 - 1) * Chorus / 2400 * (voices - 1));
            var side = Math.Clamp(pan + (voices - 1) * (v * .7f - .35f), -1, 1);
            Voice(wave, start, seconds, detuned, volume / voices, MathF.Sqrt((1 - side) / 2), MathF.Sqrt((1 + side) / 2));
        }
    }

    void Voice(Wave wave, float start, float seconds, float hertz, float volume, float left, float right)
    {
        var held = (int)(seconds * Wave.Rate);
        if (!wave.Notes.TryGetValue((this, held, hertz), out var sound))
            wave.Notes[(this, held, hertz)] = sound = Note(held, hertz);
        wave.Add((int)(start * Wave.Rate), sound, left * volume, right * volume);
    }

    float[] Note(int held, float hertz)
    {
        var sound = new float[held + (int)(Release * Wave.Rate)];
        foreach (var partial in Partials)
            if (hertz * partial.Pitch < 15000)
                Sing(sound, held, hertz, partial);
        var rise = (int)Math.Min(sound.Length, Attack * Wave.Rate);
        for (var i = 0; i < rise; i++)
            sound[i] *= i / (float)rise;
        return sound;
    }

    void Sing(Span<float> sound, int held, float hertz, Partial partial)
    {
        const int block = 64;
        const float rate = Wave.Rate;
        var turn = hertz * partial.Pitch / rate * uint.MaxValue;
        var sway = MathF.Pow(2, Vibrato / 1200) - 1;
        var fade = MathF.Exp(-partial.Fading / rate);
        var release = fade * MathF.Exp(-5.5f / Math.Max(1, sound.Length - held));
        var level = partial.Volume;
        uint phase = 0;
        for (var from = 0; from < sound.Length && level > 1e-4f; from += block)
        {
            // The vibrato starts a little after the note.
            var step = (uint)(turn * (1 + sway * Math.Min(1, from / (.4f * rate)) * MathF.Sin(from / rate * 33)));
            var end = Math.Min(sound.Length, from + block);
            for (var i = from; i < end; i++)
            {
                sound[i] += _sine[phase >> (32 - TableBits)] * level;
                phase += step;
                level *= i < held ? fade : release;
            }
        }
    }
}
