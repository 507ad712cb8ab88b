using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player choose up to four units of the party; the order of the taps is that of their special abilities.</summary>
public sealed class SelectSpecialAbilityDialogPresenter : BaseDialogPresenter<SelectSpecialAbilityDialogView>
{
    public const int MAX_SELECT_COUNT = 4;
    const float DoubleTap = .1f;

    [Inject]
    readonly SelectSpecialAbilityDialogModel _model;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    readonly List<(UnitDTO Unit, SquadUnitIconPresenter Icon)> _selectedUnits = [];

    public SelectSpecialAbilityDialogPresenter() => AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        SetSquads(_partyModel.EditParty?.Squads ?? []);
        UpdateSelectedUnitList();
        _view.DetailButtonObservable.Subscribe(ability => ShowModelDialog(_abilityDetailDialogModel.ForUnitAbility(ability.GroupCode)));
        _view.OnClickUnitFromUnitInfo.Subscribe(unit =>
            OnClickUnitIcon(unit, _selectedUnits.Find(chosen => chosen.Unit.Id == unit.Id).Icon)
        );
        _view.StartBattleButtonObservable.FirstOfEach(DoubleTap).Subscribe(_ => OnStartButton());
    }

    void SetSquads(IReadOnlyList<SquadDTO> squads)
    {
        foreach (var index in Enum.GetValues<PartyEnum.PARTY_INDEX>())
        {
            var row = _view.CreateSquad();
            var squad = squads.FirstOrDefault(squad => squad.Index == (int)index) ?? new() { Index = (int)index };
            row.Initialize(squad, isShowDetail: false, isSpecialAbilitySelectMode: true);
            row.OnClickUnitIconObservable.Subscribe(tap => OnClickUnitIcon(tap.Unit!, tap.Icon));
        }
    }

    void OnClickUnitIcon(UnitDTO unit, SquadUnitIconPresenter icon)
    {
        var place = _selectedUnits.FindIndex(chosen => chosen.Unit.Id == unit.Id);
        if (place >= 0)
        {
            icon.SetSpecialAbilitySelectNumber(0, isActive: false);
            _selectedUnits.RemoveAt(place);
        }
        else if (_selectedUnits.Count < MAX_SELECT_COUNT)
            _selectedUnits.Add((unit, icon));
        UpdateSelectedUnitList();
    }

    void UpdateSelectedUnitList()
    {
        foreach (var (index, chosen) in _selectedUnits.Index())
            chosen.Icon.SetSpecialAbilitySelectNumber(index + 1, isActive: true);
        _view.ShowChosen([.. _selectedUnits.Select(chosen => (chosen.Unit, AbilitiesOf(chosen.Unit)))], MAX_SELECT_COUNT);
    }

    IReadOnlyList<ActiveAbilityMaster> AbilitiesOf(UnitDTO unit) =>
        [.. _activeAbilityMasterModel.GetActiveAbilityMasters(unit.SpecialAbilityCodes).OfType<ActiveAbilityMaster>()];

    void OnStartButton()
    {
        _model.SetFirstSelectUnits([.. _selectedUnits.Select(static chosen => chosen.Unit.Id)]);
        Answer(ButtonMode.BUNDLE_ADMIT);
    }
}
