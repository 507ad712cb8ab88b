/*
 * Holds the parts shared by mission cells and fills them from a mission. Subclasses arrange the
 * parts in their constructors, and a presenter adds the reward icons through PutRewards.
 * UpdateItem then sets text, gauge and buttons, and remembers the mission so that a click can send
 * it.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The common parts of mission cells: task, progress and rewards. Each kind of cell lays out those that it has room for.</summary>
public abstract class MissionCellView : BaseScrollItemView
{
    protected readonly Card _card = Ui.Card();
    protected readonly Label _titleText = Ui.Text(Type.Heading with { Size = 28 }, "", TextAlign.MiddleLeft);
    protected readonly Label _progressText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    protected readonly Label _remainTimeText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    protected readonly Gauge _slider = Ui.Gauge();
    protected readonly LayoutElement _rewards = new LayoutElement().Named("Rewards");
    protected readonly CustomButton _completeButton = Ui.Primary("受け取る", size: 32);
    protected readonly CustomButton _challengeButton;
    protected readonly Label _completeObj = Ui.Text(Type.Heading with { Color = Palette.MintDeep }, "受け取り済み");
    /// <summary>
    /// The mission on display, replaced by each UpdateItem. Null until the first one.
    /// </summary>
    MissionDTO? _currentMission;

    protected MissionCellView(CustomButton challengeButton, float iconSize)
    {
        (_challengeButton, IconSize) = (challengeButton.Named("挑戦"), iconSize);
        _card.Place.Stretch();
        this.Put(_card);
    }

    /// <summary>The size of a reward's icon.</summary>
    public float IconSize { get; }
    public Observable<MissionDTO> CompleteButtonObservable => Clicks(_completeButton);
    public Observable<MissionDTO> ChallengeButtonObservable => Clicks(_challengeButton);

    /// <summary>
    /// The mission is read at the moment of the click, so a cell that has been given another
    /// mission sends that one. Clicks before the first update are dropped.
    /// </summary>
    Observable<MissionDTO> Clicks(CustomButton button) => button.Clicked.Select(_ => _currentMission).OfType<MissionDTO?, MissionDTO>();

    internal void PutRewards(SceneObject rewards) => _rewards.Put(rewards);

    protected HorizontalGroup Progress(float textWidth) => Ui.Row(_slider.Grow().High(18), _progressText.Wide(textWidth)).Gap(16);

    public virtual void UpdateItem(MissionDTO mission, string remainTime, int index)
    {
        UpdateItem(index);
        _currentMission = mission;
        // Without master data the target is 0, which gives the text 0/0 and an empty gauge.
        var target = mission.MissionMaster?.KindAmount ?? 0;
        // Cleared means that the target is reached, Completed that the reward has been received.
        // The claim button belongs to the state between them.
        var isReady = mission is { Cleared: true, Completed: false };
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        // Progress beyond the target is cut off in the text: 12 of 10 reads 10/10.
        _progressText.Text = $"{Math.Min(mission.KindAmount, target):N0}/{target:N0}";
        // The cast comes before the division. With integers, 3 of 10 would be 0 instead of .3.
        _slider.Value = target > 0 ? (float)mission.KindAmount / target : 0;
        _slider.Hue = mission.Cleared ? Palette.Gold : Palette.Mint;
        (_remainTimeText.Text, _remainTimeText.Object.Active) = (remainTime, remainTime.Length > 0);
        _completeButton.Object.Active = isReady;
        // Offered only for an uncleared mission whose master names a guide action, as there is
        // nowhere to go without one.
        _challengeButton.Object.Active = !mission.Cleared && mission.MissionMaster is { GuideActionType: not 0 };
        _completeObj.Object.Active = mission.Completed;
        // Null has to be set too, or a reused cell would keep the gold of its previous mission.
        _card.Tint = isReady ? Palette.Gold.Light(.5f) : null;
    }
}
