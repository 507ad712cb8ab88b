using Mirel.Engine;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using R3;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A message under which the menu can be opened; the message stays.</summary>
public sealed class SimpleMessageDialogWithMenuButtonPresenter : SimpleMessageDialogPresenter
{
    readonly SimpleMessageDialogWithMenuButtonView _view;
    DialogManager _dialogManager;

    public SimpleMessageDialogWithMenuButtonPresenter()
        : this(new SimpleMessageDialogWithMenuButtonView()) { }

    SimpleMessageDialogWithMenuButtonPresenter(SimpleMessageDialogWithMenuButtonView view)
        : base(view) => _view = view;

    /// <summary>The menu; put in by the menu's own feature.</summary>
    public static Func<DialogModel>? MenuDialogModel { get; set; }

    [Inject]
    public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

    public override void Initialize(DialogData? dialogData)
    {
        base.Initialize(dialogData);
        _view.MenuButtonObservable.Subscribe(_ => ShowMenu().Forget()).AddTo(this);
    }

    async Task ShowMenu()
    {
        if (MenuDialogModel?.Invoke() is not { } menu)
            return;
        var (dialog, _) = await _dialogManager.Show(menu);
        _dialogManager.Hide(dialog);
    }
}
