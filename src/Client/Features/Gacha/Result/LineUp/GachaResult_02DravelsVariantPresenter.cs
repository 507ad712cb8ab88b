/*
 * Runs the line-up stage with a template instead of the built-in timeline. Initialize has to build
 * the stage before Begin, because Begin fills its slots and subscribes to its director, and the
 * pause duration is read from its settings.
 */
using Tarvo.Core;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The line-up of a gacha that brings its own.</summary>
public sealed class GachaResult_02DravelsVariantPresenter : LineUpPresenter<GachaResult_02DravelsVariantView>
{
    GachaResult_02DravelsVariantSettings? _settings;

    protected override float PauseDurationOnPromotion => _settings!.PauseDurationOnPromotion;

    /// <exception cref="InvalidOperationException">The template is no line-up.</exception>
    public void Initialize(ObjectTemplate dravelsPrefab)
    {
        _settings = _view.CreateStage(dravelsPrefab);
        foreach (var source in _settings.AudioSources)
            source.Group = Model.GachaResultSceneModel.SeAudioMixerGroup;
        Begin();
    }

    /// <summary>
    /// The tap is passed on to the skip areas of the template's own timeline; a template without an
    /// adapter ignores it.
    /// </summary>
    protected override void SkipDirector() => _settings?.Get<SkipAreaAdapter>()?.RequireSkip(GachaBox.InnerSkip);
}
