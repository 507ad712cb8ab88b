/*
 * Drives the animation of the dialog around the pages, which the presenter fills through Show,
 * SetPageNumber and UpdateButton.
 */
namespace Tarvo.View;

/// <summary>The tips of a screen or an event. It appears once its first page has loaded.</summary>
public class TipsDialogView : PagedTipsDialogView
{
    public Observable<Unit> onClick_CloseButton => _pages.CloseButton.Clicked;
    public Observable<Unit> onClick_LeftButton => _pages.LeftButton.Clicked;
    /// <summary>
    /// Also fires when the player clicks the page itself.
    /// </summary>
    public Observable<Unit> onClick_RightButton => _pages.NextObservable;

    protected override void OnEnabled()
    {
        InitAnimation();
        // SetArrows only ever turns this on, so it has to be reset here.
        _pages.CanClose = false;
    }

    public async Task Show(string assetName, string content = "")
    {
        await ShowPage(assetName, content);
        if (!IsGone)
            ShowAnimation();
    }

    public void SetPageNumber(int current, int max) => _pages.Number = $"{current} / {max}";

    public void UpdateButton(int currentIndex, int maxIndex) => _pages.SetArrows(currentIndex, maxIndex);
}
