namespace Tarvo.Data;

public static class IntExtensions
{
    /// <summary>Counts decimal digits without the sign. 0 has one.</summary>
    public static int GetDigit(this int value)
    {
        var digits = 1;
        for (var rest = value / 10; rest != 0; rest /= 10)
            digits++;
        return digits;
    }

    public static bool BelowDigit(this int value, int targetDigit) => value.GetDigit() <= targetDigit;
}
