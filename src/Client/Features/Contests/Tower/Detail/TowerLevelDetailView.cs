/*
 * Builds the floor panel and offers small setters that TowerLevelDetailPresenter calls on each
 * refresh. The upper area holds three things of equal height that replace each other: the shelves
 * of enemies and rewards, the tower's picture, and a note about the top. SetBaseObject and then
 * SetClearImage choose between them. Icons are copied into the rows on demand and removed by the
 * resets, while the buttons only pass their taps on as streams.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The panel of a floor: enemies and rewards at the top, other buttons in the middle, the start button at the bottom.</summary>
public sealed class TowerLevelDetailView : TowerPartView
{
    public const float Width = 936;
    const float Height = 872;
    /// <summary>
    /// The height of two shelves of 159 with the gap of 26 between them. The picture and the note
    /// use it too, so the rows below don't move when they take the shelves' place.
    /// </summary>
    const float BaseHeight = 344;

    readonly Label _titleText = Ui.Text(Type.Great with { Size = 44 });
    readonly SceneObject _titleBGRoot = new("Name plate");
    /// <summary>
    /// Index 0 is the upper edge and 1 the lower; the constructor places them by index.
    /// </summary>
    readonly SceneObject[] _borders = [new("Top border"), new("Bottom border")];
    readonly HorizontalGroup _enemyIconsParent = Ui.Row();
    readonly HorizontalGroup _rewardItemsParent = Ui.Row();
    readonly VerticalGroup _baseObject;
    /// <summary>
    /// Lets taps through, since it is only a picture.
    /// </summary>
    readonly Image _clearImage = new() { TakesHits = false };
    readonly EmptyNote _unreachedTop = Ui.Empty("てっぺんのながめは、のぼってからのおたのしみ。");
    readonly CustomButton _clearedPartyButton = Ui.Secondary("クリア編成", Sign.Party, 28);
    readonly CustomButton _rankingButton = Ui.Secondary("ランキング", Sign.Podium, 28);
    readonly CustomButton _missionButton = Ui.Gold("階層報酬", Sign.Gift, 34);
    readonly CustomButton _recoverButton = Ui.Secondary("回復", size: 26);
    readonly CustomButton _startButton = Ui.Primary("挑戦する", size: 52);
    readonly CustomToggle _autoBattleToggle = Ui.Switch();
    readonly Label _dailyClearCountText = Ui.Text(Type.Number with { Size = 40 });
    readonly Label _dailyMaxCountText = Ui.Text(Type.Number);
    readonly HorizontalGroup _clearCountRootObj;
    readonly HorizontalGroup _autoBattleRoot;

    public TowerLevelDetailView()
    {
        // The shelves share one column, so SetBaseObject can hide enemies and rewards together.
        _baseObject = Ui.Column(Shelf("出現\nする敵", _enemyIconsParent), Shelf("報酬", _rewardItemsParent)).Gap(26);
        _clearCountRootObj = Ui.Row(
                Ui.Text(Type.Caption, "本日の残り"),
                _dailyClearCountText,
                Ui.Text(Type.Caption, "/"),
                _dailyMaxCountText
            )
            .Gap(12);
        _autoBattleRoot = Ui.Row(Ui.Text(Type.Heading, "自動踏破"), _autoBattleToggle);
        var doors = Ui.Row(PrologueButton.Grow().High(68), _clearedPartyButton.Grow().High(68), _rankingButton.Grow().High(68))
            .Gap(24)
            .FillAcross();
        var foot = Ui.Row(
            Ui.Column(_autoBattleRoot, _clearCountRootObj, _recoverButton.Wide(340).High(64)).Gap(10).Grow(),
            _startButton.Wide(440).High(128)
        );
        // Only one of the first three rows shows at a time. The visible rows take 344, 112, 68 and
        // 128, and three gaps of 26, which makes 730 of the panel's height of 872 before padding.
        var panel = Ui.Panel()
            .Holding(
                Ui.Column(
                        _baseObject.High(BaseHeight).FillAcross(),
                        _clearImage.Sized(2 * BaseHeight, BaseHeight),
                        _unreachedTop.High(BaseHeight),
                        // The balloon disappears after the last reward, but the row keeps its height.
                        Ui.Row(Balloon.Grow(), _missionButton.Marked(MissionBadge).Wide(300).High(96)).Gap(28).FillAcross().High(112),
                        doors,
                        foot.FillAcross().High(128)
                    )
                    .Gap(26),
                new Padding(48, 48, 84, 52)
            );
        // Each border is 36 high and centred on its edge, so half of it, 18, lies outside the
        // panel. The name plate and the title are centred by subtracting half their widths, 360
        // and 260, from the middle at 468. The panel ends 32 before the right edge of the
        // reference width.
        this.Put(
                panel.Placed(static p => p.Stretch()),
                _borders[0].Spot(0, -18, Width, 36),
                _borders[1].Spot(0, Height - 18, Width, 36),
                _titleBGRoot.Spot(Width / 2 - 360, -52, 720, 112),
                _titleText.Spot(Width / 2 - 260, -32, 520, 68)
            )
            .OnScreen(Screen.ReferenceWidth - Width - 32, 176, Width, Height, LayoutAlign.MiddleRight);
    }

    /// <summary>
    /// These are created before the constructor's body, which places them among the buttons.
    /// </summary>
    public TowerMissionItemBalloonPresenter Balloon { get; } = new();
    public SharePrologueRereadButtonPresenter PrologueButton { get; } = new();
    public BadgePresenter MissionBadge { get; } = new(BadgePresenter.BadgeType.Tower_NotReceivedReward);

    public Observable<Unit> ClearedPartyButtonClickObservable => _clearedPartyButton.Clicked;
    public Observable<Unit> StartButtonClickObservable => _startButton.Clicked;
    public Observable<Unit> RankingButtonClickObservable => _rankingButton.Clicked;
    public Observable<Unit> MissionButtonClickObservable => _missionButton.Clicked;
    public Observable<Unit> RecoverButtonClickObservable => _recoverButton.Clicked;
    /// <summary>
    /// Taps on the locked start button, which the presenter answers with the reason why the floor
    /// can't be started.
    /// </summary>
    public Observable<Unit> StartButtonClickWhenNotInteractableObservable => _startButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> RecoverButtonClickWhenNotInteractableObservable => _recoverButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<bool> AutoBattleToggleChangeValueObservable => _autoBattleToggle.Changed;

    static Card Shelf(string name, HorizontalGroup icons)
    {
        // The row of icons fits its width to its content but not its height, so it can grow wider
        // than the shelf and be scrolled sideways.
        icons.Gap(24).Aligned(LayoutAlign.MiddleLeft).Padded(20, 0).With(new FitToContent { Height = false });
        var row = Ui.Row(
            Ui.Text(Type.Caption, name).Wide(92),
            Ui.Rule(3).High(116),
            Ui.ScrollOver(icons, horizontal: true).Grow().FillAcross()
        );
        // Two of these and their gap must add up to BaseHeight, so change the heights together.
        return Ui.Card().Holding(row.Gap(12), new Padding(16, 16, 10, 10)).High(159);
    }

    public async Task SetTowerDetailTitleBG(string prefabPath)
    {
        // The old plate goes first, so plates don't pile up. If no template is found, the title
        // stands without one.
        _titleBGRoot.DestroyAllChildren();
        if (await FindTemplate(prefabPath) is { } plate)
            vInstantiate(plate, _titleBGRoot).Place.Stretch();
    }

    /// <summary>Adds the tower's own borders. Without them, the panel keeps its usual stitches.</summary>
    public async Task SetTowerTopBottomBorderObject(string assetName)
    {
        // One template serves both edges, with a copy for each. Earlier copies aren't removed, so
        // call this once per view, as the presenter's Initialize does.
        if (await FindTemplate(assetName) is { } border)
            foreach (var edge in _borders)
                vInstantiate(border, edge).Place.Stretch();
    }

    public void SetTitleText(string title) => _titleText.Text = title;

    public void SetActiveFlagClearCountTextObj(bool flag) => _clearCountRootObj.Object.Active = flag;

    public void SetDailyClearCountText(string numText) => _dailyClearCountText.Text = numText;

    public void SetDailyMaxCountText(string numText) => _dailyMaxCountText.Text = numText;

    /// <summary>
    /// Setting the toggle without notifying keeps a refresh from being written back to the model as
    /// if the player had tapped.
    /// </summary>
    public void SetAutoBattleToggle(bool isOn, bool isActive)
    {
        _autoBattleRoot.Object.Active = isActive;
        _autoBattleToggle.SetWithoutNotify(isOn);
    }

    /// <param name="isReplay">Whether the button replays the floor's story.</param>
    public void SetEnableStartButton(bool enable, bool isReplay) =>
        _startButton.Say(isReplay ? "ストーリー" : "挑戦する").Interactable = enable;

    /// <summary>
    /// A visible but disabled button still reports taps through its other stream, which lets the
    /// presenter explain when recovery is possible. The label includes the number of items owned.
    /// </summary>
    public void SetStatusRecoverButton(bool enable, bool active, int recoverCount) =>
        (_recoverButton.Say($"羽根で回復（所持 {recoverCount}）").Interactable, _recoverButton.Object.Active) = (enable, active);

    /// <summary>The top has neither enemies nor rewards.</summary>
    public void SetBaseObject(bool isMax) => (_baseObject.Object.Active, _unreachedTop.Object.Active) = (!isMax, isMax);

    /// <summary>Shows the tower's picture to players who have reached the top, instead of the note about it.</summary>
    public Task SetClearImage(bool isClear, string assetName)
    {
        // Switched before the image is loaded, so the layout is right at once and doesn't wait for
        // the asset.
        _clearImage.Object.Active = isClear;
        // Can only hide the note, never show it. It relies on the value that SetBaseObject has
        // just set, so the order of the two calls matters.
        _unreachedTop.Object.Active &= !isClear;
        // Floors without the picture load nothing and return a finished task.
        return isClear ? SetImage(_clearImage, assetName) : Task.CompletedTask;
    }

    public void ResetEnemyIcons() => Reset(_enemyIconsParent);

    public void ResetRewardItems() => Reset(_rewardItemsParent);

    /// <summary>Clears a row of icons and scrolls it back.</summary>
    static void Reset(HorizontalGroup icons)
    {
        // Destroying the icons also ends the subscriptions tied to them.
        icons.Object.DestroyAllChildren();
        // Otherwise a short row could start out of sight after a long one had been scrolled.
        icons.Place.AnchoredPosition = default;
    }

    /// <summary>
    /// The copy is put into the row at once but has no data yet; the caller must initialize it and
    /// bind its button.
    /// </summary>
    public EnemyIconPresenter CreateEnemyIcon() => ObjectTemplate.Of<EnemyIconPresenter>().Copy<EnemyIconPresenter>(_enemyIconsParent);

    /// <summary>
    /// Same pattern for the rewards, in the other row. The icons appear in the order in which they
    /// are created.
    /// </summary>
    public QuestDetailRewardIconPresenter CreateRewardIcon() =>
        ObjectTemplate.Of<QuestDetailRewardIconPresenter>().Copy<QuestDetailRewardIconPresenter>(_rewardItemsParent);
}
