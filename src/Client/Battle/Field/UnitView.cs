using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A unit on the field: its figure with its motions and forms, and everything attached to it.</summary>
public sealed class UnitView : BaseView
{
    /// <summary>An effect on a figure, besides its motions.</summary>
    public sealed record InstanceEffect(InstanceEffect.EFFECT_TYPE EffectType, ObjectTemplate EffectPrefab)
    {
        public enum EFFECT_TYPE
        {
            POISON = 0,
            REDUCTION_SMALL = 1,
            REDUCTION_LARGE = 2,
            FORM_CHANGE = 3,
        }

        public ObjectTemplate? GetEffectPrefab(EFFECT_TYPE effectType) => effectType == EffectType ? EffectPrefab : null;
    }

    /// <summary>The damage reduction, in per cent, from which the small and the large effect are shown.</summary>
    public const int SmallReductionValue = 30;
    public const int LargeReductionValue = 50;

    /// <summary>A fallen unit fades away in the last moments of its fall.</summary>
    const float FadeSeconds = .25f;

    /// <summary>A figure's height before it is scaled.</summary>
    const float FigureHeight = 155;

    readonly ReactiveProperty<bool> _assetLoaded = new(false);
    readonly CanvasGroup _whole = new();
    Tween? _fading;
    ChipController? _chipController;
    SceneObject? _moveAlongObject;
    Action? _alwaysCalledCallBack;
    int _loads;

    /// <summary>True for enemies.</summary>
    public bool FacesLeft { get; init; }

    /// <summary>The scale of the figure, from the formation.</summary>
    public float Size { get; set; } = 1;

    /// <summary>From the feet to the top of the head.</summary>
    public float Height => FigureHeight * Size;

    /// <summary>The scale of the gauge and the texts, from the formation.</summary>
    public float Nearness { get; set; } = 1;

    /// <summary>Whether other units are close behind, so that its texts have to stay over its own body.</summary>
    public bool IsCrowded { get; set; }

    public UnitView() => Object.Add(_whole);

    public bool AssetLoaded => _assetLoaded.Value;
    public Observable<bool> AssetLoadedObservable => _assetLoaded;

    /// <summary>Null once a motion that doesn't loop has ended.</summary>
    public string? CurrentAnimName => _chipController is { } controller ? controller.CurrentAnimName : "wait";
    public bool IsFormChangeEnhanced { get; private set; }
    public bool HasFormChangeSD { get; private set; }
    public UnitEnum.VARIATION CurrentFormVariation { get; private set; }

    /// <summary>Whether the figure is shown. Fallen units aren't.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether there is a unit, and the player sees it.</summary>
    public bool IsShown => IsActive && _moveAlongObject is not null;

    public void CreateUnitSD(string assetPath, string startMotion, bool hasFormChangeSD)
    {
        HasFormChangeSD = hasFormChangeSD;
        LoadAsset(assetPath, startMotion).Forget();
    }

    async Task LoadAsset(string assetPath, string startMotion)
    {
        var load = ++_loads;
        (_assetLoaded.Value, IsActive) = (false, true);
        var template = await LoadPrefabAsset(assetPath);
        // The unit has gone, or been replaced, while its figure was being loaded.
        if (IsGone || load != _loads)
            return;
        Object.Put(UnitWidgets.Shadow(Size));
        _chipController = template is null ? null : UnitWidgets.Figure(template, Object, Size, FacesLeft, startMotion);
        // Without its figure, a unit is a shadow that still has a gauge, is hit and falls, so that nothing waits for it in vain.
        _moveAlongObject = UnitWidgets.Template(Height / Nearness, IsCrowded).Copy(_chipController?.InstanceObjectRootTransform ?? Object);
        if (_chipController is null)
            _moveAlongObject.Place.At(0, Height / 2);
        var scale = Nearness / (_chipController is null ? 1 : Size);
        _moveAlongObject.Place.LocalScale = new Vector3(scale, scale, 1);
        SetDisposable();
        _assetLoaded.Value = true;
    }

    /// <summary>Returns the form's own version of a motion, if there is one.</summary>
    public string GetMotionName(string motionName)
    {
        if (!HasFormChangeSD || !IsFormChangeEnhanced)
            return motionName;
        var formName = motionName + UnitEnum.GetAssetSuffix(CurrentFormVariation);
        return _chipController?.CheckSameAnime(formName) == true ? formName : motionName;
    }

    public void AddUserDataCallback(string name, Action<string> callback) => _chipController?.AddUserDataCallback(name, callback);

