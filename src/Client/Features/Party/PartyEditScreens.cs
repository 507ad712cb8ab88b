using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Presenter.PartyEdit;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class PartyEditScreens : IScreenSource
{
    public void AddScreens()
    {
        SealListItemView.DeckEditFrame = ObjectTemplate.Of<DeckEditSealListItemFramePresenter>();
        SharedDialogs.SealDetail = ObjectTemplate.Of<SealDetailDialogPresenter>();
        SharedDialogs.SealDeckList = ObjectTemplate.Of<DeckListDialogPresenter>();
        Screens
            .Add(SceneCodes.PartyEdit, ObjectTemplate.Of<ScenePresenter>("PartyEdit"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header()
            .PreLoad<PreloadPartyEdit>()
            .Back<PartyEditBack>();
    }
}
