/*
 * Loads an ability effect, places it on the stage and passes its signal on to the story.
 * KillEffects and PlayBattleEffect share a turn number, which keeps a slow load from showing an
 * effect that has been cancelled.
 */
using System.Numerics;

namespace Tarvo.View.Scenario;

/// <summary>Shows ability effects on the stage, one at a time.</summary>
public sealed class ScreenBattleEffectView : BaseView
{
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };
    readonly Signal _nextScene = new();
    SceneObject? _battleEffect;
    int _turn;

    public ScreenBattleEffectView()
    {
        Place.Stretch();
        this.With(_audioSource);
    }

    /// <summary>Sent when the effect lets the story go on.</summary>
    public Observable<Unit> NextSceneCommand => _nextScene;

    public void KillEffects()
    {
        _turn++;
        _battleEffect?.Destroy();
        _battleEffect = null;
    }

    public async Task PlayBattleEffect(string assetName, Vector3 delta, IReadOnlyList<string> seAssetNames)
    {
        // Remembered before the load. If KillEffects runs meanwhile, the numbers differ and the
        // loaded template is dropped.
        var turn = _turn;
        if (await LoadPrefabAsset(assetName, Gone) is not { } template || turn != _turn)
            return;
        (_battleEffect, var ear) = StoryEffects.Play(template, Object, new Vector2(delta.X, delta.Y));
        // Null if the effect has no child named "anim"; it then plays without sounds and sends no
        // signal.
        ear?.InitializeAudioSetting(_audioSource, seAssetNames);
        ear?.NextSceneCommand.Subscribe(_ => _nextScene.Send()).AddTo(this);
    }
}
