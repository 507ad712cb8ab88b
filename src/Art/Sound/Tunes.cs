/*
 * Holds the game's music as text scores, which stay plain data until they are rendered. SoundWork
 * finds a tune by its name in the list at the end and calls Render, which plays the melody and
 * then chords, bass and drums into one looping wave. Within a tune, a Passage overrides settings
 * for a range of bars, and whatever it leaves null comes from the tune. Some pieces are built from
 * others: the battle tune extends a shorter theme, and each Manner derives a land's versions.
 * Static fields are set in the order in which they stand, so a tune must be declared above
 * whatever uses it.
 */
namespace Tarvo.Art.Sound;

/// <summary>
/// The scores are checked when they are rendered, not when they are created. The melody needs as
/// many bars as the chords, and the lengths in each bar must add up to the tune's number of half
/// beats, or PlayMelody throws a FormatException. A "|" after the last bar would count as one more,
/// empty bar. Bass and accompaniment lines are read by index, so they need at least one character
/// per half beat. Drum lines may be shorter and are then silent to the end of the bar.
/// </summary>
static class Tunes
{
    /// <summary>
    /// Bars have six half beats here: "f#5:4 e5 d5" adds up as 4 + 1 + 1. A half beat lasts 30 /
    /// 100 = 0.3 seconds, so the 32 bars take 57.6 seconds. Notes become numbers by octave and
    /// letter: f#5 is 72 + 6 = 78, and eb5 is 72 + 15 - 12 = 75, because a flat is first counted as
    /// 11 semitones up. Without passages or drums, only the flute's entry at bar 16 changes the
    /// arrangement.
    /// </summary>
    public static readonly Tune Title = new(
        "title",
        100,
        6,
        "G|D/F#|Em|Bm|C|G/B|Am7|D7|G|D/F#|Em|Bm|C|Cm|G/D|D7|Em|C|G|D|Em|A7|C|D|G|Bm|C|G/B|Am|D7|G|D7",
        """
        b4:2 d5:2 g5:2 | f#5:4 e5 d5 | e5:2 g4:2 b4:2 | e5:2 d5:4 | c5:2 e5:2 g5:2 | d5:4 b4:2 | c5:2 b4:2 a4:2 | b4:2 a4:2 -:2 |
        b4:2 d5:2 g5:2 | a5:4 g5 f#5 | g5:2 e5:2 b4:2 | d5:4 f#5:2 | e5:2 g5:2 c6:2 | g5:4 eb5:2 | d5:4 b4:2 | b4:2 a4:2 -:2 |
        e5:3 f#5 g5:2 | g5:4 e5:2 | d5:3 e5 g5:2 | e5:2 f#5:4 | e5:3 f#5 g5:2 | a5:2 g5:2 e5:2 | g5:2 e5:2 c5:2 | d5:4 f#5:2 |
        g5:4 d5:2 | f#5:4 d5:2 | e5:2 c5:2 e5:2 | d5:4 b4:2 | c5:2 e5:2 a5:2 | g5:2 f#5:2 c5:2 | a4:2 b4:4 | d4:2 f#4:2 a4:2
        """
    )
    {
        SecondLead = Instrument.Flute,
        SecondFrom = 16,
        BassLine = "R.....",
        CompLine = "--1-2-",
        PadVolume = .12f,
        Echo = .5f,
    };

