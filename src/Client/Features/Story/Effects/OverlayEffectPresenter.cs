/*
 * Listens to the story's current line and starts a white or red flash for each matching screen
 * command. The view runs the flash by itself; nothing here waits for it, so the story isn't held
 * up. The view is also hidden and shown with the story's UI.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Flashes the screen when a line asks for it.</summary>
public sealed class OverlayEffectPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly OverlayEffectView _view = new();

    public OverlayEffectPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _view.Initialize();
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.OnIsUiOnChanged).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        // A null row, or one without effects, leaves the loop empty.
        foreach (var effect in row?.StorySceneEffectMasters ?? [])
        {
            if (effect is not { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.Flash })
                continue;
            // Command times are in milliseconds: 300 becomes 0.3 seconds.
            var seconds = effect.CommandTime / 1000f;
            if (effect.CommandValueE == CommandValueEnum.White)
                _view.FlashWhite(seconds).Forget();
            else if (effect.CommandValueE == CommandValueEnum.Red)
                _view.FlashRed(seconds).Forget();
        }
    }
}
