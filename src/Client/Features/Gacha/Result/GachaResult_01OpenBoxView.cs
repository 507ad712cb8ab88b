/*
 * Holds one box made from a template and plays its timeline. CreateEffectPrefab has to come first:
 * Play and Clear rely on its box, and OnStoppedDirector is empty without it.
 */
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResult_01OpenBoxView : BaseView
{
    TimelinePlayer? _playableDirector;
    SceneObject? _box;
    IReadOnlyList<SceneObject> _dravels = [];

    public GachaResult_01OpenBoxView() => Place.Stretch();

    public Observable<Unit> OnStoppedDirector => _playableDirector?.Stopped ?? Observable.Empty<Unit>();

    /// <summary>The box stays hidden until it plays.</summary>
    public SceneObject CreateEffectPrefab(ObjectTemplate template, AudioMixerGroup mixerGroup)
    {
        _box = vInstantiate(template, Object);
        _playableDirector = _box.Get<TimelinePlayer>() ?? throw new InvalidOperationException($"{template.Name} has no timeline.");
        // Sound and packets are optional, only the timeline is required. A box without "Packages"
        // simply shows no draws.
        if (_box.Get<AudioSource>() is { } audio)
            audio.Group = mixerGroup;
        _dravels = _box.Find("Packages")?.Children ?? [];
        _box.Active = false;
        return _box;
    }

    public void ApplyPickItems(IReadOnlyList<RewardItemForEffectWrap> picks)
    {
        // Zip stops at the shorter list, so slots beyond the draws keep the state the template
        // gave them.
        foreach (var (slot, pick) in _dravels.Zip(picks))
            GachaPackages.Show(slot, pick.visualRareType(false));
    }

    public void Play()
    {
        _box!.Active = true;
        _playableDirector!.Play();
    }

    public void Clear() => _box!.Active = false;
}
