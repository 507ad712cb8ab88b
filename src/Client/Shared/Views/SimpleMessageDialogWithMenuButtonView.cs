using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A message with a button for the menu, which helps to solve the problem.</summary>
public sealed class SimpleMessageDialogWithMenuButtonView : SimpleMessageDialogView
{
    readonly CustomButton _menuButton = Ui.IconButton(Sign.Menu);

    public SimpleMessageDialogWithMenuButtonView()
    {
        _menuButton.Place.Pin(1, 1).At(-36, -36);
        _dialogRectTransform.Put(_menuButton.Named("Menu"));
    }

    public Observable<Unit> MenuButtonObservable => _menuButton.Clicked;
}
