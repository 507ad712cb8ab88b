using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Presenter.Home;

/// <summary>Chooses the seal for a place on the home screen. One that lies elsewhere changes places with it.</summary>
public sealed class HomeSealSelectPresenter() : SealSelectDialogPresenter(new(), SceneCodes.Home)
{
    [Inject]
    readonly HomeModel _homeModel;

    protected override string SealCode
    {
        get => _homeModel.SelectedHomeSeal?.ReservedSealCode ?? "";
        set => _homeModel.SetSealCodeToHomeSeal(value);
    }
}
