/*
 * Shows one formation as a row and can copy it into the party being edited. Initialize passes the
 * preset to SetContent, which looks up the units that are still there and draws the icons, name
 * and power from them. When the model replaces the preset, SetContent runs again. The observables
 * read the fields at each click, so they send the present content.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A saved formation, or the current one. Units that the player no longer has are left out.</summary>
public sealed class PresetItemPresenter : BasePresenter
{
    const int Main = (int)PartyEnum.PARTY_INDEX.Main;
    const int Ace = (int)PartyEnum.PARTY_INDEX.Ace;

    [Inject]
    readonly PartyPresetModel _partyPresetModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly PresetItemView _view = new();
    /// <summary>
    /// The units by squad index, without empty places, so a position in a list needn't be the
    /// position in the squad.
    /// </summary>
    Dictionary<int, IReadOnlyList<UnitDTO>> _unitDic = [];
    PartyPresetDTO _partyPreset = new();
    QuestMaster? _questMaster;

    public PresetItemPresenter() => _view.Object.Add(this);

    public Observable<(PartyPresetDTO Preset, Action<string> SetName)> NameSetButtonObservable =>
        _view.NameSetButtonObservable.Select(_ => (_partyPreset, (Action<string>)_view.SetName));
    public Observable<PartyPresetDTO> DestroyButtonObservable => _view.DestroyButtonObservable.Select(_ => _partyPreset);
    public Observable<(IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>> Units, PartyPresetDTO Preset)> DetailButtonObservable =>
        _view.DetailButtonObservable.Select(_ => ((IReadOnlyDictionary<int, IReadOnlyList<UnitDTO>>)_unitDic, _partyPreset));
    /// <summary>
    /// Hands out UpdateEditParty without calling it, because PartyPresetPresenter first asks the
    /// player.
    /// </summary>
    public Observable<(PartyPresetDTO Preset, Action Apply)> SelectButtonObservable =>
        _view.SelectButtonObservable.Select(_ => (_partyPreset, (Action)UpdateEditParty));
    public Observable<Unit> SaveButtonObservable => _view.SaveButtonObservable;

    /// <param name="questMaster">Null for the current formation.</param>
    public void Initialize(PartyPresetDTO preset, QuestMaster? questMaster)
    {
        _questMaster = questMaster;
        // The ID is compared when an event comes, so it is that of the preset shown then, not of
        // the empty one held at this point.
        _partyPresetModel
            .OnPartyPresetDicReplaceObservable.Where(e => e.Key == _partyPreset.ID)
            .Subscribe(e => SetContent(e.New))
            .AddTo(this);
        _view.SaveButtonWhenNotInteractableObservable.Subscribe(_ => Utility.ShowToast("メインパーティーを編成してください", Object.Id));
        SetContent(preset);
    }

    void SetContent(PartyPresetDTO preset)
    {
        _partyPreset = preset;
        // ToDictionary would throw on a repeated index. DistinctBy keeps the first squad, the same
        // one that Find returns elsewhere.
        _unitDic = preset
            .Squads.DistinctBy(static squad => squad.Index)
            .ToDictionary(static squad => squad.Index, squad => (IReadOnlyList<UnitDTO>)[.. UnitsOf(squad)]);
        CreateUnitIcons();
        _view.Initialize(preset.Name, GetPresetTotalPower(), preset.ID == -1);
    }

    /// <summary>The power of all four squads, though only two are shown.</summary>
    int GetPresetTotalPower() => _unitDic.Values.Sum(static units => units.Sum(static unit => unit.GetPower()));

    /// <summary>
    /// For the IDs 12, 0 and 34, where the player no longer has 34, only the unit 12 is left.
    /// </summary>
    IEnumerable<UnitDTO> UnitsOf(SquadPresetDTO squad) =>
        squad.SquadUnits.Where(static unit => unit.UnitID != 0).Select(unit => _unitModel.GetUnitByID(unit.UnitID)).OfType<UnitDTO>();

    /// <summary>The ace first, then the main party.</summary>
    void CreateUnitIcons()
    {
        _view.ClearUnitIcons();
        if (_unitDic.GetValueOrDefault(Ace)?.FirstOrDefault() is { } ace)
            _view.CreateUnitIcon().Initialize(ace, isLeader: false, isAce: true);
        var main = _partyPreset.Squads.Find(static squad => squad.Index == Main);
        // The leader is compared by unit ID, since gaps are gone from the list and LeaderIndex
        // wouldn't fit it. Without a main squad or a unit in the leader's place it is 0, which
        // marks nobody.
        var leader = main?.GetUnit(main.LeaderIndex)?.UnitID ?? 0;
        foreach (var unit in _unitDic.GetValueOrDefault(Main) ?? [])
            _view.CreateUnitIcon().Initialize(unit, unit.Id == leader, isAce: false);
        // This looks at the preset's places and not at the units found: one filled place in the
        // main squad is enough.
        _view.SetSaveButtonInteractable(main?.SquadUnits.Exists(static unit => unit.UnitID != 0) == true);
    }

    /// <summary>Copies the formation to the edited party, except for units that have already fought in this all-out battle.</summary>
    void UpdateEditParty()
    {
        var isAllOut = _questMaster?.IsAllOutBattle == true;
        // Goes through all squads of the enum, not just the saved ones, so that a squad missing
        // from the formation is emptied and doesn't keep its former units.
        foreach (var index in Enum.GetValues<PartyEnum.PARTY_INDEX>().Select(static index => (int)index))
        {
            if (_partyPreset.Squads.Find(squad => squad.Index == index) is not { } squad)
            {
                Clear(index);
                continue;
            }
            // Set the leader last: these calls may create the ace squad, which then chooses its own.
            for (var position = 0; position < 4; position++)
            {
                var id = squad.GetUnit(position)?.UnitID ?? 0;
                var isFree = id != 0 && _unitModel.GetUnitByID(id) is not null && !(isAllOut && _partyModel.CheckUsedUnit(id));
                // Units keep their positions, so LeaderIndex still refers to the same place. If 12
                // has already fought in an all-out battle, 11, 12, 0, 14 becomes 11, 0, 0, 14.
                // Writing the zeros also removes the units that were there before.
                _partyModel.UpdateUnitID(index, position, isFree ? id : 0);
            }
            _partyModel.UpdateLeaderIndex(index, squad.LeaderIndex);
        }
    }

    /// <summary>
    /// Empties the places directly in the edited party, so it doesn't create a squad that isn't
    /// there. Without an edited party or such a squad, it does nothing.
    /// </summary>
    void Clear(int partyIndex)
    {
        foreach (var place in _partyModel.EditParty?.Squads.Find(squad => squad.Index == partyIndex)?.SquadUnits ?? [])
            place.UpdateUnitID(0);
    }
}
