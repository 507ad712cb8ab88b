using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// Plays the motions of an animated figure. Add it to a copy of the figure's template, then initialise it. End callbacks are called even if
/// the figure doesn't have the motion.
/// </summary>
public class AnimController : Component
{
    readonly Dictionary<string, Action<string>> _userDataCallbacks = new(StringComparer.Ordinal);
    SKColorF _color = new(0, 0, 0);
    bool _effectPlaying,
        _stopped;
    float _speed = 1;

    /// <summary>The object that contains the figure; by default the controller's own.</summary>
    public SceneObject? GameObjectRoot { get; set; }

    protected Character? ScriptRoot { get; private set; }

    /// <summary>The object that effects are attached to.</summary>
    protected SceneObject? InstanceObjectRoot { get; private set; }

    Character? InstanceScriptRoot { get; set; }
    Action? PlayEndCallback { get; set; }
    SortingGroup? SpriteSortingGroup { get; set; }

    /// <summary>Null once the motion has ended.</summary>
    protected string? _currentAnim { get; private set; }
    protected bool _loop { get; private set; }

    public virtual void Initialize()
    {
        ScriptRoot = (GameObjectRoot ?? Object).GetInChildren<Character>(inactive: true);
        if (ScriptRoot is null)
        {
            Log.Error($"{Object.Name}: the animation root is missing.");
            return;
        }
        ScriptRoot.Words.Subscribe(CallUserDataCallback).AddTo(this);
    }

    public bool IsReady() => ScriptRoot is not null;

    public bool IsPlaying() => _currentAnim is not null;

    public bool IsPlaying(string name) => _currentAnim == name;

    public bool ExistAnimName(string name) => ScriptRoot?.Art?.Find(name) is not null;

    public bool CheckSameAnime(string name) => ExistAnimName(name);

    /// <summary>In seconds; 0 if the figure doesn't have the motion.</summary>
    public float LengthOf(string name) => ScriptRoot?.Art?.Find(name)?.Length ?? 0;

    /// <param name="loop">Whether to repeat the motion. Starting a loop that is already playing does nothing.</param>
    /// <param name="inverse">Whether to play the motion backwards.</param>
    /// <param name="notAffectedByTimeScale">Whether to keep playing while the game is paused.</param>
    public void Play(
        string name,
        bool loop = false,
        Action? playEndCallback = null,
        bool inverse = false,
        float timeScale = 1,
        bool notAffectedByTimeScale = false
    )
    {
        _loop = loop;
        if (ScriptRoot is not null)
            ScriptRoot.IgnoresTimeScale = notAffectedByTimeScale;
        if (loop && name == _currentAnim)
            return;
        if (ExistAnimName(name))
        {
            (_currentAnim, PlayEndCallback) = (name, playEndCallback);
            ScriptRoot!.Speed = _speed = inverse ? -timeScale : timeScale;
            ScriptRoot.Play(name, loop, FunctionPlayEnd);
            if (_stopped)
                ScriptRoot.Speed = 0;
        }
        else if (!loop)
            EndMissing(playEndCallback).Forget();
    }

    /// <summary>Plays a motion given as a value of <see cref="Data.Enum.Share.SDMotionEnum"/>.</summary>
    public void Play(
        System.Enum name,
        bool loop = false,
        Action? playEndCallback = null,
        bool inverse = false,
        float timeScale = 1,
        bool notAffectedByTimeScale = false
    ) => Play(name.GetValue<string>("MotionName") ?? "", loop, playEndCallback, inverse, timeScale, notAffectedByTimeScale);

    /// <summary>Treats a missing motion as ended after one frame, and the one before it too.</summary>
    async Task EndMissing(Action? playEndCallback)
    {
        await Wait.NextFrame(Gone);
        FunctionPlayEnd();
        playEndCallback?.Invoke();
    }

    public void CheckAndPlay(string name, bool loop = false, Action? playEndCallback = null)
    {
        if (!IsPlaying(name))
            Play(name, loop, playEndCallback);
    }

    public void PlayRandomAnimation(IEnumerable<string>? exceptionNames = null, bool loop = false, Action? playEndCallback = null)
    {
        var names = (ScriptRoot?.Motions ?? []).Select(m => m.Name).Except(exceptionNames ?? []).ToArray();
        if (names.Length > 0)
            Play(names[Stage.Current.Random.Next(names.Length)], loop, playEndCallback);
    }

