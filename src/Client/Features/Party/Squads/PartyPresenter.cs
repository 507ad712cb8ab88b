/*
 * Keeps one squad's panel in step with PartyModel. SetUp waits until the scene has prepared the
 * models, subscribes to leader, unit and whole-formation changes, and then fills the panel once.
 * Later changes of this squad refresh just the leader text or the power, while a change of the
 * whole formation runs Fill again.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>One of the four squads. It is filled once the screen is set up, and whenever the whole formation has changed.</summary>
public sealed class PartyPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly PartyView _view;
    readonly PartyEnum.PARTY_INDEX _partyIndex;

    public PartyPresenter(PartyEnum.PARTY_INDEX partyIndex)
    {
        (_partyIndex, _view) = (partyIndex, new PartyView(partyIndex));
        _view.Object.Add(this);
    }

    protected override void OnCreated() => SetUp().Forget();

    async Task SetUp()
    {
        // Reading the squad earlier could show a party that the scene has not prepared yet.
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        _partyModel.OnLeaderDicReplaceObservable.Where(e => e.Key == _partyIndex).Subscribe(e => ShowLeader(e.New)).AddTo(this);
        _partyModel.OnUnitDicReplaceObservable.Where(e => e.Key == _partyIndex).Subscribe(_ => ShowPower()).AddTo(this);
        // The first notification is skipped because the Fill below covers the initial state.
        // Values of false are filtered out, so setting the flag back, as Fill does at its end,
        // starts no further fill.
        _partyModel
            .OnChangeAllPartyObservable.Skip(1)
            .Where(static isChanged => isChanged)
            .Subscribe(_ => Fill(isChangeAll: true))
            .AddTo(this);
        Fill(isChangeAll: false);
    }

    void Fill(bool isChangeAll)
    {
        if (_partyModel.GetSquad((int)_partyIndex) is { } squad)
        {
            // An empty leader place is looked up as unit ID 0. The result may be null, which
            // ShowLeader accepts.
            var leader = _unitModel.GetUnitByID(squad.GetUnit(squad.LeaderIndex)?.UnitID ?? 0);
            _partyModel.SetLeader(_partyIndex, leader);
            ShowLeader(leader);
        }
        // Inactive slots are included, so that a hidden place does not keep the units of an
        // earlier formation.
        foreach (var slot in _view.Object.GetAllInChildren<UnitParentPresenter>(inactive: true))
            slot.Initialize((int)_partyIndex, isChangeAll);
        ShowPower();
        _partyModel.IsChangeAllParty = false;
    }

    void ShowPower() => _view.SetPowerText(_partyModel.GetPartyPower(_partyIndex));

    void ShowLeader(UnitDTO? leader)
    {
        // No leader, no ability or an empty code all lead to null, for which the view shows its
        // placeholder text.
        var code = leader?.UnitMaster.InitialLeaderAbilityCodes.FirstOrDefault();
        _view.SetLeaderText(string.IsNullOrEmpty(code) ? null : _passiveAbilityMasterModel.GetMaster(code));
    }
}
