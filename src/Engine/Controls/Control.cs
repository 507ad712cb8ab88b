using R3;

namespace Mirel.Engine;

/// <summary>What can be touched: knows its state and shows it. Kinds of controls change its hooks.</summary>
public abstract class Control : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    readonly ReactiveProperty<ControlState> _state = new();
    bool _interactable = true,
        _over,
        _held,
        _selected;

    /// <summary>The control's own lock. Groups around it may lock it as well.</summary>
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

    /// <summary>Shown as the chosen one while nothing else is to be shown.</summary>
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

    /// <summary>How the state is shown, besides what the control itself draws.</summary>
    public ControlFeedback? Feedback { get; set; }

    /// <summary>A click still does something while it is the chosen one, so the mouse highlights it then too.</summary>
    protected virtual bool AnswersWhileSelected => false;

    /// <summary>Called at each change of state, and once when the control is switched on.</summary>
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
