using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>For screens that explain themselves at the first visit and have nothing else to do with it.</summary>
public static class FirstTipsScreens
{
    /// <param name="kinds">One after the other; the player sees those that are new.</param>
    public static ScreenPlan FirstTips(this ScreenPlan plan, TipsEnum.TIPS_KIND kind, params TipsEnum.TIPS_KIND[] kinds)
    {
        plan.UserInterface.Add(new("FirstTips", () => new FirstTipsPresenter(kind, kinds) { IsShowTips = true }.Object));
        return plan;
    }
}
