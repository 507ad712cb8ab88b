using System.Globalization;
using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Lets the player choose how the story goes on.</summary>
public sealed class SelectionPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    readonly SelectionView _view = new();
    IDisposable? _disposable;

    public SelectionPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _view.Initialize();
        _model.onSelectionStorySceneMasterChanged.Subscribe(onStorySceneMasterChanged).AddTo(this);
        _model.onSelectionDecided.Subscribe(_ => EndSelection()).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.OnChangeUIOnState).AddTo(this);
    }

    void onStorySceneMasterChanged(StorySceneMaster? options)
    {
        EndSelection();
        if (options is null)
            return;
        _view.ShowSelection(options.MessageWithPlayerName(_playerDataModel.Player.Name).Split('\n'));
        _disposable = _view.onSelectionChange.Subscribe(onSelectionChange);
    }

    void onSelectionChange(string name)
    {
        var parts = name.Split('_');
        _model.DecideSelection(int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture));
    }

    void EndSelection()
    {
        _disposable?.Dispose();
        _disposable = null;
        _view.HideSelection();
    }

    protected override void OnDestroyed() => _disposable?.Dispose();
}
