using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>The cards of the perk party. Reminds the player of an undecided draw, and opens a unit's perks on request.</summary>
public sealed class PerkGrantUnitInfosPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    readonly PerkUnitInfoPresenter[] _unitInfos =
    [
        .. Enumerable.Range(0, PerkGrantModel.Places).Select(static index => new PerkUnitInfoPresenter(index)),
    ];

    public PerkGrantUnitInfosPresenter() => new PerkGrantUnitInfosView(_unitInfos.Select(static info => info.Object)).Object.Add(this);

    protected override void OnCreated()
    {
        foreach (var info in _unitInfos)
            info.SetNullData();
        Initialize().Forget();
    }

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        var selectingIndex = SelectingPerkChecker();
        foreach (var info in _unitInfos)
            info.Initialize(selectingIndex);
        _sceneModel.OpenPerkDialogObservable.Skip(1).Subscribe(OpenPerkDialog).AddTo(this);
    }

    /// <summary>Returns the first slot whose unit has candidates to choose from; -1 for none.</summary>
    int SelectingPerkChecker() =>
        _perkGrantModel
            .PerkPartyUnits.FirstOrDefault(static unit =>
                unit.PerkLevels.Exists(static level => level.State == PerkLevelDTO.LEVEL_STATE.Selecting)
            )
            ?.Index
        ?? -1;

    void OpenPerkDialog(long unitId)
    {
        var index = _perkGrantModel.GetDtoUnitData(unitId)?.Index;
        Array.Find(_unitInfos, info => info.ButtonIndex == index)?.OpenPerkDialog();
    }
}
