using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Presenter.Home;

/// <summary>Chooses the seal for a place on the home screen. If it is already in another place, the two seals are swapped.</summary>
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
