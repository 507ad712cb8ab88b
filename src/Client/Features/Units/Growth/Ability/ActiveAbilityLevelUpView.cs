using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The unit's skills, and the cost of their next level. Each step replaces the cards.</summary>
public sealed class ActiveAbilityLevelUpView : GrowthMenuView
{
    public ActiveAbilityLevelUpView()
        : base("スキル強化", Sparkles.Burst(Sign.Of(Element.White), 28, 620, Palette.Mint, SKColors.White, Palette.Gold))
    {
        Build([Abilities], Ui.Row([.. RequiredItemObjects]).Gap(16), "スキルレベルは最大です");
        Flourish("スキルアップ！", Palette.Mint, at: .3f)
            .Event(0, nameof(PlayLevelupSound))
            .Event(.3f, nameof(PlayUpdate))
            .Event(.3f, nameof(PlayRenewed));
    }

    public AbilityListPresenter Abilities { get; } = new();
    public MaterialSlotView[] RequiredItemObjects { get; } = MaterialSlotView.Many(5);

    // --- called by the clip

    public void PlayLevelupSound()
    {
        PlayGrowthSound("page");
        PlayGrowthSound("magic");
    }

    public void PlayRenewed() => Abilities.PlayRenewed();
}
