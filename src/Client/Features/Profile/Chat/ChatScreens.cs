/*
 * Registers the chat dialog in the screen catalog under SharedDialogs.Chat.
 */
using Mirel.Engine;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class ChatScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) => catalog.Dialog(SharedDialogs.Chat, ObjectTemplate.Of<ChatDialogPresenter>());
}
