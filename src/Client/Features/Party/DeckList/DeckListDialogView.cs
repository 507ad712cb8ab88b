/*
 * Frames the deck list in a titled panel with a close button, for browsing only: it builds the
 * list with canApply false, so its rows hide the button that uses a deck.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class DeckListDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public DeckListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var (list, buttons) = (new DeckListPresenter(canApply: false), Ui.Buttons(_closeButton));
        list.Place.Stretch(48, 176, 44, 56);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(Ui.Panel("シールデッキ一覧", list, buttons).Sized(DeckListItemView.Width + 112, 960));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
}
