using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player write a line of text. Removes characters that can't be displayed everywhere while they are typed.</summary>
public sealed class InputDialogPresenter : BaseDialogPresenter<InputDialogView>
{
    [Inject]
    readonly InputDialogModel _model;

    public InputDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable.Do(_ => InputFieldEndEdit(_view.Text)), ButtonMode.DECIDE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.InputCharacter, _model.InputLimit);
        InputFieldChangeValue(_model.InputCharacter);
        _view.InputFieldChangeObservable.Subscribe(InputFieldChangeValue).AddTo(this);
        _view.InputFieldEndEditObservable.Subscribe(InputFieldEndEdit).AddTo(this);
    }

    void InputFieldChangeValue(string text)
    {
        var clean = text.RemoveNotDisplayableString();
        _view.ChangeText(clean);
        // An empty text deletes the old one. Spaces alone are a mistake.
        _view.SetDecideButtonInteractable(!clean.IsOnlyWhiteSpace());
    }

    void InputFieldEndEdit(string text) => _model.InputCharacter = text;
}
