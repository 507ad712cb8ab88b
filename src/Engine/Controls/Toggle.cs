/*
 * Keeps an on/off value that clicks or code can change. Every change passes through Set, which may
 * refuse it, then shows it, has the group turn its other toggles off and notifies subscribers. The
 * group does so by calling back into Set on those toggles.
 */
using R3;

namespace Mirel.Engine;

public class Toggle : Control, IPointerClick
{
    readonly Signal<bool> _changed = new();
    bool _isOn;
    ToggleGroup? _group;

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, true);
    }

    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Remove(this);
            _group = value;
            _group?.Add(this);
        }
    }

    /// <summary>The value now, then each change.</summary>
    public Observable<bool> ValueObservable => Observable.Defer(() => _changed.Prepend(_isOn));

    /// <summary>Only the changes, without the current value.</summary>
    public Observable<bool> Changed => _changed;

    public void SetWithoutNotify(bool value) => Set(value, false);

    /// <summary>Called to show the value after each change, and whenever the toggle is enabled.</summary>
    protected virtual void OnValueShown(bool value) { }

    void Set(bool value, bool notify)
    {
        if (value == _isOn || (!value && _group is { AllowsOff: false } group && group.IsLastOn(this)))
            return;
        // Stored before the group acts: when B replaces A, B already counts as on, so IsLastOn(A)
        // is false and A can go off even without AllowsOff.
        _isOn = value;
        IsSelected = value;
        OnValueShown(value);
        if (value)
            _group?.TurnOthersOff(this, notify);
        if (notify)
            _changed.Send(value);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        OnValueShown(_isOn);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsInteractable)
            IsOn = !IsOn;
    }

    protected override bool AnswersWhileSelected => _group is null;
}
