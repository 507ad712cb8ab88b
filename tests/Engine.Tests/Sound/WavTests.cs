/*
 * Checks the reading of WAV files on files that the test builds byte by byte. Wav writes the
 * header and chunks with whatever format values it is given, including impossible ones, so the
 * same method serves for good and broken files. FromWav must turn each usual format into 16-bit
 * samples and refuse the rest with an error that names the clip.
 */
using System.Text;

namespace Mirel.Engine.Tests;

public sealed class WavTests
{
    /// <summary>
    /// The casts matter, since BinaryWriter writes as many bytes as the type has. A claimed length
    /// replaces the true one in the data chunk, and before adds a chunk that the reader has to
    /// skip.
    /// </summary>
    static byte[] Wav(int kind, int channels, int bits, byte[] data, int? claimed = null, string before = "")
    {
        var file = new MemoryStream();
        using var write = new BinaryWriter(file, Encoding.ASCII);
        write.Write("RIFF"u8);
        write.Write(0);
        write.Write("WAVE"u8);
        if (before.Length > 0)
        {
            write.Write("LIST"u8);
            write.Write(before.Length);
            // Chunks begin at even positions. After an odd text a zero byte follows that the
            // length doesn't count, so "odd" has length 3 but takes 4 bytes.
            write.Write(Encoding.ASCII.GetBytes(before + (before.Length % 2 == 1 ? "\0" : "")));
        }
        write.Write("fmt "u8);
        write.Write(16);
        write.Write((short)kind);
        write.Write((short)channels);
        write.Write(8000);
        write.Write(8000 * channels * bits / 8);
        write.Write((short)(channels * bits / 8));
        write.Write((short)bits);
        write.Write("data"u8);
        write.Write(claimed ?? data.Length);
        write.Write(data);
        return file.ToArray();
    }

    /// <summary>Half the amplitude up, then the full amplitude down.</summary>
    [Theory]
    [InlineData(1, 8, new byte[] { 192, 0 })]
    [InlineData(1, 16, new byte[] { 0, 64, 0, 128 })]
    [InlineData(1, 24, new byte[] { 9, 0, 64, 9, 0, 128 })]
    [InlineData(3, 32, new byte[] { 0, 0, 0, 63, 0, 0, 128, 191 })]
    public void Every_usual_format_gives_the_same_sound(int kind, int bits, byte[] data)
    {
        var clip = AudioClip.FromWav("a", Wav(kind, 1, bits, data, before: "odd"));
        Assert.Equal(2 / 8000f, clip.Length);
        // In 8 bits silence is 128, so 192 is (192 - 128) / 128 = 0.5. The 24-bit value has a low
        // byte of 9 that is dropped. The range leaves room for scaling by 32767 or 32768.
        Assert.InRange(clip.Waves[0], 16383, 16384);
        Assert.InRange(clip.Waves[1], -32768, -32767);
    }

    [Fact]
    public void Broken_files_are_reported_by_name()
    {
        // The file has 44 bytes of header and 400 of data, so 200 cuts into the samples and 40
        // ends before the length of the data.
        var whole = Wav(1, 2, 16, new byte[400]);
        byte[][] broken =
        [
            [],
            "<html>Not found</html>"u8.ToArray(),
            whole[..200],
            whole[..40],
            Wav(1, 0, 16, new byte[4]),
            Wav(1, 2, 12, new byte[4]),
            Wav(85, 2, 16, new byte[4]),
            Wav(1, 1, 16, new byte[4], claimed: -1),
        ];
        foreach (var file in broken)
            Assert.Contains("bgm_001", Assert.Throws<InvalidDataException>(() => AudioClip.FromWav("bgm_001", file)).Message);
    }
}
