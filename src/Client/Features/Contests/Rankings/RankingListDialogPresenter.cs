using Tarvo.Model;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>What the dialogs with a list of ranked players share.</summary>
public abstract class RankingListDialogPresenter<TView> : BaseDialogPresenter<TView>
    where TView : RankingListDialogView
{
    [Inject]
    readonly RankingLookups _lookups;

    protected RankingListDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    /// <summary>Waits for what a tab shows. If it doesn't come, another tap on the tab asks again.</summary>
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

    /// <summary>Builds the list anew.</summary>
    /// <param name="referenceCode">The tower, where one is ranked.</param>
    /// <param name="first">The row at which the view begins.</param>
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
