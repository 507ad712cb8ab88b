/*
 * Registers the menu, settings, battle settings and contact dialogs under short names, each
 * straight from its presenter's template and without any dialog data.
 */
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class MenuSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.AddDialog("menu", ObjectTemplate.Of<MenuDialogPresenter>());
        Samples.AddDialog("settings", ObjectTemplate.Of<SystemConfigDialogPresenter>());
        Samples.AddDialog("settings-battle", ObjectTemplate.Of<BattleConfigDialogPresenter>());
        Samples.AddDialog("contact", ObjectTemplate.Of<ContactDialogPresenter>());
    }
}
