/*
 * Checks playback, faders and mixing. Some tests run without a device, where a sound just takes
 * its time as the stage steps. The others open an output with AudioOutput.Unheard and read the
 * mixed samples block by block with Take. The clips hold one constant value, so every fade, gap or
 * sum shows directly in the samples. Changes to a source that is playing are followed by a Step
 * before the output is read.
 */
namespace Mirel.Engine.Tests;

public sealed class SoundTests : StageTest
{
    const int Rate = 48_000;

    /// <summary>
    /// Makes a mono clip of equal samples; the default of 16384 is half of 32768 and is heard as
    /// 0.5.
    /// </summary>
    static AudioClip Clip(double seconds, short height = 16384) =>
        new("clip", [.. Enumerable.Repeat(height, (int)(seconds * Rate))], 1, Rate);

    AudioSource Source(AudioClip? clip) => Place(new SceneObject()).Add(new AudioSource { Clip = clip });

    [Fact]
    public void Without_a_device_a_sound_still_takes_its_time_whatever_the_game_time_does()
    {
        var source = Source(Clip(1));
        source.Play();
        Time.Scale = 0;
        // After 0.9 seconds the clip of one second still plays; two more steps make 1.1 and it is
        // over.
        Step(9, 0.1);
        Assert.True(source.IsPlaying);
        Step(2, 0.1);
        Assert.False(source.IsPlaying);

        source.Pitch = 2;
        source.PlayOneShot(source.Clip);
        // At double pitch the clip lasts 0.5 seconds, so 0.6 are enough.
        Step(6, 0.1);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        Step(50, 0.1);
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        // Switching the object off stops even a loop, and at once, without a step.
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public async Task A_missing_sound_still_starts_and_ends()
    {
        var source = Source(null);
        source.Play();
        var heard = Hear();
        Step(5);
        Assert.True(heard.IsCompletedSuccessfully);
        await heard;

        async Task Hear()
        {
            // Play came first, so a missing clip must count as playing for a while, or a game that
            // waits for the start and then the end would hang.
            await Wait.Until(() => source.IsPlaying);
            await Wait.While(() => source.IsPlaying);
        }
    }

    [Fact]
    public void Faders_are_combined_and_keep_their_settings()
    {
        var unit = AudioMixer.Main.Se.Group("Unit1");
        try
        {
            Assert.True(AudioMixer.Main.SetFloat("SE", -20) && AudioMixer.Main.SetFloat("Unit1", -20));
            // Each -20 decibels is a factor of 0.1, and the group's gain includes that of its
            // parent: 0.1 * 0.1 = 0.01.
            Assert.Equal(0.01f, unit.Gain, 5);
            // Values below -80 are raised to -80, and there the gain is exactly 0 rather than a
            // very small number.
            Assert.True(AudioMixer.Main.SetFloat("SE", -200) && AudioMixer.Main.GetFloat("SE", out var decibels) && decibels == -80);
            Assert.Equal(0, unit.Gain);
            Assert.False(AudioMixer.Main.SetFloat("Voice", 0));
        }
        finally
        {
            (AudioMixer.Main.Se.Decibels, unit.Decibels) = (0, 0);
        }
    }

    [Fact]
    public void A_sound_that_stops_fades_out_instead_of_being_cut_off()
    {
        using var output = AudioOutput.Unheard();
        var source = Source(Clip(1));
        source.Play();
        var heard = output.Take().ToArray();
        // A sound that doesn't loop begins at its full level, with no fade in.
        Assert.All(heard, sample => Assert.Equal(0.5f, sample, 3));
        source.Stop();
        heard = [.. Enumerable.Range(0, 30).SelectMany(_ => output.Take().ToArray())];
        // From one sample to the next the level may only fall, by 0.001 at most, so the way from
        // 0.5 to 0 takes at least 500 samples.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, 0, 0.001f));
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Music_fades_in_instead_of_clicking()
    {
        using var output = AudioOutput.Unheard();
        var source = Source(Clip(1));
        source.Loop = true;
        source.Play();
        var heard = output.Take().ToArray();
        // The leading 0 stands for the silence before, so the first sample may not jump either.
        Assert.All(heard.Prepend(0).Zip(heard), pair => Assert.InRange(pair.Second - pair.First, 0, 0.01f));
        // The fade is over within the first block.
        Assert.All(output.Take().ToArray(), static sample => Assert.Equal(0.5f, sample, 3));
    }

    [Fact]
    public void Music_that_started_without_a_device_is_audible_once_there_is_one()
    {
        var source = Source(Clip(1));
        source.Loop = true;
        source.Play();
        source.PlayOneShot(source.Clip);
        Step();
        using var output = AudioOutput.Unheard();
        Step();
        output.Take();
        // The first block, which holds the fade in, was dropped. The music alone gives 0.5; the
        // one-shot that started without a device isn't added later, though its second isn't over.
        Assert.All(output.Take().ToArray(), static sample => Assert.Equal(0.5f, sample, 3));
    }

    [Fact]
    public void Double_speed_takes_half_the_time_and_many_loud_sounds_stay_in_range()
    {
        using var output = AudioOutput.Unheard();
        var source = Source(Clip(300.0 / Rate));
        source.Pitch = 2;
        for (var i = 0; i < 100; i++)
            source.PlayOneShot(source.Clip);
        var heard = output.Take().ToArray();
        // At double speed 300 samples become 150, and each is written to two channels, hence the
        // division.
        Assert.Equal(150, heard.Count(sample => sample != 0) / 2);
        // A hundred sounds of 0.5 would add up to 50, far beyond the range, so the mix has to be
        // limited to 1.
        Assert.InRange(heard.Max(), 0.9f, 1);
    }

    [Fact]
    public void A_paused_sound_is_silent_until_it_goes_on()
    {
        using var output = AudioOutput.Unheard();
        var source = Source(Clip(1));
        source.Play();
        output.Take();
        source.Pitch = 0;
        Step();
        // This block may still hold the fade out, so it is dropped and the next one is checked.
        output.Take();
        Assert.All(output.Take().ToArray(), static sample => Assert.Equal(0, sample));
        source.Pitch = 1;
        Step();
        output.Take();
        Assert.All(output.Take().ToArray(), static sample => Assert.Equal(0.5f, sample, 3));
    }

    [Fact]
    public void Equal_sounds_that_start_together_are_as_loud_as_the_same_number_of_different_ones()
    {
        using var output = AudioOutput.Unheard();
        var clip = Clip(1, 3277);
        var sources = Enumerable.Range(0, 4).Select(_ => Source(clip)).ToList();
        sources.ForEach(static source => source.Play());
        Step();
        // One sound gives 3277 / 32768 = 0.1. Four equal ones in step would add up to 0.4; they
        // are brought down to 0.1 * √4 = 0.2, as for unrelated sounds.
        Assert.Equal(0.2f, output.Take()[0], 3);
        Step(5);
        sources[0].PlayOneShot(clip);
        // The one-shot starts later than the four and adds its full 0.1.
        Assert.Equal(0.3f, output.Take()[0], 3);
    }
}
