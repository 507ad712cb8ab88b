namespace Tarvo.Model;

/// <summary>The record of a call whose response body isn't read.</summary>
public sealed class Nothing
{
    internal static Nothing Instance { get; } = new();
}
