using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>The buttons in the title's corner: the menu, and the transfer of an account from another device.</summary>
public sealed class OptionButtonView : BaseView
{
    readonly CustomButton _menuButton = Ui.IconButton(Sign.Menu);
    readonly CustomButton _inheritingButton = Ui.Secondary("データ連携");

    public OptionButtonView()
    {
        Place.Stretch();
        this.Put(
            _inheritingButton.OnScreen(1548, 28, 236, 76, LayoutAlign.UpperRight),
            _menuButton.OnScreen(1812, 28, 76, 76, LayoutAlign.UpperRight)
        );
    }

    public Observable<Unit> MenuButtonObservable => _menuButton.Clicked;
    public Observable<Unit> InheritingButtonObservable => _inheritingButton.Clicked;
}
