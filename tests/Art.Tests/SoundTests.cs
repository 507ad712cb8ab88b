/*
 * Paints the sounds in memory and measures them: samples near full scale, the jump at the end, and
 * loudness. The names come from SoundWork's own lists, so a tune or effect added there is tested
 * without a change here. The other tests compare two WAV files byte for byte and pin which sound
 * an address selects.
 */
using Tarvo.Art.Sound;
using Tarvo.Listen;

namespace Tarvo.Art.Tests;

public class SoundTests
{
    public static TheoryData<string> All => [.. SoundWork.Tunes, .. SoundWork.Effects];

    [Theory]
    [MemberData(nameof(All))]
    public void No_sound_is_cut_off_clicks_or_differs_much_in_loudness(string name)
    {
        var wave = SoundWork.Paint(name);
        foreach (var side in new[] { wave.Left, wave.Right })
        {
            // A moment near full scale is inaudible; more of it crackles.
            Assert.InRange(side.Count(value => MathF.Abs(value) > .87f), 0, Wave.Rate / 500);
            var steepest = Steps(side[^500..]).Max();
            // A loop jumps from its last sample to its first, so that jump may be at most 1.5
            // times the steepest step among its last 500 samples. A sound that plays once has to
            // end within .001 of silence.
            Assert.InRange(MathF.Abs((wave.Loops ? side[0] : 0) - side[^1]), 0, wave.Loops ? 1.5f * steepest : .001f);
        }
        if (wave.Loops)
            Assert.InRange(Loudness.Whole(wave), -18.5, -16.5);
        else
            Assert.InRange(Loudness.Peak(wave), -23, -10);
    }

    [Fact]
    public void A_file_is_the_same_each_time_and_states_its_true_size()
    {
        var file = SoundWork.ToWav("se_decide.wav");
        Assert.Equal(file, SoundWork.ToWav("decide"));
        Assert.Equal("RIFF"u8.ToArray(), file[..4]);
        // The samples follow a header of 44 bytes, whose last four bytes, from offset 40, state
        // their size.
        Assert.Equal(file.Length - 44, BitConverter.ToInt32(file, 40));
    }

    [Theory]
    [InlineData("bgm_001.wav", "title")]
    [InlineData("bgm_boss", "boss")]
    [InlineData("bgm_unheard_of", "home")]
    [InlineData("se_finale", "burst")]
    [InlineData("se_select_chara", "select_chara")]
    [InlineData("se_story_0012", "page")]
    [InlineData("enemy_repulse_se_AOB_0001_3", "repulse")]
    [InlineData("bgm_battle_snow", "battle_snow")]
    [InlineData("", "click")]
    public void An_address_determines_its_sound(string address, string name) => Assert.Equal(name, SoundWork.Named(address));

    static IEnumerable<float> Steps(float[] side) => side.Zip(side.Skip(1), (a, b) => MathF.Abs(a - b));
}