    // --- events in motions

    /// <summary>Registers a one-time callback for an event in a motion. If the motion ends first, it gets an empty text.</summary>
    public void AddUserDataCallback(string userData, Action<string> callback) => _userDataCallbacks[userData] = callback;

    public bool HasUserDataCallback(string userData) => _userDataCallbacks.ContainsKey(userData);

    void CallUserDataCallback(string userData)
    {
        var key = userData.Contains("PlaySe", StringComparison.Ordinal) ? "PlaySe" : userData;
        if (_userDataCallbacks.Remove(key, out var callback))
            callback(userData);
    }

    /// <summary>Free the slots first: callbacks may start the next motion and register again.</summary>
    void FunctionPlayEnd()
    {
        _currentAnim = null;
        var waiting = _userDataCallbacks.Values.ToArray();
        _userDataCallbacks.Clear();
        foreach (var callback in waiting)
            callback("");
        var ended = PlayEndCallback;
        PlayEndCallback = null;
        ended?.Invoke();
    }

    // --- appearance

    /// <summary>Added to the figure's colours; its alpha is the figure's opacity.</summary>
    public SKColorF color
    {
        get => _color;
        set
        {
            _color = value;
            SetColor(value);
        }
    }

    public void SetColor(SKColorF color)
    {
        if (ScriptRoot is not null)
            (ScriptRoot.AddedColor, ScriptRoot.Opacity) = (color, color.Alpha);
    }

    /// <summary>Multiplies the figure's colours by a colour.</summary>
    public void SetMulColor(SKColorF color)
    {
        if (ScriptRoot is not null)
            ScriptRoot.MultipliedColor = color;
    }

    public void SetSortingGroup(int layer, int orderInLayer)
    {
        SpriteSortingGroup ??= Object.Get<SortingGroup>() ?? Object.Add<SortingGroup>();
        (SpriteSortingGroup.SortingLayer, SpriteSortingGroup.SortingOrder) = (layer, orderInLayer);
    }

    public void SetScale(float scale) => Place.LocalScale = new Vector3(scale);

    /// <summary>Returns the local position of one of the figure's parts by its path; zero if there is none.</summary>
    public Vector3 GetPosition(string parts_name) => ScriptRoot?.Object.Find(parts_name)?.Place.LocalPosition ?? Vector3.Zero;

    public SceneObject? GetTransform(string parts_name) =>
        !IsReady() ? null
        : Object.Name == parts_name ? Object
        : Object.FindDeep(parts_name);

    /// <summary>Whether the figure is mirrored.</summary>
    public bool reverse => Place.LocalScale.X < 0;

    public void StopAnimation(bool isStop)
    {
        _stopped = isStop;
        if (ScriptRoot is not null)
            ScriptRoot.Speed = isStop ? 0 : _speed;
    }

    /// <summary>Pauses the current motion only, whereas <see cref="StopAnimation"/> also pauses those that follow.</summary>
    public void Pause(bool flag) => ScriptRoot?.Speed = flag || _stopped ? 0 : _speed;

    /// <summary>Freezes the figure. Its motion never ends, so the end callback isn't called.</summary>
    public void Stop()
    {
        (_currentAnim, PlayEndCallback, _speed) = (null, null, 0);
        ScriptRoot?.Speed = 0;
    }

    // --- effects on the figure

    /// <summary>Finds the object that effects are attached to, and its glow, if any.</summary>
    public void SetInstanceScriptRoot()
    {
        InstanceObjectRoot = GetTransform("instance");
        if (InstanceObjectRoot is null)
            Log.Error("instanceが見つかりませんでした");
        else
            InstanceScriptRoot = InstanceObjectRoot.Get<Character>();
    }

    /// <summary>Switches the glow on or off.</summary>
    public void PlayEffect(bool isOn, bool isForce = false)
    {
        if (InstanceScriptRoot is null || (isOn == _effectPlaying && !isForce))
            return;
        _effectPlaying = isOn;
        InstanceScriptRoot.Play(isOn ? "on" : "off", loops: true);
    }

    /// <summary>The effects that only this figure has, by name.</summary>
    public Dictionary<string, SceneObject> GetUniqueEffects() => Object.FindDeep("unique_effect")?.Children.ToDictionary(c => c.Name) ?? [];
}
