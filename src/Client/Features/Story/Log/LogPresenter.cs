/*
 * Connects the log's view to the scene model, which announces both opening and closing.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Opens and closes the log.</summary>
public sealed class LogPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly LogView _view = new();

    public LogPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.onClickLogButton.Subscribe(_ => _view.Show(_model.StorySceneLogMasters)).AddTo(this);
        _model.onCloseLog.Subscribe(_ => _view.Hide()).AddTo(this);
        // The button only tells the model; the view hides when onCloseLog comes back.
        _view.OnClickCloseButton.Subscribe(_ => _model.CloseLog()).AddTo(this);
    }
}
