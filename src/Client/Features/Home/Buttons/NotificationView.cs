/*
 * Builds a rail of five side buttons and attaches itself to the rail's object. The presenter
 * listens to the observables and decides whether the seal mission and battle pass buttons are
 * visible. The seal mission button also gets a badge that is loaded by name, and since a new
 * request can arrive during a load, the last requested name decides which result counts.
 */
using Tarvo.Art;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.View.Home;

/// <summary>The column of buttons that may have something new for the player.</summary>
public sealed class NotificationView : BaseView
{
    readonly SideButton _infoButton = new(Sign.Bell, Palette.GoldDeep, "お知らせ", BadgeType.Home_Notification);
    readonly SideButton _presentBoxButton = new(Sign.Gift, Palette.Coral, "プレゼント", BadgeType.Home_PresentBox);
    readonly SideButton _missionButton = new(Sign.Task, Palette.MintDeep, "ミッション", BadgeType.Home_Mission);
    readonly SideButton _sealMissionButton = new(Sign.Seal, Element.Blue.Hue(), "シール修行");
    readonly SideButton _battlePassButton = new(Sign.Ticket, Palette.Dusk, "バトルパス", BadgeType.Home_BattlePass);
    /// <summary>
    /// Holds only the loaded badge, so that clearing it spares the badge that SideButton itself
    /// puts into the corner.
    /// </summary>
    readonly SceneObject _sealMissionPrefabParent = new("SealMissionBadge");
    /// <summary>
    /// The name last requested, which may still be loading.
    /// </summary>
    string _missionButtonAssetName = "";

    public NotificationView()
    {
        // Next to the icon, where it covers neither this button nor the one above.
        _sealMissionPrefabParent.Place.Pin(1, 1).At(-178, -36).Sized(0, 0);
        _sealMissionPrefabParent.Place.LocalScale = new(.78f, .78f, 1);
        _sealMissionButton.Corner.Put(_sealMissionPrefabParent);
        ButtonRail.Column(_infoButton, _presentBoxButton, _missionButton, _sealMissionButton, _battlePassButton).Object.Add(this);
    }

    public Observable<Unit> InfoButtonObservable => _infoButton.Button.Clicked;
    public Observable<Unit> PresentBoxButtonObservable => _presentBoxButton.Button.Clicked;
    public Observable<Unit> MissionButtonObservable => _missionButton.Button.Clicked;
    public Observable<Unit> SealMissionButtonObservable => _sealMissionButton.Button.Clicked;
    public Observable<Unit> BattlePassButtonObservable => _battlePassButton.Button.Clicked;

    public void SetBattlePassButtonActive(bool active) => _battlePassButton.Object.Active = active;

    /// <param name="assetName">The template of the badge that shows which missions these are.</param>
    public async Task SetSealMissionButtonActive(bool active, string assetName)
    {
        // Comes before the comparison, so the visibility changes even when the badge stays the
        // same.
        _sealMissionButton.Object.Active = active;
        if (assetName == _missionButtonAssetName)
            return;
        // Set before the wait, so that calls made meanwhile can be noticed after it.
        _missionButtonAssetName = assetName;
        var badge = active ? await LoadPrefabAsset(assetName, Gone) : null;
        // If B is requested while A is loading, A finds B's name here and gives up, whichever load
        // ends first.
        if (assetName != _missionButtonAssetName)
            return;
        // The old badge stays until its successor is ready; if the button was switched off,
        // nothing replaces it.
        _sealMissionPrefabParent.DestroyAllChildren();
        if (badge is not null)
            vInstantiate(badge, _sealMissionPrefabParent);
    }
}
