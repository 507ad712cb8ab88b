using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Marks a component of a screen that the tutorial's guide may point at.</summary>
/// <param name="name">The name that the tutorial looks for; by default the object's own.</param>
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

    /// <summary>The tutorial's state in which the guide may point at it.</summary>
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

    /// <summary>Draws it above the tutorial's shade, where it also takes taps. Its place in the layout stays the same.</summary>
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
