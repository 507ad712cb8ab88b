namespace Mirel.Engine;

/// <summary>Moves a value from what it is at the start to its end.</summary>
public sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> between) : Tween(seconds)
{
    T _start = default!,
        _end = end;
    T? _from;
    bool _hasFrom;
    Func<float, float> _curve = static t => Engine.Ease.OutQuad.At(t);

    public ValueTween<T> Ease(Ease ease)
    {
        _curve = t => ease.At(t);
        return this;
    }

    public ValueTween<T> Curve(Func<float, float> curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Starts from this value instead of the current one, and sets it at once.</summary>
    public ValueTween<T> From(T value)
    {
        (_from, _hasFrom) = (value, true);
        set(value);
        return this;
    }

    /// <summary>Starts again towards a new end, from the current value and with the full duration.</summary>
    public void ChangeEnd(T value)
    {
        _hasFrom = false;
        _end = value;
        Rewind();
        Stage.Current.Tweens.Add(this);
    }

    private protected override void Begin() => _start = _hasFrom ? _from! : get();

    private protected override void Show(float from, float to) => set(between(_start, _end, _curve(Part(from))));
}
