/*
 * Opens the menu or the account linkage from the buttons in the title's corner. It creates its own
 * view and joins that view's object, so both are enabled and disabled together.
 */
using Tarvo.Model;
using Tarvo.Model.Title;
using Tarvo.Shared;
using Tarvo.View.Title;

namespace Tarvo.Presenter.Title;

public sealed class OptionButtonPresenter : BasePresenter
{
    [Inject]
    readonly MenuDialogModel _titleMenuDialogModel;

    [Inject]
    readonly DataLinkageModel _dataLinkageModel;

    readonly OptionButtonView _titleOptionButtonView = new();

    public OptionButtonPresenter() => _titleOptionButtonView.Object.Add(this);

    /// <summary>
    /// Subscribes anew on each enabling. WhileEnabled ends the subscriptions on disabling, so a
    /// click never opens two dialogs after the view has been off and on.
    /// </summary>
    protected override void OnEnabled()
    {
        _titleOptionButtonView.MenuButtonObservable.Subscribe(_ => ShowModelDialog(_titleMenuDialogModel)).WhileEnabled(this);
        _titleOptionButtonView
            .InheritingButtonObservable.Subscribe(_ => ShowSimpleDialog(TitleMessages.Inherit, OpenAccountPage).Forget())
            .WhileEnabled(this);
    }

    /// <summary>
    /// Gets the address only once the player has accepted the message.
    /// </summary>
    void OpenAccountPage() =>
        ShowDialog(new LinkageModalDialogData { Url = _dataLinkageModel.GetUserFederationURI() }, SharedDialogs.AccountLinkage);
}
