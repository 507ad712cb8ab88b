using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The stories around the login bonus. Which of them play is decided when the table is loaded. If one becomes due or is seen later, that
/// counts from the next load.
/// </summary>
public sealed class LoginMovieMasterModel : MasterModel
{
    readonly MasterTable<LoginMovieMaster> _masters;

    [Shared]
    readonly ISeenLoginMovies _loginMovieReadModel;

    ILookup<LoginMovieMaster.KIND, LoginMovieMaster> _masterByKindDic = Array.Empty<LoginMovieMaster>().ToLookup(row => row.Kind);

    public LoginMovieMasterModel()
    {
        _masters = Table<LoginMovieMaster>();
        _masters.Then(Filter);
    }

    public IReadOnlyList<LoginMovieMaster> Masters => _masters.Rows;

    /// <summary>The movies that were current and unseen when the table was loaded. None once they are postponed.</summary>
    public IReadOnlyList<LoginMovieMaster> FilteredMasters { get; private set; } = [];

    public IReadOnlyList<LoginMovieMaster> GetMasterByKind(LoginMovieMaster.KIND kind) => [.. _masterByKindDic[kind]];

    /// <summary>Leaves all movies for the next login, which loads the table again.</summary>
    public void Postpone() => Take([]);

    void Filter(IReadOnlyList<LoginMovieMaster> rows)
    {
        var now = ServerTime.Now;
        Take([.. rows.Where(row => row.BeginningAt <= now && now <= row.EndAt && !_loginMovieReadModel.Contains(row.Code))]);
    }

    void Take(IReadOnlyList<LoginMovieMaster> movies) => (FilteredMasters, _masterByKindDic) = (movies, movies.ToLookup(row => row.Kind));
}
