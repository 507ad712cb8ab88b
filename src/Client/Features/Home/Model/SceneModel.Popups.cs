/*
 * Collects what the home screen announces and hands it out one pop-up at a time. SetHomePopupData,
 * called by Take when the server's data arrives, fills the lists, passes them through the view
 * model and sorts them. FirstHomePopup only looks at a list, so RemoveHomePopup must follow, or
 * the same pop-up comes again.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model.Home;

/// <summary>The pop-ups on arrival, in two lists: before and after the panel missions.</summary>
partial class SceneModel
{
    [Inject]
    readonly SubscriptionMasterModel _subscriptionMasterModel;

    [Inject]
    readonly BattlePassMasterModel _battlePassMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly HomePopupViewModel _homePopupViewModel;

    List<HomePopupDTO> _homePopups = [];
    List<HomePopupDTO> _afterShowHomePopups = [];

    public IReadOnlyList<HomePopupDTO> HomePopups => _homePopups;
    public IReadOnlyList<HomePopupDTO> AfterShowHomePopups => _afterShowHomePopups;
    public bool IsExistHomePopup => _homePopups.Count > 0;
    public bool IsExistAfterShowHomePopup => _afterShowHomePopups.Count > 0;

    public HomePopupDTO? FirstHomePopup(bool isAfter) => (isAfter ? _afterShowHomePopups : _homePopups).FirstOrDefault();

    /// <summary>
    /// Tries both lists, so the caller needn't know which one held the pop-up; a list without it
    /// stays as it is.
    /// </summary>
    public void RemoveHomePopup(HomePopupDTO popup)
    {
        _homePopups.Remove(popup);
        _afterShowHomePopups.Remove(popup);
    }

    /// <summary>News and warnings only appear on the first visit after a login, and ranking rewards on every visit.</summary>
    public void SetHomePopupData(EnterHomeDTO home)
    {
        var rankings = home.HomePopups.Where(IsRanking).ToList();
        if (IsTransitionFromTitle)
        {
            // Replaces what an earlier login left behind. On later visits this block is skipped,
            // so pop-ups that weren't removed are carried over, and new ranking rewards join them.
            _homePopups = [.. home.HomePopups.Where(static popup => !IsRanking(popup)), .. Warnings(home)];
            _afterShowHomePopups = [];
            IsTransitionFromTitle = false;
        }
        _afterShowHomePopups.AddRange(new PackingRankingReward().PackRankingReward(rankings, _contentsRankingMasterModel));
        _homePopups = _homePopupViewModel.ApplyHomePopups(_homePopups);
        _afterShowHomePopups = _homePopupViewModel.ApplyHomePopups(_afterShowHomePopups);
        SortHomePopup();
    }

    /// <summary>
    /// An iterator, so its checks only run when the spread in SetHomePopupData reads it. Read it
    /// once: the subscription check also rewrites its stored list.
    /// </summary>
    IEnumerable<HomePopupDTO> Warnings(EnterHomeDTO home)
    {
        if (
            new SubscriptionNearExpired(_subscriptionMasterModel).CheckHaveNearExpiredSubscriptions(home.Subscriptions) is { } subscriptions
        )
            yield return subscriptions;
        if (new ExpiringItem().CheckHaveExpiringItems(_itemModel.Items) is { } items)
            yield return items;
        foreach (var pass in new ExpiringBattlePass().CheckHaveExpiringBattlePass(_battlePassMasterModel.GetCurrentBattlePassMasters()))
            yield return pass;
    }

    public void SortHomePopup()
    {
        _homePopups = [.. Sorted(_homePopups)];
        // False sorts before true, so rankings go last. The sort is stable, which keeps the order
        // by kind and SortOrder within both groups.
        _afterShowHomePopups = [.. Sorted(_afterShowHomePopups).OrderBy(IsRanking)];

        static IEnumerable<HomePopupDTO> Sorted(List<HomePopupDTO> popups) =>
            popups.OrderBy(static popup => popup.PopupKind).ThenBy(static popup => popup.SortOrder);
    }

    static bool IsRanking(HomePopupDTO popup) => popup.PopupKind == HomePopupDTO.PopupKindEnum.RankingReward;
}
