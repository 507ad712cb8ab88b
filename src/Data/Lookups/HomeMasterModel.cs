using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The backgrounds and the limited-time buttons of the home screen.</summary>
public sealed class HomeMasterModel : MasterModel
{
    readonly MasterTable<HomeButtonMaster> _homeButtonMasters;
    readonly MasterIndex<string, HomeBackgroundMaster> _homeBackgroundMasterDic;

    public HomeMasterModel()
    {
        _homeBackgroundMasterDic = Table<HomeBackgroundMaster>().ByKey(row => row.Code);
        _homeButtonMasters = Table<HomeButtonMaster>();
        _homeButtonMasters.ByKey(row => row.Code); // never looked up by code, but finds duplicate codes
    }

    public IReadOnlyList<HomeButtonMaster> HomeButtonMasters => _homeButtonMasters.Rows;

    public HomeBackgroundMaster? GetHomeBackgroundMaster(string? code) =>
        _homeBackgroundMasterDic.Get(
            code,
            Miss.Error("HomeMasterModel.GetHomeBackgroundMaster: code=", " のホーム背景マスターが見つかりません")
        );
}