    /// <param name="isAfterWait">Whether the unit returns to its waiting motion at the end.</param>
    /// <param name="callBack">Called only if the motion has played to its end.</param>
    /// <param name="alwaysCalledCallBack">Called also if another motion replaces this one.</param>
    public void PlayMotion(string motionName, bool isLoop, bool isAfterWait, Action? callBack = null, Action? alwaysCalledCallBack = null)
    {
        if (_chipController is not { IsGone: false } controller)
        {
            if (!AssetLoaded)
                Log.Error("ChipControllerを取得できない");
            EndUnplayed(isLoop ? null : callBack, alwaysCalledCallBack).Forget();
            return;
        }
        var replaced = _alwaysCalledCallBack;
        _alwaysCalledCallBack = alwaysCalledCallBack;
        replaced?.Invoke();
        ShowWhole();
        if (motionName.StartsWith("dead", StringComparison.Ordinal))
            _fading = _whole.FadeTo(0, FadeSeconds).Delay(controller.LengthOf(motionName) - FadeSeconds);
        controller.Play(motionName, isLoop, () =>
        {
            if (isAfterWait)
                controller.Play(GetMotionName("wait"), loop: true);
            ShowWhole();
            callBack?.Invoke();
            var always = _alwaysCalledCallBack;
            _alwaysCalledCallBack = null;
            always?.Invoke();
        });
    }

    void ShowWhole()
    {
        _fading?.Kill();
        (_fading, _whole.Alpha) = (null, 1);
    }

    async Task EndUnplayed(Action? callBack, Action? alwaysCalledCallBack)
    {
        await Wait.NextFrame(Gone);
        callBack?.Invoke();
        alwaysCalledCallBack?.Invoke();
    }

    public void SetIsTransformed(bool isFormChangeEnhanced, UnitEnum.VARIATION variation) =>
        (IsFormChangeEnhanced, CurrentFormVariation) = (isFormChangeEnhanced, variation);

    public void SetActive(bool isActive)
    {
        IsActive = isActive;
        ShowWhole();
        foreach (var child in Object.Children)
            child.Active = isActive;
    }

    /// <summary>Shows or hides the gauge, the numbers and the balloons.</summary>
    public void SetCanvasActive(bool isActive)
    {
        foreach (var canvas in _moveAlongObject?.GetAllInChildren<Canvas>(inactive: true) ?? [])
            canvas.Object.Active = isActive;
    }

    public void SetActiveAllEffect(bool isActive) => _chipController?.SetActiveAllEffect(isActive);

    public void DestroyAllEffect() => _chipController?.ClearInstanceEffect();

    public void PlayAuraEffect(bool isOn) => _chipController?.PlayEffect(isOn);

    // --- effects on the figure

    public void StartPoison() => Create(InstanceEffect.EFFECT_TYPE.POISON);

    public void DestroyPoison() => _chipController?.DestroyInstanceEffect(nameof(InstanceEffect.EFFECT_TYPE.POISON));

    /// <param name="reductionValue">The damage reduction in per cent.</param>
    public void StartReduction(int reductionValue)
    {
        if (reductionValue >= SmallReductionValue)
            Show(
                reductionValue < LargeReductionValue
                    ? InstanceEffect.EFFECT_TYPE.REDUCTION_SMALL
                    : InstanceEffect.EFFECT_TYPE.REDUCTION_LARGE
            );
    }

    public void StartFormChange() => Show(InstanceEffect.EFFECT_TYPE.FORM_CHANGE);

    void Show(InstanceEffect.EFFECT_TYPE type)
    {
        foreach (var effect in Create(type))
            DestroyAtEnd(effect, type.ToString()).Forget();
    }

    List<SceneObject> Create(InstanceEffect.EFFECT_TYPE type) =>
        [
            .. UnitWidgets
                .Effects.Select(effect => _chipController?.CreateInstanceEffect(effect.GetEffectPrefab(type), type.ToString()))
                .OfType<SceneObject>(),
        ];

    async Task DestroyAtEnd(SceneObject effect, string name)
    {
        var particles = effect.Add(new ParticleSystemController());
        await Wait.While(particles.IsPlaying, Gone);
        if (!effect.IsGone)
            _chipController?.RemoveInstanceEffect(name);
    }

    /// <summary>Clears the slot for the next unit.</summary>
    public async Task ClearUnit()
    {
        _loads++;
        (_chipController, _moveAlongObject, _alwaysCalledCallBack) = (null, null, null);
        Object.DestroyAllChildren();
        await Wait.While(() => Object.Children.Count > 0, Gone);
        SetActive(true);
    }
}
