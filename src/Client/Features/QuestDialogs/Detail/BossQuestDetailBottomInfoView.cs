using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The price, the remaining tries and the buttons. Other players' parties take the place of a skip.</summary>
public sealed class BossQuestDetailBottomInfoView : QuestBottomInfoView
{
    readonly CustomButton _clearedPartyButton = Ui.Secondary("クリア編成", size: 40);

    public BossQuestDetailBottomInfoView() =>
        this.Put(ChallengeText.Spot(1024, 610, 288, 48), _clearedPartyButton.Spot(420, 676, 340, 124));

    public Observable<Unit> ClearedPartyButtonClickObservable => _clearedPartyButton.Clicked;

    public void SetButtonInteractable(bool isChallengeable, bool isClearedPartyEnable)
    {
        StartButton.Disable = !isChallengeable;
        _clearedPartyButton.Object.Active = isClearedPartyEnable;
    }
}
