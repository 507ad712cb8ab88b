/*
 * Keeps the unit of a detail dialog, given either as a UnitDTO or as a bare UnitMaster. Each of
 * the two setters overwrites both sources, drops the cached MaxUnit and sets IsDummy, so nothing
 * of the previous unit stays behind. The getters make the missing forms when first read: AtBirth
 * builds a unit at its start and FullGrown one at its highest, and both end in Finished.
 */
using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The unit in the detail dialog: one of the player's, or any from the master data. Also has it at its highest.</summary>
public sealed class DetailDialogModel : DialogModel
{
    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly EquipmentMasterModel _equipmentMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly BondMasterModel _bondMasterModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.UnitDetail;

    UnitMaster? _unitMaster;
    /// <summary>
    /// Either given through the setter or built from _unitMaster when Unit is first read, then kept
    /// so that later reads return the same object.
    /// </summary>
    UnitDTO? _unit;
    UnitDTO? _maxUnit;

    /// <summary>
    /// Tells which setter ran last: true after UnitMaster, and still true once Unit has built a DTO
    /// from that master.
    /// </summary>
    public bool IsDummy { get; private set; }

    /// <summary>Set it to show one of the player's units.</summary>
    public UnitDTO? Unit
    {
        get => _unit ??= _unitMaster is null ? null : AtBirth(_unitMaster);
        set => (_unit, _unitMaster, _maxUnit, IsDummy) = (value, null, null, false);
    }

    /// <summary>Set it to show any unit, whether the player has it or not.</summary>
    public UnitMaster? UnitMaster
    {
        // Falls back to the master inside the player's unit, so MaxUnit works whichever property
        // was set. Null if neither was.
        get => _unitMaster ?? _unit?.UnitMaster;
        set => (_unitMaster, _unit, _maxUnit, IsDummy) = (value, null, null, true);
    }

    /// <summary>The unit with everything at its highest.</summary>
    public UnitDTO? MaxUnit => _maxUnit ??= UnitMaster is { } master ? FullGrown(master) : null;

    /// <summary>
    /// Takes the lowest level and evolution rows, the rarity as the number of stars and the initial
    /// abilities. The master needs at least one level row and one evolution row, since [0] throws
    /// on an empty list.
    /// </summary>
    UnitDTO AtBirth(UnitMaster master) =>
        Finished(
            UnitDTO.ForDummy(
                master,
                Levels(master)[0],
                Attainments(master),
                Evolutions(master)[0],
                master.Rarity,
                Abilities(master.InitialSpecialAbilityCodes),
                Abilities(master.InitialActiveAbilityCodes),
                null,
                null,
                null,
                bondLevel: -1,
                Bonds(master),
                isMax: false,
                id: 0,
                equipmentLevel: -1,
                isFavorite: false,
                perkPassiveAbilityCodes: [],
                perkLevel: 1
            )
        );

    /// <summary>
    /// OfType drops the null entries, so the result can be shorter than the list of codes.
    /// </summary>
    IReadOnlyList<ActiveAbilityMaster> Abilities(IReadOnlyList<string> codes) =>
        [.. _activeAbilityMasterModel.GetActiveAbilityMasters(codes).OfType<ActiveAbilityMaster>()];

    /// <summary>
    /// The last row of each sorted list is the highest, and again an empty list throws. Leader
    /// abilities are passed as codes, the others as masters. A unit without equipment gets an empty
    /// list of equipment rows.
    /// </summary>
    UnitDTO FullGrown(UnitMaster master)
    {
        var equipment = _equipmentMasterModel.GetEquipmentMasterByUnitCode(master.Code);
        return Finished(
            UnitDTO.ForDummy(
                master,
                Levels(master)[^1],
                Attainments(master),
                Evolutions(master)[^1],
                attainmentCount: -1,
                _activeAbilityMasterModel.GetMaxLevelActiveAbilityMasters(master.InitialSpecialAbilityCodes),
                _activeAbilityMasterModel.GetMaxLevelActiveAbilityMasters(master.InitialActiveAbilityCodes),
                [.. _passiveAbilityMasterModel.GetMaxLevelMasters(master.InitialLeaderAbilityCodes).Select(ability => ability.Code)],
                equipment,
                equipment is null ? [] : Sorted(_equipmentMasterModel.GetEquipmentStatusMastersByEquipmentCode(equipment.Code)),
                bondLevel: -1,
                Bonds(master),
                isMax: true,
                id: 0,
                equipmentLevel: -1,
                isFavorite: false,
                perkPassiveAbilityCodes: [],
                perkLevel: 1
            )
        );
    }

    /// <summary>
    /// Works on the DTO itself and returns it, so the two builders can wrap their whole expression
    /// in this call. The masters are set before the status is updated.
    /// </summary>
    UnitDTO Finished(UnitDTO unit)
    {
        _unitModel.SetMaster(unit);
        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
        return unit;
    }

    IReadOnlyList<UnitLevelStatusMaster> Levels(UnitMaster master) => Sorted(_unitMasterModel.GetLevelStatusMastersByUnitCode(master.Code));

    IReadOnlyList<UnitAttainmentStatusMaster> Attainments(UnitMaster master) =>
        Sorted(_unitMasterModel.GetAttainmentStatusMastersByUnitCode(master.Code));

    IReadOnlyList<UnitEvolutionStatusMaster> Evolutions(UnitMaster master) =>
        Sorted(_unitMasterModel.GetEvolutionStatusMastersByUnitCode(master.Code));

    /// <summary>
    /// A unit without a bond master passes null as the group code.
    /// </summary>
    IReadOnlyList<BondStatusMaster> Bonds(UnitMaster master) =>
        Sorted(
            _bondMasterModel.GetBondStatusMastersByStatusGroupCode(
                _bondMasterModel.GetBondMasterByUnitCode(master.Code)?.BondStatusGroupCode
            )
        );

    /// <summary>
    /// Orders by key, so rows keyed 3, 1, 2 come out as 1, 2, 3; the builders rely on this to take
    /// the lowest with [0] and the highest with [^1]. Null gives an empty list.
    /// </summary>
    static IReadOnlyList<T> Sorted<T>(IReadOnlyDictionary<int, T>? rows) =>
        [.. (rows ?? new Dictionary<int, T>()).OrderBy(row => row.Key).Select(row => row.Value)];
}
