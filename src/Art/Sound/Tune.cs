namespace Tarvo.Art.Sound;

/// <summary>
/// A piece of music that loops endlessly. Bars are separated by "|" and counted in half beats. Melody: "c5:3 - e5" is a note of three half
/// beats, a rest and a note. Accompaniment: one character per half beat, the same in every bar of a passage.
/// </summary>
sealed record Tune(string Name, float Tempo, int Steps, string Chords, string Melody)
{
    /// <summary>
    /// The volume of each part. The melody should be slightly louder than all the rest together; tools/Listen measures it.
    /// </summary>
    static class Mix
    {
        public const float Melody = .26f;
        public const float Bass = .24f;

        /// <summary>A single tone of the chord, and each tone of a whole chord.</summary>
        public const float Tone = .23f;
        public const float ChordTone = .15f;

        /// <summary>Drums with a pitch, and those of pure noise, which are quiet by themselves.</summary>
        public const float Drum = .085f;
        public const float Noise = .4f;
    }

    public Instrument Lead { get; init; } = Instrument.MusicBox;

    /// <summary>Takes over the melody at the bar <see cref="SecondFrom"/>, for variety.</summary>
    public Instrument? SecondLead { get; init; }
    public int SecondFrom { get; init; } = int.MaxValue;
    public Instrument Comp { get; init; } = Instrument.Harp;
    public Instrument Pad { get; init; } = Instrument.Pad;
    public float PadVolume { get; init; } = .09f;

    /// <summary>R root, 5 fifth, 8 octave, "." hold, "-" rest.</summary>
    public string BassLine { get; init; } = "R.......";

    /// <summary>0 to 4 for one tone of the chord, x for all of them, "-" for none.</summary>
    public string CompLine { get; init; } = "0-1-2-1-";

    /// <summary>Strokes from 1 to 9, or "-" for none; two characters per half beat.</summary>
    public IReadOnlyList<(Drum Drum, string Strokes)> Drums { get; init; } = [];

    /// <summary>The delay of every second half beat, as a fraction of a half beat.</summary>
    public float Swing { get; init; }
    public float Echo { get; init; } = .35f;

    public IReadOnlyList<Passage> Passages { get; init; } = [];

    /// <summary>Replaces the second half of the drums in every eighth bar.</summary>
    public IReadOnlyList<(Drum Drum, string Strokes)> Fill { get; init; } = [];

    /// <summary>Semitones above the written notes.</summary>
    public int Shift { get; init; }

    public float Seconds => Bars.Length * Steps * Step;
    float Step => 30 / Tempo;
    string[] Bars => Chords.Split('|', StringSplitOptions.TrimEntries);

    float When(int bar, float step) => (bar * Steps + step + (step % 2 == 1 ? Swing : 0)) * Step;

    public Wave Render()
    {
        var wave = new Wave(Seconds, true);
        PlayMelody(wave);
        PlayBand(wave);
        return Room.Add(wave, Echo).Master(.1f);
    }

    /// <summary>Plays everything except the melody.</summary>
    public void PlayBand(Wave wave)
    {
        for (var bar = 0; bar < Bars.Length; bar++)
        {
            var chords = Bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < chords.Length; i++)
                PlayChord(wave, bar, Steps * i / chords.Length, Steps * (i + 1) / chords.Length, Pitch.Chord(chords[i]));
            var drums = PassageOf(bar)?.Drums ?? Drums;
            var isFilled = Fill.Count > 0 && bar % 8 == 7;
            PlayDrums(wave, bar, drums, isFilled ? Steps : 2 * Steps);
            if (isFilled)
                PlayDrums(wave, bar, Fill, 2 * Steps);
        }
    }

    Passage? PassageOf(int bar) => Passages.FirstOrDefault(passage => bar >= passage.From && bar < passage.To);

    float Hertz(int note) => Pitch.Hertz(note + Shift);

    void PlayDrums(Wave wave, int bar, IReadOnlyList<(Drum Drum, string Strokes)> drums, int until)
    {
        foreach (var (drum, strokes) in drums)
            for (var i = 0; i < Math.Min(until, strokes.Length); i++)
                if (char.IsDigit(strokes[i]))
                    drum.Play(
                        wave,
                        When(bar, i / 2) + i % 2 * Step / 2,
                        (strokes[i] - '0') * (drum.From > 0 ? Mix.Drum : Mix.Noise),
                        drum.From > 0 ? 0 : .3f
                    );
    }

    public void PlayMelody(Wave wave)
    {
        var bars = Melody.Split('|', StringSplitOptions.TrimEntries);
        if (bars.Length != Bars.Length)
            throw new FormatException($"{Name}: {bars.Length} bars of melody over {Bars.Length} bars of chords.");
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var at = 0;
            foreach (var word in bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var parts = word.Split(':');
                var length = parts.Length > 1 ? int.Parse(parts[1], System.Globalization.CultureInfo.InvariantCulture) : 1;
                if (parts[0] != "-")
                {
                    var second = SecondLead is not null && bar >= SecondFrom;
                    var singer = PassageOf(bar)?.Lead ?? (second ? SecondLead! : Lead);
                    var accent =
                        at == 0 ? 1.08f
                        : at % 2 == 0 ? 1
                        : .9f;
                    singer.Play(
                        wave,
                        When(bar, at),
                        length * Step * .94f,
                        Hertz(Pitch.Note(parts[0]) + 12 * singer.Octaves),
                        Mix.Melody * accent * singer.Strength,
                        second ? -.12f : .1f
                    );
                }
                at += length;
            }
            if (at != Steps)
                throw new FormatException($"{Name}: bar {bar + 1} has {at} half beats.");
        }
    }

    void PlayChord(Wave wave, int bar, int from, int to, (int[] Voices, int Bass) chord)
    {
        var (bassLine, compLine) = (PassageOf(bar)?.BassLine ?? BassLine, PassageOf(bar)?.CompLine ?? CompLine);
        foreach (var (i, voice) in chord.Voices.Index())
            Pad.Play(wave, When(bar, from), (to - from) * Step, Hertz(voice), PadVolume, i * .4f - .5f);
        for (var step = from; step < to; step++)
        {
            var held = 1;
            while (step + held < to && bassLine[step + held] == '.')
                held++;
            var bass = bassLine[step] switch
            {
                'R' => chord.Bass,
                '5' => chord.Bass + (chord.Voices.Any(v => (v - chord.Bass) % 12 == 6) ? 6 : 7),
                '8' => chord.Bass + 12,
                _ => step == from ? chord.Bass : 0, // a new chord always gets its root
            };
            if (bass > 0)
                Instrument.Bass.Play(wave, When(bar, step), held * Step * .92f, Hertz(bass), Mix.Bass);
            var comp = compLine[step];
            foreach (var (i, voice) in chord.Voices.Index())
                if (comp == 'x')
                    Comp.Play(wave, When(bar, step) + i * .012f, Step * .9f, Hertz(voice + 12), Mix.ChordTone, i * .3f - .4f);
            if (char.IsDigit(comp))
            {
                var tone = comp - '0';
                var voice = chord.Voices[tone % chord.Voices.Length] + 12 * (tone / chord.Voices.Length);
                Comp.Play(wave, When(bar, step), Step * 1.4f, Hertz(voice + 12), Mix.Tone, tone % 2 * .7f - .35f);
            }
        }
    }
}
