/*
 * Follows a login bonus to its days and from each day to its reward. A bonus's Code selects its
 * schedule rows, and a schedule row's code selects the reward item; conditions are found by their
 * own code. The constructor sets up one index for each table, and the lookups only read these. The
 * lookup for a list of codes calls the single lookup for each, so its result has the same length
 * and order as the codes.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Login bonuses, their days, rewards and conditions.</summary>
public sealed class LoginBonusMasterModel : MasterModel
{
    readonly MasterTable<LoginBonusMaster> _loginBonusMasters;
    readonly MasterTable<LoginBonusScheduleMaster> _loginBonusScheduleMasters;
    readonly MasterTable<LoginBonusRewardItemMaster> _loginBonusRewardItemMasters;

    readonly MasterIndex<string, LoginBonusMaster> _loginBonusMasterDictionary;
    /// <summary>
    /// Groups the days by bonus. Its lookup has no fallback to an empty list, so callers must
    /// handle null for a bonus without days.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<LoginBonusScheduleMaster>> _loginBonusScheduleMasterDictionary;
    readonly MasterIndex<string, LoginBonusRewardItemMaster> _loginBonusRewardItemMasterDictionary;
    readonly MasterIndex<string, LoginBonusConditionMaster> _loginBonusConditionMasterDic;

    public LoginBonusMasterModel()
    {
        _loginBonusMasters = Table<LoginBonusMaster>();
        _loginBonusMasterDictionary = _loginBonusMasters.ByKey(row => row.Code);
        _loginBonusScheduleMasters = Table<LoginBonusScheduleMaster>();
        _loginBonusScheduleMasterDictionary = _loginBonusScheduleMasters.ByParent(row => row.LoginBonusCode);
        _loginBonusRewardItemMasters = Table<LoginBonusRewardItemMaster>();
        // The key is the code of the day, not of the reward, so a day has at most one reward item.
        // A second row for the same day would be a duplicate key.
        _loginBonusRewardItemMasterDictionary = _loginBonusRewardItemMasters.ByKey(row => row.LoginBonusScheduleCode);
        // The condition table isn't kept in a field, as the other three are, because no property
        // exposes its rows; the index is the only way to them.
        _loginBonusConditionMasterDic = Table<LoginBonusConditionMaster>().ByKey(row => row.Code);
    }

    /// <summary>
    /// These three lists expose whole tables in the order of their rows. They are empty or filled
    /// according to what was loaded last, so read them again after a load instead of keeping the
    /// list.
    /// </summary>
    public IReadOnlyList<LoginBonusMaster> LoginBonusMasters => _loginBonusMasters.Rows;
    public IReadOnlyList<LoginBonusScheduleMaster> LoginBonusScheduleMasters => _loginBonusScheduleMasters.Rows;
    public IReadOnlyList<LoginBonusRewardItemMaster> LoginBonusRewardItemMasters => _loginBonusRewardItemMasters.Rows;

    public LoginBonusMaster? GetLoginBonusMasterByLoginBonusCode(string? code) =>
        _loginBonusMasterDictionary.Get(
            code,
            Miss.Error("LoginBonusMasterModel.GetLoginBonusMasterByLoginBonusCode: code=", " のログインボーナスマスターが見つかりません")
        );

    /// <summary>In table order, which isn't necessarily the order of the days.</summary>
    public IReadOnlyList<LoginBonusScheduleMaster>? GetLoginBonusScheduleMastersByLoginBonusCode(string? code) =>
        _loginBonusScheduleMasterDictionary.Get(
            code,
            Miss.Error(
                "LoginBonusMasterModel.GetLoginBonusScheduleMastersByLoginBonusCode: code=",
                " のログインボーナススケジュールマスターが見つかりません"
            )
        );

    public LoginBonusRewardItemMaster? GetLoginBonusRewardItemMasterByLoginBonusScheduleCode(string? code) =>
        _loginBonusRewardItemMasterDictionary.Get(
            code,
            Miss.Error(
                "LoginBonusMasterModel.GetLoginBonusRewardItemMasterByLoginBonusScheduleCode: code=",
                " のログインボーナス報酬アイテムマスターが見つかりません"
            )
        );

    public LoginBonusConditionMaster? GetLoginBonusConditionMasterByLoginBonusConditionCode(string? code) =>
        _loginBonusConditionMasterDic.Get(
            code,
            Miss.Error(
                "LoginBonusMasterModel.GetLoginBonusConditionMasterByLoginBonusConditionCode: code=",
                " のLoginBonusConditionMasterが見つかりません"
            )
        );

    /// <summary>Returns an entry for each code, null if it is unknown.</summary>
    public IReadOnlyList<LoginBonusMaster?> GetLoginBonusMastersByLoginBonusCode(IReadOnlyList<string> codes) =>
        [.. codes.Select(GetLoginBonusMasterByLoginBonusCode)];
}
