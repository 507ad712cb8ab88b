namespace Tarvo.Model;

/// <summary>Stands for an answer whose body nobody reads.</summary>
public sealed class Nothing
{
    internal static Nothing Instance { get; } = new();
}
