using R3;

namespace Mirel.Engine;

/// <summary>The base of everything that the player can press. Tracks its state and shows it; subclasses override the hooks.</summary>
public abstract class Control : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    readonly ReactiveProperty<ControlState> _state = new();
    bool _interactable = true,
        _over,
        _held,
        _selected;

    /// <summary>The control's own switch. Groups around it can disable it too.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            RefreshState();
        }
    }

    public bool IsInteractable => _interactable && CanvasGroup.InteractableAt(Object);

    /// <summary>Shown as selected unless it is disabled or pressed.</summary>
    public bool IsSelected
    {
        get => _selected;
        set
        {
            _selected = value;
            RefreshState();
        }
    }

    public ControlState State => _state.Value;

    /// <summary>The state now, then each change.</summary>
    public Observable<ControlState> StateObservable => _state;

    /// <summary>Shows the state elsewhere, in addition to what the control itself draws.</summary>
    public ControlFeedback? Feedback { get; set; }

    /// <summary>Whether a click has an effect even while the control is selected, so that the mouse still highlights it.</summary>
    protected virtual bool AnswersWhileSelected => false;

    /// <summary>Called on each change of state, and whenever the control is enabled.</summary>
    protected virtual void OnStateChanged(ControlState state) { }

    protected internal override void OnEnabled()
    {
        (_over, _held) = (false, false);
        _state.Value = Current();
        Show();
    }

    internal void RefreshState()
    {
        var now = Current();
        if (now == _state.Value)
            return;
        _state.Value = now;
        Show();
    }

    ControlState Current() =>
        !IsInteractable ? ControlState.Disabled
        : _held ? ControlState.Pressed
        : _selected && !(_over && AnswersWhileSelected) ? ControlState.Selected
        : _over ? ControlState.Highlighted
        : ControlState.Normal;

    void Show()
    {
        Feedback?.Show(_state.Value);
        OnStateChanged(_state.Value);
        Invalidate();
    }

    public void OnPointerEnter(PointerEvent e)
    {
        _over = true;
        RefreshState();
    }

    public void OnPointerExit(PointerEvent e)
    {
        _over = false;
        RefreshState();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        _held = true;
        RefreshState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        _held = false;
        RefreshState();
    }
}
