using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Starts a boss quest, and shows the parties of players who have won it.</summary>
public sealed class BossQuestDetailBottomInfoPresenter : QuestBottomInfoPresenter<BossQuestDetailBottomInfoView>
{
    static readonly ObjectTemplate _clearedPartyDialogPrefab = ObjectTemplate.Of<QuestClearPartyListDialogPresenter>();

    bool _isClearedPartyEnable;

    /// <param name="isClearedPartyEnable">Whether the parties of other players can be viewed.</param>
    public void Initialize(bool isClearedPartyEnable)
    {
        _isClearedPartyEnable = isClearedPartyEnable;
        _view.ClearedPartyButtonClickObservable.Subscribe(_ => OnClickClearedPartyButton().Forget()).AddTo(this);
        Bind();
    }

    protected override void Show()
    {
        _view.SetRequiredInfo(Price.Held, Price.Amount);
        _view.SetButtonInteractable(IsChallengeable, _isClearedPartyEnable);
    }

    async Task OnClickClearedPartyButton() =>
        ShowDialog(
            new QuestClearPartyListDialogData { QuestClearParties = await _questModel.GetClearParties(Quest.Code) },
            _clearedPartyDialogPrefab
        );
}
