/*
 * Passes each new row's background name and screen shakes to one view, and ends a running shake
 * when the UI is switched on or off.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Shows the background that a line names, or keeps the last one.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_ => _view.OnIsUiOnChanged()).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        if (row is null)
            return;
        // Not awaited, so a shake below starts without waiting for the picture to load.
        _view.SetBG(row.BgAssetName).Forget();
        // CommandTime is in milliseconds: 500 shakes for half a second.
        foreach (var effect in row.StorySceneEffectMasters ?? [])
            if (effect is { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.Shake })
                _view.Shake(effect.CommandTime / 1000f);
    }
}
