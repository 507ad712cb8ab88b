/*
 * Wraps the long argument list of UnitDTO.SetMaster, so that a test passes only the tables it is
 * about. Attach replaces the tables left out with empty ones from None, and hands the rest on
 * unchanged.
 */
using System.Collections.ObjectModel;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

/// <summary>
/// The arguments go to SetMaster by position. An empty list or a bare new() takes whatever type its
/// position asks for, so the compiler may not notice if two of them change places.
/// </summary>
static class TestUnits
{
    /// <summary>Attaches the tables that a test is about and leaves the others empty.</summary>
    public static void Attach(
        UnitDTO unit,
        UnitMaster master,
        IReadOnlyDictionary<int, UnitAttainmentStatusMaster>? attainments = null,
        IReadOnlyDictionary<int, UnitLevelStatusMaster>? levels = null,
        IReadOnlyDictionary<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>>? levelItems = null
    ) =>
        unit.SetMaster(
            master,
            attainments ?? None<int, UnitAttainmentStatusMaster>(),
            None<string, IReadOnlyList<UnitAttainmentRewardItemMaster>>(),
            None<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>>(),
            None<string, IReadOnlyList<UnitEvolutionRewardItemMaster>>(),
            None<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>>(),
            None<int, UnitEvolutionStatusMaster>(),
            levels ?? None<int, UnitLevelStatusMaster>(),
            levelItems ?? None<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>>(),
            None<string, PassiveAbilityMaster>(),
            [],
            None<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>>(),
            [],
            None<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>>(),
            new(),
            None<int, BondLevelMaster>(),
            None<int, IReadOnlyList<BondLevelRequiredMaster>>(),
            None<int, BondStatusMaster>(),
            None<int, BondDialogMaster>(),
            [],
            None<int, PerkRarityMaster>()
        );

    /// <summary>
    /// The instance is shared between calls but read-only, so one test cannot fill it for another.
    /// The type arguments must be written out, as there is no parameter to infer them from.
    /// </summary>
    static IReadOnlyDictionary<TKey, T> None<TKey, T>()
        where TKey : notnull => ReadOnlyDictionary<TKey, T>.Empty;
}
