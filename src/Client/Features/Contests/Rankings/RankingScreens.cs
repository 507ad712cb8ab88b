/*
 * Registers a template for each of the four ranking dialogs under its key in SharedDialogs, so
 * that callers such as the ranking rows can open one without naming its presenter.
 */
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class RankingScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.ContentsRanking, ObjectTemplate.Of<RankingDialogPresenter>());
        catalog.Dialog(SharedDialogs.ContentsRankingBorder, ObjectTemplate.Of<RankingBorderDialogPresenter>());
        catalog.Dialog(SharedDialogs.RankingCalendar, ObjectTemplate.Of<RankingCalendarDialogPresenter>());
        catalog.Dialog(SharedDialogs.RankingParty, ObjectTemplate.Of<ContentsRankingPartyDialogPresenter>());
    }
}
