using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A screen of its own: seals on the left, the deck on the right.</summary>
public sealed class DeckEditDialogView : DialogView
{
    readonly CustomButton _linkEffectListButton = Ui.Secondary("リンク効果一覧", Sign.Party, 26);

    readonly CustomToggle _displayConfirmToggle = Ui.Switch();

    public DeckEditDialogView()
    {
        var list = new EditSealListPresenter();
        var preview = new DeckPreviewView();
        preview.Object.Add(new DeckPreviewPresenter(list));
        SealDetail.Object.Add(new SealDetailPresenter(SealDetail, list));
        var desk = Ui.Desk();
        desk.TakesHits = true;
        Body(
            Ui.Layer(
                "DeckEdit",
                desk,
                Title,
                Ui.Row(Ui.Text(Type.OnPicture, "えらぶ前に くわしく見る"), _displayConfirmToggle)
                    .Aligned(LayoutAlign.MiddleRight)
                    .OnScreen(1100, 36, 468, 64, LayoutAlign.UpperRight),
                _linkEffectListButton.OnScreen(1600, 36, 288, 64, LayoutAlign.UpperRight),
                list.OnScreen(32, 144, EditSealListView.Width, EditSealListView.Height, LayoutAlign.MiddleCenter),
                preview.OnScreen(1124, 144, DeckPreviewView.Width, DeckPreviewView.Height, LayoutAlign.MiddleCenter),
                SealDetail.OnScreen(
                    1124,
                    1048 - SealDetailView.Height,
                    DeckPreviewView.Width,
                    SealDetailView.Height,
                    LayoutAlign.MiddleCenter
                )
            )
        );
    }

    public DialogTitlePresenter Title { get; } = new();
    public Observable<Unit> LinkEffectListButtonObservable => _linkEffectListButton.Clicked;
    public Observable<bool> DisplayConfirmObservable => _displayConfirmToggle.Changed;
    public SealDetailView SealDetail { get; } = new();

    public void UpdateShowConfirm(bool isOn) => _displayConfirmToggle.SetWithoutNotify(isOn);
}
