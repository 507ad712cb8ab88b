/*
 * Shows one page of links in a panel, with a close button and, if there are several pages, arrows
 * around a page counter. Initialize sets the page limit, height and title, and CreateListItems
 * supplies the rows; UpdatePageCount and UpdateItemData then run for each page. Initialize has to
 * come before UpdatePageCount, which relies on its page limit. The view only reports clicks and
 * leaves the choice of page to its caller.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class LinkEffectListDialogView : DialogView
{
    const float MostHeight = 970;
    const float ListTop = 74;
    const float ListBottom = 180;
    const float Gap = 24;

    readonly Panel _panel = Ui.Panel("");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, Act.Secondary, 84);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, Act.Secondary, 84);
    readonly Label _pageCountText = Ui.Text(Type.Heading);
    readonly HorizontalGroup _pageCountParent = Ui.Row();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    int _maxPage;

    public LinkEffectListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _leftButton.SeTypeValue = _rightButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        // The list stretches with the panel, so the height set in Initialize resizes it too.
        _infiniteScroll.InTray(ends: 10).Place.Stretch(60, ListBottom, 72, ListTop);
        _pageCountParent.Put(_leftButton.Named("Back"), _pageCountText.Sized(150, 60), _rightButton.Named("Next"));
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        _pageCountParent.Place.Pin(1, 0).At(-60, 54).Sized(356, 84);
        Body(_panel.Put(_infiniteScroll, _closeButton, _pageCountParent).Sized(LinkEffectSimpleListItemView.Width + 132, MostHeight));
    }

    public Observable<Unit> LeftButtonObservable => _leftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _rightButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <param name="count">The number of all links, which limits the dialog's height.</param>
    public void Initialize(SealDTO? seal, int maxPage, int count)
    {
        _maxPage = maxPage;
        // Counts all links rather than those of one page, and at least one, so that an empty list
        // keeps the height of a row: 1 × (136 + 24) + 28 = 188.
        var listHeight = Math.Max(1, count) * (LinkEffectSimpleListItemView.Height + Gap) + 28;
        // One link gives 74 + 188 + 180 = 442 and four give 922; five would need 1082 and are cut
        // to 970, where the list scrolls.
        _panel.Place.Size = new(_panel.Place.Size.X, Math.Min(MostHeight, ListTop + listHeight + ListBottom));
        _pageCountParent.Object.Active = maxPage > 1;
        // Without a seal, the title is the general one for all links.
        _panel.Title = seal?.SealMaster is { } master ? $"[{master.SecondName}]{master.Name}のリンク効果一覧" : "リンク効果一覧";
    }

    public void CreateListItems(Action<LinkEffectSimpleListItemPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<LinkEffectSimpleListItemPresenter>(), item =>
            setUp(item.Get<LinkEffectSimpleListItemPresenter>()!)
        );

    /// <param name="pageCount">From 1.</param>
    public void UpdatePageCount(int pageCount)
    {
        // The arrows are limited to match: on page 1 of 3 only the next button works, on page 3
        // only the back button, so clicks can't leave the range.
        _pageCountText.Text = $"{pageCount}/{_maxPage}";
        (_leftButton.Interactable, _rightButton.Interactable) = (pageCount > 1, pageCount < _maxPage);
    }

    public void UpdateItemData(IReadOnlyList<LinkEffectSimpleListItemView.ViewData> items) => _infiniteScroll.UpdateItemData(items);
}
