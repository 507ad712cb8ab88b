using Tarvo.Model;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>The base of dialogs with a list of ranked players.</summary>
public abstract class RankingListDialogPresenter<TView> : BaseDialogPresenter<TView>
    where TView : RankingListDialogView
{
    [Inject]
    readonly RankingLookups _lookups;

    protected RankingListDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    /// <summary>Waits for a tab's data. If that fails, returns to the previous tab, so that the player can try again.</summary>
    protected async Task LoadTab(Task load)
    {
        var tab = _view.Tab;
        try
        {
            await load;
        }
        catch
        {
            if (!IsGone && _view.Tab == tab)
                _view.ReturnToTabOfList();
            throw;
        }
    }

    /// <summary>Rebuilds the list.</summary>
    /// <param name="referenceCode">The tower's code in a tower ranking.</param>
    /// <param name="first">The index of the row at which the list begins.</param>
    protected void CreateContentsRewardList(Kind kind, string referenceCode, IReadOnlyList<RankingDTO> rows, int first = 0)
    {
        _view.UpdateRanking(isShowRanking: rows.Count > 0, kind);
        if (rows.Count == 0)
            return;
        var maxLevel = _lookups.MaxLevel(kind, referenceCode);
        _view.CreateItems(cell => cell.Initialize(kind, maxLevel));
        _view.UpdateItems(rows, first);
    }
}
