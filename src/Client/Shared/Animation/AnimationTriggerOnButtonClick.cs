namespace Tarvo.Shared;

/// <summary>Sets a trigger on animators at each click on the object's button, and at each press of <see cref="BackKey"/>.</summary>
public sealed class AnimationTriggerOnButtonClick : Component
{
    const float OncePer = 0.5f;
    readonly List<Animator> _animators = [];

    public AnimationTriggerOnButtonClick(string triggerName = "", params IEnumerable<Animator> animators)
    {
        TriggerName = triggerName;
        _animators.AddRange(animators);
    }

    public string TriggerName { get; set; }

    /// <summary>False for callers that call <see cref="Initialize"/> themselves.</summary>
    public bool InitOnAwake { get; set; } = true;

    /// <summary>The screen's back key.</summary>
    public Observable<Unit>? BackKey { get; set; }

    protected override void OnCreated()
    {
        if (InitOnAwake)
            Initialize();
    }

    public void Initialize()
    {
        Get<Button>()?.Clicked.FirstOfEach(OncePer).Subscribe(_ => OnClickButton()).AddTo(this);
        BackKey?.FirstOfEach(OncePer).Subscribe(_ => OnClickButton()).AddTo(this);
    }

    void OnClickButton()
    {
        if (!Enabled)
            return;
        foreach (var animator in _animators)
            animator.SetTrigger(TriggerName);
    }

    public void AddAnimator(Animator animator) => _animators.Add(animator);

    public void RemoveAnimator(Animator animator) => _animators.Remove(animator);
}
