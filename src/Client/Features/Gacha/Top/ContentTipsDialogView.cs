/*
 * Passes page numbers and pictures on to the paging controls inherited from the base dialog, and
 * exposes their clicks.
 */
namespace Tarvo.View;

/// <summary>The help pages for one feature.</summary>
public sealed class ContentTipsDialogView : PagedTipsDialogView
{
    int _maxPage;

    public Observable<Unit> CloseButtonObservable => _pages.CloseButton.Clicked;
    public Observable<Unit> LeftButtonObservable => _pages.LeftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _pages.NextObservable;

    /// <param name="maxPage">Index of the last page.</param>
    public void Initialize(int maxPage) => _maxPage = maxPage;

    public Task ShowImage(string assetName) => ShowPage(assetName);

    /// <summary>
    /// Both values count from 0, so index 0 with a last page of 4 reads "1 / 5". Initialize has to
    /// run first to set the total.
    /// </summary>
    public void SetPage(int currentIndex)
    {
        _pages.Number = $"{currentIndex + 1} / {_maxPage + 1}";
        _pages.SetArrows(currentIndex, _maxPage);
    }
}
