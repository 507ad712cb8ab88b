using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class InputDialogView : DialogView
{
    readonly RichTextInputFieldWrapper _inputField = Ui.Field("ここに 書いてね", 8);
    readonly Label _limitText = Ui.Text(Type.Small);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("決定");

    public InputDialogView() =>
        Body(
            Ui.Dialog("入力", 960, _inputField.Submits(_decideButton).Sized(720, 76), _limitText, Ui.Buttons(_cancelButton, _decideButton))
        );

    public Observable<Unit> DecideObservable => _decideButton.Clicked;
    public Observable<Unit> CancelObservable => _cancelButton.Clicked;

    /// <summary>Looked at once per frame; the text of now first.</summary>
    public Observable<string> TextObservable => Watch.Value(() => _inputField.Text);

    public string Text => _inputField.Text;

    public void Initialize(string text, int limit)
    {
        _inputField.Limit = limit;
        _inputField.AllowSpaces();
        _limitText.Text = $"最大{limit}文字まで";
        ChangeText(text);
        SetCanDecide(text.Length == 0 || !string.IsNullOrWhiteSpace(text));
    }

    public void ChangeText(string text) => _inputField.SetWithoutNotify(text);

    public void SetCanDecide(bool canDecide) => _decideButton.Interactable = canDecide;
}
