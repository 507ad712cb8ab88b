/*
 * Holds three tables: tournaments, enemy level boosts and quest tables. A tournament is found by
 * its unique code through an index, while boosts and quest tables are filtered by group code with
 * a scan on each call. Loading any of the three throws if two of its rows share a code.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Tournaments with their quests and the growth of their enemies.</summary>
public sealed class TournamentMasterModel : MasterModel
{
    readonly MasterTable<TournamentMaster> _tournamentMasters;
    readonly MasterTable<TournamentEnemyLevelBoostMaster> _tournamentEnemyLevelBoostMasters;
    readonly MasterTable<TournamentQuestTableMaster> _tournamentQuestTableMasters;
    readonly MasterIndex<string, TournamentMaster> _tournamentMasterDic;

    public TournamentMasterModel()
    {
        _tournamentMasters = Table<TournamentMaster>();
        _tournamentMasterDic = _tournamentMasters.ByKey(row => row.Code);

        // Never looked up by code, but this finds duplicate codes.
        _tournamentEnemyLevelBoostMasters = Table<TournamentEnemyLevelBoostMaster>();
        // The returned index can be dropped because the table itself keeps the step that builds
        // it, and that step runs on each load.
        _tournamentEnemyLevelBoostMasters.ByKey(row => row.Code);
        _tournamentQuestTableMasters = Table<TournamentQuestTableMaster>();
        _tournamentQuestTableMasters.ByKey(row => row.Code);
    }

    public IReadOnlyList<TournamentMaster> TournamentMasters => _tournamentMasters.Rows;
    public IReadOnlyList<TournamentEnemyLevelBoostMaster> TournamentEnemyLevelBoostMasters => _tournamentEnemyLevelBoostMasters.Rows;
    public IReadOnlyList<TournamentQuestTableMaster> TournamentQuestTableMasterMasters => _tournamentQuestTableMasters.Rows;

    public TournamentMaster? GetTournamentMaster(string? code) =>
        _tournamentMasterDic.Get(
            code,
            Miss.Error("TournamentMasterModel.GetTournamentMaster: code=", " のトーナメントマスターが見つかりません")
        );

    /// <summary>
    /// An unknown group gives an empty list and no log line. Null is treated as the empty group
    /// code.
    /// </summary>
    public IReadOnlyList<TournamentEnemyLevelBoostMaster> GetTournamentEnemyLevelBoostMastersByGroupCode(string? groupCode) =>
        [.. _tournamentEnemyLevelBoostMasters.Rows.Where(row => row.GroupCode == (groupCode ?? ""))];

    /// <summary>
    /// Works like the boost lookup: rows come in table order, and a group without rows gives an
    /// empty list.
    /// </summary>
    public IReadOnlyList<TournamentQuestTableMaster> GetTournamentQuestTableMastersByGroupCode(string? groupCode) =>
        [.. _tournamentQuestTableMasters.Rows.Where(row => row.GroupCode == (groupCode ?? ""))];
}
