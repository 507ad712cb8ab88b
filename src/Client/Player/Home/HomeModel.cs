/*
 * Keeps the player's backgrounds and the home setting, and lets a background be tried out before
 * it is saved. Server data comes in through SetHomeSetting and SetHomeBackgrounds; SetMasters or
 * SetBGMaster must then attach the master rows. The saved and the tried-out background are only
 * codes in HomeSetting, looked up in the list on each read. The seal part of the class shares
 * HomeSetting and _isRandomSaved with SaveBackground.
 */
using System.Numerics;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The home screen's background and its seals. Unsaved changes are kept apart from the saved setting.</summary>
public sealed partial class HomeModel : BaseModel
{
    [Inject]
    readonly HomeMasterModel _homeMasterModel;

    readonly ReactiveProperty<bool> _isVisibleBGSetting = new(false);
    readonly ReactiveProperty<Vector2> _homeBgPos = new(default);
    readonly ReactiveProperty<int> _homeBackgroundInventoryCount = new(0);
    List<HomeBackgroundDTO> _homeBackgrounds = [];

    /// <summary>The same object for the whole run.</summary>
    public HomeSettingDTO HomeSetting { get; } = new();
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds => _homeBackgrounds;

    public HomeBackgroundDTO? ActiveHomeBackground => GetHomeBackground(HomeSetting.HomeBackgroundCode);

    /// <summary>The background being tried out.</summary>
    public HomeBackgroundDTO? ReservedHomeBackground => GetHomeBackground(HomeSetting.ReservedHomeBackgroundCode);

    public bool IsVisibleBGSetting => _isVisibleBGSetting.Value;
    public Observable<bool> IsVisibleBGSettingObservable => _isVisibleBGSetting;

    /// <summary>How far the background has been dragged.</summary>
    public Observable<Vector2> HomeBgPosObservable => _homeBgPos;
    public int HomeBackgroundInventoryCount => _homeBackgroundInventoryCount.Value;
    public Observable<int> HomeBackgroundInventoryCountObservable => _homeBackgroundInventoryCount;

    public void SetHomeSetting(HomeSettingDTO homeSetting)
    {
        HomeSetting.Update(homeSetting);
        // Kept separately because SetIsRandomSeal changes HomeSetting before anything is saved.
        // IsSealSettingChanged compares with this value, and DropSealSetting returns to it.
        _isRandomSaved = homeSetting.IsRandomSeal;
    }

    public void SetHomeBackgrounds(IReadOnlyList<HomeBackgroundDTO> homeBackgrounds)
    {
        _homeBackgrounds = [.. homeBackgrounds];
        // Set after the list, so that subscribers to the count already find the new backgrounds.
        _homeBackgroundInventoryCount.Value = _homeBackgrounds.Count;
    }

    /// <summary>Adds backgrounds that the player has obtained, without duplicates.</summary>
    public void UpdateHomeBackgrounds(IReadOnlyList<HomeBackgroundDTO> homeBackgrounds)
    {
        if (homeBackgrounds.Count == 0)
            return;
        // A held record wins over a received one with the same code: holding A and B and receiving
        // B and C gives A, B, C with the old B.
        SetHomeBackgrounds([.. _homeBackgrounds.Concat(homeBackgrounds).DistinctBy(background => background.HomeBackgroundCode)]);
        SetBGMaster();
    }

    public void AfterLoginCachingKeys(List<string> keys) => keys.Add(HomeSetting.HomeBackgroundCode + AssetSuffix.Template);

    public void SetMasters()
    {
        SetSealMasters();
        SetBGMaster();
    }

    public void SetBGMaster() =>
        _homeBackgrounds.ForEach(background =>
            background.SetMaster(_homeMasterModel.GetHomeBackgroundMaster(background.HomeBackgroundCode)!)
        );

    public void SetVisibleBGSetting(bool isVisible) => _isVisibleBGSetting.Value = isVisible;

    public void SetBgPosition(float x, float y) => _homeBgPos.Value = new(x, y);

    /// <summary>Saves only the background. Unsaved changes to the seals stay unsaved.</summary>
    public async Task SaveBackground()
    {
        var (code, isRandom) = (HomeSetting.ReservedHomeBackgroundCode, IsRandomSeal);
        // This call carries the seal switch too, so it gets the saved value; the current one could
        // save a change to the seals. A refusal throws here, before anything local has changed.
        var answer = await new HomeProxy(this).UpdateBG(code, _isRandomSaved);
        HomeSetting.HomeBackgroundCode = code;
        if (answer.HomeSetting.HomeBackgroundCode.Length > 0)
            SetHomeSetting(answer.HomeSetting);
        // SetHomeSetting may have overwritten the switch with the server's value, so the player's
        // unsaved choice is put back.
        HomeSetting.SetIsRandomSeal(isRandom);
        SetBGMaster();
    }

    HomeBackgroundDTO? GetHomeBackground(string code) => _homeBackgrounds.Find(background => background.HomeBackgroundCode == code);
}
