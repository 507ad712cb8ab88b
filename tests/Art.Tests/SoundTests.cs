using Tarvo.Art.Sound;
using Xunit;

namespace Tarvo.Art.Tests;

public class SoundTests
{
    public static TheoryData<string> All => [.. SoundWork.Tunes, .. SoundWork.Effects];

    [Theory]
    [MemberData(nameof(All))]
    public void NoSoundClipsIsSilentOrClicks(string name)
    {
        var wave = SoundWork.Paint(name);
        var loudest = wave.Left.Concat(wave.Right).Max(MathF.Abs);
        Assert.InRange(loudest, .1f, .95f);
        var steepest = Steps(wave.Left).Max();
        var seam = MathF.Abs(wave.Left[0] - wave.Left[^1]);
        Assert.True(wave.Loops ? seam < steepest : MathF.Abs(wave.Left[^1]) < .001f, "the end is heard as a click");
    }

    [Fact]
    public void AFileIsTheSameEachTimeAndSaysItsTrueSize()
    {
        var file = SoundWork.ToWav("se_decide.wav");
        Assert.Equal(file, SoundWork.ToWav("decide"));
        Assert.Equal("RIFF"u8.ToArray(), file[..4]);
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
    public void AnAddressTellsItsSound(string address, string name) => Assert.Equal(name, SoundWork.Named(address));

    static IEnumerable<float> Steps(float[] side) => side.Zip(side.Skip(1), (a, b) => MathF.Abs(a - b));
}
