/*
 * Finds a music row by its code and falls back to the row flagged as default, so GetMaster gives
 * null only if neither exists.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The music of each scene.</summary>
public sealed class BGMMasterModel : MasterModel
{
    public const string TITLE_BGM = "bgm_001";
    public const string BATTLE_RESULT_BGM = "bgm_010";
    public const string QUEST_MAP_BGM = "bgm_016";

    readonly MasterTable<BGMMaster> _bgmMasters;
    readonly MasterIndex<string, BGMMaster> _bgmMasterDic;

    public BGMMasterModel()
    {
        _bgmMasters = Table<BGMMaster>();
        _bgmMasterDic = _bgmMasters.ByKey(row => row.Code);
    }

    public IReadOnlyList<BGMMaster> BGMMasters => _bgmMasters.Rows;

    /// <summary>Returns the default music for a scene without its own.</summary>
    public BGMMaster? GetMaster(string? sceneCode) => _bgmMasterDic.Get(sceneCode) ?? GetDefault();

    /// <summary>
    /// Searches the rows on each call. If several are flagged, the first one wins; if none is, the
    /// result is null.
    /// </summary>
    public BGMMaster? GetDefault() => _bgmMasters.Rows.FirstOrDefault(row => row.isDefault);
}
