using SkiaSharp;

namespace Tarvo.Art.Tests;

public sealed class LandTests
{
    [Theory]
    [InlineData("battle_bg_shore_night_pier", "shore night pier")]
    [InlineData("market dusk lanterns town night lanterns drum", "town night lanterns drum")]
    [InlineData("night", "meadow night")]
    [InlineData("", "meadow")]
    public void Later_words_override_earlier_ones_and_a_land_survives_a_round_trip(string words, string read)
    {
        Assert.Equal(read, new Land(words).ToString());
        Assert.Equal(new Land(words), new Land(read));
    }

    [Fact]
    public void A_misspelt_word_is_found() => Assert.Equal(["lighthose"], Land.UnknownWords("shore lighthose pier"));

    [Fact]
    public void Every_word_means_one_thing_and_changes_the_picture()
    {
        var (settings, lights, landmarks, trimmings) = Land.Vocabulary;
        Assert.Distinct([.. settings, .. lights, .. landmarks, .. trimmings]);
        string[] lands = [.. settings, .. lights.Concat(landmarks).Concat(trimmings).Select(word => "sea dusk tub " + word)];
        var twins = lands
            .Where(land => land != "sea dusk tub tub")
            .GroupBy(land => Convert.ToBase64String(Paint(land, LandParts.All).Bytes))
            .Where(same => same.Count() > 1);
        Assert.Empty(twins.SelectMany(same => same));
    }

    [Fact]
    public void No_setting_leaves_a_hole_and_its_layers_fit_each_other() => Assert.All(Land.Vocabulary.Settings, setting =>
        {
            using var whole = Paint(setting, LandParts.All);
            using var layered = Paint(setting, LandParts.Sky, LandParts.Clouds, LandParts.Ground);
            Assert.DoesNotContain(whole.Pixels, pixel => pixel.Alpha < 255);
            Assert.True(whole.Bytes.SequenceEqual(layered.Bytes));
        });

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
