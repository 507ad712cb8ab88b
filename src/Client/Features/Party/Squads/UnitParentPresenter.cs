/*
 * Controls one place of a squad in the party editor and keeps it in step with the shared models.
 * Initialize binds the place to a party and, through SetDisable, to the model streams and the
 * pointer. A unit chosen in the list or dropped here goes through ChangeUnit, which creates an
 * exchange in PartyModel before it writes this place, so that the place that held the unit can
 * take the replaced one. Selection, leader and status live in the models; only in the ace squad
 * does one place clear the others directly.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>
/// A place of a squad. The place that was tapped last is selected, and gets the unit that the player chooses in the list. A unit can only
/// be in one place: if it moves, the unit that it replaces gets its old place.
/// </summary>
public sealed class UnitParentPresenter : BasePresenter
{
    const int Ace = (int)PartyEnum.PARTY_INDEX.Ace;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly UnitParentView _view = new();
    readonly int _positionIndex;
    int _partyIndex;
    UnitDTO? _unit;

    public UnitParentPresenter(PartyEnum.POSITION_INDEX position)
    {
        _positionIndex = (int)position;
        _view.Object.Add(this);
    }

    public PartyEnum.PARTY_INDEX PartyIndex => (PartyEnum.PARTY_INDEX)_partyIndex;
    public PartyEnum.POSITION_INDEX PositionIndex => (PartyEnum.POSITION_INDEX)_positionIndex;
    bool IsSelected => _partyModel.SelectUnit?.IsSelecting(_partyIndex, _positionIndex) == true;
    /// <summary>
    /// False also if the squad doesn't exist. A leader index of -1 matches no place.
    /// </summary>
    bool IsLeaderPosition => _partyModel.GetSquad(_partyIndex)?.LeaderIndex == _positionIndex;

    public void Initialize(int partyIndex, bool isChangeAll)
    {
        _partyIndex = partyIndex;
        _view.SetPosition(PositionIndex);
        InitializeUnit();
        // SetDisable adds a new set of subscriptions at each call, so a place that already has
        // them must be refreshed with isChangeAll true, or one tap would be handled twice.
        if (!isChangeAll)
            SetDisable();
    }

    public void InitializeUnit()
    {
        if (_partyModel.GetSquad(_partyIndex) is not { } squad)
            return;
        // A missing squad unit and a stored ID of 0 both mean an empty place.
        var id = squad.GetUnit(_positionIndex)?.UnitID ?? 0;
        SetUnit(id == 0 ? null : _unitModel.GetUnitByID(id), initializeFlag: true);
        _view.SetActiveLeaderMark(squad.LeaderIndex == _positionIndex);
    }

    /// <summary>Subscribes to the models and the pointer.</summary>
    public void SetDisable()
    {
        // Skip(1) ignores the first value that each of these three streams delivers. The status
        // stream below has no Skip, so its first value is applied too.
        _unitListModel.SelectedUnitObservable.Skip(1).Subscribe(SelectedUnit).AddTo(this);
        _partyModel.OnExchangeUnitObservable.Skip(1).Subscribe(OnExchangeUnitModel).AddTo(this);
        _partyModel.OnSelectUnitObservable.Skip(1).Subscribe(OnSelectUnit).AddTo(this);
        _partyModel.OnLeaderDicReplaceObservable.Where(e => e.Key == PartyIndex).Subscribe(e => OnLeaderDicReplace(e.New)).AddTo(this);
        _sceneModel.OnCurrentStatusObservable.Subscribe(OnCurrentStatus).AddTo(this);
        _view.OnPointerDownAsObservable.Subscribe(_ => OnPointerDown());
        _view.OnPointerUpAsObservable.Subscribe(_ => OnPointerUp());
        _view.OnDropAsObservable.Subscribe(_ => OnDrop());
    }

    // --- changing units

    public void SetUnit(UnitDTO? unit, bool initializeFlag)
    {
        // Set before the models are told, because SetLeader can lead back to OnLeaderDicReplace,
        // which reads this field.
        _unit = unit;
        _view.SetUnit(unit).Forget();
        _partyModel.SetUnit(PartyIndex, PositionIndex, unit);
        if (IsLeaderPosition)
            _partyModel.SetLeader(PartyIndex, unit);
        else if (_partyIndex == Ace && !initializeFlag)
        {
            // The ace squad's lead follows its unit: a unit put into place 2 makes 2 the leader
            // index. The index changes before the leader, since the leader mark is worked out from
            // the index.
            _partyModel.UpdateLeaderIndex(Ace, _positionIndex);
            _partyModel.SetLeader(PartyIndex, unit);
        }
        // The icons of an empty place are inside the hidden info object, so they needn't be reset.
        if (unit is null)
            return;
        _view.ElementIcon.SetImage(unit.UnitMaster.ElementType);
        _view.KindIcon.SetImage(unit.UnitMaster.Kind);
        ViewLeaderBuffIcon(_partyModel.LeaderDic.GetValueOrDefault(PartyIndex));
    }

    void SelectedUnit(UnitDTO? unit)
    {
        if (IsSelected)
            ChangeUnit(unit);
    }

    /// <summary>Puts the unit into this place, if its row allows that; null clears the place.</summary>
    public void ChangeUnit(UnitDTO? unit)
    {
        // No unit counts as ID 0, so clearing an empty place ends here, as does a unit that is
        // already in this place.
        if (!CheckPosition(unit) || (_unit?.Id ?? 0) == (unit?.Id ?? 0))
            return;
        // Must come before Take, which overwrites the old unit. If this place holds A and another
        // holds B, choosing B here makes the other place take A, and then this one takes B.
        _partyModel.CreateExchangeUnit(_unit, unit);
        Take(unit);
        Select(unit);
    }

    void OnExchangeUnitModel(ExchangeUnit? exchange)
    {
        if (exchange?.TargetUnit is not { } target || !(_unit?.Id == target.Id || (_unit is null && IsSelected)))
            return;
        var source = exchange.SourceUnit;
        // A replaced unit of another row can't move in here. A null source passes and empties this
        // place.
        if (source is not null && source.UnitMaster.PositionType != target.UnitMaster.PositionType)
            return;
        Take(source);
    }

    /// <summary>Updates the party first: the unit may create the ace squad, whose places then ask for its leader.</summary>
    void Take(UnitDTO? unit)
    {
        _partyModel.UpdateUnitID(_partyIndex, _positionIndex, unit?.Id ?? 0);
        SetUnit(unit, initializeFlag: false);
        if (_partyIndex == Ace && unit is not null)
            foreach (var place in Object.GetInParents<PartyPresenter>()?.Object.GetAllInChildren<UnitParentPresenter>() ?? [])
                if (place != this)
                    place.MakeWay();
    }

    /// <summary>Clears this place for another ace. The squad has a place for every row, but only one unit fights.</summary>
    void MakeWay()
    {
        if (_unit is null)
            return;
        _partyModel.UpdateUnitID(_partyIndex, _positionIndex, 0);
        // Runs after the new place has claimed the lead. With the flag false, this empty place
        // would take the leader index back.
        SetUnit(null, initializeFlag: true);
    }

    /// <summary>Whether this place is in the unit's own row.</summary>
    public bool CheckPosition(UnitDTO? unit) =>
        unit is null
        || unit.UnitMaster.PositionType switch
        {
            UnitEnum.POSITION.Front => _positionIndex == (int)PartyEnum.POSITION_INDEX.Front,
            UnitEnum.POSITION.Center => _positionIndex
                is (int)PartyEnum.POSITION_INDEX.CenterOne
                    or (int)PartyEnum.POSITION_INDEX.CenterTwo,
            UnitEnum.POSITION.Back => _positionIndex == (int)PartyEnum.POSITION_INDEX.Back,
            var role => throw new InvalidOperationException($"Nonexistent position {role}"),
        };

    // --- pointer

    void OnPointerDown()
    {
        _view.PlaySE();
        // In leader mode a press only selects, and the release changes the leader. Otherwise a
        // press on the selected place does nothing, and one on another place switches to Edit
        // first.
        if (_sceneModel.CurrentStatus != SceneModel.STATUS.Leader)
        {
            if (IsSelected)
                return;
            _sceneModel.UpdateStatus(SceneModel.STATUS.Edit);
        }
        Select(_unit);
    }

    void OnPointerUp()
    {
        // The end of a drag isn't a tap, so it leaves the leader alone.
        if (_sceneModel.CurrentStatus != SceneModel.STATUS.Leader || _view.IsDragging)
            return;
        // Read once, before the index changes: asked again after a removal, it would be false and
        // the unit would be passed instead of null. An empty place can be chosen too; SetUnit then
        // makes the next unit put here the leader.
        var isLeader = IsLeaderPosition;
        _partyModel.UpdateLeaderIndex(_partyIndex, isLeader ? -1 : _positionIndex);
        _partyModel.SetLeader(PartyIndex, isLeader ? null : _unit);
        // A double click mustn't undo this.
        Stage.Current.Input.RenewFront();
    }

    void OnDrop()
    {
        // The press that began the drag has selected the figure's place, so the selected unit is
        // the dragged one.
        if (_partyModel.SelectUnit?.UnitDTO is not { } dragged || dragged.Id == _unit?.Id)
            return;
        ChangeUnit(dragged);
        // ChangeUnit refuses a unit of another row, so this selects what the place really holds.
        Select(_unit);
    }

    void Select(UnitDTO? unit) => _partyModel.SetSelectUnit(new(_partyIndex, _positionIndex, unit));

    // --- marks

    void OnSelectUnit(SelectUnitModel? selection)
    {
        _view.SetActiveSelectParticle(selection?.IsSelecting(_partyIndex, _positionIndex) == true);
        if (selection is not null && _sceneModel.CurrentStatus == SceneModel.STATUS.Leader)
            _view.OnCurrentStatus(HasLeaderAbility);
    }

    bool HasLeaderAbility => _unit is { LeaderAbilityCode.Length: > 0 };

    void OnCurrentStatus(SceneModel.STATUS status)
    {
        var isLeader = status == SceneModel.STATUS.Leader;
        _view.OnCurrentStatus(isLeader && HasLeaderAbility);
        _view.PlayMotion(isWait: !(isLeader && IsLeaderPosition)).Forget();
    }

    void OnLeaderDicReplace(UnitDTO? leader)
    {
        // Taken from the index and not from the leader, so that an empty place can carry the mark.
        _view.SetActiveLeaderMark(IsLeaderPosition);
        if (_unit is not null)
            _view.PlayMotion(isWait: !(_sceneModel.CurrentStatus == SceneModel.STATUS.Leader && IsLeaderPosition)).Forget();
        ViewLeaderBuffIcon(leader);
    }

    /// <summary>Shows whether the leader's ability helps the unit in this place.</summary>
    public void ViewLeaderBuffIcon(UnitDTO? leader)
    {
        // Only the first code counts. No leader, or a leader without codes, gives an empty text,
        // which hides the icon below.
        var code = leader?.UnitMaster.InitialLeaderAbilityCodes.FirstOrDefault() ?? "";
        var ability = _unit is null || code.Length == 0 ? null : _passiveAbilityMasterModel.GetMaster(code);
        var applies = ability is not null && _passiveAbilityMasterModel.GetPassiveAbilityEffectMasters(ability.Code).Any(IsForUnit);
        _view.SetLeaderBuffImage(applies, applies ? ability!.IconName : "");
    }

    /// <summary>
    /// Needs a unit: ViewLeaderBuffIcon leaves the ability null for an empty place and so doesn't
    /// get here.
    /// </summary>
    bool IsForUnit(PassiveAbilityEffectMaster effect) => SatisfyPartyCondition(effect) && effect.Targets(_unit!.UnitMaster);

    public bool SatisfyPartyCondition(PassiveAbilityEffectMaster effect)
    {
        // An undefined kind is only logged; HoldsIn still gives the answer.
        if (!System.Enum.IsDefined(effect.PartyConditionKind))
            Log.Error($"PassiveAbilityEffectMasterのPartyConditionKindが{(int)effect.PartyConditionKind}の処理は実装されていません。");
        return effect.HoldsIn(_partyIndex);
    }
}
