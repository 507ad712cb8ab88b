namespace Tarvo.Art.Sound;

/// <summary>A small room around a sound: echoes that blur into one soft tail.</summary>
static class Room
{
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
        var combs = _echoes.Select(n => new float[n + spread]).ToArray();
        var damped = new float[combs.Length];
        var blurs = _blurs.Select(n => new float[n + spread]).ToArray();
        var wet = new float[dry.Length];
        // A loop is heard once before it counts, so that its start already has the echo of its end.
        for (var pass = loops ? 0 : 1; pass < 2; pass++)
        for (var i = 0; i < dry.Length; i++)
        {
            var at = i + pass * dry.Length;
            float sum = 0;
            for (var k = 0; k < combs.Length; k++)
            {
                ref var echo = ref combs[k][at % combs[k].Length];
                sum += echo;
                damped[k] += (echo - damped[k]) * .62f;
                echo = dry[i] * .2f + damped[k] * size;
            }
            foreach (var blur in blurs)
            {
                ref var held = ref blur[at % blur.Length];
                var before = held;
                held = sum + before * .5f;
                sum = before - sum;
            }
            wet[i] = sum;
        }
        for (var i = 0; i < dry.Length; i++)
            dry[i] += wet[i] * amount;
    }
}
