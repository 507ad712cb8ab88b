using Concentus;
using Concentus.Enums;
using Tarvo.Art.Sound;

namespace Tarvo.Server.Files;

/// <summary>Encodes short sounds as WAV, and the others as Opus packets in the format that the engine's OpusReader describes.</summary>
static class SoundPacker
{
    const int LongestWav = Wave.Rate;
    const int BitsPerSecond = 88_000;
    const int PacketFrames = 960;

    /// <summary>Frames that the encoder gets before the start, to settle: the end of a loop, or else silence.</summary>
    const int RunUp = 4 * PacketFrames;

    /// <summary>A system's own Opus library would produce other bytes on each machine.</summary>
    static SoundPacker() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static byte[] Pack(Wave wave)
    {
        if (wave.Length <= LongestWav)
            return wave.ToWav();

        // Opus doesn't support 44.1 kHz. The samples pass through it as if they were 48 kHz, so that a loop keeps its exact length.
        using var encoder = OpusCodecFactory.CreateEncoder(48_000, 2, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        (encoder.Bitrate, encoder.Complexity) = (BitsPerSecond, 1);
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("OPAK"u8);
        writer.Write(Wave.Rate);
        writer.Write(wave.Length);
        writer.Write(RunUp + encoder.Lookahead);
        writer.Write(wave.Loops);

        var (samples, packet) = (new short[PacketFrames * 2], new byte[1275]);
        for (var first = -RunUp; first < wave.Length + encoder.Lookahead; first += PacketFrames)
        {
            for (var i = 0; i < PacketFrames; i++)
                (samples[2 * i], samples[2 * i + 1]) = (At(wave.Left, first + i), At(wave.Right, first + i));
            var size = encoder.Encode(samples, PacketFrames, packet, packet.Length);
            writer.Write((ushort)size);
            writer.Write(packet, 0, size);
        }
        return file.ToArray();

        short At(float[] side, int frame) =>
            wave.Loops || (uint)frame < side.Length ? (short)MathF.Round(side[(frame + side.Length) % side.Length] * 32767) : (short)0;
    }
}