    /// <summary>
    /// The "|" that ends the first two pieces of the chords keeps the bars apart where the pieces
    /// are joined; without it, two bars would merge and the count would no longer match the
    /// melody's 40. The passage from bar 24 names no lead, so the flute plays there as the second
    /// lead. The last two bars have two chords each, on half beats 0 to 3 and 4 to 7. As the bass
    /// line there has its 5 on half beat 4, the second chord enters on its fifth: G7 on 43 + 7 =
    /// 50.
    /// </summary>
    public static readonly Tune Home = new(
        "home",
        104,
        8,
        "Fmaj7|Bbmaj7|Fmaj7|Bbmaj7|Am7|Dm7|Gm7|C7|"
            + "Fmaj7|Am7|Bbmaj7|C|F|Dm7|Gm7|C7|Fmaj7|Am7|Bbmaj7|Bbm|F/C|Gm7|C7|F|Bb|C|Am|Dm|Bb|C|F|C7|"
            + "Dm|Am|Bb|F/A|Gm7|A7|Dm G7|Csus4 C7",
        """
        -:4 c5:2 a4:2 | c5:2 d5:4 -:2 | -:4 c5:2 e5:2 | f5:6 -:2 | e5:2 c5:2 g4:4 | f5:2 d5:2 a4:4 | bb4:2 d5:2 f5:2 d5:2 | c5:4 -:2 g4:2 |
        a4 c5 - f5 e5 c5:2 a4 | c5:3 a4 g4:2 a4:2 | d5 f5 - d5 c5 bb4:2 a4 | a4:2 g4:4 -:2 | a4 c5 - f5 g5 a5:2 f5 | f5:3 e5 d5:2 c5:2 | bb4 d5 - c5 bb4:2 a4:2 | g4:2 c5:2 e5:4 |
        f5 a5 - c6 a5 f5:2 c5 | e5:3 c5 a4:2 c5:2 | d5 f5 - bb5 a5 g5:2 f5 | f5:3 db5 bb4:4 | c5:2 a4:2 c5 f5:3 | g5:3 f5 d5:2 bb4:2 | c5 d5 e5 g5 bb5:2 g5:2 | g5:2 f5:4 -:2 |
        d5:4 f5:4 | e5:3 f5 g5:4 | e5:4 c5:4 | f5:3 e5 d5:4 | d5:2 f5:2 bb5:2 a5:2 | g5:3 f5 e5:4 | f5 - c5 - a4 - c5 f5 | e5:2 d5:2 c5:2 bb4:2 |
        a4:3 d5 f5:2 e5 d5 | e5:4 c5:2 a4:2 | bb4:3 d5 f5:2 g5 f5 | f5:4 c5:4 | d5 f5 bb5:2 a5:2 g5:2 | e5:3 c#5 a4:2 g5:2 | f5:2 d5:2 b4:2 d5:2 | f5:4 e5:4
        """
    )
    {
        Lead = Instrument.Glockenspiel,
        SecondLead = Instrument.Flute,
        SecondFrom = 24,
        Comp = Instrument.Pluck,
        BassLine = "R..5R.5.",
        CompLine = "--x--x-x",
        Drums = [(Drum.Shaker, "4-2-5-2-4-2-5-3-"), (Drum.Kick, "5-----3-5-------"), (Drum.Brush, "----4-------4---")],
        Fill = [(Drum.Brush, "--------4-3-4-5-"), (Drum.Tom, "----------2-3---")],
        Passages =
        [
            new(0, 8)
            {
                // Applies to bars 0 to 7 and takes precedence over the tune's lead. The drums
                // replace the tune's whole list, so kick and brush pause here. The fill still
                // comes from the tune: in bar 7 the shaker stops after half the bar, and brush and
                // tom lead into bar 8.
                Lead = Instrument.MusicBox,
                BassLine = "R.......",
                CompLine = "0-1-2-1-",
                Drums = [(Drum.Shaker, "--2---2---2---2-")],
            },
            new(24, 32) { BassLine = "R...5.8.", CompLine = "01210121" },
            new(32, 40)
            {
                Lead = Instrument.Clarinet,
                BassLine = "R...5...",
                CompLine = "-x-x-x-x",
                Drums = [(Drum.Block, "--2---2---2---2-"), (Drum.Kick, "4-------4-------")],
            },
        ],
        Swing = .12f,
    };

    /// <summary>
    /// The accompaniment climbs to 4 although no chord here has five tones: numbers beyond the last
    /// tone start again from the lowest, an octave higher. Tones are counted from the lowest
    /// upwards, not from the root. Dmaj7 lies at 57, 61, 62 and 66, so 0 is an A and 4 is the same
    /// A at 69. A/C# has only three tones, 57, 61 and 64, so 3 is already 69 and 4 is 73. All of
    /// them sound another octave higher when played.
    /// </summary>
    public static readonly Tune Sea = new(
        "sea",
        76,
        8,
        "Dmaj7|A/C#|Bm7|F#m7|Gmaj7|D/F#|Em7|A7|Dmaj7|A/C#|Bm7|F#m|G|A|D|A7",
        """
        a4:4 f#5:4 | e5:6 c#5:2 | d5:3 c#5 b4:4 | b4:2 a4:4 -:2 | b4:2 d5:2 g5:4 | f#5:4 d5:4 | e5:3 f#5 g5:2 e5:2 | e5:4 c#5:4 |
        a4:4 f#5:4 | a5:6 e5:2 | f#5:3 e5 d5:4 | c#5:4 a4:4 | b4:2 d5:2 g5:2 f#5:2 | e5:3 d5 c#5:4 | e5:4 d5:4 | -:4 g4:2 e4:2
        """
    )
    {
        Lead = Instrument.Flute,
        SecondLead = Instrument.MusicBox,
        SecondFrom = 8,
        CompLine = "01234321",
        BassLine = "R.......",
        PadVolume = .13f,
        Echo = .6f,
    };

