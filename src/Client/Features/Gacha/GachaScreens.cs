using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter.Gacha;

namespace Tarvo.Shared;

sealed class GachaScreens : IScreenSource
{
    public void AddScreens()
    {
        Screens
            .Add(SceneCodes.Gacha, ObjectTemplate.Of<SceneInitialize>("Gacha"))
            .Background(ObjectTemplate.Of<GachaBGPresenter>("GachaBG"))
            .Header();
        Screens
            .Add(SceneCodes.GachaResult, ObjectTemplate.Of<SceneInitializeInResult>("GachaResult"))
            .Background(ObjectTemplate.Of<GachaResultBGPresenter>("GachaResultBG"));
        Entrances.Prepare(SceneCodes.Gacha, static code =>
        {
            var model = Stage.Current.Shared.Get<GachaSceneModel>();
            model.SetInitialGachaCode(code);
            return model.AssetPaths();
        });
        SharedDialogs.GachaLog = ObjectTemplate.Of<LogDialogPresenter>();
    }
}
