/*
 * Remembers the story codes of login movies already played, so that Contains can tell whether one
 * is new.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The login movies that have played.</summary>
public sealed class LoginMovieReadModel : SavableModel<LoginMovieReadModel.Document>, ISeenLoginMovies
{
    public sealed class Document : Record
    {
        [JsonPropertyName("storyCodes")]
        public List<string> StoryCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public IReadOnlyList<string> StoryCodes => Stored.StoryCodes;

    public bool Contains(string code) => Stored.StoryCodes.Contains(code);

    /// <summary>
    /// Adds only unknown codes, in the given order: [b, a, b] added to [a] gives [a, b]. ToArray
    /// finishes the comparison before AddRange changes the list.
    /// </summary>
    public void Add(IEnumerable<string> codes) =>
        Change(stored => stored.StoryCodes.AddRange(codes.Distinct().Except(stored.StoryCodes).ToArray()));
}