    /// <summary>
    /// Each land has its own version of this tune, with other leads, accompaniment, key and tempo
    /// but the same bars, bass line and passages. The passage from bar 16 therefore names neither a
    /// lead nor drums: the land's second lead can take over there, and its additional drum goes on.
    /// A lead set in the passage would be heard in every land's version. That drum rests only in
    /// the second half of bars 7, 15 and 23, where the fill replaces the list.
    /// </summary>
    public static readonly Tune Map = new(
        "map",
        116,
        8,
        "D|G|D|A|Bm|G|Em|A|D|G|F#m|Bm|G|D/F#|Em A|D|G|A|F#m|Bm|G|A|D|A7",
        """
        d5:2 f#5 a5 f#5:2 d5:2 | b5:3 a5 g5:4 | f#5:2 a5 f#5 d5:2 a4:2 | f#5:2 e5:4 -:2 | d5:2 f#5 b5 a5:2 f#5:2 | g5:3 f#5 e5:2 d5:2 | e5:2 g5 e5 b4:2 e5:2 | c#5:2 e5:2 a5:2 -:2 |
        d5:2 f#5 a5 f#5:2 d5:2 | b5:3 d6 b5:2 g5:2 | a5:3 f#5 c#5:4 | d5:2 f#5 b5 f#5:4 | g5:2 b5 g5 d5:2 g5:2 | f#5:3 e5 d5:4 | e5:2 g5:2 c#5:2 e5:2 | e5:2 d5:4 -:2 |
        b4:2 d5:2 g5:4 | a5:3 g5 e5:4 | a4:2 c#5:2 f#5:4 | f#5:3 e5 d5:4 | g5 a5 b5 a5 g5:2 d5:2 | e5 f#5 g5 f#5 e5:2 c#5:2 | d5:4 f#5:2 a5:2 | a5:4 e5:2 c#5:2
        """
    )
    {
        Lead = Instrument.Clarinet,
        SecondLead = Instrument.Flute,
        SecondFrom = 16,
        Comp = Instrument.Pluck,
        BassLine = "R-5-R-5-",
        CompLine = "-x-x-x-x",
        Drums = [(Drum.Kick, "6-------5-------"), (Drum.Snare, "----3-------3-11"), (Drum.Block, "--2---2---2---2-")],
        Fill = [(Drum.Snare, "--------3-22-334"), (Drum.Kick, "--------5-------")],
        Passages = [new(16, 24) { BassLine = "R...5...", CompLine = "01210121" }],
    };

    /// <summary>The battle tune without its opening and its second part. The lands' versions are based on it.</summary>
    static readonly Tune _battleTheme = new(
        "battle",
        150,
        8,
        "Am|F|G|Em|Am|F|G|E|Am|F|G|C|Dm|Am|E|Am|F|G|Em|Am|F|G|C|E7|F|G|Em|Am|Dm|E|Am|E7",
        """
        a4:2 e5:3 d5 c5:2 | c5:3 a4 f5:2 e5:2 | d5:2 g5:3 f5 d5:2 | e5:6 b4:2 | a4:2 e5:3 d5 c5:2 | a5:3 g5 f5:2 c5:2 | b4 d5 g5:2 b5:2 g5:2 | g#5:4 e5:2 b4:2 |
        a5:3 e5 c5:2 e5:2 | f5:3 c5 a4:2 c5:2 | g5:3 d5 b4:2 d5:2 | e5:4 g5:4 | f5:2 a5:2 d6:2 c6:2 | c6:3 b5 a5:4 | b5:2 g#5:2 e5:2 g#5:2 | a5:6 -:2 |
        c6:3 a5 f5:4 | d6:3 b5 g5:4 | b5:3 g5 e5:4 | c6:2 b5:2 a5:4 | a5 c6 a5 f5 c5:2 f5:2 | b5 d6 b5 g5 d5:2 g5:2 | g5:2 c6:2 e6:4 | e6:2 d6:2 b5:2 g#5:2 |
        a4:2 c5:2 f5:4 | b4:2 d5:2 g5:4 | g5:3 f#5 e5:4 | e5:2 c5:2 a4:4 | d5 e5 f5 a5 d6:4 | e6:3 d6 b5:4 | a5:4 c6:2 e6:2 | b5:2 g#5:2 e5:4
        """
    )
    {
        Lead = Instrument.Violins,
        SecondLead = Instrument.Brass,
        SecondFrom = 16,
        Comp = Instrument.Spiccato,
        BassLine = "RR8RRR8R",
        CompLine = "0120x210",
        Echo = .25f,
        Drums = [(Drum.Kick, "7-----4-7---4---"), (Drum.Snare, "----6-------6--2"), (Drum.Hat, "4-3-4-3-4-3-4-3-")],
        Fill = [(Drum.Snare, "--------5545----"), (Drum.Tom, "------------6567"), (Drum.Kick, "--------7-------")],
        Passages = [new(16, 24) { BassLine = "R..R..8.", CompLine = "x--x--x-" }],
    };

