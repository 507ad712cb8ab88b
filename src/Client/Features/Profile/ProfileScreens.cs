/*
 * Registers the chat, profile and favourite unit dialogs in the screen catalog, each under its
 * shared key with a template of its presenter.
 */
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class ProfileScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.Chat, ObjectTemplate.Of<ChatDialogPresenter>());
        catalog.Dialog(SharedDialogs.Profile, ObjectTemplate.Of<ProfileDialogPresenter>());
        catalog.Dialog(SharedDialogs.FavoriteUnit, ObjectTemplate.Of<ProfileConfigDialogPresenter>());
    }
}
