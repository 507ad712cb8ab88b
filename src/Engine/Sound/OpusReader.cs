using System.Buffers.Binary;
using Concentus;

namespace Mirel.Engine;

/// <summary>
/// Decodes a sound of Opus packets. The file consists of "OPAK"; the playback rate, the number of frames, and the number of frames before
/// the start (32 bits each); a byte that says whether it loops; and packets of 960 stereo frames, each preceded by its size (16 bits).
/// </summary>
sealed class OpusReader
{
    public const int Channels = 2;

    const int HeaderSize = 17;
    const int PacketFrames = 960;
    const int MostFrames = 48_000 * 60 * 20;

    /// <summary>How many frames at the end of a loop fade into those before its start, so that it repeats without a click.</summary>
    const int Seam = 480;

    /// <summary>The packets that are decoded immediately, so that the sound can start without delay.</summary>
    const int HeadStart = 24;

    readonly string _name;
    readonly Queue<ReadOnlyMemory<byte>> _packets = [];
    readonly IOpusDecoder _decoder;
    readonly short[] _unpacked = new short[PacketFrames * Channels];
    readonly short[] _beforeStart = new short[Seam * Channels];
    readonly int _frames;
    readonly bool _loops;
    readonly Lazy<Task> _rest;
    volatile int _next;

    static OpusReader() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <exception cref="InvalidDataException">The file is truncated or invalid.</exception>
    public OpusReader(string name, byte[] file)
    {
        _name = name;
        Check(file.Length >= HeaderSize);
        (SampleRate, _frames, _loops) = (Number(4), Number(8), file[16] != 0);
        var runUp = Number(12);
        for (var rest = file.AsMemory(HeaderSize); !rest.IsEmpty; )
        {
            Check(rest.Length > 2);
            var size = BinaryPrimitives.ReadUInt16LittleEndian(rest.Span);
            Check(size > 0 && rest.Length >= 2 + size);
            _packets.Enqueue(rest.Slice(2, size));
            rest = rest[(2 + size)..];
        }
        Check(SampleRate > 0 && _frames is >= Seam and <= MostFrames && runUp is >= Seam and <= MostFrames);
        Check((long)_packets.Count * PacketFrames >= runUp + _frames);

        Samples = GC.AllocateUninitializedArray<short>(_frames * Channels);
        _decoder = OpusCodecFactory.CreateDecoder(48_000, Channels);
        _next = -runUp;
        _rest = new(() => Task.Factory.StartNew(() => Read(int.MaxValue), default, TaskCreationOptions.LongRunning, TaskScheduler.Default));
        Read(HeadStart);

        int Number(int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));
    }

    public int SampleRate { get; }

    /// <summary>Only the first <see cref="ReadyFrames"/> are decoded.</summary>
    public short[] Samples { get; }

    public int ReadyFrames => Math.Clamp(_next, 0, _frames);

    public static bool Knows(ReadOnlySpan<byte> file) => file.StartsWith("OPAK"u8);

    /// <summary>Decodes the rest once, on a thread of its own.</summary>
    public Task Unpack() => _rest.Value;

    void Check(bool isSound)
    {
        if (!isSound)
            throw new InvalidDataException($"{_name} is a broken sound.");
    }

    void Read(int packets)
    {
        for (; packets > 0 && _next < _frames; packets--)
        {
            Array.Clear(_unpacked);
            try
            {
                _decoder.Decode(_packets.Dequeue().Span, _unpacked, PacketFrames);
            }
            catch (OpusException error)
            {
                Log.Warning($"{_name} has a broken packet: {error.Message}");
            }
            var first = _next * Channels;
            for (var i = 0; i < _unpacked.Length; i++)
                Put(first + i, _unpacked[i]);
            _next += PacketFrames;
        }
    }

    void Put(int at, short sample)
    {
        if (at < -_beforeStart.Length || at >= Samples.Length)
            return;
        var inSeam = at - (Samples.Length - _beforeStart.Length);
        if (at < 0)
            _beforeStart[at + _beforeStart.Length] = sample;
        else if (_loops && inSeam >= 0)
            Samples[at] = (short)float.Lerp(sample, _beforeStart[inSeam], (inSeam / Channels + 1f) / Seam);
        else
            Samples[at] = sample;
    }
}
