namespace Tarvo.Server.Content;

/// <summary>
/// One part of the game's world: a readable list, and the formulas that make tables from it. The server finds every implementation:
/// <code>
/// sealed class PetContent : IContent
/// {
///     sealed record Pet(string Name, int Appetite);
///
///     static readonly Pet[] _pets = [new("ころも", 3), new("ふわり", 5)];
///
///     public void Fill(Tables tables)
///     {
///         foreach (var (index, pet) in _pets.Index())
///             tables.Add(new PetMaster { Code = $"pet_{index + 1:D4}", Name = pet.Name, Amount = 10 * pet.Appetite });
///     }
/// }
/// </code>
/// <see cref="Codes"/> has the formats of codes, so that other classes can name a row without looking it up. The order of the classes
/// doesn't matter: none may read tables while they are being filled, except in <see cref="Conclude"/>. Periods are <see cref="Days"/>,
/// counted from <see cref="Tables.Week"/>, so that clients have to download the world at most once a week. Only dates differ from week
/// to week: the pictures stay, so that a new week paints nothing.
/// </summary>
public interface IContent
{
    void Fill(Tables tables);

    /// <summary>Called once all tables are filled, for rows that depend on those of others.</summary>
    void Conclude(Tables tables) { }
}
