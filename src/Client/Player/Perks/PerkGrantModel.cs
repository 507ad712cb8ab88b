using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>
/// The units that earn perks, as the server has them, and the slots as the player is editing them. Levels, draws and points are up to the
/// server.
/// </summary>
public sealed class PerkGrantModel : BaseModel
{
    /// <summary>The number of slots in the perk party.</summary>
    public const int Places = 5;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly ReactiveProperty<ExchangePerkUnit?> _exchangeUnit = new(null);
    readonly ReactiveProperty<SelectPerkUnitModel?> _selectUnit = new(null);
    readonly ReactiveMap<int, UnitDTO?> _unitDic = new();
    readonly Signal _changeUnit = new();
    readonly Signal _serverChanged = new();

    public IReadOnlyList<PerkGrantUnitDTO> PerkPartyUnits { get; private set; } = [];

    /// <summary>The slots as they are being edited; null outside the perk screen.</summary>
    public PerkGrantPartyDTO? EditPerkGrantUnits { get; private set; }

    public ExchangePerkUnit? ExchangeUnit
    {
        get => _exchangeUnit.Value;
        set => _exchangeUnit.Value = value;
    }

    /// <summary>Notifies observers even if the slot is already selected.</summary>
    public SelectPerkUnitModel? SelectUnit
    {
        get => _selectUnit.Value;
        set => _selectUnit.OnNext(value);
    }

    public Observable<ExchangePerkUnit?> OnExchangeUnitObservable => _exchangeUnit;
    public Observable<SelectPerkUnitModel?> OnSelectUnitObservable => _selectUnit;
    public Observable<MapReplace<int, UnitDTO?>> OnUnitDicReplaceObservable => _unitDic.Replaced;

    /// <summary>Sent when the edited slots have changed.</summary>
    public Observable<Unit> ChangeUnitCommand => _changeUnit;

    /// <summary>Sent when the server's perk party has been replaced.</summary>
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void InitializePerkUnits()
    {
        EditPerkGrantUnits = Slots();
        _changeUnit.Send();
    }

    public PerkPartyUnitDTO? GetUnitData(int index) => EditPerkGrantUnits?.PerkGrantUnits.Find(unit => unit.Index == index);

    public PerkGrantUnitDTO? GetDtoUnitData(int index) => PerkPartyUnits.FirstOrDefault(unit => unit.Index == index);

    public PerkGrantUnitDTO? GetDtoUnitData(long unitID) => PerkPartyUnits.FirstOrDefault(unit => unit.UnitId == unitID);

    public PerkLevelDTO? GetPerkLevel(long unitID, int level) => GetDtoUnitData(unitID)?.PerkLevels.Find(row => row.Level == level);

    /// <summary>A unit's lowest level that is ready for a catalyst.</summary>
    public PerkLevelDTO? GetGrantableLevel(long unitID) =>
        GetDtoUnitData(unitID)?.PerkLevels.Where(row => row.State == PerkLevelDTO.LEVEL_STATE.Grantable).MinBy(row => row.Level);

    /// <summary>The items that can be spent on a draw.</summary>
    public IReadOnlyList<ItemDTO> GetPerkCatalystsInInventory() =>
        [
            .. _itemModel
                .GetItemsByKind(ItemMaster.ITEM_KIND.PerkTable)
                .Where(item => item.Quantity > 0)
                .OrderBy(item => item.ItemMaster.SortOrder),
        ];

    /// <summary>Applies the perk party from another call's response, if it has one.</summary>
    public void UpdatePerkUnitData(IReadOnlyList<PerkGrantUnitDTO>? perkPartyUnits)
    {
        if (perkPartyUnits is { Count: > 0 })
            PerkPartyUnits = perkPartyUnits;
    }

    public void SetSelectUnit(SelectPerkUnitModel? selectUnit) => SelectUnit = selectUnit;

    public void SetUnit(int index, UnitDTO? unit) => _unitDic[index] = unit;

    public void UpdateUnitID(int index, long unitID)
    {
        EditPerkGrantUnits?.UpdateUnitID(index, unitID);
        _changeUnit.Send();
    }

    public void CreateExchangeUnit(UnitDTO? sourceUnit, UnitDTO? targetUnit) => ExchangeUnit = new(sourceUnit, targetUnit);

    public void EndScene()
    {
        _unitDic.Clear();
        SetSelectUnit(null);
        EditPerkGrantUnits = null;
    }

    // --- calls

    public async Task GetMaster() => _perkGrantMasterModel.MastersSetup((await new PerkProxy(this).GetPerkDTO()).PerkTableMasters);

    public async Task GetPerkGrantDTO()
    {
        PerkPartyUnits = (await new PerkProxy(this).GetPerkGrantDTO()).PerkPartyUnits ?? [];
        EditPerkGrantUnits = null;
        _serverChanged.Send();
    }

    /// <summary>Saves the slots if they differ from what the server has.</summary>
    public async Task SetPerkGrantUnits()
    {
        if (EditPerkGrantUnits is not { } edited || RecordJson.Write(edited) == RecordJson.Write(Slots()))
            return;
        PerkPartyUnits = (await new PerkProxy(this).SetPerkGrantUnit(edited)).PerkPartyUnits ?? [];
        _serverChanged.Send();
    }

    public async Task PerkLevelUp(long unitId, string itemCode, int count) =>
        Take(await new PerkProxy(this).PerkLevelUp(unitId, itemCode, count));

    public async Task PerkRandomPick(string itemCode, long unitId, int level) =>
        Take(await new PerkProxy(this).PerkRandomPick(itemCode, unitId, level));

    public async Task PerkRepick(long unitId, int level) => Take(await new PerkProxy(this).PerkRepick(unitId, level));

    public async Task PerkConfirm(long unitID, int level, string passiveAbilityCode) =>
        Take(await new PerkProxy(this).PerkConfirm(unitID, level, passiveAbilityCode));

    public async Task PerkReset(long unitId) => Take(await new PerkProxy(this).PerkReset(unitId));

    /// <summary>Merges the items, units and gems that a perk call has changed.</summary>
    public void UpdateData(PerkGrantPartyResponseDTO response)
    {
        _itemModel.UpdateItems(response.Items);
        _unitModel.UpdateUnits(response.Units);
        if (response.Gem is { } gem)
            PlayerData.UpdateGem(gem);
    }

    void Take(PerkGrantPartyResponseDTO response)
    {
        PerkPartyUnits = response.PerkPartyUnits ?? PerkPartyUnits;
        UpdateData(response);
        InitializePerkUnits();
        _serverChanged.Send();
    }

    PerkGrantPartyDTO Slots() => new([.. PerkPartyUnits.Select(unit => new PerkPartyUnitDTO(unit.Index, unit.UnitId))]);
}
