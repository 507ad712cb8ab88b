/*
 * Creates one row per ranking kind and opens the ranking whose button is pressed.
 * InitializeBeforeGetMiniGame makes the rows with dashes, and InitializeAfterGetMiniGame fills in
 * the ranks and subscribes to the buttons; the order matters, as both the ranks and the
 * subscription need the rows. A click picks the code and day for its kind, loads the ranking and
 * then shows the dialog.
 */
using System.Globalization;
using Tarvo.Model;
using Tarvo.Model.MiniGameTop;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter.MiniGameTop;

/// <summary>Shows the player's ranks today and in the season, each with a button for its ranking.</summary>
public sealed class ScoreBoardPresenter : BasePresenter
{
    /// <summary>
    /// The order here is the order of the rows.
    /// </summary>
    static readonly Kind[] _targetRankingKinds = [Kind.MiniGameThreeDaily, Kind.MiniGameThree];

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly ContentsRankingDialogModel _rankingDialogModel;

    readonly View.MiniGameTop.ScoreBoardView _view = new();
    IReadOnlyList<View.MiniGameTop.RankingContentView> _rows = [];

    public ScoreBoardPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Merges the rows that exist when it is read, so before they are created it yields no clicks.
    /// </summary>
    public Observable<Kind> RankingButtonObservable => _rows.Select(static row => row.RankingButtonObservable).Merge();

    public void InitializeBeforeGetMiniGame()
    {
        _rows = _view.CreateContent(_targetRankingKinds.Length);
        ShowRanks(static _ => 0);
    }

    public void InitializeAfterGetMiniGame()
    {
        ShowRanks(GetRank);
        RankingButtonObservable.Subscribe(kind => OnClickRankingButton(kind).Forget()).AddTo(this);
    }

    /// <summary>
    /// Missing data and other kinds give 0, which the row shows as a dash.
    /// </summary>
    public int GetRank(Kind rankingKind) =>
        rankingKind switch
        {
            Kind.MiniGameThreeDaily => _model.MiniGameModel.MiniGameDto?.Rank,
            Kind.MiniGameThree => _model.MiniGameModel.MiniGameDto?.TotalRank,
            _ => null,
        } ?? 0;

    void ShowRanks(Func<Kind, int> rankOf)
    {
        // The line separates rows, so the last has none: with two rows, index 0 gets it and index
        // 1 doesn't.
        foreach (var (index, kind) in _targetRankingKinds.Index())
            _rows[index].Initialize(kind, rankOf(kind), showBorderLine: index < _rows.Count - 1);
    }

    async Task OnClickRankingButton(Kind kind)
    {
        var today = GameDay.Of(ServerTime.Now).ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        // The daily ranking needs the game day as well as its code; the season's goes with an
        // empty day.
        var (code, dateCode) =
            kind == Kind.MiniGameThreeDaily ? (_model.MiniGameDailyRankingCode, today) : (_model.MiniGameTotalRankingCode, "");
        // The code is empty when the season's data names no ranking; no dialog opens then.
        if (code.Length == 0)
        {
            Log.Error($"{kind} に一致する ContentsRankingMaster がありません");
            return;
        }

        await _rankingDialogModel.GetRankingDTOs(code, kind, dateCode);
        ShowModelDialog(_rankingDialogModel);
    }
}
