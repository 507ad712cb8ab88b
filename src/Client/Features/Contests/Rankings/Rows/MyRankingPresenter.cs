/*
 * Fills the player's own row from their profile and, if they have one, their ranking entry.
 * Initialize first resets the view to dashes and then overwrites them for a ranked player, so it
 * can be called again for another kind of ranking. SetPlayerData is the step that a subclass
 * replaces to show more.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>The player's own row. Without a rank, it has the name and dashes.</summary>
public class MyRankingPresenter : BasePresenter
{
    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    readonly MyRankingView _view;

    public MyRankingPresenter(MyRankingView view) => (_view = view).Object.Add(this);

    [Inject]
    protected RankingLookups Lookups { get; private set; }

    protected override void OnStarted() => _view.CollectorRankIcon.Initialize();

    public void Initialize(RankingDTO? rankingDTO, Kind kind, string referenceCode)
    {
        var profile = _profileModel.Profile;
        _view.Initialize(profile, kind);
        _view.PlayerIcon.Initialize(profile);
        _view.TitleItem.SetDataByMaster(profile.TitleCode.Length > 0 ? _playerMasterModel.GetTitleMaster(profile.TitleCode) : null);
        _view.EmblemIcon.Initialize(profile.EmblemCode);
        // No entry, or a rank of 0, leaves the dashes that the view's Initialize has set above, so
        // this has to come after it.
        if (rankingDTO is { Rank: >= 1 })
            SetPlayerData(rankingDTO, kind, Lookups.MaxLevel(kind, referenceCode));
    }

    protected virtual void SetPlayerData(RankingDTO rankingDTO, Kind kind, int maxLevel) => _view.SetPlayerData(rankingDTO, kind, maxLevel);
}
