using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A screen of its own: seals on the left, the deck on the right.</summary>
public sealed class DeckEditDialogView : DialogView
{
    readonly CustomButton _linkEffectListButton = Ui.Secondary("つながり一覧", Sign.Party, 26);

    public DeckEditDialogView()
    {
        var list = new EditSealListPresenter();
        var preview = new DeckPreviewView();
        preview.Object.Add(new DeckPreviewPresenter(list));
        var desk = Ui.Desk();
        desk.TakesHits = true;
        Body(
            Ui.Layer(
                "DeckEdit",
                desk,
                Title,
                _linkEffectListButton.OnScreen(1600, 36, 288, 64, LayoutAlign.UpperRight),
                list.OnScreen(32, 144, EditSealListView.Width, EditSealListView.Height, LayoutAlign.MiddleCenter),
                preview.OnScreen(1124, 144, DeckPreviewView.Width, DeckPreviewView.Height, LayoutAlign.MiddleCenter)
            )
        );
    }

    public DialogTitlePresenter Title { get; } = new();
    public Observable<Unit> LinkEffectListButtonObservable => _linkEffectListButton.Clicked;
}
