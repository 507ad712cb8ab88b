/*
 * Draws a quest cell from two parts of the same size, a card with the quest's data and a cover for
 * a closed quest. Each part is a button, and SetTapLock decides which of them takes the tap. The
 * list reuses its cells, so each setter must also undo what the former quest left behind.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.View;

/// <summary>A quest in a list: its price, its stars, its first reward, and a cover while it is locked.</summary>
public sealed class QuestGroupCellView : BaseView
{
    /// <summary>
    /// Free space above and below the card. The cell's height includes it twice, 150 + 2 * 10 =
    /// 170, so the card itself stays 150 high.
    /// </summary>
    const float Margin = 10;

    readonly Card _card = new();
    readonly Label _questNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _recommendedPowerText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _heldItemText = Ui.Text(Type.Small);
    readonly Label _requiredItemText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _tryLimitText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, "", TextAlign.MiddleRight);
    readonly Image _requiredItemIcon = new() { TakesHits = false };
    readonly Image _enemyUnitImage = new() { TakesHits = false };
    readonly MissionStarsView _mission = new();
    readonly SceneObject _firstReward = new("FirstReward");
    readonly CustomButton _questButton;
    readonly CustomButton _tapLockButton;
    readonly Sticker _tapLockIconObject = Ui.Glyph(Sign.Lock, 56);

    public QuestGroupCellView()
    {
        _card.Place.Stretch(0, Margin, 0, Margin);
        _questButton = Ui.Touchable(_card, CustomButton.SE_TYPE.DECIDE);
        var cover = new Sticker("quest-cover", static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Night.Fade(.45f))), 0);
        cover.Place.Stretch(0, Margin, 0, Margin);
        cover.Put(_tapLockIconObject.Placed(static p => p.Pin(1, .5f).At(-170, 0)));
        _tapLockButton = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        // A tap on the reward counts for the quest.
        _firstReward.Add(new CanvasGroup { BlocksHits = false });
        _firstReward.Place.Pin(1, .5f).At(-24, 0).Sized(110, 110);
        _card.Put(
            _enemyUnitImage.Spot(676, 20, 110, 110),
            _questNameText.Spot(32, 14, 630, 48),
            _recommendedPowerText.Spot(32, 60, 300, 36),
            _requiredItemIcon.Spot(32, 98, 38, 38),
            Ui.Row(Ui.Text(Type.Note, "所持"), _heldItemText, _requiredItemText, Ui.Text(Type.Note, "使う"))
                .Gap(6)
                .Aligned(LayoutAlign.MiddleLeft)
                .Spot(78, 98, 270, 38),
            _mission.Spot(360, 96, 160, 40),
            _tryLimitText.Spot(530, 98, 130, 38),
            _firstReward
        );
        this.Put(_card, cover).Sized(1040, 150 + 2 * Margin);
    }

    public Observable<Unit> OnClickQuestButtonObservable => _questButton.Clicked;
    public Observable<Unit> OnClickTapLockButtonObservable => _tapLockButton.Clicked;

    public void SetQuestData(string title, int power, string iconName, int quantity, int requiredAmount, string tries, bool isHard)
    {
        (_questNameText.Text, _tryLimitText.Text) = (title, tries);
        // A power of 0 or less leaves the line blank.
        _recommendedPowerText.Text = power > 0 ? $"推奨戦力 {power}" : "";
        (_heldItemText.Text, _requiredItemText.Text) = ($"{quantity}", $"/ {requiredAmount}");
        // Holding exactly the required amount is enough: 5 of 5 is mint, 4 of 5 is coral.
        _heldItemText.Color = quantity < requiredAmount ? Palette.CoralDeep : Palette.MintDeep;
        // Null takes the tint off again when the cell passes from a hard quest to another.
        _card.Tint = isHard ? Palette.Coral.Light(.8f) : null;
        // Without a name no image is loaded, so the icon is switched off; otherwise the former
        // quest's icon would stay.
        _requiredItemIcon.Enabled = iconName.Length > 0;
        if (iconName.Length > 0)
            SetImage(_requiredItemIcon, iconName).Forget();
    }

    public void SetMissionData(bool[] done) => _mission.Show(done);

    /// <returns>Null if there is nothing to show.</returns>
    public RewardIconPresenter? SetFirstReward(bool isShown, bool isCleared)
    {
        // Clears the icon and the mark of the former quest, which would otherwise pile up with
        // every update. It comes before the early return, so a quest without a reward leaves the
        // place empty.
        _firstReward.DestroyAllChildren();
        if (!isShown)
            return null;
        // The copy is still blank here; the caller has to call Initialize on the returned
        // presenter.
        var icon = ObjectTemplate.Of<RewardIconPresenter>().Copy<RewardIconPresenter>(_firstReward);
        if (isCleared)
            _firstReward.Put(MapIconView.ClearMark().Placed(static p => p.At(-46, 42)));
        return icon;
    }

    /// <summary>
    /// The first flag swaps the quest button for the cover, the second only adds the lock sign to
    /// it. For example, (true, false) is a cleared quest without tries, and (true, true) a locked
    /// one. The sign is a child of the cover, so it needs both flags.
    /// </summary>
    public void SetTapLock(bool isClose, bool isLock)
    {
        _questButton.Interactable = !isClose;
        _tapLockButton.Object.Active = isClose;
        _tapLockIconObject.Object.Active = isLock;
    }

    /// <summary>
    /// An empty name, as for a quest without a boss, switches the picture off.
    /// </summary>
    public void SetEnemyData(string iconName)
    {
        _enemyUnitImage.Enabled = iconName.Length > 0;
        if (iconName.Length > 0)
            SetImage(_enemyUnitImage, iconName).Forget();
    }
}