    /// <summary>
    /// Adds 8 bars before the theme's 32 and 16 after them, in chords and melody alike, which makes
    /// 56. Everything counted in bars moves along by 8: the second lead from 16 to 24, and the
    /// theme's passage from 16-24 to 24-32. That passage has to be repeated here, because setting
    /// the list replaces the theme's. An opening of 8 bars also keeps the fills, which come in
    /// every eighth bar, at the ends of the theme's phrases. The theme's melody ends without a "|",
    /// so one follows it here.
    /// </summary>
    public static readonly Tune Battle = _battleTheme with
    {
        Chords = "Am|Am|F|G|Am|Am|F|E7|" + _battleTheme.Chords + "|Dm7|G|Cmaj7|Fmaj7|Bdim|E7|Am|A7|Dm7|G|Em|Am|F|F|Esus4|E7",
        Melody = $"""
            a4 - a4 - -:4 | a4 - a4 - -:2 g4 a4 | c5 - c5 - -:4 | d5 - d5 - -:2 c5 d5 | e5 - e5 - -:2 d5 e5 | a5:4 e5:4 | f5:2 a5:2 c6:4 | b5:2 g#5:2 e5:2 b4:2 |
            {_battleTheme.Melody} |
            f5:6 e5 d5 | d5:4 g5:4 | e5:6 d5 c5 | c5:4 a5:4 | d5:3 f5 b5:4 | g#5:3 b5 d6:4 | c6:4 e5:4 | c#6:4 e5:2 g5:2 |
            f5 a5 d6:2 c6:2 a5:2 | g5 b5 d6:2 b5:2 g5:2 | g5 b5 e6:2 d6:2 b5:2 | c6:4 a5:4 | a5:3 c6 a5:2 f5:2 | a5:3 c6 f6:4 | e6:4 a5:4 | e6:2 d6:2 b5:2 g#5:2
            """,
        SecondFrom = 24,
        Passages =
        [
            new(0, 8)
            {
                // In bars 0 to 4 the melody has its two short notes on half beats 0 and 2. The
                // whole chords fall on the same half beats, and so do the tom's first two strokes,
                // at characters 0 and 4, as drums have two characters per half beat. Moving one of
                // the three means moving the others. The bass keeps the tune's own line.
                Lead = Instrument.Brass,
                CompLine = "x-x-----",
                Drums = [(Drum.Tom, "7---7-----4-5-4-"), (Drum.Hat, "3-3-3-3-3-3-3-3-")],
            },
            new(24, 32) { BassLine = "R..R..8.", CompLine = "x--x--x-" },
            new(40, 48)
            {
                Lead = Instrument.Flute,
                BassLine = "R...5...",
                CompLine = "01230123",
                Drums = [(Drum.Kick, "6-------------4-"), (Drum.Snare, "--------5-------")],
            },
        ],
    };

    /// <summary>
    /// Brass leads to bar 7, violins from 8 to 23, clarinet to 31 and brass again to the end. The
    /// lands' versions replace only the tune's two leads, so the clarinet and the brass named in
    /// the passages stay the same in each land. The passage from bar 24 also has its own drums,
    /// which leave out the land's additional drum for those bars. In bar 31 the fill still takes
    /// over the second half.
    /// </summary>
    public static readonly Tune Boss = new(
        "boss",
        138,
        8,
        "Dm|Dm|Bb|A|Dm|Gm|Bb|A|Dm|C|Bb|A|Gm|Dm|Edim|A|Bb|C|Dm|Dm|Gm|A|Dm|A7|Dm|Eb|Dm|Eb|Gm|Dm|Edim|A|F|C|Bb|F/A|Gm|Dm|Bb|A7",
        """
        d5:6 e5 f5 | a5:4 f5:2 d5:2 | bb5:3 a5 f5:4 | e5:4 c#5:4 | d5:6 e5 f5 | g5:3 f5 d5:2 bb4:2 | d5:2 f5:2 bb5:4 | bb5:2 a5:4 -:2 |
        f5:2 a5:2 d6:4 | e5:2 g5:2 c6:4 | d5:2 f5:2 bb5:4 | c#5:2 e5:2 a5:4 | bb5:3 a5 g5:4 | a5:3 g5 f5:4 | g5:3 f5 e5:4 | e5:2 c#5:2 a4:4 |
        f5 - f5 g5 f5:2 d5:2 | g5 - g5 a5 g5:2 e5:2 | a5 - a5 bb5 a5:2 f5:2 | d6:4 a5:4 | bb5:2 g5:2 d5:2 g5:2 | a5:2 e5:2 c#5:2 e5:2 | f5:2 e5 d5 a4:4 | a4:2 c#5:2 e5:2 g5:2 |
        -:2 d5:2 f5:2 a5:2 | bb5:6 g5:2 | -:2 a5:2 f5:2 d5:2 | eb5:6 -:2 | -:2 d5:2 g5:2 bb5:2 | e5:2 f5:4 a5:2 | g5:4 e5:2 bb5:2 | bb5:2 a5:4 -:2 |
        a4:2 c5:2 f5:4 | e5:4 g5:4 | d5:2 f5:2 bb5:4 | a5:4 f5:4 | bb4:2 d5:2 g5:4 | f5:4 a5:4 | g5:2 f5:4 d5:2 | f5:2 e5:4 c#5:2
        """
    )
    {
        Lead = Instrument.Brass,
        SecondLead = Instrument.Violins,
        SecondFrom = 8,
        Comp = Instrument.Spiccato,
        BassLine = "R-RR-R8-",
        CompLine = "0-01-021",
        PadVolume = .12f,
        Echo = .4f,
        Drums =
        [
            (Drum.Tom, "8--4--6---5-6-4-"),
            (Drum.Kick, "8-------8-------"),
            (Drum.Snare, "----4-------5-33"),
            (Drum.Hat, "3-2-3-2-3-2-3-2-"),
        ],
        Fill = [(Drum.Tom, "--------6566-778"), (Drum.Snare, "--------4---4-55")],
        Passages =
        [
            new(8, 16) { BassLine = "R...R.8.", CompLine = "01210121" },
            new(24, 32)
            {
                Lead = Instrument.Clarinet,
                BassLine = "R.......",
                CompLine = "x-------",
                Drums = [(Drum.Tom, "7-----------5-5-"), (Drum.Hat, "3-2-3-2-3-2-3-2-")],
            },
            // Starts like the title and home tunes.
            new(32, 40)
            {
                Lead = Instrument.Brass,
                BassLine = "R..R..8.",
                CompLine = "x--x--x-",
            },
        ],
    };

