namespace Tarvo.Server.Content;

/// <summary>
/// A corner of the invented world: a list that reads like prose, and the formulas that make tables of it. The server finds
/// every class of this kind:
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
/// Codes are formed by <see cref="Codes"/>, so that other corners can name a row without looking it up. Order among the classes
/// doesn't matter: nobody reads tables while they are filled (<see cref="Conclude"/> may). Periods are <see cref="Days"/>, reckoned
/// from <see cref="Tables.Week"/>, so that the world changes once a week and is downloaded no more often. From week to week
/// only dates differ: every week has the same pictures, so that its turn paints nothing.
/// </summary>
public interface IContent
{
    void Fill(Tables tables);

    /// <summary>Called once all have filled their tables, for rows that follow from those of others.</summary>
    void Conclude(Tables tables) { }
}
