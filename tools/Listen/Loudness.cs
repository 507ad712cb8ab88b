using Tarvo.Art.Sound;

namespace Tarvo.Listen;

/// <summary>
/// The perceived loudness of a sound in LUFS, as in ITU-R BS.1770: 0 is the loudest that a file can hold, and 10 less sounds half as loud.
/// </summary>
public static class Loudness
{
    const double Silence = -70;
    const int Step = Wave.Rate / 10;

    /// <summary>The loudness of the whole sound, without its pauses.</summary>
    /// <param name="onLaptop">Whether it plays on a small loudspeaker, which has no deep bass.</param>
    public static double Whole(Wave wave, bool onLaptop = false)
    {
        var heard = Powers(wave, onLaptop).Where(power => InLufs(power) > Silence).ToList();
        if (heard.Count == 0)
            return Silence;
        var quiet = InLufs(heard.Average()) - 10;
        return InLufs(heard.Where(power => InLufs(power) > quiet).Average());
    }

    /// <summary>The loudest 0.4 seconds.</summary>
    public static double Peak(Wave wave, bool onLaptop = false) => InLufs(Powers(wave, onLaptop).Max());

    static double InLufs(double power) => Math.Max(Silence, -.691 + 10 * Math.Log10(power));

    /// <summary>The perceived power in windows of 0.4 seconds, which start 0.1 seconds apart.</summary>
    static List<double> Powers(Wave wave, bool onLaptop)
    {
        var steps = new double[Math.Max(4, (wave.Length + Step - 1) / Step)];
        foreach (var side in new[] { wave.Left, wave.Right })
        {
            // The ear is more sensitive to high pitches than to low ones.
            List<Filter> filters = [Filter.Treble(1681.97, .7072, 4), Filter.WithoutBass(38.135, .5003)];
            if (onLaptop)
                filters.Add(Filter.WithoutBass(180, .7071));
            for (var i = 0; i < side.Length; i++)
            {
                var heard = filters.Aggregate((double)side[i], static (value, filter) => filter.Next(value));
                steps[i / Step] += heard * heard / Step;
            }
        }
        return [.. Enumerable.Range(0, steps.Length - 3).Select(i => steps[i..(i + 4)].Average())];
    }

    /// <summary>Weakens or strengthens the frequencies on one side of a limit (a "biquad").</summary>
    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double _x1,
            _x2,
            _y1,
            _y2;

        public static Filter WithoutBass(double hertz, double sharpness)
        {
            var k = Math.Tan(Math.PI * hertz / Wave.Rate);
            var whole = 1 + k / sharpness + k * k;
            return new(1 / whole, -2 / whole, 1 / whole, 2 * (k * k - 1) / whole, (1 - k / sharpness + k * k) / whole);
        }

        public static Filter Treble(double hertz, double sharpness, double decibels)
        {
            var k = Math.Tan(Math.PI * hertz / Wave.Rate);
            var high = Math.Pow(10, decibels / 20);
            var middle = Math.Sqrt(high);
            var whole = 1 + k / sharpness + k * k;
            return new(
                (high + middle * k / sharpness + k * k) / whole,
                2 * (k * k - high) / whole,
                (high - middle * k / sharpness + k * k) / whole,
                2 * (k * k - 1) / whole,
                (1 - k / sharpness + k * k) / whole
            );
        }

        public double Next(double x)
        {
            var y = b0 * x + b1 * _x1 + b2 * _x2 - a1 * _y1 - a2 * _y2;
            (_x2, _x1, _y2, _y1) = (_x1, x, _y1, y);
            return y;
        }
    }
}
