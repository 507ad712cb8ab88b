using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>Holds the open menu, and fades when another one replaces it.</summary>
public sealed class MenuContentView : BaseView
{
    const float FadeTime = .1f;

    /// <summary>In the order of the menus.</summary>
    static readonly ObjectTemplate[] _contents =
    [
        ObjectTemplate.Of<AttainmentUpPresenter>(),
        ObjectTemplate.Of<EvolutionUpPresenter>(),
        ObjectTemplate.Of<ActiveAbilityLevelUpPresenter>(),
        ObjectTemplate.Of<LimitBreakPresenter>(),
        ObjectTemplate.Of<EquipmentsPresenter>(),
    ];

    readonly CanvasGroup _contentCanvasGroup = new() { Alpha = 0 };
    CancellationTokenSource? _fade;

    public MenuContentView() => this.With(_contentCanvasGroup).Place.Stretch();

    public SceneObject? CurrentContent { get; private set; }

    public void CreateMenuContent(MenuKind.MENU menuKind) => CurrentContent = vInstantiate(_contents[(int)menuKind], Object);

    public void ResetContent()
    {
        CurrentContent?.Destroy();
        CurrentContent = null;
    }

    public Task FadeOut() => FadeTo(0);

    public Task FadeIn() => FadeTo(1);

    /// <summary>Cancels the previous fade, and everything that waits for it. A menu that fades out takes no more taps.</summary>
    Task FadeTo(float alpha)
    {
        var token = Tasks.Renew(ref _fade, Gone).Token;
        _contentCanvasGroup.BlocksHits = alpha > 0;
        return _contentCanvasGroup.Alpha == alpha ? Task.CompletedTask : _contentCanvasGroup.FadeTo(alpha, FadeTime).ToTask(token);
    }
}
