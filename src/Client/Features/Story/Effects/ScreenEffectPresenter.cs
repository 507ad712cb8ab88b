/*
 * Translates the screen commands of a story line into target strengths for the view's effects. On
 * each new line the running fades are first completed, then fadeTarget turns the command into a
 * strength and Apply picks the effect by the command's value. The view's Filter is exposed because
 * it works on the object it is added to, not on the view itself.
 */
using Tarvo.Model.Scenario;
using Tarvo.Shared;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Puts colour and film effects over the stage. Any screen command but FadeIn and ScreenColor removes the one it names.</summary>
public sealed class ScreenEffectPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly ScreenEffectView _view = new();

    public ScreenEffectPresenter() => _view.Object.Add(this);

    public PostProcessing Filter => _view.Filter;

    protected override void OnCreated()
    {
        _view.ResetEffect();
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.OnIsUiOnChanged).AddTo(this);
    }

    /// <summary>
    /// FadeIn gives full strength and ScreenColor half. With Black, the first ends in a fully black
    /// veil, the second in one of weight .5.
    /// </summary>
    static float fadeTarget(CommandKeyEnum commandKey) =>
        commandKey switch
        {
            CommandKeyEnum.FadeIn => 1,
            CommandKeyEnum.ScreenColor => .5f,
            _ => 0,
        };

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        if (row is null)
            return;
        // Must come before the new fades: the view compares a new target with the current weight,
        // which is only final once the old fade is complete.
        _view.KillEffects();
        foreach (var effect in row.StorySceneEffectMasters ?? [])
            if (effect.TargetKind == TargetKindEnum.Screen)
                Apply(effect.CommandValueE, fadeTarget(effect.CommandKey), effect.CommandTime / 1000f);
    }

    void Apply(CommandValueEnum what, float target, float seconds)
    {
        // Focus has no strength or duration: only FadeIn yields exactly 1 and turns it on, while
        // ScreenColor's .5 turns it off. Other values map to null and do nothing.
        Action<float, float>? apply = what switch
        {
            CommandValueEnum.Black => _view.BlackEffect,
            CommandValueEnum.White => _view.WhiteEffect,
            CommandValueEnum.Red => _view.RedEffect,
            CommandValueEnum.Film => _view.FilmEffect,
            CommandValueEnum.Sepia => _view.SepiaEffect,
            CommandValueEnum.Noise => _view.NoiseEffect,
            CommandValueEnum.Focus => (strength, _) => _view.FocusEffect(strength == 1),
            _ => null,
        };
        apply?.Invoke(target, seconds);
    }
}
