/*
 * Opens the question when the model reports a click on skip, and answers with the model's
 * DecideSkip or CancelSkip.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Asks before a story is skipped.</summary>
public sealed class SkipDialogPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly SkipDialogView _view = new();

    public SkipDialogPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.onClickSkipButton.Subscribe(_ => _view.Show().Forget()).AddTo(this);
        _model.onCancelSkip.Subscribe(_ => _view.Hide().Forget()).AddTo(this);
        _view.OnClickDecideButton.Subscribe(_ => OnClickDecideButton()).AddTo(this);
        // Only tells the model. Its onCancelSkip then hides the view, as it does after the back
        // key.
        _view.OnClickCancelButton.Merge(_view.OnClickCloseButton).Subscribe(_ => _model.CancelSkip()).AddTo(this);
    }

    void OnClickDecideButton()
    {
        _view.Hide().Forget();
        _model.DecideSkip();
    }
}
