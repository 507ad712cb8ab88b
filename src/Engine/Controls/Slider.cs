/*
 * Keeps a number within bounds and moves the anchors of its parts to match. Changes from code and
 * from the pointer all end in Set, which clamps, rounds, stores and shows the value, then notifies
 * if asked.
 */
using R3;

namespace Mirel.Engine;

/// <summary>Sets a value between two bounds by dragging. The anchors of the handle and the filled part follow the value.</summary>
public class Slider : Control, IBeginDrag, IDrag, IEndDrag
{
    readonly Signal<float> _changed = new();
    float _value,
        _min,
        _max = 1;

    public float Min
    {
        get => _min;
        set
        {
            // The old value is set again to fit the new bound: 0.2 becomes 0.5 when Min rises to
            // 0.5, and subscribers hear of it.
            _min = value;
            Set(_value, true);
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Set(_value, true);
        }
    }

    public bool WholeNumbers { get; set; }

    public float Value
    {
        get => _value;
        set => Set(value, true);
    }

    /// <summary>0 to 1.</summary>
    public float Share => _max <= _min ? 0 : (_value - _min) / (_max - _min);

    /// <summary>Stretched from the left edge to the value.</summary>
    public SceneObject? FillPart { get; set; }

    /// <summary>Positioned at the value.</summary>
    public SceneObject? HandlePart { get; set; }

    /// <summary>The value now, then each change.</summary>
    public Observable<float> ValueObservable => Observable.Defer(() => _changed.Prepend(_value));

    public Observable<float> Changed => _changed;

    public void SetWithoutNotify(float value) => Set(value, false);

    void Set(float value, bool notify)
    {
        // The inner Max keeps Clamp from throwing while Min is above Max; the value is then Min.
        value = Math.Clamp(value, _min, Math.Max(_min, _max));
        if (WholeNumbers)
            value = MathF.Round(value, MidpointRounding.AwayFromZero);
        // Clamp lets NaN through, so it is dropped here. An unchanged value still moves the parts,
        // since a new bound changes Share.
        if (float.IsNaN(value) || value == _value)
        {
            ShowValue();
            return;
        }
        _value = value;
        ShowValue();
        if (notify)
            _changed.Send(value);
    }

    void ShowValue()
    {
        if (FillPart?.Place is { } fill)
            fill.AnchorMax = fill.AnchorMax with { X = Share };
        if (HandlePart?.Place is { } handle)
        {
            // Equal X anchors keep the handle at one point, whereas the fill stretches because
            // only its right anchor moves.
            handle.AnchorMin = handle.AnchorMin with { X = Share };
            handle.AnchorMax = handle.AnchorMax with { X = Share };
        }
        Invalidate();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        // A press already moves the value, without waiting for a drag.
        Follow(e);
    }

    public void OnBeginDrag(PointerEvent e) { }

    public void OnDrag(PointerEvent e) => Follow(e);

    public void OnEndDrag(PointerEvent e) { }

    void Follow(PointerEvent e)
    {
        if (!IsInteractable)
            return;
        var box = Place.Box;
        // In a box from -50 to 50, a pointer at 0 is halfway, which gives 5 for bounds 0 and 10.
        // Positions outside the box are clamped by Set.
        if (box.Width > 0)
            Value = _min + (Place.ToLocal(e.Position).X - box.Min.X) / box.Width * (_max - _min);
    }
}