    /// <summary>
    /// A 5 in the bass line counts from the bass note, not from the root of the chord. Over C/E the
    /// bass is the E at 40, so the 5 is the B at 47; over plain C it is the G. There is no fill, so
    /// bars 7 and 15 play their drum lines to the end.
    /// </summary>
    public static readonly Tune Win = new(
        "win",
        126,
        8,
        "C|F|G7|C|Am|F|G|C|F|C/E|Dm|G|C|F|G|C",
        """
        g4 g4 c5:2 e5:2 g5:2 | a5:3 g5 f5:4 | g5:2 b4:2 d5:2 f5:2 | e5:6 -:2 | a4:2 c5:2 e5:4 | f5:3 e5 d5 c5:3 | b4 d5 g5:2 f5:2 d5:2 | c5:6 -:2 |
        a5:3 f5 c5:4 | g5:3 e5 c5:4 | f5:2 d5:2 a4:2 d5:2 | d5:2 g5:2 b5:4 | c6:3 g5 e5:4 | f5:2 a5:2 c6:4 | b5:2 a5:2 g5:2 d5:2 | c5:4 e5:2 g5:2
        """
    )
    {
        Lead = Instrument.Brass,
        SecondLead = Instrument.Glockenspiel,
        SecondFrom = 8,
        Comp = Instrument.Pluck,
        BassLine = "R-5-R-5-",
        CompLine = "x-xx-xx-",
        Drums = [(Drum.Kick, "6-----4-6-------"), (Drum.Snare, "----4-------4-2-"), (Drum.Shaker, "3-2-3-2-3-2-3-2-")],
    };

    /// <summary>
    /// The accompaniment starts after the first half beat, so the beat itself is left to bass,
    /// strings and melody. Its 3 is the fourth tone of Cm7 and F7, but for the chords of three
    /// tones it is the lowest one an octave higher. The shaker's strokes at characters 4 and 12
    /// fall on half beats 2 and 6.
    /// </summary>
    public static readonly Tune Story = new(
        "story",
        72,
        8,
        "Bb|F/A|Gm|Dm|Eb|Bb/D|Cm7|F|Bb|F/A|Gm|Dm|Eb|F7|Bb|F7",
        """
        f5:4 d5:2 bb4:2 | c5:6 a4:2 | bb4:3 c5 d5:4 | g4:2 a4:4 -:2 | g4:2 bb4:2 eb5:4 | d5:4 f4:2 bb4:2 | c5:3 d5 eb5:2 c5:2 | c5:4 a4:4 |
        f5:4 d5:2 f5:2 | a5:4 g5 f5 c5:2 | g5:3 f5 d5:4 | f5:4 a4:4 | g5:2 eb5:2 bb4:2 eb5:2 | f5:2 c5:2 a4:2 c5:2 | c5:4 bb4:4 | -:4 a4:2 c5:2
        """
    )
    {
        Lead = Instrument.Piano,
        SecondLead = Instrument.MusicBox,
        SecondFrom = 8,
        Comp = Instrument.Harp,
        Drums = [(Drum.Shaker, "----1-------1---")],
        Pad = Instrument.Strings,
        PadVolume = .065f,
        BassLine = "R...5...",
        CompLine = "-1-2-3-2",
        Echo = .6f,
    };

    /// <summary>The story tune in a minor key, for sad or eerie scenes.</summary>
    public static readonly Tune Dusk = new(
        "dusk",
        66,
        8,
        "Gm|Eb|Cm|D|Gm|Bb/F|Eb|D|Eb|Bb/D|Cm|Gm|Eb|F|D/F#|Gm|Cm|Gm/Bb|Eb|D|Cm|Eb|Dsus4|D7",
        """
        d5:4 bb4:2 g4:2 | a4:2 g4:4 -:2 | g4:2 c5:2 eb5:4 | eb5:2 d5:4 -:2 | d5:4 bb4:2 g4:2 | c5:2 d5:4 f5:2 | g5:4 f5:2 eb5:2 | e5:2 f#5:4 -:2 |
        -:2 g5:2 f5:2 eb5:2 | f5:4 d5:4 | -:2 eb5:2 d5:2 c5:2 | d5:4 bb4:4 | -:2 bb4:2 eb5:2 g5:2 | g5:2 a5:4 f5:2 | a5:4 f#5:2 d5:2 | a5:2 g5:4 -:2 |
        eb5:6 g5:2 | d5:6 -:2 | g4:2 bb4:2 eb5:4 | eb5:2 d5:4 -:2 | c5:2 eb5:2 g5:4 | f5:2 eb5:4 bb4:2 | a4:4 g4:4 | a4:2 f#4:4 -:2
        """
    )
    {
        Lead = Instrument.Clarinet,
        SecondLead = Instrument.Piano,
        SecondFrom = 8,
        Comp = Instrument.Harp,
        Pad = Instrument.Strings,
        PadVolume = .1f,
        CompLine = "0---2---",
        Echo = .6f,
    };

