/*
 * Builds each sound on demand from a recipe of layers. Notes, Slide, Hit and Whoosh don't make any
 * sound themselves: they return functions that write into a Wave later, so the table of effects is
 * cheap to set up. Render looks up a recipe, runs its layers on one new wave, adds the room, fades
 * the end and masters the result. Instruments and drums do the actual synthesis, while Whoosh
 * computes its own noise.
 */
namespace Tarvo.Art.Sound;

/// <summary>Short sounds, such as taps, hits and rewards.</summary>
static class Effects
{
    /// <summary>Plays notes such as "c6 e6 g6" one after another, this many seconds apart.</summary>
    static Action<Wave> Notes(Instrument on, string notes, float apart, float length, float volume = .3f) =>
        w =>
        {
            // Note i starts at i * apart, and the sine moves it slightly off the center: 0 for the
            // first, about .17 for the second. Names must be separated by single spaces, since a
            // double one would yield an empty name. The instrument's Octaves and Strength aren't
            // applied here, so notes sound at the written pitch and volume. A repeated note, as in
            // "eb5 eb5", is computed once and reused from the wave.
            foreach (var (i, note) in notes.Split(' ').Index())
                on.Play(w, i * apart, length, Pitch.Hertz(Pitch.Note(note)), volume, MathF.Sin(i) * .2f);
        };

    /// <summary>A tone that slides from one pitch to another.</summary>
    static Action<Wave> Slide(float from, float to, float seconds, float volume = .4f, float start = 0) =>
        w => new Drum(from, to, 1, 0, 0, seconds).Play(w, start, volume);

    /// <summary>
    /// Takes its length from the drum itself, so start plus the drum's Seconds is when the layer
    /// ends.
    /// </summary>
    static Action<Wave> Hit(Drum drum, float volume, float start = 0) => w => drum.Play(w, start, volume);

    /// <summary>A whoosh: noise that swells and moves from one side to the other.</summary>
    static Action<Wave> Whoosh(float seconds, float bright, float volume, float start = 0) =>
        w =>
        {
            // A fixed start makes the noise identical on each run. It must not be 0, because the
            // shifts below would then yield 0 forever.
            uint random = 0x2545F491;
            float low = 0,
                lower = 0;
            var total = (int)(seconds * Wave.Rate);
            for (var i = 0; i < total; i++)
            {
                // Stays below 1, so the sine of t * PI doesn't turn negative. MathF.Pow would
                // return NaN for a negative base with the exponent 1.6.
                var t = (float)i / total;
                random ^= random << 13;
                random ^= random >> 17;
                random ^= random << 5;
                // How quickly the filter follows the noise: more is brighter. It opens towards the
                // middle and closes again, for instance from .03 to about .46 and back with a
                // bright of .95.
                var open = .03f + .45f * bright * MathF.Sin(t * MathF.PI);
                low += (random / 2147483648f - 1 - low) * open;
                // A second, slower filter follows the first. Subtracting it below removes the deep
                // part, which leaves a band of noise that rises and falls with open.
                lower += (low - lower) * open * .35f;
                // The volume starts at zero and returns almost to it, so the layer neither begins
                // nor ends with a click. The left side goes from 1 to .4 while the right goes from
                // .4 to 1.
                w.Add(
                    (int)(start * Wave.Rate) + i,
                    (low - lower) * MathF.Pow(MathF.Sin(t * MathF.PI), 1.6f) * volume,
                    1 - t * .6f,
                    .4f + t * .6f
                );
            }
        };

    /// <summary>
    /// Room is used twice: as extra seconds at the end of the wave, and as a setting for the echo.
    /// Seconds should therefore cover the layers without it.
    /// </summary>
    sealed record Effect(float Seconds, float Loudness, float Room, params Action<Wave>[] Layers);

    /// <summary>
    /// These two must stay above the table. Static fields are set in the order of the text, and the
    /// table passes their values on while it is being built, so further down they would still be
    /// null.
    /// </summary>
    static readonly Instrument _bell = Instrument.Glockenspiel;
    static readonly Instrument _box = Instrument.MusicBox;

