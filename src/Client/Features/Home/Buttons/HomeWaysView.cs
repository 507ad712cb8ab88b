/*
 * Creates the buttons that lead out of the home screen, but places none of them. The large ones
 * are handed out as properties and the three side buttons as Column, so that a layout can arrange
 * them. Clicks on the side buttons leave as observables, those on the large ones through the
 * buttons themselves.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.View.Home;

/// <summary>The ways from home into the game: quests first.</summary>
public sealed class HomeWaysView : BaseView
{
    readonly SideButton _infoButton = new(Sign.Bell, "お知らせ", BadgeType.Home_Notification);
    readonly SideButton _presentBoxButton = new(Sign.Gift, "プレゼント", BadgeType.Home_PresentBox);
    readonly SideButton _missionButton = new(Sign.Task, "ミッション", BadgeType.Home_Mission);

    /// <summary>
    /// Carries a tutorial object for the same state as GachaButton; the second argument tells the
    /// two apart. A replacement for the button has to carry it too.
    /// </summary>
    public CustomButton QuestButton { get; } =
        Ui.Primary("クエスト", Sign.Flag, 58).With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Quest));
    public CustomButton PartyButton { get; } = Ui.Secondary("パーティ", Sign.Party);
    public CustomButton UnitButton { get; } = Ui.Secondary("ユニット", Sign.Unit);
    public CustomButton SealButton { get; } = Ui.Secondary("シール", Sign.Seal);
    public CustomButton BookButton { get; } = Ui.Secondary("ずかん", Sign.Heart);
    public CustomButton GachaButton { get; } =
        Ui.Gold("ガチャ", Sign.Star).With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Gacha));

    public HomeWaysView()
    {
        // The large buttons get their badges here, while the side buttons are given a badge type
        // when they are created.
        QuestButton.Marked(new BadgePresenter(BadgeType.Home_Quest_And_Tower_NotReceivedRewardForActiveAllTower));
        UnitButton.Marked(new BadgePresenter(BadgeType.Home_Unit));
        GachaButton.Marked(new BadgePresenter(BadgeType.Home_Gacha));
    }

    /// <summary>Those that stand below each other.</summary>
    public SceneObject[] Column => [_infoButton, _presentBoxButton, _missionButton];

    /// <summary>
    /// A SideButton is only the component around its inner Button, which is what reports the
    /// clicks.
    /// </summary>
    public Observable<Unit> InfoButtonObservable => _infoButton.Button.Clicked;
    public Observable<Unit> PresentBoxButtonObservable => _presentBoxButton.Button.Clicked;
    public Observable<Unit> MissionButtonObservable => _missionButton.Button.Clicked;
}
