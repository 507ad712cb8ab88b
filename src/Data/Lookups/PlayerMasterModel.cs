/*
 * Indexes the player level table by level number and the tables of titles, icon frames, profile
 * backgrounds, logos and emblems by code. Each Get method asks one index and passes the message to
 * report on a miss, then returns null if there is no row. Levels and emblems also keep their
 * table, because their full lists are exposed.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The player's levels, and the items that can decorate a profile.</summary>
public sealed class PlayerMasterModel : MasterModel
{
    readonly MasterTable<PlayerLevelStatusMaster> _playerLevelStatusMasters;
    readonly MasterTable<EmblemMaster> _emblemMasters;

    /// <summary>
    /// IsMaxLevel asks this index for level + 1 and passes no message, since finding nothing is a
    /// normal answer there. With rows for levels 1 to 50, 49 finds 50 and gives false, while 50
    /// finds nothing and gives true. It doesn't check that the given level itself exists, so 60
    /// gives true as well.
    /// </summary>
    readonly MasterIndex<int, PlayerLevelStatusMaster> _playerLevelStatusMasterDic;
    readonly MasterIndex<string, TitleMaster> _titleMastersDic;
    readonly MasterIndex<string, IconFrameMaster> _iconFrameMasterDic;
    readonly MasterIndex<string, ProfileBackgroundMaster> _profileBackgroundMasterDic;
    readonly MasterIndex<string, LogoMaster> _logoMasterDic;
    readonly MasterIndex<string, EmblemMaster> _emblemMasterDic;

    public PlayerMasterModel()
    {
        _playerLevelStatusMasters = Table<PlayerLevelStatusMaster>();
        // Levels must follow one another without gaps for IsMaxLevel to hold: if row 31 were
        // missing, level 30 would count as the maximum.
        _playerLevelStatusMasterDic = _playerLevelStatusMasters.ByKey(row => row.Level);
        _titleMastersDic = Table<TitleMaster>().ByKey(row => row.Code);
        _iconFrameMasterDic = Table<IconFrameMaster>().ByKey(row => row.Code);
        _profileBackgroundMasterDic = Table<ProfileBackgroundMaster>().ByKey(row => row.Code);
        _logoMasterDic = Table<LogoMaster>().ByKey(row => row.Code);
        _emblemMasters = Table<EmblemMaster>();
        _emblemMasterDic = _emblemMasters.ByKey(row => row.Code);
    }

    public IReadOnlyList<PlayerLevelStatusMaster> PlayerLevelStatusMasters => _playerLevelStatusMasters.Rows;
    public IReadOnlyList<EmblemMaster> EmblemMasters => _emblemMasters.Rows;

    /// <summary>
    /// Unlike IsMaxLevel, this reports a missing level, so asking for the level after the last one
    /// writes an error.
    /// </summary>
    public PlayerLevelStatusMaster? GetPlayerLevelStatusMaster(int level) =>
        _playerLevelStatusMasterDic.Get(
            level,
            Miss.Error("PlayerMasterModel.GetPlayerLevelStatusMaster: level=", " のプレイヤーレベルステータスマスターが見つかりません")
        );

    /// <summary>Whether the table has no next level.</summary>
    public bool IsMaxLevel(int level) => _playerLevelStatusMasterDic.Get(level + 1) is null;

    public TitleMaster? GetTitleMaster(string? code) =>
        _titleMastersDic.Get(code, Miss.Error("PlayerMasterModel.GetTitleMaster: code=", " の称号マスターが見つかりません"));

    public IconFrameMaster? GetIconFrameMaster(string? code) =>
        _iconFrameMasterDic.Get(
            code,
            Miss.Error("PlayerMasterModel.GetIconFrameMaster: code=", " のアイコンフレームマスターが見つかりません")
        );

    /// <summary>
    /// The two message parts go around the code and form one color tag, opened in the first and
    /// closed in the second, so change them together.
    /// </summary>
    public ProfileBackgroundMaster? GetProfileBackgroundMaster(string? code) =>
        _profileBackgroundMasterDic.Get(
            code,
            Miss.Error(
                "PlayerMasterModel.GerProfileBackgroundMaster : <color=\"yellow\">",
                "</color> のProfileBackgroundMasterが見つかりませんでした"
            )
        );

    public LogoMaster? GetLogoMaster(string? code) =>
        _logoMasterDic.Get(
            code,
            Miss.Error("PlayerMasterModel.GetLogoMaster : <color=\"yellow\">", "</color> のLogoMasterが見つかりませんでした")
        );

    public EmblemMaster? GetEmblemMaster(string? code) =>
        _emblemMasterDic.Get(
            code,
            Miss.Error("PlayerMasterModel.GetEmblemMaster : <color=\"yellow\">", "</color> のEmblemMasterが見つかりませんでした")
        );
}
