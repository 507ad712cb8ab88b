/*
 * Sends pictures and sounds through the server's packers and the client's decoders, then measures
 * what was lost on the way. Files that were cut short have to raise InvalidDataException instead
 * of giving half a result. Other tests listen to a loop across its seam, add up the size of the
 * bundles, and check that names which share a sound also share a bundle.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Art.Sound;
using Tarvo.Client.Tests.Player;
using Tarvo.Server.Files;

namespace Tarvo.Client.Tests.Assets;

/// <summary>The client loads the bundles that the server packs.</summary>
public sealed class PackingTests(ServerFixture server)
{
    [Fact]
    public void The_whole_world_is_a_small_download() => Assert.InRange(server.Bundles.Sum(bundle => bundle.Size), 1, 100_000_000);

    [Theory]
    [InlineData(ArtKind.SealThumbnail)]
    [InlineData(ArtKind.SealFront)]
    [InlineData(ArtKind.UnitCutIn)]
    [InlineData(ArtKind.Backdrop)]
    public void A_picture_keeps_its_transparency_and_nearly_its_colours(ArtKind kind)
    {
        var who = ArtSubject.Of("seal_1");
        var file = PicturePacker.Pack(kind, who);
        using var painted = new Texture(ArtWork.Paint(kind, who));
        using var unpacked = Texture.Decode(file);
        var (before, after) = (Pixels(painted), Pixels(unpacked));

        // Each pixel has four bytes with the alpha last, so positions 3, 7, 11 and so on must be
        // equal, while colours may change a little.
        Assert.Equal(before.Where((_, at) => at % 4 == 3), after.Where((_, at) => at % 4 == 3));
        // The average includes the alpha bytes, which add nothing as they are equal. A limit of 3
        // over four channels thus allows the three colours a mean difference of 4 out of 255.
        Assert.InRange(before.Zip(after, (a, b) => Math.Abs(a - b)).Average(), 0, 3);
        Assert.Throws<InvalidDataException>(() => Texture.Decode(file.AsSpan(0, file.Length * 3 / 4)));
        // A loss of only 100 bytes at the end has to be noticed as well, not just a large one.
        Assert.Throws<InvalidDataException>(() => Texture.Decode(file.AsSpan(0, file.Length - 100)));

        static byte[] Pixels(Texture texture)
        {
            using var bitmap = SKBitmap.FromImage(texture.Image);
            return bitmap.Bytes;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_long_sound_is_restored_sample_for_sample(bool loops)
    {
        var wave = Hum(loops);
        var file = SoundPacker.Pack(wave);
        var waves = AudioClip.FromFile("hum", file).Waves.ToArray();

        Assert.True(file.Length < wave.ToWav().Length / 8);
        Assert.Equal(wave.Length * 2, waves.Length);
        // The clip holds 16-bit samples with left and right in turn, so left sample number 5 is at
        // index 10. Dividing by 32767 brings it back to the range of the painted wave.
        var noise = Enumerable.Range(0, wave.Length).Average(at => Math.Abs(waves[2 * at] / 32767f - wave.Left[at]));
        Assert.InRange(noise, 0, .008);
        Assert.Throws<InvalidDataException>(() => AudioClip.FromFile("hum", file[..^900]));
    }

    [Fact]
    public void A_loop_plays_without_a_click_from_its_start_to_beyond_its_seam()
    {
        using var game = new HeadlessGame();
        using var speaker = AudioOutput.Unheard();
        var source = new AudioSource { Clip = AudioClip.FromFile("hum", SoundPacker.Pack(Hum(loops: true))), Loop = true };
        game.Stage.Scenes.Active.Place(source.Object);
        source.Play();
        List<float> heard = [.. speaker.Take()];
        // The hum begins at its crest of .4, so even the first samples taken have to be loud.
        Assert.Contains(heard, sample => Math.Abs(sample) > .1f);

        // The value is dropped; what counts is that the clip's samples are read in full between
        // the first sound heard and the rest, a moment that mustn't be audible either.
        _ = source.Clip.Waves;
        // Two channels of 48,000 samples for three seconds make 288,000, which takes the
        // two-second hum past its seam.
        while (heard.Count < 2 * 48_000 * 3)
            heard.AddRange(speaker.Take());

        // The hum's own second difference is 0.0003.
        var left = heard.Where((_, at) => at % 2 == 0).ToArray();
        // The second difference stays tiny for a smooth wave however steep it is, while a jump
        // between two samples shows up in it at full height.
        Assert.InRange(Enumerable.Range(1, left.Length - 2).Max(at => Math.Abs(left[at - 1] - 2 * left[at] + left[at + 1])), 0, .002);
    }

    [Fact]
    public void A_sound_with_several_names_is_stored_once_and_loads_under_each()
    {
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        var assets = AssetSystem.Current;
        // Takes the sound that the most addresses resolve to, so the test doesn't depend on
        // particular names.
        var names = assets.GetLocations("BattleEffectSE").GroupBy(sound => SoundWork.Named(sound.PrimaryKey)).MaxBy(same => same.Count())!;

        Assert.True(names.Count() > 1);
        Assert.Single(names.Select(sound => sound.Dependencies[0]).Distinct());
        Assert.All(names, sound => Assert.True(game.Wait(assets.Load<AudioClip>(sound.PrimaryKey).Wait()).Length > 0));
    }

    /// <summary>Two seconds of a tone that ends where it begins, at a crest.</summary>
    static Wave Hum(bool loops)
    {
        var wave = new Wave(2, loops);
        // At 220 Hz two seconds hold 440 whole periods, so the sample after the last would equal
        // the first, and a loop has no jump of its own at the seam.
        for (var at = 0; at < wave.Length; at++)
            wave.Left[at] = wave.Right[at] = (float)(.4 * Math.Cos(2 * Math.PI * 220 * at / Wave.Rate));
        return wave;
    }
}