    /// <summary>
    /// Names are case-sensitive, and a name entered twice silently keeps the later recipe. Layers
    /// may overlap or follow each other: in "surf" the first whoosh lasts until 3.4 and the second
    /// runs from 2.8 to 6, the full length. A note rings on after its length for the instrument's
    /// Release, so the marimba in "click" would need .19 seconds but gets .12, and the fade at the
    /// end softens the cut.
    /// </summary>
    static readonly Dictionary<string, Effect> _all = new()
    {
        // Taps: short and soft, so that they aren't tiring even after a thousand.
        ["click"] = new(.12f, .07f, 0, Hit(Drum.Block, .4f), Notes(Instrument.Marimba, "g5", 0, .03f, .3f)),
        ["decide"] = new(.55f, .1f, .2f, Notes(Instrument.Marimba, "c6 g6", .06f, .05f, .34f), Notes(_bell, "c6 g6", .06f, .08f, .12f)),
        ["cancel"] = new(.3f, .085f, .1f, Notes(Instrument.Marimba, "g5 d5", .06f, .05f)),
        ["close"] = new(.25f, .08f, .1f, Notes(Instrument.Marimba, "e5 b4", .05f, .04f), Whoosh(.1f, .3f, .2f)),
        ["select"] = new(.2f, .085f, .1f, Notes(Instrument.Marimba, "e6", 0, .05f)),
        ["select_chara"] = new(.5f, .095f, .2f, Notes(_box, "e5 a5", .05f, .12f), Hit(Drum.Block, .2f)),
        ["lock"] = new(.22f, .09f, 0, Hit(Drum.Tom, .3f), Hit(Drum.Block, .25f, .05f)),
        ["page"] = new(.3f, .06f, 0, Whoosh(.2f, .3f, .5f), Hit(Drum.Brush, .3f, .17f)),
        ["toast"] = new(.5f, .08f, .2f, Notes(_bell, "a5 e6", .08f, .1f, .2f)),
        ["error"] = new(.4f, .09f, .1f, Notes(Instrument.Marimba, "eb5 eb5", .12f, .06f)),
        ["peel"] = new(.3f, .07f, 0, Whoosh(.16f, .6f, .25f), Slide(260, 1100, .2f, .3f, .04f)),
        ["stick"] = new(.25f, .1f, .1f, Hit(Drum.Tom, .35f), Whoosh(.06f, .6f, .4f)),

        // Figures.
        ["swing"] = new(.26f, .07f, 0, Whoosh(.22f, .5f, .7f)),
        ["jump"] = new(.25f, .07f, 0, Slide(720, 330, .2f, .3f)),
        ["land"] = new(.25f, .05f, 0, Hit(Drum.Kick, .6f), Whoosh(.08f, .4f, .3f)),
        ["fall"] = new(.5f, .06f, .1f, Hit(Drum.Kick, .6f, .02f), Hit(Drum.Tom, .3f, .14f), Whoosh(.2f, .3f, .3f)),
        ["charge"] = new(.9f, .07f, .3f, Notes(_box, "c5 e5 g5 b5 d6", .08f, .1f, .2f), Whoosh(.8f, .25f, .3f)),

        // Battle. The parts of a hard hit start a hundredth of a second apart, since their combined peaks would be clipped.
        ["hit"] = new(.3f, .11f, .05f, Hit(Drum.Kick, .35f), Hit(Drum.Tom, .5f), Hit(Drum.Snare, 1.1f, .01f), Whoosh(.12f, .7f, .9f)),
        ["hammer"] = new(.4f, .115f, .05f, Hit(Drum.Kick, .2f), Hit(Drum.Tom, .8f), Hit(Drum.Snare, .7f, .02f), Hit(Drum.Block, .5f)),
        ["sword"] = new(.35f, .1f, .08f, Whoosh(.12f, .95f, .8f), Hit(Drum.Snare, .6f, .06f), Slide(3100, 2900, .2f, .08f, .06f)),
        ["spear"] = new(.28f, .11f, .05f, Whoosh(.07f, .8f, .6f), Slide(900, 220, .12f, .5f, .05f), Hit(Drum.Snare, .3f, .05f)),
        ["staff"] = new(.5f, .1f, .15f, Hit(Drum.Tom, .5f), Notes(_box, "a5 e6", .03f, .05f, .18f), Whoosh(.15f, .4f, .3f)),
        ["mirror"] = new(.5f, .09f, .15f, Notes(_bell, "e7 b6 f#7", .02f, .03f, .18f), Hit(Drum.Hat, .8f), Hit(Drum.Kick, .4f)),
        // A monster peels off like a sticker and flutters away.
        ["repulse"] = new(
            .8f,
            .09f,
            .2f,
            Whoosh(.2f, .7f, .6f),
            Slide(700, 240, .18f, .4f, .1f),
            Notes(_box, "g6 e6 c6 g5", .07f, .06f, .12f)
        ),
        ["lose"] = new(
            2.6f,
            .08f,
            .5f,
            Notes(Instrument.Clarinet, "e5 d5 c5 b4 a4", .36f, .4f, .2f),
            Notes(Instrument.Harp, "a3 f3 a2", .72f, .8f, .25f)
        ),
        ["critical"] = new(
            .6f,
            .13f,
            .15f,
            Hit(Drum.Kick, .4f),
            Hit(Drum.Snare, .8f, .02f),
            Hit(Drum.Cymbal, .3f),
            Notes(_bell, "e6", 0, .05f, .16f)
        ),
        ["guard"] = new(.4f, .1f, .15f, Hit(Drum.Block, .5f), Notes(_bell, "d5 a5", .02f, .06f, .24f)),
        ["heal"] = new(1.2f, .08f, .5f, Notes(Instrument.Harp, "g5 b5 d6 g6 b6", .07f, .15f, .24f), Notes(_bell, "d6 g6", .2f, .2f, .1f)),
        ["buff"] = new(.8f, .085f, .3f, Notes(Instrument.Pluck, "d5 a5 d6", .07f, .12f), Whoosh(.5f, .3f, .2f)),
        ["debuff"] = new(.8f, .085f, .3f, Notes(Instrument.Pluck, "d5 ab4 d4", .08f, .12f), Whoosh(.5f, .2f, .25f)),
        ["burst"] = new(
            1.4f,
            .13f,
            .4f,
            Whoosh(.3f, .6f, .6f),
            Hit(Drum.Kick, .5f, .2f),
            Hit(Drum.Snare, .6f, .22f),
            Hit(Drum.Cymbal, .6f, .2f),
            Slide(260, 42, .9f, .4f, .2f)
        ),
        ["magic"] = new(1.1f, .1f, .4f, Notes(_box, "e6 b5 g6 e6 b6", .05f, .1f, .2f), Whoosh(.6f, .5f, .4f, .1f), Hit(Drum.Tom, .4f, .3f)),
        ["seal"] = new(1, .1f, .3f, Hit(Drum.Tom, .4f), Whoosh(.08f, .6f, .4f), Notes(_bell, "c6 e6 g6 c7", .06f, .1f, .18f)),
        ["warning"] = new(1.4f, .1f, .3f, Notes(Instrument.Brass, "d4 eb4 d4 eb4", .3f, .24f, .2f)),
        ["time"] = new(.16f, .08f, 0, Hit(Drum.Block, .5f), Notes(Instrument.Marimba, "a5", 0, .05f)),

        // Stories.
        ["starfall"] = new(
            3.2f,
            .09f,
            .6f,
            Whoosh(.25f, .7f, .4f, .3f),
            Whoosh(.25f, .7f, .3f, .9f),
            Notes(_box, "e7 d7 b6 a6 g6 e6 d6 b5 a5 g5 e5 d5", .22f, .3f, .2f)
        ),
        ["surf"] = new(6, .035f, 0, Whoosh(3.4f, .14f, .5f), Whoosh(3.2f, .2f, .4f, 2.8f)),
        ["rumble"] = new(1.4f, .06f, .3f, Slide(90, 38, 1.2f, .6f), Whoosh(1.2f, .05f, .9f), Hit(Drum.Tom, .4f, .25f)),
        ["chirp"] = new(.4f, .09f, .1f, Slide(520, 380, .1f, .35f), Slide(1150, 820, .16f, .3f, .13f)),
        ["coo"] = new(.7f, .065f, .1f, Slide(440, 360, .14f, .3f), Slide(620, 330, .45f, .25f, .18f)),

        // Rewards.
        ["levelup"] = new(
            1.8f,
            .1f,
            .4f,
            Notes(Instrument.Brass, "c5 e5 g5 c6", .1f, .13f, .16f),
            Notes(_bell, "c6 e6 g6 c7", .1f, .2f, .18f),
            Hit(Drum.Cymbal, .3f, .3f)
        ),
        ["reward"] = new(
            1.3f,
            .09f,
            .4f,
            Notes(_bell, "g5 c6 e6 g6 c7", .055f, .2f, .2f),
            Hit(Drum.Shaker, .3f),
            Hit(Drum.Shaker, .3f, .11f)
        ),
        ["coin"] = new(.6f, .08f, .2f, Notes(_bell, "b6 e7", .07f, .12f, .2f)),
        ["star"] = new(.8f, .09f, .3f, Notes(_box, "g6 d7", .04f, .15f, .26f), Hit(Drum.Block, .15f)),
        ["open"] = new(
            1.2f,
            .1f,
            .4f,
            Hit(Drum.Block, .4f),
            Whoosh(.3f, .4f, .3f, .05f),
            Notes(Instrument.Harp, "d5 g5 b5 d6 g6", .06f, .2f, .22f)
        ),
        ["bag"] = new(
            .6f,
            .08f,
            .1f,
            Whoosh(.12f, .6f, .5f),
            Whoosh(.12f, .7f, .5f, .14f),
            Hit(Drum.Shaker, .5f, .1f),
            Hit(Drum.Tom, .35f, .3f)
        ),
        ["unlock"] = new(1.2f, .1f, .3f, Hit(Drum.Block, .5f), Hit(Drum.Block, .4f, .09f), Notes(_bell, "a5 d6 f#6 a6", .08f, .15f, .2f)),
        ["count"] = new(.1f, .06f, 0, Notes(Instrument.Marimba, "c6", 0, .02f)),
        // In the key of the home and gacha tunes, since it plays over them.
        ["fanfare"] = new(
            2,
            .1f,
            .4f,
            Notes(Instrument.Brass, "c5 f5 a5 c6 a5 c6 f6", .11f, .16f, .16f),
            Notes(_bell, "f5 c6 f6", .33f, .3f, .16f),
            Hit(Drum.Cymbal, .3f, .66f)
        ),
        ["rainbow"] = new(
            2.4f,
            .115f,
            .6f,
            Notes(Instrument.Harp, "c5 d5 e5 g5 a5 c6 d6 e6 g6 a6 c7", .08f, .3f, .2f),
            Notes(_bell, "c6 g6 e7", .4f, .3f, .1f),
            Whoosh(1.2f, .4f, .2f)
        ),
    };

