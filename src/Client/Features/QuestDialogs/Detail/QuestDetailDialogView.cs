/*
 * Builds the fixed layout of the quest details in its constructor and offers methods to fill it.
 * QuestDetailDialogPresenter calls SetContent for the texts, then the Create methods, which add
 * one enemy, reward or mission at a time to its row or column. The bottom part, the campaign
 * button and the seal icon are presenters created here but initialized by the dialog's presenter.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A quest's details: the place and its enemies on the left, stars and rewards on the right, and the buttons below.</summary>
public sealed class QuestDetailDialogView : DialogView
{
    static readonly ObjectTemplate _enemyIcon = ObjectTemplate.Of<EnemyIconPresenter>();
    static readonly ObjectTemplate _rewardIcon = ObjectTemplate.Of<QuestDetailRewardIconPresenter>();

    readonly Panel _panel;
    readonly Label _groupNameText = Ui.Text(Type.OnPicture, "", TextAlign.MiddleLeft);
    readonly Label _aboutText = Ui.Text(Type.OnPicture with { Size = 24, Wrap = true }, "", TextAlign.TopLeft);
    readonly Label _recommendPowerText = Ui.Text(Type.Heading with { Size = 36 }, "", TextAlign.MiddleRight);
    readonly SceneObject _recommendPower = new("RecommendPower");
    readonly Image _questDetailImage = new() { TakesHits = false };
    readonly Label _noneBattleObj = Ui.Text(Type.OnPicture, "戦いはありません");
    readonly Label _noneMissionObj = Ui.Text(Type.Small with { Color = Palette.Quiet }, "ミッションはありません");
    readonly HorizontalGroup _enemyIconRoot = Ui.Row().Fit();
    readonly VerticalGroup _missionRoot = Ui.Column();
    readonly HorizontalGroup _rewardIconRoot = Ui.Row().Fit();
    readonly SceneObject _pickUpSealObj = new("PickUpSeal");

    public QuestDetailDialogView()
    {
        // The title is a blank until SetContent puts the quest's title there.
        _panel = Ui.Panel(" ").Sized(1360, QuestBottomInfoView.PageHeight);
        // The scroll areas wrap the icon rows. New icons go into the rows, and the presenter calls
        // Initialize on a scroll area once its row is full.
        ItemScrollRect = Ui.ScrollOver(_rewardIconRoot, horizontal: true);
        EnemyScrollRect = Ui.ScrollOver(_enemyIconRoot, horizontal: true);
        (_rewardIconRoot.Spacing, _enemyIconRoot.Spacing, _missionRoot.Spacing) = (14, 14, 24);
        (_rewardIconRoot.Align, _enemyIconRoot.Align, _missionRoot.Align) = (
            LayoutAlign.MiddleLeft,
            LayoutAlign.MiddleLeft,
            LayoutAlign.UpperLeft
        );
        _rewardIconRoot.Padding = new Padding(12, 12, 0, 0);
        _enemyIconRoot.Padding = new Padding(20, 20, 24, 10);

        _questDetailImage.With(new FitAspect { Ratio = 16f / 9, HeightControls = true }).Place.Stretch();
        _groupNameText.Place.Pin(0, 1).At(24, -16).Sized(420, 44);
        _aboutText.Place.Pin(0, 1).At(24, -64).Sized(420, 150);
        // Shares the bottom centre of the picture with the enemy row below. That works because the
        // text is active only for a quest without enemies, for which the presenter creates no
        // enemy icons.
        _noneBattleObj.Place.Pin(.5f, 0).At(0, 30).Sized(400, 60);
        EnemyScrollRect.Place.Pin(.5f, 0).At(0, 6).Sized(600, 158);
        _pickUpSealObj.Place.Pin(1, 1).At(-16, -16).Sized(130, 150);
        // The seal icon and its limit breaks come from property initializers, which run before the
        // constructor's body, so they already exist here.
        var seal = PickSealIcon.View;
        seal.Place.LocalScale = new(.8f, .8f, 1);
        LimitBreak.Place.At(0, -70);
        _pickUpSealObj.Put(seal, LimitBreak);
        var window = Ui.Window(26, _questDetailImage, EnemyScrollRect, _noneBattleObj, _groupNameText, _aboutText, _pickUpSealObj);

        var power = Ui.Text(Type.Heading, "推奨戦力", TextAlign.MiddleLeft);
        power.Place.Pin(0, .5f).At(0, 0).Sized(150, 56);
        _recommendPowerText.Place.Pin(1, .5f).At(0, 0).Sized(200, 56);
        _recommendPower.Put(power, _recommendPowerText);
        // Starts at 960, to the right of the campaign button, which ends at 700 + 230 = 930. It
        // ends at 960 + 352 = 1312, in line with the mission column at 696 + 616.
        _recommendPower.Place.Pin(0, 1).At(960, -414).Sized(352, 56);
        // The mission column is 240 high. Rows are 62 high with gaps of 24, so three take 3 * 62 +
        // 2 * 24 = 234 and fit, while a fourth would need 320.
        _panel.Put(
            window.Spot(48, 76, 600, 400),
            _recommendPower,
            CampaignButton.View.Spot(700, 408, 230, 68),
            Ui.Text(Type.Heading, "ミッション", TextAlign.MiddleLeft).Spot(700, 68, 400, 44),
            _missionRoot.Spot(696, 126, 616, 240),
            _noneMissionObj.Spot(696, 160, 616, 120),
            QuestBottomInfoView.RewardsRow(ItemScrollRect),
            BottomInfo
        );
        Body(_panel);
    }

    /// <summary>Costs, tries and the buttons.</summary>
    public QuestDetailBottomInfoPresenter BottomInfo { get; } = new();
    public CampaignButtonPresenter CampaignButton { get; } = new();
    public CustomScrollRect ItemScrollRect { get; }
    public CustomScrollRect EnemyScrollRect { get; }
    public SealIconPresenter PickSealIcon { get; } = new();
    public SealIconLimitBreakView LimitBreak { get; } = new();

    /// <summary>
    /// The group may be null; its title is then empty and only the map name follows the space. The
    /// two flags come from the presenter, which counts enemy groups and missions, and they switch
    /// on the texts for an empty list.
    /// </summary>
    public void SetContent(QuestMaster questMaster, QuestGroupMaster? groupMaster, bool isBattle, bool isMission)
    {
        _panel.Title = questMaster.Title;
        _groupNameText.Text = $"{groupMaster?.Title}　{questMaster.MapDisplayName}";
        _aboutText.Text = questMaster.Description;
        _recommendPowerText.Text = $"{questMaster.RecommendedPower}";
        // The recommended power is hidden as a whole, heading included, for a quest without battle
        // or with a value of 0.
        _recommendPower.Active = isBattle && questMaster.RecommendedPower > 0;
        _noneBattleObj.Object.Active = !isBattle;
        _noneMissionObj.Object.Active = !isMission;
        // Not awaited, so SetContent can return before the picture is there.
        SetImage(_questDetailImage, questMaster.DetailBgName).Forget();
    }

    /// <summary>
    /// The new object must carry the presenter as a component; the null-forgiving operator only
    /// silences the compiler.
    /// </summary>
    public QuestDetailRewardIconPresenter CreateRewardIcon() =>
        vInstantiate(_rewardIcon, _rewardIconRoot).Get<QuestDetailRewardIconPresenter>()!;

    public EnemyIconPresenter CreateEnemyIcon() => vInstantiate(_enemyIcon, _enemyIconRoot).Get<EnemyIconPresenter>()!;

    /// <summary>
    /// Makes a new row for each call and adds it at the end, so missions appear in the order in
    /// which the presenter goes through them.
    /// </summary>
    public QuestMissionItemView CreateMissionObj()
    {
        var mission = new QuestMissionItemView();
        _missionRoot.Put(mission);
        return mission;
    }

    public void IsActivePickUpSeal(bool isActive) => _pickUpSealObj.Active = isActive;
}
