/*
 * Fills the screen catalog with eight dialogs by pairing each SharedDialogs key with a template of
 * the presenter that serves it, so that a dialog can be opened by its key.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

/// <summary>Registers the menu and the dialogs that it opens.</summary>
sealed class MenuScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.Menu, ObjectTemplate.Of<MenuDialogPresenter>());
        // The menu's presenter opens this dialog and AccountLinkage by key, so a changed key must
        // be changed there too.
        catalog.Dialog(SharedDialogs.SystemConfig, ObjectTemplate.Of<SystemConfigDialogPresenter>());
        catalog.Dialog(SharedDialogs.BattleConfig, ObjectTemplate.Of<BattleConfigDialogPresenter>());
        catalog.Dialog(SharedDialogs.Notice, ObjectTemplate.Of<NoticeDialogPresenter>());
        catalog.Dialog(SharedDialogs.Tips, ObjectTemplate.Of<TipsDialogPresenter>());
        catalog.Dialog(SharedDialogs.WebPage, ObjectTemplate.Of<SimpleWebViewDialogPresenter>());
        catalog.Dialog(SharedDialogs.Contact, ObjectTemplate.Of<ContactDialogPresenter>());
        catalog.Dialog(SharedDialogs.AccountLinkage, ObjectTemplate.Of<LinkageModalDialogPresenter>());
    }
}
