/*
 * Finds perk levels by level number and perk tables by code, and exposes the perk rarities as a
 * dictionary keyed by rarity. The constructor sets up the indexes, and the members only read
 * through them without keeping copies of their own.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// Perk levels, perk rarities, and the tables that perks are drawn from. Those tables are sent with the server's responses.
/// </summary>
public sealed class PerkGrantMasterModel : MasterModel
{
    readonly MasterTable<PerkLevelMaster> _perkLevelMasters;
    readonly MasterIndex<int, PerkLevelMaster> _perkLevelMasterDic;
    readonly MasterIndex<int, PerkRarityMaster> _perkRarityMasterDic;
    readonly MasterIndex<string, PerkTableMaster> _perkTableMasterDic;

    public PerkGrantMasterModel()
    {
        _perkLevelMasters = Table<PerkLevelMaster>();
        _perkLevelMasterDic = _perkLevelMasters.ByKey(r => r.Level);
        _perkRarityMasterDic = Table<PerkRarityMaster>().ByKey(r => r.Rarity);
        _perkTableMasterDic = Table<PerkTableMaster>().ByKey(r => r.Code);
    }

    public IReadOnlyList<PerkLevelMaster> PerkLevelMasters => _perkLevelMasters.Rows;
    /// <summary>
    /// Callers look up rarities in the dictionary themselves, so a missing rarity isn't reported
    /// here as a missing level or table is.
    /// </summary>
    public IReadOnlyDictionary<int, PerkRarityMaster> PerkRarityMasterDic => _perkRarityMasterDic.Map;

    /// <summary>
    /// Uses GetUnlessEmpty where the level lookup uses Get, which keeps an empty code apart from an
    /// unknown one.
    /// </summary>
    public PerkTableMaster? GetPerkTableMasterByCode(string? code) =>
        _perkTableMasterDic.GetUnlessEmpty(
            code,
            Miss.Error("PerkGrantMasterModel.GetPerkTableMasterByCode: code=", " のPerkTableMasterが見つかりません")
        );

    /// <summary>
    /// The level must match a row exactly; one outside the table is reported and gives null, not
    /// the nearest level.
    /// </summary>
    public PerkLevelMaster? GetPerkLevelMasterByLevel(int level) =>
        _perkLevelMasterDic.Get(
            level,
            Miss.Error("PerkGrantMasterModel.GetPerkLevelMasterByLevel: code=", " のPerkLevelMasterが見つかりません")
        );
}
