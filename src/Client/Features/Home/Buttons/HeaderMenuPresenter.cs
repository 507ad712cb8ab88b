using Mirel.MVRP.View;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Opens the chat, and hides all buttons for players who want to see the picture alone.</summary>
public sealed class HeaderMenuPresenter : BasePresenter
{
    readonly HeaderMenuView _view = new();
    ViewComponent? _viewComponent;

    public HeaderMenuPresenter() => _view.Object.Add(this);

    public void SetUp(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnEnabled() => SetSubscribe();

    void SetSubscribe()
    {
        _view.ChatButtonObservable.Subscribe(_ => OnClickChatButton()).WhileEnabled(this);
        _view.UIInactiveButtonObservable.Subscribe(_ => OnClickUIInactiveButton()).WhileEnabled(this);
    }

    void OnClickChatButton() => ShowDialog(new(), SharedDialogs.Chat);

    void OnClickUIInactiveButton()
    {
        _viewComponent?.HideComponents().Forget();
        _viewComponent?.ShowComponent(UIActivePresenter.PartName).Forget();
        // The button that brings the others back is in the same place: a slow double click mustn't press it.
        Stage.Current.Input.RenewFront();
    }
}
