using Mirel.Engine;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

/// <summary>The menu and what it opens.</summary>
sealed class MenuScreens : IScreenSource
{
    public void AddScreens()
    {
        SharedDialogs.Menu = ObjectTemplate.Of<MenuDialogPresenter>();
        SharedDialogs.HomeSealSelect = ObjectTemplate.Of<Presenter.Home.HomeSealSelectPresenter>();
        SharedDialogs.SystemConfig = ObjectTemplate.Of<SystemConfigDialogPresenter>();
        SharedDialogs.BattleConfig = ObjectTemplate.Of<BattleConfigDialogPresenter>();
        SharedDialogs.Notice = ObjectTemplate.Of<NoticeDialogPresenter>();
        SharedDialogs.WebPage = ObjectTemplate.Of<SimpleWebViewDialogPresenter>();
        SharedDialogs.Contact = ObjectTemplate.Of<ContactDialogPresenter>();
        SharedDialogs.AccountLinkage = ObjectTemplate.Of<LinkageModalDialogPresenter>();
    }
}
