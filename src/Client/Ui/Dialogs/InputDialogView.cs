/*
 * Shows a text field with its length limit and passes edits and button presses on as observables.
 * Initialize sets the limit and the first text, and ChangeText can replace the text later. Since
 * ChangeText doesn't notify, a subscriber to the changes can correct the text from inside its own
 * handler.
 */
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A text field, and how long the text may be.</summary>
public sealed class InputDialogView : DialogView
{
    /// <summary>Enough for the longest text, a comment of thirty characters.</summary>
    const float Width = 1200;

    readonly RichTextInputFieldWrapper _inputField = Ui.Field("ここに書いてね", 8);
    readonly Label _limitText = Ui.Text(Type.Small);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("決定");

    public InputDialogView()
    {
        FirstField = _inputField;
        Body(
            Ui.Dialog(
                "入力",
                Width,
                _inputField.Submits(_decideButton).Sized(Width - 112, 76),
                _limitText,
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;

    /// <summary>Also sent when Escape undoes an edit.</summary>
    public Observable<string> InputFieldChangeObservable => _inputField.Changed;
    public Observable<string> InputFieldEndEditObservable => _inputField.EndEdit;

    /// <summary>
    /// Read by the presenter when the decide button is pressed, so that the model has the current
    /// text before the dialog answers.
    /// </summary>
    public string Text => _inputField.Text;

    /// <summary>
    /// The limit and the input rules are in place before the first text arrives. A limit of 30 is
    /// shown as "最大30文字まで".
    /// </summary>
    public void Initialize(string text, int limit)
    {
        _inputField.Limit = limit;
        _inputField.AllowSpaces();
        _inputField.KeepDisplayable();
        _limitText.Text = $"最大{limit}文字まで";
        ChangeText(text);
    }

    /// <summary>
    /// The presenter calls this while it handles a change. A notifying setter would send that
    /// change again and call the handler from within itself.
    /// </summary>
    public void ChangeText(string text) => _inputField.SetWithoutNotify(text);

    public void SetDecideButtonInteractable(bool active) => _decideButton.Interactable = active;
}
