/*
 * Lays out a boss quest on one panel: the picture on the left, the texts and weaknesses on the
 * right, and the rewards and footer below. The constructor places everything, but the content
 * comes later, through SetContent and the Create methods, each of which adds one icon to a row.
 * Only SetContent can be called again with a clean result, because the icon rows are never emptied
 * here.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A boss, with its picture, its description and its weaknesses.</summary>
public sealed class BossQuestDetailDialogView : DialogView
{
    static readonly ObjectTemplate _rewardIcon = ObjectTemplate.Of<QuestDetailRewardIconPresenter>();

    /// <summary>
    /// The height is 848 + 84 = 932, shared with the footer's own class so that the footer's fixed
    /// positions fit the panel. SetContent replaces the title.
    /// </summary>
    readonly Panel _panel = Ui.Panel(" ").Sized(1360, QuestBottomInfoView.PageHeight);
    readonly Label _groupNameText = Ui.Text(Type.OnPicture, "", TextAlign.MiddleLeft);
    readonly Label _enemyNameText = Ui.Text(Type.Question with { Wrap = false }, "", TextAlign.MiddleLeft);
    readonly Label _enemyDescriptionText = Ui.Text(Type.Body with { Size = 28 }, "", TextAlign.TopLeft);
    readonly Label _recommendPowerText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _weakText = Ui.Text(Type.Heading, "弱点", TextAlign.MiddleLeft);
    readonly Image _questDetailImage = new() { TakesHits = false };
    readonly Image _enemyImage = new() { TakesHits = false };
    readonly ElementTypeIconView _attributeIcon = new();
    readonly HorizontalGroup _weakIconParent = Ui.Row();
    readonly HorizontalGroup _rewardIconRoot = Ui.Row().Padded(12, 0).Fit();

    public BossQuestDetailDialogView()
    {
        // Must be set before the panel is filled, because RewardsRow below places this scroll
        // area.
        ItemScrollRect = Ui.ScrollOver(_rewardIconRoot, horizontal: true);
        (_rewardIconRoot.Spacing, _weakIconParent.Align) = (14, LayoutAlign.MiddleLeft);
        // The height decides the width here: in the window of 600 by 400, a height of 400 gives a
        // width of about 711, so the picture leaves no gap at the sides.
        _questDetailImage.With(new FitAspect { Ratio = 16f / 9, HeightControls = true }).Place.Stretch();
        _enemyImage.Place.Pin(.5f, 0).At(0, 10).Sized(360, 360);
        _groupNameText.Place.Pin(0, 1).At(24, -16).Sized(540, 44);
        _panel.Put(
            Ui.Window(26, _questDetailImage, _enemyImage, _groupNameText).Spot(48, 76, 600, 400),
            _attributeIcon.Spot(696, 80, 56, 56),
            _enemyNameText.Spot(766, 76, 546, 64),
            _enemyDescriptionText.Spot(700, 156, 612, 190),
            _recommendPowerText.Spot(700, 360, 612, 48),
            _weakText.Hidden().Spot(700, 416, 90, 56),
            _weakIconParent.Spot(800, 416, 512, 56),
            QuestBottomInfoView.RewardsRow(ItemScrollRect),
            BottomInfo
        );
        Body(_panel);
    }

    /// <summary>
    /// The presenter initializes this after it has created the reward icons.
    /// </summary>
    public CustomScrollRect ItemScrollRect { get; }
    /// <summary>
    /// It is part of the layout from the start, but subscribes and shows values only once the
    /// presenter calls its Initialize.
    /// </summary>
    public BossQuestDetailBottomInfoPresenter BottomInfo { get; } = new();

    public void SetContent(QuestMaster questMaster, QuestGroupMaster? groupMaster, EnemyUnitMaster? enemy, QuestStageMaster? stage)
    {
        _panel.Title = questMaster.Title;
        // With a stage, both titles are joined by a full-width space; without one, a missing group
        // gives an empty text.
        _groupNameText.Text = stage is null ? groupMaster?.Title ?? "" : $"{groupMaster?.Title}　{stage.Title}";
        (_enemyNameText.Text, _enemyDescriptionText.Text) = (enemy?.Name ?? "", enemy?.Description ?? "");
        _recommendPowerText.Text = questMaster.RecommendedPower > 0 ? $"推奨戦力　{questMaster.RecommendedPower}" : "";
        SetImage(_questDetailImage, questMaster.DetailBgName).Forget();
        // Both follow the same condition, so the early return below leaves neither an empty
        // element icon nor an empty enemy picture on show.
        _attributeIcon.Object.Active = _enemyImage.Enabled = enemy is not null;
        if (enemy is null)
            return;
        _attributeIcon.SetImage(enemy.ElementType);
        // A picture named by the quest itself takes precedence over the enemy's thumbnail.
        SetImage(_enemyImage, questMaster.EnemyDetailAssetName.Length > 0 ? questMaster.EnemyDetailAssetName : enemy.ThumbnailName)
            .Forget();
    }

    public QuestDetailRewardIconPresenter CreateRewardIcon() =>
        vInstantiate(_rewardIcon, _rewardIconRoot).Get<QuestDetailRewardIconPresenter>()!;

    public void CreateWeakElementIcon(UnitEnum.ELEMENT element)
    {
        var icon = ObjectTemplate.Of<ElementTypeIconView>().Copy<ElementTypeIconView>(_weakIconParent.Object).Sized(52, 52);
        icon.SetImage(element);
        // The heading is hidden in the constructor and turned on by the first icon of either sort,
        // so a boss without weaknesses shows no heading.
        _weakText.Object.Active = true;
    }

    public void CreateWeakKindIcon(UnitEnum.KIND kind)
    {
        var icon = ObjectTemplate.Of<UnitKindIconView>().Copy<UnitKindIconView>(_weakIconParent.Object).Sized(52, 52);
        icon.SetImage(kind);
        _weakText.Object.Active = true;
    }
}
