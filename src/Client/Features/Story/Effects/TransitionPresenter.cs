/*
 * Drives the black cover of a story and raises the barrier's _blocked flag while it moves. The
 * story starts covered; a TransitionIn command uncovers it and a TransitionOut covers it again.
 * FadeTo and TransitionTo lower the flag once the view has finished, but the fade at the end
 * leaves it raised.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Covers and uncovers the story, which waits meanwhile.</summary>
public sealed class TransitionPresenter : ScenarioBarrier
{
    const float EndSeconds = 0.2f;

    [Inject]
    readonly SceneModel _model;

    readonly TransitionView _view = new();

    public TransitionPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        // Closes the wipe's cover too, though it stays inactive until the first wipe. Only the
        // plain black image is visible at first.
        _view.SetTransitionThreshold(0);
        _view.SetBlackImageAlpha(1);
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onPreEndScenario.Subscribe(_ => OnPreEndScenario()).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        foreach (var effect in row?.StorySceneEffectMasters ?? [])
            if (effect is { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.TransitionIn or CommandKeyEnum.TransitionOut })
                FadeTo(effect).Forget();
    }

    async Task FadeTo(StorySceneEffectMaster effect)
    {
        _blocked = true;
        // This is the black image's alpha, so 0 uncovers. The view stands still for the first
        // half: a time of 1000 waits 0.5 seconds, then fades for 0.5.
        await _view.FadeTo(effect.CommandKey == CommandKeyEnum.TransitionIn ? 0 : 1, effect.CommandTime / 1000f);
        _blocked = false;
    }

    /// <summary>Wipes instead of fading. The command's value names the rule.</summary>
    public async Task TransitionTo(StorySceneEffectMaster effect)
    {
        _blocked = true;
        // The direction is reversed from FadeTo, as a threshold of 1 means uncovered.
        await _view.TransitionTo(effect.CommandValue, effect.CommandKey == CommandKeyEnum.TransitionIn ? 1 : 0, effect.CommandTime / 1000f);
        _blocked = false;
    }

    /// <summary>Fades to black and blocks all further steps.</summary>
    void OnPreEndScenario()
    {
        _blocked = true;
        // Not awaited, since the flag isn't lowered afterwards.
        _view.FadeTo(1, EndSeconds).Forget();
    }
}
