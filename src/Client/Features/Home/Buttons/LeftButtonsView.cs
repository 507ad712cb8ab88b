/*
 * Creates the collector's rank button, the shop button and four side buttons, and hands them out
 * for a layout instead of adding them to itself. The presenter listens to the observables, and
 * switches the panel mission and mini game buttons on and off. The rank icon is handed out as
 * well, because a presenter of its own drives it.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.View.Home;

/// <summary>The buttons of the home screen for the player's own things. The screen's layout places them.</summary>
public sealed class LeftButtonsView : BaseView
{
    readonly CustomButton _collectorRankButton;
    readonly CustomButton _shopButton = Ui.Secondary("ショップ", Sign.Bag);
    readonly SideButton _uiSealSettingButton = new(Sign.Brush, Palette.Coral, "もようがえ", BadgeType.Home_HomeSeal);
    /// <summary>
    /// Without a badge type, SideButton falls back to BadgeType.None; the mini game button does the
    /// same.
    /// </summary>
    readonly SideButton _newAttributeTipsButton = new(Sign.Info, Palette.MintDeep, "属性");
    readonly SideButton _panelMissionButton = new(Sign.Panels, Element.Blue.Hue(), "パネル", BadgeType.Home_PanelMission);
    readonly SideButton _miniGameTopButton = new(Sign.Cards, Palette.Dusk, "ミニゲーム");

    public LeftButtonsView()
    {
        // This invisible square of 96 takes the taps; the icon and the name are only put on top of
        // it.
        var touch = new Image { Color = SkiaSharp.SKColors.Transparent };
        touch.Place.Size = new(96);
        _collectorRankButton = Ui.Touchable(touch, CustomButton.SE_TYPE.DECIDE);
        var name = Ui.Text(Type.Small with { Size = 22 }, "コレクション");
        // At 140, the name is wider than the square and sticks out by (140 - 96) / 2 = 22 at each
        // side, so neighbours need that much distance.
        name.Place.Pin(.5f, 0).At(0, -18).Sized(140, 30);
        _collectorRankButton.Put(CollectorRankIcon, name);
        CollectorRankIcon.Place.LocalScale = new(.78f, .78f, 1);
        _collectorRankButton.Marked(new BadgePresenter(BadgeType.Home_CollectionBonus));
        _shopButton.Marked(new BadgePresenter(BadgeType.Home_Shop));
    }

    public CollectorRankIconView CollectorRankIcon { get; } = new();
    public SceneObject CollectorRankButton => _collectorRankButton;
    public CustomButton ShopButton => _shopButton;

    /// <summary>The buttons that are below each other.</summary>
    public SceneObject[] Column => [_uiSealSettingButton, _newAttributeTipsButton, _panelMissionButton, _miniGameTopButton];

    public Observable<Unit> CollectorRankObservable => _collectorRankButton.Clicked;
    public Observable<Unit> ShopObservable => _shopButton.Clicked;
    public Observable<Unit> SealSettingObservable => _uiSealSettingButton.Button.Clicked;
    public Observable<Unit> NewAttributeTipsObservable => _newAttributeTipsButton.Button.Clicked;
    public Observable<Unit> PanelMissionObservable => _panelMissionButton.Button.Clicked;
    public Observable<Unit> MiniGameTopObservable => _miniGameTopButton.Button.Clicked;

    /// <summary>
    /// Switches the whole side button, with its label and badge, so that a column that fits its
    /// visible buttons can close the gap.
    /// </summary>
    public void SetPanelMissionButtonActive(bool isActive) => _panelMissionButton.Object.Active = isActive;

    public void SetMiniGameTopButtonActive(bool isActive) => _miniGameTopButton.Object.Active = isActive;
}
