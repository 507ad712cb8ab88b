/*
 * Adds sounds, alpha fades, facing and attached effects to the motions that AnimController plays.
 * Initialize must run first: it finds the figure, registers the sound callback, starts the looping
 * first motion and finds the object that effects are attached to. Sound events in a motion lead to
 * PlaySe, which keeps each loaded clip until the controller is destroyed. A fade only sets a
 * direction and a speed; OnFrame then moves the alpha until it reaches its end. Attached effects
 * are kept in one queue per name, oldest first.
 */
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>The small figure of a unit or enemy: it fades, turns, plays sounds and carries effects.</summary>
public sealed class ChipController : AnimController
{
    enum CHIP_ALPHA_ANIM
    {
        NONE = 1,
        IN = 2,
        OUT = 3,
    }

    const string Direction_R = "_R";
    const string SeWord = "PlaySe";

    readonly Dictionary<string, AddressableLoader.IDisposableAsset<AudioClip>> _loadedAssets = new(StringComparer.Ordinal);
    readonly Dictionary<string, Queue<SceneObject>> _instanceEffect = new(StringComparer.Ordinal);
    Dictionary<string, SceneObject> _uniqueEffect = [];
    AudioSource? _seAudioSource;
    CancellationTokenSource? _seTokenSource;
    CHIP_ALPHA_ANIM _chipAlphaAnim = CHIP_ALPHA_ANIM.NONE;
    float _alphaValueVerSec = 3;

    /// <summary>The motion that loops from the start.</summary>
    public string firstAnimName { get; set; } = SDMotionEnum.MOTION_NAME.WAIT.GetValue<string>("MotionName")!;

    public string? CurrentAnimName => _currentAnim;

    /// <summary>The object that effects and others are attached to.</summary>
    public SceneObject? InstanceObjectRootTransform => InstanceObjectRoot;

