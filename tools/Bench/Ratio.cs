namespace Tarvo.Bench;

/// <summary>How many times as long one thing takes as another, and how many times it may.</summary>
record Ratio(string What, double Times, double Allowed, string Detail)
{
    public override string ToString() => $"{(Times <= Allowed ? "  " : "! ")}{What, -66}{Times, 8:0.00}{Allowed, 8:0.0}   {Detail}";
}
