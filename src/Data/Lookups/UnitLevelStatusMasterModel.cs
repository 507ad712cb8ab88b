/*
 * Exposes the level rows of the units as one flat list, without an index.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>All unit levels in one list.</summary>
public sealed class UnitLevelStatusMasterModel : MasterModel
{
    readonly MasterTable<UnitLevelStatusMaster> _masters;

    public UnitLevelStatusMasterModel()
    {
        _masters = Table<UnitLevelStatusMaster>();
    }

    public IReadOnlyList<UnitLevelStatusMaster> Masters => _masters.Rows;

    /// <summary>
    /// Scans the table and copies matches into a new list. Level 3 gives levels up to and including
    /// 3, of all units.
    /// </summary>
    public IReadOnlyList<UnitLevelStatusMaster> GetUpToTargetLevel(int level) => [.. Masters.Where(r => r.Level <= level)];
}