    /// <summary>
    /// The swing moves odd half beats only: half beat 1 starts at 1.3 instead of 1, about 0.35
    /// instead of 0.27 seconds into the bar. Brush and block have their strokes on odd half beats
    /// and swing with the melody, while bass, kick and chords stay on the even ones and keep the
    /// beat steady. Notes are delayed but not shortened. In the last two bars, the bass line has an
    /// R on half beat 4, so each second chord enters on its root.
    /// </summary>
    public static readonly Tune Shop = new(
        "shop",
        112,
        8,
        "C6|A7|Dm7|G7|C6|A7|D7|G7|F6|Fm|C/G|A7|Dm7|G7|C6|G7|" + "Am7|D7|Gmaj7|E7|Am7|D7|Dm7|G7|C6|E7|F6|Fm|C/G|A7|Dm7 G7|C6 G7",
        """
        e5 - g5 - c6:2 b5 a5 | g5 - e5 - c#5:4 | f5 - a5 - d6:2 c6 a5 | b5:3 a5 g5:2 -:2 | e5 - g5 - c6:2 d6 c6 | a5 - e5 - g5:4 | f#5 a5 - c6 a5 f#5:2 d5 | g5:2 f5:2 d5:2 b4:2 |
        a5:3 c6 a5:2 f5:2 | ab5:3 c6 ab5:2 f5:2 | g5:3 e5 c5:2 e5:2 | c#5 e5 g5 a5 g5:4 | f5 - d5 - a4:2 d5 f5 | e5 d5 b4 g4 d5:4 | c5:2 g4:2 c5 - e5 - | d5:2 f5:2 b5:4 |
        e5:3 g5 a5:2 c6:2 | f#5:3 a5 c6:2 a5:2 | b5:4 g5 f#5 d5:2 | g#5:3 b5 e5:2 d5:2 | c5 e5 g5:2 e5:2 c5:2 | d5 f#5 a5:2 c6:2 a5 f#5 | f5:3 e5 d5:2 a4:2 | b4 d5 f5 g5 b5:2 -:2 |
        e5 - g5 - a5:2 g5 e5 | g#5 - b5 - e5:2 d5:2 | f5 - a5 - c6:2 d6 c6 | ab5:3 c6 ab5:2 f5:2 | g5 - e5 - c5:2 e5 g5 | a5 - g5 - e5:2 c#5:2 | f5:2 a5 f5 d5:2 f5 b4 | c5:2 e5 g5 f5:2 d5 b4
        """
    )
    {
        Lead = Instrument.Clarinet,
        SecondLead = Instrument.Marimba,
        SecondFrom = 8,
        Comp = Instrument.Pluck,
        BassLine = "R.5.R.5.",
        CompLine = "--x---x-",
        Swing = .3f,
        PadVolume = .065f,
        Echo = .25f,
        Drums = [(Drum.Brush, "--5---3---5---3-"), (Drum.Kick, "4-------4-------"), (Drum.Block, "------3-------2-")],
        Passages =
        [
            new(16, 24)
            {
                // The marimba has been the second lead since bar 8 and would play on if no lead
                // were named here. The next passage names the clarinet for the same reason and
                // leaves all else to the tune. The 0 of the accompaniment is the lowest tone, not
                // always the root: Am7 lies at 55, 57, 60 and 64, so its 0 is a G.
                Lead = Instrument.Flute,
                BassLine = "R...5...",
                CompLine = "0-1-2-1-",
                Drums = [(Drum.Shaker, "3-2-4-2-3-2-4-2-")],
            },
            new(24, 32) { Lead = Instrument.Clarinet },
        ],
    };

    /// <summary>
    /// At this tempo a half beat lasts 0.1875 seconds and a bar 1.5, so the 32 bars loop after 48
    /// seconds. A "-" after a bass note ends it, whereas a "." prolongs it: the notes of "R-5-R-5-"
    /// last about 0.17 seconds, those of "R...5..." in the passage from bar 16 four times as long.
    /// </summary>
    public static readonly Tune Game = new(
        "game",
        160,
        8,
        "G|G|C|D|G|Em|Am|D7|G|G|C|Cm|G/D|E7|Am D|G|Em|Bm|C|G|Am|Em|A7|D|C|D|Bm|Em|Am|A7|Dsus4|D7",
        """
        d5 g5 b5 g5 d5 g5 b5:2 | a5 g5 f#5 g5 d5:4 | e5 g5 c6 g5 e5 g5 c6:2 | b5 a5 f#5 a5 d5:4 | d5 g5 b5 g5 d5 g5 b5:2 | g5 e5 b4 e5 g5:4 | a5 g5 e5 c5 a4:2 c5:2 | d5 f#5 a5 c6 a5:4 |
        b5:3 a5 g5:2 d5:2 | b5:3 d6 b5:2 g5:2 | c6:3 b5 g5:2 e5:2 | eb5:3 g5 c6:4 | d6:2 b5:2 g5:2 b5:2 | g#5:3 b5 e5:4 | a5 c6 a5 e5 f#5 a5 f#5 d5 | g5:2 d5:2 g5:2 -:2 |
        e5:4 g5:2 b5:2 | f#5:6 d5:2 | e5:3 g5 c6:2 g5:2 | b5:4 g5:2 d5:2 | c5:2 e5:2 a5:4 | g5:3 f#5 e5:4 | c#5 e5 g5 e5 a5:2 g5:2 | f#5:6 -:2 |
        g5:3 e5 c5:2 e5:2 | a5:3 f#5 d5:2 f#5:2 | b5:4 f#5:2 d5:2 | e5 f#5 g5:2 b5:4 | c6:3 b5 a5:2 e5:2 | c#5:2 e5:2 a5:4 | g5:4 d5:4 | f#5 - a5 - c6 a5 f#5 d5
        """
    )
    {
        Lead = Instrument.Marimba,
        SecondLead = Instrument.Glockenspiel,
        SecondFrom = 8,
        Comp = Instrument.Pluck,
        BassLine = "R-5-R-5-",
        CompLine = "-x-x-x-x",
        Echo = .2f,
        Drums = [(Drum.Kick, "6---6---6---6---"), (Drum.Snare, "----4-------4---"), (Drum.Hat, "--3---3---3---3-")],
        Fill = [(Drum.Snare, "--------3-3-3345")],
        Passages =
        [
            new(16, 24)
            {
                // Tom and block stand in for kick, snare and hat up to bar 23. In that bar only
                // their first 8 characters are played, so the tom's stroke at character 8 and the
                // block's at 12 and 14 give way to the snare of the tune's fill.
                Lead = Instrument.Flute,
                BassLine = "R...5...",
                CompLine = "01210121",
                Drums = [(Drum.Tom, "5-----3-4-------"), (Drum.Block, "----3-------3-2-")],
            },
            new(24, 32) { Lead = Instrument.Clarinet },
        ],
    };

