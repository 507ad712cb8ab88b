/*
 * Keeps the typed name displayable, stores it in TutorialStateModel, and lets the player go on
 * only with a name that isn't empty. Initialize connects the view's streams to the handlers: edits
 * pass through OnChangeName to Record, while the decide button, a tap outside and "back" end in
 * OnClickDecide. What follows is left to the callbacks in the dialog's data.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks a new player for their name. The tutorial closes it after the player has confirmed the name.</summary>
public sealed class TutorialNameEditDialogPresenter : BaseDialogPresenter
{
    readonly TutorialNameEditDialogView _view;

    [Inject]
    readonly TutorialStateModel _tutorialStateModel;

    TutorialNameEditDialogData _data = new();
    /// <summary>
    /// The last recorded name, or null until an edit or a decision records one.
    /// </summary>
    string? _name;

    public TutorialNameEditDialogPresenter()
        : this(new TutorialNameEditDialogView()) { }

    TutorialNameEditDialogPresenter(TutorialNameEditDialogView view)
        : base(view)
    {
        _view = view;
        // A name is required, so "back" confirms it too.
        view.CloseRequested = OnClickDecide;
    }

    public override void Initialize(DialogData? data)
    {
        _data = (TutorialNameEditDialogData)data!;
        _view.CoverButtonObservable.Subscribe(_ => OnClickCoverButton().Forget()).AddTo(this);
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecide()).AddTo(this);
        _view.CloseObservable.Subscribe(_ => OnClickDecide()).AddTo(this);
        _view.NameChangeObservable.Skip(1).Subscribe(OnChangeName).AddTo(this);
        _view.NameEndEditObservable.Subscribe(OnEndEdit).AddTo(this);
        _view.TouchScreenKeyboardActiveStatusObservable.Subscribe(_ => _data.OnEndEditAction?.Invoke()).AddTo(this);
    }

    void OnChangeName(string name)
    {
        // After Record has corrected the field, the per-frame watch reports the corrected text
        // too. It equals _name by then and stops here.
        if (name != _name)
            Record(name);
    }

    void Record(string name)
    {
        _name = name.RemoveNotDisplayableString();
        if (_name != name)
            _view.ChangeText(_name);
        _tutorialStateModel.PlayerName = _name;
    }

    void OnEndEdit(string name)
    {
        // The final text is recorded before the callback runs, since the per-frame watch may not
        // have seen it yet.
        OnChangeName(name);
        _data.OnEndEditAction?.Invoke();
    }

    async Task OnClickCoverButton()
    {
        _data.OnEditingAction?.Invoke();
        await Wait.NextFrame(Gone);
        _view.SelectInputField();
    }

    void OnClickDecide()
    {
        // Nothing has been recorded without an edit, so the field's own text is taken.
        if (_name is null)
            Record(_view.GetPlayerName());
        if (string.IsNullOrEmpty(_name))
        {
            _data.OnNameErrorAction?.Invoke();
            _view.SelectInputField();
        }
        else
            _data.OnDecideAction?.Invoke(() => Answer(ButtonMode.DECIDE));
    }
}
