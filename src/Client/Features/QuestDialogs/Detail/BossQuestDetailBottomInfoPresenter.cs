using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player in to a great enemy, and shows how others have won.</summary>
public sealed class BossQuestDetailBottomInfoPresenter : QuestBottomInfoPresenter<BossQuestDetailBottomInfoView>
{
    static readonly ObjectTemplate _clearedPartyDialogPrefab = ObjectTemplate.Of<QuestClearPartyListDialogPresenter>();

    bool _isClearedPartyEnable;

    /// <param name="isClearedPartyEnable">Others' parties can be looked at.</param>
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
