/*
 * Tests the words that describe a land and the landscapes painted from them. The word tests
 * compare text and values; the others paint small bitmaps through Paint, or whole maps through
 * PaintMap, and compare pixels.
 */
using SkiaSharp;

namespace Tarvo.Art.Tests;

public sealed class LandTests
{
    /// <summary>
    /// In the second case town replaces market, night replaces dusk, and the repeated lanterns stay
    /// once. Without a setting the land is a meadow, and unknown words such as battle are left out.
    /// </summary>
    [Theory]
    [InlineData("battle_bg_shore_night_pier", "shore night pier")]
    [InlineData("market dusk lanterns town night lanterns drum", "town night lanterns drum")]
    [InlineData("night", "meadow night")]
    [InlineData("", "meadow")]
    public void Later_words_override_earlier_ones_and_a_land_survives_a_round_trip(string words, string read)
    {
        Assert.Equal(read, new Land(words).ToString());
        // Compares by value, so the shortened text must carry all that the longer one said.
        Assert.Equal(new Land(words), new Land(read));
    }

    [Fact]
    public void A_misspelt_word_is_found() => Assert.Equal(["lighthose"], Land.UnknownWords("shore lighthose pier"));

    [Fact]
    public void Every_word_means_one_thing_and_changes_the_picture()
    {
        var (settings, lights, landmarks, trimmings) = Land.Vocabulary;
        Assert.Distinct([.. settings, .. lights, .. landmarks, .. trimmings]);
        // A setting is painted alone. Other words are added to a fixed scene, where each must
        // replace or add something visible.
        string[] lands = [.. settings, .. lights.Concat(landmarks).Concat(trimmings).Select(word => "sea dusk tub " + word)];
        // Adding dusk or tub to the scene only repeats it, so the two would be twins of each
        // other; one of them is left out.
        var twins = lands
            .Where(land => land != "sea dusk tub tub")
            .GroupBy(land => Convert.ToBase64String(Paint(land, LandParts.All).Bytes))
            .Where(same => same.Count() > 1);
        // Flattened so that a failure lists the lands that look alike.
        Assert.Empty(twins.SelectMany(same => same));
    }

    [Fact]
    public void No_setting_leaves_a_hole_and_its_layers_fit_each_other() => Assert.All(Land.Vocabulary.Settings, setting =>
        {
            // Painting all at once must equal painting sky, clouds and ground in this order. Paint
            // starts from a transparent bitmap, so a spot that nothing covers shows as alpha below
            // 255.
            using var whole = Paint(setting, LandParts.All);
            using var layered = Paint(setting, LandParts.Sky, LandParts.Clouds, LandParts.Ground);
            Assert.DoesNotContain(whole.Pixels, pixel => pixel.Alpha < 255);
            Assert.True(whole.Bytes.SequenceEqual(layered.Bytes));
        });

    [Fact]
    public void Landmarks_on_a_map_leave_its_road_visible()
    {
        SKPoint[] road =
        [
            new(-60, 850),
            new(210, 790),
            new(430, 670),
            new(330, 510),
            new(560, 400),
            new(800, 484),
            new(860, 660),
            new(1080, 786),
        ];
        // Seven landmarks for the seven road points after the first, which lies outside the
        // picture. Zip would silently drop any landmark beyond that number.
        string[] wide = ["breaker", "ruler", "castle", "umbrellas", "feast", "throne", "statues"];
        using var bare = PaintMap([]);
        using var map = PaintMap([.. wide.Zip(road.Skip(1)).Select(static pair => (new Land("meadow " + pair.First), pair.Second))]);

        // The road's second point, so this is the colour of the road on the bare map. Pixels of
        // exactly this colour that differ on the other map count as hidden, and up to 200 may be.
        var paved = bare.GetPixel(210, 790);
        var hidden = bare.Pixels.Zip(map.Pixels).Count(pair => pair.First == paved && pair.Second != paved);
        Assert.InRange(hidden, 0, 200);

        SKBitmap PaintMap((Land, SKPoint)[] sights)
        {
            var bitmap = new SKBitmap(1920, 1080);
            using var canvas = new SKCanvas(bitmap);
            Landscapes.Map(canvas, SKRect.Create(1920, 1080), "meadow", 1, road, sights);
            return bitmap;
        }
    }

    /// <summary>
    /// Draws the layers over one another in the given order. The caller owns the bitmap.
    /// </summary>
    static SKBitmap Paint(Land land, params LandParts[] layers)
    {
        var bitmap = new SKBitmap(160, 90);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        foreach (var layer in layers)
            Landscapes.Draw(canvas, SKRect.Create(160, 90), land, parts: layer);
        return bitmap;
    }
}
