/*
 * Looks up mini game seasons by code or by date, from one table and the index built over it in the
 * constructor.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The seasons of the mini game.</summary>
public sealed class MiniGameMasterModel : MasterModel
{
    readonly MasterTable<MiniGameMaster> _miniGameMasters;
    readonly MasterIndex<string, MiniGameMaster> _miniGameMasterDic;

    public MiniGameMasterModel()
    {
        _miniGameMasters = Table<MiniGameMaster>();
        _miniGameMasterDic = _miniGameMasters.ByKey(row => row.Code);
    }

    /// <summary>
    /// A null code returns null at once, before the index is asked or an error message is built.
    /// </summary>
    public MiniGameMaster? GetMaster(string? code) =>
        code is null
            ? null
            : _miniGameMasterDic.Get(
                code,
                Miss.Error("<color=yellow>MiniGameMasterModel.GetMaster code: ", " に紐づくMiniGameMasterが見つかりません</color>")
            );

    /// <summary>
    /// Scans in table order, so if two seasons overlap the earlier row wins; null when none is
    /// available.
    /// </summary>
    public MiniGameMaster? GetAvailableMaster(DateTime now) => _miniGameMasters.Rows.FirstOrDefault(row => row.IsAvailable(now));
}
