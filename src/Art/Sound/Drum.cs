namespace Tarvo.Art.Sound;

/// <summary>Soft drums: a falling tone, a breath of noise, or both.</summary>
/// <param name="From">The tone's pitch at the stroke, from which it falls to the next value, in hertz.</param>
/// <param name="Noise">Strength of the noise, and how bright it is, from 0 to 1.</param>
sealed record Drum(float From, float To, float Tone, float Noise, float Bright, float Seconds)
{
    public static readonly Drum Kick = new(130, 48, 1, .05f, .3f, .24f);
    public static readonly Drum Tom = new(190, 92, .9f, .06f, .3f, .3f);
    public static readonly Drum Snare = new(230, 165, .4f, 1.1f, .75f, .17f);
    public static readonly Drum Brush = new(0, 0, 0, .55f, .6f, .13f);
    public static readonly Drum Shaker = new(0, 0, 0, .6f, .96f, .05f);
    public static readonly Drum Hat = new(0, 0, 0, .55f, .98f, .035f);
    public static readonly Drum Block = new(900, 820, .7f, .04f, .8f, .05f);
    public static readonly Drum Cymbal = new(0, 0, 0, .5f, .97f, 1.3f);

    public void Play(Wave wave, float start, float volume, float pan = 0)
    {
        const float rate = Wave.Rate;
        var (left, right) = (MathF.Sqrt((1 - pan) / 2), MathF.Sqrt((1 + pan) / 2));
        var first = (int)(start * rate);
        var total = (int)(Seconds * rate);
        var random = 0x9E3779B9u + (uint)first;
        float phase = 0,
            low = 0,
            dark = 0;
        for (var i = 0; i < total; i++)
        {
            var t = (float)i / total;
            var level = MathF.Exp(-5 * t) * (1 - t) * volume * Math.Min(1, i / 40f);
            phase += (To + (From - To) * MathF.Exp(-14 * t)) / rate;
            random ^= random << 13;
            random ^= random >> 17;
            random ^= random << 5;
            var noise = random / 2147483648f - 1;
            low += (noise - low) * (.08f + .4f * Bright); // softens the hiss
            dark += (low - dark) * .5f * Bright; // removes the rumble from bright drums
            wave.Add(first + i, level * (Tone * MathF.Sin(phase * MathF.Tau) + Noise * (low - dark * Bright)), left, right);
        }
    }
}
