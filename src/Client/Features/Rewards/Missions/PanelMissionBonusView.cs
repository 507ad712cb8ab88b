using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>What the whole board brings once all of it is done.</summary>
public sealed class PanelMissionBonusView : BaseView
{
    readonly Image _backGroundImage = new() { TakesHits = false };
    readonly Label _titleText = Ui.Text(Type.Heading with { Wrap = true });
    readonly Label _progressText = Ui.Text(Type.Number);
    readonly Gauge _slider = Ui.Gauge();
    readonly SceneObject _rewards = new("Rewards");
    readonly CustomButton _completeButton = Ui.Primary("うけとる");
    readonly Label _completeObj = Ui.Text(Type.Heading with { Color = Palette.MintDeep }, "うけとりずみ");
    MissionDTO? _currentMission;

    public PanelMissionBonusView()
    {
        var card = Ui.Card(
            Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "コンプリートボーナス").Spot(20, 20, 340, 48),
            _backGroundImage.Spot(90, 80, 200, 200),
            _titleText.Spot(24, 290, 332, 80),
            _slider.Spot(40, 384, 300, 18),
            _progressText.Spot(40, 406, 300, 44),
            _rewards,
            _completeButton.Spot(40, 580, 300, 88),
            _completeObj.Spot(40, 580, 300, 88)
        );
        card.Place.Stretch();
        this.Put(card).Sized(380, 688);
        _rewards.Place.Pin(.5f, 0).Sized(332, MissionListItemView.IconSize).At(0, 122);
    }

    public Observable<MissionDTO> CompleteButtonObservable =>
        _completeButton.Clicked.Select(_ => _currentMission).OfType<MissionDTO?, MissionDTO>();

    internal void PutRewards(SceneObject rewards) => _rewards.Put(rewards);

    public Task SetBGImage(string assetName) => SetImage(_backGroundImage, assetName);

    public void UpdateItem(MissionDTO mission)
    {
        _currentMission = mission;
        var target = Math.Max(1, mission.MissionMaster?.KindAmount ?? 0);
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        _progressText.Text = $"{Math.Min(mission.KindAmount, target)}/{target}";
        _slider.Value = Math.Clamp((float)mission.KindAmount / target, 0, 1);
        _completeButton.Object.Active = !mission.Completed;
        _completeButton.Interactable = mission.Cleared;
        _completeObj.Object.Active = mission.Completed;
    }
}