    /// <summary>An unhurried tune for the screens where units and seals are improved. In the same key as the sounds for growth.</summary>
    public static readonly Tune Desk = new(
        "desk",
        92,
        8,
        "Cmaj7|Em7|Fmaj7|G|Am7|Em7|Dm7|G7|Cmaj7|E7|Am7|C7|Fmaj7|G|Csus4|C|Fmaj7|G|Em7|Am7|Dm7|Em7|Fmaj7|G7",
        """
        e5:2 g5:2 e5 d5 c5:2 | b4:3 d5 g4:4 | a4:2 c5:2 e5:2 f5 e5 | d5:6 -:2 | c5:2 e5:2 a5:3 g5 | g5:2 e5:2 b4:4 | a4 c5 d5 f5 e5:2 d5:2 | b4:4 -:2 d5:2 |
        e5:2 g5:2 b5:2 g5:2 | g#5:3 e5 d5:2 b4:2 | c5:2 e5:2 a5:2 g5:2 | e5:3 g5 bb4:4 | a4:2 c5 f5 a5:2 f5:2 | g5:2 d5:2 b4:2 d5:2 | f5:4 g5:2 f5:2 | e5:6 -:2 |
        a5:4 e5:2 c5:2 | d5:3 e5 g5:4 | g5:4 d5:2 b4:2 | c5:3 d5 e5:4 | f5:2 d5:2 a4:4 | g5:2 e5:2 b4:4 | a4 c5 e5 f5 a5:4 | g5:2 f5:2 d5:2 b4:2
        """
    )
    {
        Lead = Instrument.Piano,
        SecondLead = Instrument.Marimba,
        SecondFrom = 8,
        BassLine = "R...5.R.",
        CompLine = "0-21-2-1",
        Swing = .18f,
        Drums = [(Drum.Shaker, "3-2-4-2-3-2-4-2-"), (Drum.Block, "----2-------2---")],
        Fill = [(Drum.Brush, "--------3-3-4-4-")],
        Passages =
        [
            new(16, 24)
            {
                // No drums are given, so shaker, block and fill go on as before. The accompaniment
                // has a tone on each half beat, and the swing delays every second one by 0.18 of a
                // half beat, about 0.06 seconds. With the bass on one long root, this line carries
                // the movement up to the end of the loop.
                Lead = Instrument.Flute,
                BassLine = "R.......",
                CompLine = "01232121",
            },
        ],
    };

