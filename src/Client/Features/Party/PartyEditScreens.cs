/*
 * Registers what the party editor needs in the screen catalog: a shared part, three dialogs and
 * the scene itself. The scene's entry also names PreloadPartyEdit, which sees to the party, and
 * PartyEditBack, which records and restores the state.
 */
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Presenter.PartyEdit;

namespace Tarvo.Shared;

sealed class PartyEditScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Part(SharedParts.DeckEditFrame, ObjectTemplate.Of<DeckEditSealListItemFramePresenter>());
        catalog.Dialog(SharedDialogs.SealDetail, ObjectTemplate.Of<SealDetailDialogPresenter>());
        catalog.Dialog(SharedDialogs.LinkEffectList, ObjectTemplate.Of<LinkEffectListDialogPresenter>());
        catalog.Dialog(SharedDialogs.SealDeckList, ObjectTemplate.Of<DeckListDialogPresenter>());
        // Help is given as a function of the scene model, so its pages depend on the quest set
        // when it runs.
        catalog
            .Screen(SceneCodes.PartyEdit, ObjectTemplate.Of<ScenePresenter>("PartyEdit"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header()
            .Help<Model.PartyEdit.SceneModel>(static model => HelpPages.OfParty(model.QuestMaster))
            .PreLoad<PreloadPartyEdit>()
            .Back<PartyEditBack>();
    }
}
