/*
 * Keeps the chosen units in _selectedUnits, whose order gives both the numbers on the icons and
 * the order of the abilities. A tap on a squad's icon adds or removes a unit, while a tap in the
 * info column only removes one. Both then call UpdateSelectedUnitList, which redraws numbers and
 * info from the list. The start button copies the ids to the model and answers the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player choose up to four units of the party, whose special abilities are used in the order of the taps.</summary>
public sealed class SelectSpecialAbilityDialogPresenter : BaseDialogPresenter<SelectSpecialAbilityDialogView>
{
    public const int MAX_SELECT_COUNT = 4;
    const float DoubleTap = .1f;

    [Inject]
    readonly SelectSpecialAbilityDialogModel _model;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    /// <summary>
    /// Holds at most MAX_SELECT_COUNT units and none twice, because a tap on a chosen unit removes
    /// it.
    /// </summary>
    readonly List<SelectSpecialAbilityData> _selectedUnits = [];
    SelectSpecialAbilityUnitInfoPresenter[] _selectSpecialAbilityUnitInfoPresenters = [];

    /// <summary>A chosen unit, with its icon in the squad, which shows its number.</summary>
    sealed record SelectSpecialAbilityData(SquadUnitIconPresenter Icon, UnitDTO Unit)
    {
        /// <summary>
        /// Compares ids, so different objects for the same unit match. Null matches no unit.
        /// </summary>
        public bool EqualUnit(UnitDTO? unit) => Unit.Id == unit?.Id;
    }

    public SelectSpecialAbilityDialogPresenter() => AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        SetSquads(_partyModel.EditParty?.Squads ?? []);
        // The places must exist before UpdateSelectedUnitList, which fills them by index. Its
        // first call below shows them all as empty.
        _selectSpecialAbilityUnitInfoPresenters = [.. Enumerable.Range(1, MAX_SELECT_COUNT).Select(_view.CreateUnitInfo)];
        foreach (var info in _selectSpecialAbilityUnitInfoPresenters)
            info.Initialize(OnClickDetailButton, OnClickUnitIconFromUnitInfo);
        UpdateSelectedUnitList();
        _view.StartBattleButtonObservable.FirstOfEach(DoubleTap).Subscribe(_ => OnStartButton());
    }

    void SetSquads(IReadOnlyList<SquadDTO> squads)
    {
        foreach (var index in Enum.GetValues<PartyEnum.PARTY_INDEX>())
        {
            // A missing squad is replaced by a new one with the same index, so each PARTY_INDEX
            // gets a row and the grid keeps its order, even without a party.
            var squad = squads.FirstOrDefault(squad => squad.Index == (int)index) ?? new() { Index = (int)index };
            var row = _view.CreateSquad(isEmpty: squad.SquadUnits.TrueForAll(static place => place.UnitID == 0));
            row.Initialize(squad, isShowDetail: false, isSpecialAbilitySelectMode: true);
            row.OnClickUnitIconObservable.Subscribe(tap => OnClickUnitIcon(tap.Unit!, tap.Icon));
        }
    }

    void OnClickUnitIcon(UnitDTO unit, SquadUnitIconPresenter icon)
    {
        // LetGo comes first, so a chosen unit can be removed even when the list is full, and isn't
        // added again at once. With four chosen, a tap on a fifth unit changes nothing.
        if (!LetGo(unit) && _selectedUnits.Count < MAX_SELECT_COUNT)
            _selectedUnits.Add(new(icon, unit));
        UpdateSelectedUnitList();
        // A double click mustn't undo this.
        Stage.Current.Input.RenewFront();
    }

    void OnClickUnitIconFromUnitInfo(UnitDTO? unit)
    {
        // An empty place passes null, which is never found, so a tap on it ends here.
        if (!LetGo(unit))
            return;
        UpdateSelectedUnitList();
        Stage.Current.Input.CloseUp();
    }

    /// <returns>Whether the unit had been chosen.</returns>
    bool LetGo(UnitDTO? unit)
    {
        if (_selectedUnits.Find(chosen => chosen.EqualUnit(unit)) is not { } place)
            return false;
        // The number has to be cleared here, since UpdateSelectedUnitList only reaches icons that
        // are still in the list.
        place.Icon.SetSpecialAbilitySelectNumber(0, isActive: false);
        return _selectedUnits.Remove(place);
    }

    void UpdateSelectedUnitList()
    {
        // Numbers follow from the positions, so the rest move up after a removal: if A leaves A,
        // B, C, then B becomes 1 and C becomes 2. Places past the end of the list get null and
        // show as empty.
        foreach (var (index, chosen) in _selectedUnits.Index())
            chosen.Icon.SetSpecialAbilitySelectNumber(index + 1, isActive: true);
        foreach (var (index, info) in _selectSpecialAbilityUnitInfoPresenters.Index())
            info.UpdateData(_selectedUnits.ElementAtOrDefault(index)?.Unit);
    }

    void OnClickDetailButton(string abilityGroupCode) => ShowModelDialog(_abilityDetailDialogModel.ForUnitAbility(abilityGroupCode));

    void OnStartButton()
    {
        // Store the ids before answering, because the battle is started with the model's UnitIds.
        // The list may be empty, as no minimum is checked.
        _model.SetFirstSelectUnits([.. _selectedUnits.Select(static chosen => chosen.Unit.Id)]);
        Answer(ButtonMode.BUNDLE_ADMIT);
    }
}