    /// <summary>A waltz full of expectation, in the key of the fanfare that plays over it.</summary>
    public static readonly Tune Gacha = new(
        "gacha",
        144,
        6,
        "F|Fmaj7|Bb|Bbm|Am7|D7|Gm7|C7|F|A7|Dm|F7|Bb|C7|F|F7|Bb|C|Am|Dm|Gm|G7|Csus4|C7|"
            + "Dm|A7|Dm|F7|Bb|F/A|Gm7|C7|Dm|A7|Bb|Bbm|F/C|D7|Gm7|C7|F|Fmaj7|Bb|Bbm|Am7|D7|Gm7|C7",
        """
        c5 f5 a5:2 c6:2 | e5:4 c5:2 | d5 f5 bb5:2 a5:2 | f5:4 db5:2 | c5 e5 a5:2 g5:2 | f#5:4 d5:2 | bb4 d5 g5:2 f5:2 | e5:2 g5:2 bb4:2 |
        c5 f5 a5:2 c6:2 | c#5:2 e5:2 a5:2 | a5:3 g5 f5:2 | eb5:4 c5:2 | d5 f5 bb5:2 d5:2 | e5 g5 bb5:2 e5:2 | f5:6 | -:2 eb5:2 c5:2 |
        d5:4 bb5:2 | g5:4 e5:2 | c5:4 a5:2 | f5:4 d5:2 | bb4 d5 g5 bb5 a5 g5 | b4 d5 f5 g5 f5 d5 | f5:6 | e5:2 g5:2 bb5:2 |
        d5:2 f5:2 a5:2 | g5:2 e5:2 c#5:2 | f5:2 a5:2 d6:2 | c6:3 a5 f5 eb5 | d5 f5 bb5:2 f5:2 | c5 f5 a5:2 f5:2 | bb4 d5 g5:2 f5 d5 | e5:4 g5:2 |
        a5:2 f5:2 d5:2 | e5:2 g5:2 a5:2 | bb5:3 a5 f5 d5 | db5:2 f5:2 bb5:2 | a5:4 c6:2 | a5:2 f#5:2 d5:2 | g5 bb5 d6:2 bb5 g5 | c6:2 bb5:2 e5:2 |
        c5 f5 a5 c6 a5 f5 | e5 a5 c6 a5 e5 c5 | d5 f5 bb5 d6 bb5 f5 | f5 bb5 db6:2 bb5:2 | c6:2 a5:2 e5:2 | f#5 a5 c6:2 a5 f#5 | g5:2 bb5:2 d5:2 | e5 g5 bb5 g5 e5 c5
        """
    )
    {
        SecondLead = Instrument.Flute,
        SecondFrom = 16,
        Comp = Instrument.Pluck,
        BassLine = "R.----",
        CompLine = "--x-x-",
        Drums = [(Drum.Kick, "4-----------"), (Drum.Shaker, "----3---3-2-")],
        Passages =
        [
            new(16, 24) { BassLine = "R...5.", CompLine = "012321" },
            new(24, 40)
            {
                Lead = Instrument.Clarinet,
                BassLine = "R.5.5.",
                CompLine = "0-1-2-",
                Drums = [(Drum.Shaker, "3---2---2---")],
            },
            new(40, 48) { Lead = Instrument.Glockenspiel },
        ],
        Echo = .45f,
    };

    /// <summary>A march that climbs step by step: for towers and contests.</summary>
    public static readonly Tune Trial = new(
        "trial",
        108,
        8,
        "Em|D/F#|G|Am|Em/B|C|D|B7|Em|D/F#|G|Am|C|D|Esus4|Em|C|G|Am|Em|C|D|Bsus4|B7",
        """
        e4:2 g4 a4 b4:4 | f#4:2 a4 b4 d5:4 | g4:2 b4 d5 g5:4 | e5:3 d5 c5:2 a4:2 | b4:4 e5:4 | e5:3 d5 c5:2 e5:2 | f#5:3 e5 d5:2 a4:2 | b4:4 d#5:2 f#5:2 |
        e5:2 g5 a5 b5:4 | a5:3 f#5 d5:4 | d5:2 g5 a5 b5:4 | c6:3 b5 a5:2 e5:2 | g5:2 e5:2 c5:2 e5:2 | f#5:2 d5:2 a5:2 f#5:2 | a5:8 | g5:4 e5:2 -:2 |
        e5:4 g5:4 | d5:4 b4:4 | c5:2 e5:2 a5:4 | g5:3 f#5 e5:4 | e5 f#5 g5:2 c6:4 | f#5 g5 a5:2 d6:4 | e5:4 f#5:4 | d#5:4 b4:4
        """
    )
    {
        Lead = Instrument.Clarinet,
        SecondLead = Instrument.Brass,
        SecondFrom = 8,
        Comp = Instrument.Spiccato,
        BassLine = "R-R-5-R-",
        CompLine = "0-120-12",
        Drums = [(Drum.Tom, "6-------4---4---"), (Drum.Snare, "----3-22----3-22")],
        Fill = [(Drum.Snare, "--------22233345")],
        Passages =
        [
            new(16, 24)
            {
                // Violins take over from the brass for the last 8 bars, while tom and snare keep
                // marching, as no drums are given. The bass changes from single half beats to
                // notes held for four, from about 0.26 to 1.02 seconds, and the accompaniment
                // fills the gaps with a tone on each half beat.
                Lead = Instrument.Violins,
                BassLine = "R...5...",
                CompLine = "01210121",
            },
        ],
        Echo = .45f,
    };

    /// <summary>
    /// Only tunes in this list can be found by name; any other music address ends up as the home
    /// tune. The first match is played, so names must be unique. The 14 tunes are followed by 3 for
    /// each of the 4 lands, named like "map_woods", which makes 26. The lands' battles use the
    /// theme of 32 bars, not the longer tune. As an example, "boss_snow" runs at 138 * 0.92 =
    /// 126.96, 3 semitones lower, with an echo of 0.4 + 0.2 = 0.6. The list is built at once from
    /// the fields above, so it has to stay below them.
    /// </summary>
    public static readonly IReadOnlyList<Tune> All =
    [
        Title,
        Home,
        Sea,
        Map,
        Battle,
        Boss,
        Win,
        Story,
        Dusk,
        Shop,
        Game,
        Desk,
        Gacha,
        Trial,
        .. Manner.All.SelectMany(manner => new[] { Map, _battleTheme, Boss }.Select(manner.Play)),
    ];
}
