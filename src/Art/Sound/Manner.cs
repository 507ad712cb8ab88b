namespace Tarvo.Art.Sound;

/// <summary>A land's version of a common tune, with its own instruments, key and tempo.</summary>
/// <param name="Shift">In semitones.</param>
/// <param name="Pace">Multiplies the tempo.</param>
/// <param name="Colour">An additional drum that is typical of the land, with its strokes.</param>
sealed record Manner(string Land, Instrument Lead, Instrument SecondLead, Instrument Comp, int Shift, float Pace, (Drum, string) Colour)
{
    public static readonly IReadOnlyList<Manner> All =
    [
        new("woods", Instrument.Flute, Instrument.Marimba, Instrument.Harp, -2, .97f, (Drum.Block, "2--2--2---2--2--")) { Swing = .08f },
        new("valley", Instrument.Marimba, Instrument.Clarinet, Instrument.Pluck, 3, 1.04f, (Drum.Tom, "------3-----3-3-")) { Swing = .2f },
        new("snow", Instrument.Glockenspiel, Instrument.Violins, Instrument.Harp, -3, .92f, (Drum.Shaker, "3232323232323232"))
        {
            Echo = .2f,
        },
        new("edge", Instrument.Piano, Instrument.MusicBox, Instrument.Spiccato, -5, .95f, (Drum.Tom, "5-------------3-")) { Echo = .25f },
    ];

    public float Swing { get; init; }

    /// <summary>Added to the tune's own.</summary>
    public float Echo { get; init; }

    public Tune Play(Tune tune) =>
        tune with
        {
            Name = $"{tune.Name}_{Land}",
            Tempo = tune.Tempo * Pace,
            Shift = Shift,
            Lead = Lead,
            SecondLead = SecondLead,
            Comp = Comp,
            Drums = [.. tune.Drums, Colour],
            Swing = Swing,
            Echo = tune.Echo + Echo,
        };
}
