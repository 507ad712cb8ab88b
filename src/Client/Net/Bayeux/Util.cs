using System.Buffers.Binary;

namespace Faye;

/// <summary>Formats numbers in a base of up to 36, for message ids.</summary>
public static class Util
{
    /// <summary>The digits of base <paramref name="n"/>.</summary>
    public static string GetChar(int n) => "0123456789abcdefghijklmnopqrstuvwxyz"[..n];

    /// <summary>Formats the first four bytes, read as an unsigned little-endian number.</summary>
    public static string ByteToN(ReadOnlySpan<byte> bytes, int n)
    {
        var (digits, rest, text) = (GetChar(n), BinaryPrimitives.ReadUInt32LittleEndian(bytes), "");
        do text = digits[(int)(rest % n)] + text;
        while ((rest /= (uint)n) > 0);
        return text;
    }

    /// <summary>A negative number is read as unsigned.</summary>
    public static string IntToN(int value, int n)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        return ByteToN(bytes, n);
    }
}
