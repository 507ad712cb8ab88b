using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Marks a part of a screen that the tutorial's guide may point at.</summary>
/// <param name="name">What the tutorial looks for; the object's own name unless given.</param>
public sealed class TutorialObject(TutorialEnum.STATE targetState, string? name = null) : Component
{
    public const string EnemyInfo = "EnemyInfo";
    public const string AutoFormation = "AutoFormation";
    public const string GreenToggle = "GreenToggle";
    public const string Ok = "OK";
    public const string StartButton = "StartButton";
    public const string SealArea = "SealTutorialFocusArea";
    public const string SpecialGauge = "BattleSpecialAbilityPoint";
    public const string FaceCenterTwo = "FaceCenterTwo";
    public const string Gacha = "Gacha";
    public const string Quest = "Quest";

    Canvas? _canvas;
    (bool OverridesSorting, int Order)? _before;

    /// <summary>The state in which it may be pointed at.</summary>
    public TutorialEnum.STATE TargetState { get; } = targetState;

    public string Name
    {
        get => field ?? Object.Name;
        set;
    } = name;

    /// <summary>Where it is on the screen.</summary>
    public Box Area
    {
        get
        {
            var (low, high) = (Place.ToWorld(Place.Box.Min), Place.ToWorld(Place.Box.Max));
            return new(Vector2.Min(low, high), Vector2.Abs(high - low));
        }
    }

    /// <summary>Draws it, and lets it take taps, above the tutorial's shade. It stays where it is in its layout.</summary>
    public void Lift()
    {
        _canvas ??= Get<Canvas>() ?? Object.Add(new Canvas());
        _before ??= (_canvas.OverridesSorting, _canvas.SortingOrder);
        (_canvas.OverridesSorting, _canvas.SortingOrder) = (true, Layers.TutorialFocus);
    }

    public void PutBack()
    {
        if (_before is { } before && !IsGone)
            (_canvas!.OverridesSorting, _canvas.SortingOrder) = before;
        _before = null;
    }
}