    /// <summary>
    /// The names that Render accepts.
    /// </summary>
    public static IReadOnlyCollection<string> Names => _all.Keys;

    /// <summary>
    /// Computes the sound anew on each call, and throws a KeyNotFoundException for an unknown name.
    /// </summary>
    public static Wave Render(string name)
    {
        var effect = _all[name];
        var wave = new Wave(effect.Seconds + effect.Room);
        foreach (var layer in effect.Layers)
            layer(wave);
        // Has to come after the layers, which it needs as input, and before the fade, so that the
        // echo fades out too.
        if (effect.Room > 0)
            Room.Add(wave, effect.Room, .7f);
        FadeOut(wave);
        return wave.Master(effect.Loudness * 1.5f);
    }

    /// <summary>
    /// Lowers the last twentieth of a second in a straight line to silence, counting back from the
    /// end: the final sample is multiplied by 0, the one halfway by .5. A shorter wave is faded
    /// over its whole length, and an empty one is left alone, as the loop doesn't run.
    /// </summary>
    static void FadeOut(Wave wave)
    {
        var last = Math.Min(wave.Length, Wave.Rate / 20);
        for (var i = 0; i < last; i++)
        {
            wave.Left[^(i + 1)] *= (float)i / last;
            wave.Right[^(i + 1)] *= (float)i / last;
        }
    }
}
