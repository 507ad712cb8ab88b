using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player write a line. What can't be shown on every device is left out while it is typed.</summary>
public sealed class InputDialogPresenter : BaseDialogPresenter<InputDialogView>
{
    [Inject]
    readonly InputDialogModel _model;

    public InputDialogPresenter() => AnswerOn(_view.CancelObservable, ButtonMode.CANCEL);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.InputCharacter, _model.InputLimit);
        _view.TextObservable.Subscribe(OnChange).AddTo(this);
        _view.DecideObservable.Subscribe(_ => OnDecide()).AddTo(this);
    }

    void OnChange(string text)
    {
        var clean = text.RemoveNotDisplayableString();
        if (clean != text)
            _view.ChangeText(clean);
        // Nothing at all takes a text away; blanks alone are a slip.
        _view.SetCanDecide(clean.Length == 0 || !string.IsNullOrWhiteSpace(clean));
    }

    void OnDecide()
    {
        _model.InputCharacter = _view.Text.RemoveNotDisplayableString();
        Answer(ButtonMode.DECIDE);
    }
}
