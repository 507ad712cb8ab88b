/*
 * Stores the album in its DTO form, starting from a new one.
 */
namespace Tarvo.Server.State;

/// <summary>The seal album.</summary>
public sealed class CollectionSection
{
    public CollectionBookDTO Book { get; set; } = new();
}
