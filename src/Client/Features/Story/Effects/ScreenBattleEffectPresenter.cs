/*
 * Starts the ability effect that a story line names and removes it when its time is up. A counter
 * of lines, not a clock, decides when that is. The view loads and shows the effect, while this
 * class picks the sounds and, if the UI is off at creation, lets the effect's own signal advance
 * the story.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays ability effects on the stage. Each lasts for its own line and the next one.</summary>
public sealed class ScreenBattleEffectPresenter : BasePresenter
{
    /// <summary>The prefix of the story's own sounds, which effects don't play.</summary>
    const string StorySound = "se_story_";

    [Inject]
    readonly SceneModel _model;

    readonly ScreenBattleEffectView _view = new();
    int _flushFlagCount;

    public ScreenBattleEffectPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        if (!_model.IsUiOn)
            _view.NextSceneCommand.FirstOfEach(0.5f).Subscribe(_ => _model.NextScene(!_tutorialManager.IsFinishTutorial)).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        if (row is null)
            return;
        if (_flushFlagCount > 0 && --_flushFlagCount == 0)
            _view.KillEffects();
        foreach (var effect in row.StorySceneEffectMasters ?? [])
        {
            if (effect is not { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.BattleEffect })
                continue;
            // Also outdates an effect that is still loading, so that it can't appear beside the
            // new one.
            _view.KillEffects();
            var (name, at) = effect.BattleEffectData;
            string[] sounds =
            [
                .. row.SeAssetNames.Where(static se => se.Length > 0 && !se.StartsWith(StorySound, StringComparison.Ordinal)),
            ];
            _view.PlayBattleEffect(name, at, sounds).Forget();
            _flushFlagCount = 2;
        }
    }
}
