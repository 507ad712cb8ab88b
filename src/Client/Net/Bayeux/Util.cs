namespace Faye;

public static class Util
{
    const string Digits = "0123456789abcdefghijklmnopqrstuvwxyz";

    /// <summary>The number, read as unsigned, in base <paramref name="n"/>.</summary>
    public static string IntToN(int value, uint n)
    {
        var (rest, text) = (unchecked((uint)value), "");
        do text = Digits[(int)(rest % n)] + text;
        while ((rest /= n) > 0);
        return text;
    }
}
