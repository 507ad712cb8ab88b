/*
 * Lays the read lines over the story on a shaded sheet. Show replaces the list's contents on every
 * call and makes the sheet visible, while Hide only makes it transparent and deaf to clicks. The
 * close button merely reports its click, so whoever subscribes has to call Hide.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Scenario;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>Shows the lines read so far, over the story.</summary>
public sealed class LogView : BaseView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(8);
    readonly CanvasGroup _canvasGroup = new();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public LogView()
    {
        Place.Stretch();
        var shade = Ui.Shade();
        shade.Place.Stretch();
        var sheet = Ui.Panel("ログ").OnScreen(180, 90, 1560, 900, LayoutAlign.MiddleCenter);
        sheet.Put(_infiniteScroll.Spot(70, 70, 1420, 680), _closeButton.Spot(590, 776, 380, 92));
        this.With(_canvasGroup).Put(shade, sheet);
        Hide();
    }

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;

    /// <summary>Opens at the newest lines.</summary>
    public void Show(IReadOnlyList<StorySceneLogMaster> entries)
    {
        _infiniteScroll.Fill(LogContentPresenter.Template);
        _infiniteScroll.UpdateItemData(entries.Select(LogContentView.LineOf));
        SetVisible(true);
        // The list is arranged once it is visible and holds the new items, so that MovePos works
        // on the current layout.
        Stage.Arrange(_infiniteScroll.Object);
        _infiniteScroll.MovePos(0);
    }

    public void Hide() => SetVisible(false);

    void SetVisible(bool isShown) =>
        (_canvasGroup.Alpha, _canvasGroup.BlocksHits, _canvasGroup.Interactable) = (isShown ? 1 : 0, isShown, isShown);
}
