/*
 * Adds a menu button to the message. Its stream isn't among those that WaitButton merges, so a
 * press opens the menu without answering the message.
 */
using Mirel.MVRP.Data;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A message with a button that opens the title screen's menu. The message stays open.</summary>
public sealed class SimpleMessageDialogWithMenuButtonPresenter : SimpleMessageDialogPresenter
{
    readonly SimpleMessageDialogWithMenuButtonView _view;
    DialogManager _dialogManager;

    public SimpleMessageDialogWithMenuButtonPresenter()
        : this(new SimpleMessageDialogWithMenuButtonView()) { }

    /// <summary>
    /// Keeps the view under its own type, since the base field doesn't expose the menu button.
    /// </summary>
    SimpleMessageDialogWithMenuButtonPresenter(SimpleMessageDialogWithMenuButtonView view)
        : base(view) => _view = view;

    [Inject]
    public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

    public override void Initialize(DialogData? dialogData)
    {
        base.Initialize(dialogData);
        _view.MenuButtonObservable.Subscribe(_ => ShowMenu().Forget()).AddTo(this);
    }

    async Task ShowMenu()
    {
        // The menu's answer is dropped, but its dialog still has to be hidden here.
        var (dialog, _) = await _dialogManager.Show(null, SharedDialogs.TitleMenu);
        _dialogManager.Hide(dialog);
    }
}
