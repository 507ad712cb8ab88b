using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>For screens that show tips at the first visit, and don't need to control them.</summary>
public static class FirstTipsScreens
{
    /// <param name="kinds">Further tips, one after the other. The player sees only new ones.</param>
    public static ScreenPlan FirstTips(this ScreenPlan plan, TipsEnum.TIPS_KIND kind, params TipsEnum.TIPS_KIND[] kinds)
    {
        plan.UserInterface.Add(new("FirstTips", () => new FirstTipsPresenter(kind, kinds) { IsShowTips = true }.Object));
        return plan;
    }
}
