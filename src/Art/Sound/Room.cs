namespace Tarvo.Art.Sound;

/// <summary>Adds the reverb of a small room: echoes that blur into one soft tail.</summary>
static class Room
{
    /// <summary>The number of samples after which an echo has faded completely.</summary>
    const int Tail = 4 * Wave.Rate;

    static readonly int[] _echoes = [1557, 1617, 1491, 1422, 1277, 1356];
    static readonly int[] _blurs = [225, 556];

    public static Wave Add(Wave wave, float amount, float size = .8f)
    {
        Fill(wave.Left, amount, size, 0, wave.Loops);
        Fill(wave.Right, amount, size, 23, wave.Loops);
        return wave;
    }

    static void Fill(float[] dry, float amount, float size, int spread, bool loops)
    {
        // Process the end of a loop first, so that its start already has the end's echo.
        var runUp = loops ? Math.Min(dry.Length, Tail) : 0;
        float[] heard = [.. dry.AsSpan(dry.Length - runUp), .. dry];
        var wet = new float[heard.Length];
        foreach (var length in _echoes)
            Echo(heard, wet, length + spread, size);
        foreach (var length in _blurs)
            Blur(wet, length + spread);
        for (var i = 0; i < dry.Length; i++)
            dry[i] += wet[runUp + i] * amount;
    }

    /// <summary>Adds an echo that repeats after this many samples, duller each time.</summary>
    static void Echo(float[] dry, float[] wet, int length, float size)
    {
        var line = new float[length];
        float damped = 0;
        for (int i = 0, at = 0; i < dry.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            wet[i] += line[at];
            damped = damped * .38f + line[at] * .62f;
            line[at] = dry[i] * .2f + damped * size;
        }
    }

    static void Blur(float[] sound, int length)
    {
        var line = new float[length];
        for (int i = 0, at = 0; i < sound.Length; i++, at = at + 1 == length ? 0 : at + 1)
            (line[at], sound[i]) = (sound[i] + line[at] * .5f, line[at] - sound[i]);
    }
}
