/*
 * Registers the templates of the enemy detail and event bonus dialogs in the screen catalog, under
 * their shared keys.
 */
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

sealed class QuestDialogScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.EnemyDetail, ObjectTemplate.Of<EnemyDetailDialogPresenter>());
        catalog.Dialog(SharedDialogs.EventEffect, ObjectTemplate.Of<EventEffectDialogPresenter>());
    }
}
