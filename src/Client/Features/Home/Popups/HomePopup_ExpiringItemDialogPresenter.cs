/*
 * Connects the list of expiring items to its dialog. Initialize sizes the list, fills it with row
 * presenters, registers the rows' names with the scroll text controller, and hands over the items
 * last.
 */
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Lists the items that expire soon.</summary>
public sealed class HomePopup_ExpiringItemDialogPresenter : BaseDialogPresenter<HomePopup_ExpiringItemDialogView, HomePopupDialogData>
{
    readonly ScrollTextController _scrollTextController = new();

    public HomePopup_ExpiringItemDialogPresenter() => AnswerOn(_view.With(_scrollTextController).CloseObservable, ButtonMode.CLOSE);

    protected override void Initialize(HomePopupDialogData data)
    {
        var (items, list, names) = (data.HomePopupDTO.Items, _view.InfiniteScroll, new List<ScrollText>());
        _view.MakeRoom(items.Count);
        list.Fill(ObjectTemplate.Of<HomePopup_ExpiringItemDialogChildPresenter>(), cell =>
            names.Add(cell.Get<HomePopup_ExpiringItemDialogChildView>()!.ScrollText)
        );
        // Has to follow Fill, whose callback collects the names of the cells.
        _scrollTextController.InitializeScrollText(names);
        list.UpdateItemData(items);
    }
}
