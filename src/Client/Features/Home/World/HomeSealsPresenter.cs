using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows the player's seals on the background, each in its own slot.</summary>
public sealed class HomeSealsPresenter : BasePresenter
{
    [Inject]
    readonly HomeModel _model;

    [Inject]
    readonly SealModel _sealModel;

    readonly HomeSealsView _view = new();
    readonly List<HomeSealPresenter> _homeSealPresenters = [];

    public HomeSealsPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        // Seals that the game chooses are different on every visit.
        _model.SetIsRandomSeal(_model.IsRandomSeal);
        _model.RandomizeHomeSealForSDDisplay();
        foreach (var slot in _model.HomeSeals)
        {
            var seal = _view.CreateSeal();
            seal.Initialize(slot);
            seal.Place.LocalPosition = new(slot.ReservedPosition, 0);
            seal.OnClickSealObservable.Subscribe(OnClickSeal).AddTo(this);
            _homeSealPresenters.Add(seal);
        }
        _sealModel.UpdateSealsInfoObservable.Subscribe(HomeSealsDataUpdate).AddTo(this);
    }

    /// <summary>While the player arranges the seals, a tap chooses another one for the slot.</summary>
    void OnClickSeal(HomeSealDTO slot)
    {
        if (!_model.IsVisibleSealSetting || _model.IsRandomSeal)
            return;
        _view.PlaySelectSound();
        _model.SetSelectedSeal(slot);
        ShowDialog(new(), SharedDialogs.HomeSealSelect);
    }

    /// <summary>Called when the player has got new units, whose seals may already be here.</summary>
    void HomeSealsDataUpdate(IReadOnlyList<SealDTO>? seals)
    {
        foreach (var seal in seals ?? [])
            _homeSealPresenters.Find(slot => slot.SealCode == seal.SealCode)?.HomeSealDataUpdate(seal);
    }
}
