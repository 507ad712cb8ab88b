namespace Mirel.Engine;

/// <summary>Fades or disables its object and all descendants. Alphas of nested groups multiply; any of them can disable.</summary>
public sealed class CanvasGroup : Component
{
    float _alpha = 1;
    bool _interactable = true;

    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha == value)
                return;
            _alpha = value;
            Invalidate();
        }
    }

    /// <summary>While false, controls below are disabled.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            if (!HasObject)
                return;
            foreach (var control in Object.GetAllInChildren<Control>(inactive: true))
                control.RefreshState();
        }
    }

    /// <summary>While false, pointers pass through everything below.</summary>
    public bool BlocksHits { get; set; } = true;

    /// <summary>Groups further up don't count.</summary>
    public bool IgnoresOuter { get; set; }

    /// <summary>The product of the alphas of all groups around an object.</summary>
    public static float AlphaAt(SceneObject? at)
    {
        var alpha = 1f;
        for (; at is not null; at = at.Parent)
            if (at.Group is { Enabled: true } group)
            {
                alpha *= group._alpha;
                if (group.IgnoresOuter)
                    break;
            }
        return alpha;
    }

    public static bool InteractableAt(SceneObject? at) => All(at, static g => g.Interactable);

    public static bool HitsAt(SceneObject? at) => All(at, static g => g.BlocksHits);

    static bool All(SceneObject? at, Func<CanvasGroup, bool> allows)
    {
        for (; at is not null; at = at.Parent)
            if (at.Group is { Enabled: true } group)
            {
                if (!allows(group))
                    return false;
                if (group.IgnoresOuter)
                    break;
            }
        return true;
    }
}
