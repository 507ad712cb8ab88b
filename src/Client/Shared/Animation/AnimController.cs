using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>
/// Plays the motions of a live figure on behalf of a screen: added to a copy of the figure's template, then initialised. Whatever
/// waits for the end of a motion hears of it, even when the figure doesn't know the motion.
/// </summary>
public class AnimController : Component
{
    readonly Dictionary<string, Action<string>> _userDataCallbacks = new(StringComparer.Ordinal);
    SKColorF _color = new(0, 0, 0);
    bool _effectPlaying,
        _stopped;
    float _speed = 1;

    /// <summary>Where the figure is looked for; the controller's own object unless set.</summary>
    public SceneObject? GameObjectRoot { get; set; }

    protected Character? ScriptRoot { get; private set; }

    /// <summary>What effects hang on.</summary>
    protected SceneObject? InstanceObjectRoot { get; private set; }

    Character? InstanceScriptRoot { get; set; }
    Action? PlayEndCallback { get; set; }
    SortingGroup? SpriteSortingGroup { get; set; }

    /// <summary>None once the motion has ended.</summary>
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

    /// <summary>Seconds; none for a motion that the figure lacks.</summary>
    public float LengthOf(string name) => ScriptRoot?.Art?.Find(name)?.Length ?? 0;

    /// <param name="loop">For ever. Asking again for the motion that goes round already changes nothing.</param>
    /// <param name="inverse">Backwards.</param>
    /// <param name="notAffectedByTimeScale">Goes on while the game is paused.</param>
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

    /// <summary>A value of <see cref="Data.Enum.Share.SDMotionEnum"/>.</summary>
    public void Play(
        System.Enum name,
        bool loop = false,
        Action? playEndCallback = null,
        bool inverse = false,
        float timeScale = 1,
        bool notAffectedByTimeScale = false
    ) => Play(name.GetValue<string>("MotionName") ?? "", loop, playEndCallback, inverse, timeScale, notAffectedByTimeScale);

    /// <summary>A missing motion counts as ended after one frame. The motion before is over, too.</summary>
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

    // --- what motions say

    /// <summary>Calls back once, when a motion says the word; at the end of the motion at the latest, then with an empty text.</summary>
    public void AddUserDataCallback(string userData, Action<string> callback) => _userDataCallbacks[userData] = callback;

    public bool HasUserDataCallback(string userData) => _userDataCallbacks.ContainsKey(userData);

    void CallUserDataCallback(string userData)
    {
        var key = userData.Contains("PlaySe", StringComparison.Ordinal) ? "PlaySe" : userData;
        if (_userDataCallbacks.Remove(key, out var callback))
            callback(userData);
    }

    /// <summary>Callbacks may ask for the next motion and register anew: the slots are free before they are called.</summary>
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

    // --- looks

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

    /// <summary>The figure's colours are multiplied by it.</summary>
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

    /// <summary>Where a part of the figure is, by its path; the middle when there is none.</summary>
    public Vector3 GetPosition(string parts_name) => ScriptRoot?.Object.Find(parts_name)?.Place.LocalPosition ?? Vector3.Zero;

    public SceneObject? GetTransform(string parts_name) =>
        !IsReady() ? null
        : Object.Name == parts_name ? Object
        : Object.FindDeep(parts_name);

    /// <summary>Mirrored.</summary>
    public bool reverse => Place.LocalScale.X < 0;

    public void StopAnimation(bool isStop)
    {
        _stopped = isStop;
        if (ScriptRoot is not null)
            ScriptRoot.Speed = isStop ? 0 : _speed;
    }

    /// <summary>Holds the motion that is playing; unlike with <see cref="StopAnimation"/>, the next one plays.</summary>
    public void Pause(bool flag) => ScriptRoot?.Speed = flag || _stopped ? 0 : _speed;

    /// <summary>The figure stays as it is. Its motion never comes to its end, so nobody is called back.</summary>
    public void Stop()
    {
        (_currentAnim, PlayEndCallback, _speed) = (null, null, 0);
        ScriptRoot?.Speed = 0;
    }

    // --- effects on the figure

    /// <summary>Finds the point that effects hang on, and the glow that a figure may have there.</summary>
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
