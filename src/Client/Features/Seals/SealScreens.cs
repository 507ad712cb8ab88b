/*
 * Registers the seal list and the pictorial book, each with a presenter, a desk as background, a
 * header and a scene model to keep. Entering either screen first resets two parts of its model.
 */
using Mirel.MVRP;
using Tarvo.Art;

namespace Tarvo.Shared;

sealed class SealScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.SealList, ObjectTemplate.Of<Presenter.SealReinforce.ScenePresenter>("SealList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header()
            .Keeps<Model.SealReinforce.SceneModel>(static model => model.Keep())
            .OnEnter<Model.SealReinforce.SceneModel>(
                static (model, _) =>
                {
                    // Runs on each entry, so that an initialized flag from an earlier visit
                    // doesn't carry over.
                    model.ResetInitializedFlag();
                    model.ResetDefaultSettingSeals();
                }
            );

        catalog
            .Screen(SceneCodes.SealPictorialBook, ObjectTemplate.Of<Presenter.SealPictorialBook.ScenePresenter>("SealPictorialBook"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk(Palette.Coral)))
            .Header()
            .Keeps<Model.SealPictorialBook.SceneModel>(static model => model.Keep())
            .OnEnter<Model.SealPictorialBook.SceneModel>(
                static (model, _) =>
                {
                    model.ResetInitializedFlag();
                    model.ResetSelectedSeal();
                }
            );
        // Users of ISealPreview get the pictorial book's scene model without having to name it.
        catalog.Service<ISealPreview, Model.SealPictorialBook.SceneModel>();
    }
}
