/*
 * Creates the parts of the editor and connects them through their constructors. The list gets the
 * detail panel, to check whether it is open, and the preview gets the list, to pass on taps on
 * selected seals. So there must be one instance of each, created in this order.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.DeckEdit;
using Tarvo.View.DeckEdit;

namespace Tarvo.View;

/// <summary>A screen of its own: seals on the left, the deck on the right.</summary>
public sealed class DeckEditDialogView : DialogView
{
    public DeckEditDialogView()
    {
        var detail = new SealDetailPresenter();
        var list = new EditSealListPresenter(detail);
        var desk = Ui.Desk();
        desk.TakesHits = true;
        // The columns share their edges: 144 + 904 and the detail panel's lower edge both give
        // 1048, and the header ends at 1100 + 788 = 1888, like the deck at 1124 + 764.
        Body(
            Ui.Layer(
                "DeckEdit",
                desk,
                Title,
                new HeaderPresenter().OnScreen(1100, 36, HeaderView.Width, HeaderView.Height, LayoutAlign.UpperRight),
                list.OnScreen(32, 144, EditSealListView.Width, EditSealListView.Height, LayoutAlign.MiddleCenter),
                new DeckPreviewPresenter(list).OnScreen(1124, 144, DeckPreviewView.Width, DeckPreviewView.Height, LayoutAlign.MiddleCenter),
                detail.OnScreen(1124, 1048 - SealDetailView.Height, DeckPreviewView.Width, SealDetailView.Height, LayoutAlign.MiddleCenter)
            )
        );
    }

    public DialogTitlePresenter Title { get; } = new();
}
