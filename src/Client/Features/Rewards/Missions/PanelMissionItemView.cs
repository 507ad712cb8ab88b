using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>One of the nine: its goal, what it brings, and a stamp once it is done.</summary>
public sealed class PanelMissionItemView : BaseView
{
    public const float IconSize = 92;

    readonly Card _card = Ui.Card();
    readonly Label _titleText = Ui.Text(Type.Small with { Wrap = true, Size = 25 });
    readonly Label _progressText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly SceneObject _rewards = new("Rewards");
    readonly CustomButton _challengeButton = Ui.IconButton(Sign.Next, Act.Secondary, 72);
    readonly Sticker _completeObj = Ui.Letters("クリア！", 52, 5, Palette.Coral, Palette.Gold);
    MissionDTO? _currentMission;

    public PanelMissionItemView()
    {
        _card.Place.Stretch();
        this.Put(
                _card.Put(
                    _titleText.Spot(20, 14, 332, 72),
                    _rewards,
                    _progressText.Spot(132, 112, 140, 72),
                    _challengeButton.Named("ちょうせん").Spot(280, 116, 72, 72),
                    _completeObj.Hidden()
                )
            )
            .Sized(372, 220);
        _rewards.Place.Pin(0, 0).Sized(IconSize, IconSize).At(24, 20);
        _completeObj.Place.At(70, -42);
    }

    public Observable<MissionDTO> ChallengeButtonObservable =>
        _challengeButton.Clicked.Select(_ => _currentMission).OfType<MissionDTO?, MissionDTO>();

    internal void PutRewards(SceneObject rewards) => _rewards.Put(rewards);

    public void UpdateItem(MissionDTO mission)
    {
        _currentMission = mission;
        var target = mission.MissionMaster?.KindAmount ?? 0;
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        _progressText.Text = $"{Math.Min(mission.KindAmount, target):N0}/{target:N0}";
        _card.Tint = mission.Cleared ? Palette.Gold : null;
        _completeObj.Object.Active = mission.Cleared || mission.Completed;
        _progressText.Object.Active = !_completeObj.Object.Active;
        _challengeButton.Object.Active = !_completeObj.Object.Active && mission.MissionMaster is { GuideActionType: not 0 };
    }
}
