using Tarvo.Model;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>Shows the player's result over the whole period, with dashes if there is no rank.</summary>
public sealed class MyRankingOverallPresenter : BasePresenter
{
    [Inject]
    readonly RankingLookups _lookups;

    readonly MyRankingOverallView _view;

    public MyRankingOverallPresenter(MyRankingOverallView view) => (_view = view).Object.Add(this);

    public void Initialize(DairyRankingDTO? rankingDTO, Kind kind, string referenceCode)
    {
        _view.Initialize(kind);
        if (rankingDTO is { Rank: >= 1 })
            _view.SetPlayerData(rankingDTO, kind, _lookups.MaxLevel(kind, referenceCode));
    }
}
