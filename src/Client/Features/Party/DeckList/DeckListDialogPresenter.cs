using Mirel.MVRP.Data;
using R3;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The list of saved decks as a dialog of its own, for the screens about seals.</summary>
public sealed class DeckListDialogPresenter : BaseDialogPresenter
{
    sealed class DeckListDialogView : DialogView
    {
        readonly CustomButton _closeButton = Ui.Quiet("とじる");

        public DeckListDialogView()
        {
            _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
            var (list, buttons) = (new DeckListPresenter(), Ui.Buttons(_closeButton));
            list.Place.Stretch(48, 176, 44, 56);
            buttons.Place.Pin(.5f, 0).At(0, 40);
            Body(Ui.Panel("シールデッキ一覧", list, buttons).Sized(DeckListItemView.Width + 112, 960));
        }

        public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    }

    public DeckListDialogPresenter()
        : this(new DeckListDialogView()) { }

    DeckListDialogPresenter(DeckListDialogView view)
        : base(view) => AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) { }
}
