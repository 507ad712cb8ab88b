/*
 * Lays out a panel along the bottom of the screen, with a horizontal list of backgrounds and two
 * buttons to its right. The presenter calls CreateItems to make the cells and connect them, and
 * then UpdateItemData to fill them.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>The backgrounds that the player has, side by side below the picture.</summary>
public sealed class BackgroundSettingView : BaseView
{
    static readonly ObjectTemplate _itemPrefab = ObjectTemplate.Of<HomeBGItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24, horizontal: true);
    readonly CustomButton _cancelButton = Ui.Quiet("戻る", Sign.Back);
    readonly CustomButton _decideButton = Ui.Primary("決定", Sign.Check);

    public BackgroundSettingView()
    {
        Place.Stretch();
        var panel = Ui.Panel();
        (panel.Place.AnchorMin, panel.Place.AnchorMax, panel.Place.Pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (panel.Place.SizeDelta, panel.Place.AnchoredPosition) = (new(-64, 268), new(0, 32));
        // The right margin of 408 keeps the list clear of the buttons, which reach 330 + 36 = 366
        // in from the edge.
        _infiniteScroll.Place.Stretch(32, 24, 408, 24);
        // Of the panel's height of 268, the buttons take 80 + 100 and their margins 2 * 32, which
        // leaves 24 between them.
        _cancelButton.Place.Pin(1, 1).At(-36, -32).Sized(330, 80);
        _decideButton.Place.Pin(1, 0).At(-36, 32).Sized(330, 100);
        this.Put(panel.Put(_infiniteScroll, _cancelButton, _decideButton));
    }

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    /// <summary>Replaces all cells.</summary>
    public void CreateItems(Action<HomeBGItemPresenter> setUp)
    {
        // The list stretches with the panel, so the layout has to run before the list is set up
        // and filled with cells.
        Stage.Arrange(Object);
        _infiniteScroll.Initialize();
        _infiniteScroll.Fill(_itemPrefab, item => setUp(item.Get<HomeBGItemPresenter>()!));
    }

    public void UpdateItemData(IReadOnlyList<HomeBackgroundDTO> backgrounds) => _infiniteScroll.UpdateItemData(backgrounds);
}
