/*
 * Fills its parent and sets three square buttons in a row at the upper right. The eye and the chat
 * button pass their clicks on as observables, while the menu button is a presenter of its own and
 * needs no wiring here.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>The buttons for the menu, the chat and the picture alone, in the upper right corner.</summary>
public sealed class HeaderMenuView : BaseView
{
    /// <summary>
    /// The left edges are 88 apart, so a size of 68 leaves gaps of 20.
    /// </summary>
    const float Size = 68;

    readonly CustomButton _uiInactiveButton = Ui.IconButton(Sign.Eye, Act.Secondary, Size);
    readonly CustomButton _chatButton = Ui.IconButton(Sign.Chat, Act.Secondary, Size);

    public HeaderMenuView()
    {
        Place.Stretch();
        this.Put(
            _uiInactiveButton.Named("PictureAlone").OnScreen(1644, 32, Size, Size, LayoutAlign.UpperRight),
            _chatButton.Named("Chat").OnScreen(1732, 32, Size, Size, LayoutAlign.UpperRight),
            new MenuButtonPresenter().Named("Menu").OnScreen(1820, 32, Size, Size, LayoutAlign.UpperRight)
        );
    }

    public Observable<Unit> ChatButtonObservable => _chatButton.Clicked;
    public Observable<Unit> UIInactiveButtonObservable => _uiInactiveButton.Clicked;
}