    public AudioSource seAudioSource
    {
        get
        {
            if (_seAudioSource is not null)
                return _seAudioSource;
            _seAudioSource = Get<AudioSource>() ?? Object.Add<AudioSource>();
            (_seAudioSource.PlayOnEnabled, _seAudioSource.Group) = (false, AudioMixer.Main.Se);
            return _seAudioSource;
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        _ = seAudioSource;
        // Comes before Play, so that sound events of the first motion already find a callback.
        AddPlaySeUserDataCallback();
        Play(firstAnimName, loop: true);
        SetInstanceScriptRoot();
        // The glow counts as off from the start, so without isForce this call would return before
        // playing "off".
        PlayEffect(false, isForce: true);
    }

    // --- sounds

    void AddPlaySeUserDataCallback() =>
        AddUserDataCallback(SeWord, userData => PlaySe(userData, Tasks.Renew(ref _seTokenSource, Gone).Token).Forget());

    async Task PlaySe(string userData, CancellationToken token)
    {
        // A callback is removed before it is called, so it has to be registered again for the next
        // sound. This also holds at the end of a motion, when the text is empty: the name is then
        // empty too and nothing is played.
        AddPlaySeUserDataCallback();
        // "PlaySe,hit" gives "hit", which is loaded from "hit.wav".
        var name = userData.Replace(SeWord + ",", "", StringComparison.Ordinal);
        if (name.Length > 0 && await LoadAudioAsset(name, token) is { } clip)
            seAudioSource.PlayOneShot(clip);
    }

    async Task<AudioClip?> LoadAudioAsset(string assetName, CancellationToken token)
    {
        var address = assetName + ".wav";
        if (!_loadedAssets.TryGetValue(address, out var asset))
        {
            asset = await AddressableLoader.Load<AudioClip>(address, token);
            if (asset is null)
                return null;
            // During the await, OnDestroyed may have emptied the dictionary, or another call may
            // have added the same address. This reference would then have no owner to release it,
            // so it is released here.
            if (IsGone || !_loadedAssets.TryAdd(address, asset))
                asset.Dispose();
        }
        // A cancelled request only skips the playing; the clip stays loaded for the next time.
        return token.IsCancellationRequested ? null : asset.Value;
    }

    // --- fades and turns

    /// <param name="sec">In seconds; negative for a quick fade.</param>
    public void StartFadeIn(float sec) => StartFade(CHIP_ALPHA_ANIM.IN, 0, sec);

    public void StartFadeOut(float sec) => StartFade(CHIP_ALPHA_ANIM.OUT, 1, sec);

    /// <summary>
    /// The speed is in alpha per second: 0.5 seconds give 2, and a negative time gives 5, a fade of
    /// 0.2 seconds. Zero gives infinity, which UpdateAlpha handles.
    /// </summary>
    void StartFade(CHIP_ALPHA_ANIM way, float alpha, float sec)
    {
        color = color.WithAlpha(alpha);
        (_chipAlphaAnim, _alphaValueVerSec) = (way, sec < 0 ? 5 : 1 / sec);
    }

    protected override void OnFrame()
    {
        if (_chipAlphaAnim != CHIP_ALPHA_ANIM.NONE)
            UpdateAlpha();
    }

    void UpdateAlpha()
    {
        // An infinite speed takes the whole range in one step; multiplied by a frame time of 0 it
        // would give NaN.
        var step = float.IsInfinity(_alphaValueVerSec) ? 1 : _alphaValueVerSec * Time.Delta;
        var alpha = Math.Clamp(color.Alpha + (_chipAlphaAnim == CHIP_ALPHA_ANIM.IN ? step : -step), 0, 1);
        // The exact comparison works because Clamp returns the limit itself: 0.95 plus a step of
        // 0.1 becomes 1 and ends the fade.
        if (alpha == (_chipAlphaAnim == CHIP_ALPHA_ANIM.IN ? 1 : 0))
            _chipAlphaAnim = CHIP_ALPHA_ANIM.NONE;
        color = color.WithAlpha(alpha);
    }

    /// <summary>
    /// "walk" becomes "walk_R" and keeps looping if it did before.
    /// </summary>
    public void TurnRight() => Play(_currentAnim + Direction_R, _loop);

    public void TurnLeft()
    {
        if (_currentAnim?.Contains(Direction_R, StringComparison.Ordinal) == true)
            Play(_currentAnim.Replace(Direction_R, "", StringComparison.Ordinal), _loop);
    }

    // --- effects

    public void SetUniqueEffect() => _uniqueEffect = GetUniqueEffects();

    public void ShowUniqueEffect(string name) => Switch(name, true);

    public void HideUniqueEffect(string name) => Switch(name, false);

    void Switch(string name, bool isOn)
    {
        // Finds nothing until SetUniqueEffect has filled the dictionary.
        if (_uniqueEffect.TryGetValue(name, out var effect))
            effect.Active = isOn;
    }

    /// <summary>Attaches a copy of an effect to the figure. Several may have the same name.</summary>
    public SceneObject? CreateInstanceEffect(ObjectTemplate? effectObject, string effectName)
    {
        if (effectObject is null || InstanceObjectRoot is null)
            return null;
        var effect = effectObject.Copy(InstanceObjectRoot);
        effect.Name = effectName;
        if (!_instanceEffect.TryGetValue(effectName, out var queue))
            _instanceEffect[effectName] = queue = [];
        queue.Enqueue(effect);
        return effect;
    }

    public void SetActiveAllEffect(bool isActive)
    {
        // Effects can be destroyed elsewhere while they are still queued, so those are skipped.
        foreach (var effect in _instanceEffect.Values.SelectMany(q => q).Where(e => !e.IsGone))
            effect.Active = isActive;
    }

    /// <summary>Removes the oldest effect with this name.</summary>
    public void RemoveInstanceEffect(string effectName)
    {
        if (!_instanceEffect.TryGetValue(effectName, out var queue))
            return;
        // The queue has at least one effect here, because a queue is removed as soon as it is
        // empty.
        End(queue.Dequeue());
        if (queue.Count == 0)
            _instanceEffect.Remove(effectName);
    }

    /// <summary>Removes all effects with this name.</summary>
    public void DestroyInstanceEffect(string effectName)
    {
        if (!_instanceEffect.Remove(effectName, out var queue))
            return;
        foreach (var effect in queue)
            End(effect);
    }

    public void ClearInstanceEffect()
    {
        // Works on a copy of the keys, since each call removes an entry.
        foreach (var name in _instanceEffect.Keys.ToArray())
            DestroyInstanceEffect(name);
    }

    static void End(SceneObject effect)
    {
        if (!effect.IsGone)
            effect.Destroy();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var asset in _loadedAssets.Values)
            asset.Dispose();
        _loadedAssets.Clear();
    }
}
