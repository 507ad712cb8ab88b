using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A mission: what to do, how far it is, what it brings.</summary>
public sealed class MissionListItemView : BaseScrollItemView
{
    public const float IconSize = 108;

    readonly Card _card = Ui.Card();
    readonly Label _titleText = Ui.Text(Type.Heading with { Wrap = true, Size = 28 }, "", TextAlign.MiddleLeft);
    readonly Label _progressText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);
    readonly Label _remainTimeText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Gauge _slider = Ui.Gauge();
    readonly SceneObject _rewards = new("Rewards");
    readonly CustomButton _completeButton = Ui.Primary("うけとる", size: 32);
    readonly CustomButton _challengeButton = Ui.Secondary("ちょうせん", size: 30);
    readonly Label _completeObj = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "うけとりずみ");
    MissionDTO? _currentMission;

    public MissionListItemView()
    {
        _card.Place.Stretch();
        this.Put(
                _card.Put(
                    _titleText.Spot(32, 14, 520, 62),
                    _slider.Spot(32, 88, 300, 18),
                    _progressText.Spot(344, 76, 208, 42),
                    _remainTimeText.Spot(32, 112, 300, 30),
                    _completeButton.Spot(952, 34, 216, 84),
                    _challengeButton.Spot(952, 34, 216, 84),
                    _completeObj.Spot(952, 34, 216, 84)
                )
            )
            .Sized(1192, 152);
        _rewards.Place.Pin(0, .5f).Sized(348, IconSize).At(580, 0);
        _card.Put(_rewards);
    }

    public Observable<MissionDTO> CompleteButtonObservable => Clicks(_completeButton);
    public Observable<MissionDTO> ChallengeButtonObservable => Clicks(_challengeButton);

    Observable<MissionDTO> Clicks(CustomButton button) => button.Clicked.Select(_ => _currentMission).OfType<MissionDTO?, MissionDTO>();

    internal void PutRewards(SceneObject rewards) => _rewards.Put(rewards);

    public void UpdateItem(MissionDTO mission, string remainTime, int index)
    {
        UpdateItem(index);
        _currentMission = mission;
        var target = mission.MissionMaster?.KindAmount ?? 0;
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        _progressText.Text = $"{Math.Min(mission.KindAmount, target):N0}/{target:N0}";
        _slider.Value = target > 0 ? Math.Clamp((float)mission.KindAmount / target, 0, 1) : 0;
        _remainTimeText.Text = remainTime;
        _completeButton.Object.Active = mission is { Cleared: true, Completed: false };
        _challengeButton.Object.Active = !mission.Cleared && mission.MissionMaster is { GuideActionType: not 0 };
        _completeObj.Object.Active = mission.Completed;
        _card.Tint = mission is { Cleared: true, Completed: false } ? Palette.Gold : null;
    }
}
