/*
 * Holds what the quest footers share: the checks before a start, the messages about what is
 * missing, and the wiring of the view. A derived class prepares its own state and then calls Bind,
 * which subscribes to the buttons, fills in the fixed parts and calls Show. A click on the start
 * button goes through OnStartCheck, which ends in a message or in StartQuest. The quest is read
 * from the dialog model throughout, so the model must be filled before Bind.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The footer of every quest dialog. It starts the quest, or tells the player what is missing.</summary>
public abstract class QuestBottomInfoPresenter<TView> : BasePresenter
    where TView : QuestBottomInfoView, new()
{
    /// <summary>
    /// In seconds; of several quick clicks on the start button, only the first in each interval
    /// counts, so one tap too many doesn't start a second check.
    /// </summary>
    const float StartInterval = .5f;

    protected readonly TView _view = new();

    [Inject]
    protected readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    protected readonly QuestMasterModel _questMasterModel;

    [Inject]
    protected readonly QuestModel _questModel;

    [Inject]
    protected readonly QuestPrices _questPrices;

    [Inject]
    readonly PartyModel _partyModel;

    protected QuestBottomInfoPresenter()
    {
        // The view's object carries the presenter, so placing the presenter in a dialog places the
        // view.
        _view.Object.Add(this);
        _simpleMessageDialogDataList.AddRange(ShortageDialogs.All);
    }

    protected QuestMaster Quest => _dialogModel.QuestMaster!;
    /// <summary>
    /// Worked out anew at each read, so that Show and the start check see the items the player
    /// holds at that moment.
    /// </summary>
    protected QuestPrice Price => _questPrices.Of(Quest);

    /// <summary>Whether there is a try left and the player can pay for it.</summary>
    protected bool IsChallengeable => !IsTryLimitReached() && !Price.IsShort;

    public bool IsTryLimitReached() => Quest.TriesLeft(_dialogModel.Quest) == 0;

    /// <summary>
    /// Ends by calling Show, so a derived class must set the fields that its Show reads before it
    /// calls this. Call it once, as each call adds subscriptions.
    /// </summary>
    protected void Bind()
    {
        var rules = _questMasterModel.GetRuleMasters(Quest.RuleCodes);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(StartInterval).Subscribe(_ => OnStartCheck().Forget()).AddTo(this);
        _view
            .RuleCheckButtonObservable.Subscribe(_ => ShowDialog(new QuestRuleListDialogData(rules), SharedDialogs.QuestRuleList))
            .AddTo(this);
        // Closing the recovery dialog may have changed what the player holds, so the price and
        // buttons are shown again.
        _dialogModel.ShortageItemDialogCloseObservable.Subscribe(_ => Show()).AddTo(this);
        if (Price.Item is { } item)
            _view.RequiredItem.Initialize(item.AlphaAssetName, 0, raycastTarget: false);
        _view.SetActiveRuleButton(rules.Count > 0);
        // A limit count of 0 means no limit, and the text stays empty. With a daily limit of 3 and
        // 1 clear today, the view shows "あと2/3回"; a quest not yet played counts as 0 clears.
        _view.SetChallengeInfo(
            Quest.TryLimitCount > 0,
            Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Default,
            _dialogModel.Quest?.DailyClearCount ?? 0,
            Quest.TryLimitCount
        );
        Show();
    }

    /// <summary>Shows what depends on the player's items. Called again after a recovery.</summary>
    protected abstract void Show();

    /// <summary>Called when the party has loaded and the player can pay the cost without the buff.</summary>
    protected virtual void StartQuest() => _dialogModel.OnStart();

    async Task OnStartCheck()
    {
        // Checked before the party is loaded, as no request is needed to refuse the start.
        if (IsTryLimitReached())
        {
            ShowTryLimitReachedMessage();
            return;
        }

        await _partyModel.GetParty(Quest.Code);
        // The price is read only after the wait, so the decision rests on the current items.
        if (Price.IsShort)
            ShowShortageItemDialog();
        else
            StartQuest();
    }

    protected void ShowTryLimitReachedMessage() => ShowSimpleMessage("確認", "本日の回数上限に達しています。").Forget();

    protected void ShowShortageItemDialog()
    {
        // Kept in a local so that the message and the callback below deal with the same price,
        // whatever changes while the dialog is open.
        var price = Price;
        ShowSimpleDialog(ShortageDialogs.For(this, price), () =>
            {
                // Only stamina leads on to the recovery dialog; closing that one notifies the
                // model, which brings Bind's subscription to call Show.
                if (price.IsStamina)
                    ShowDialog(new(), SharedDialogs.RecoveryItemSelect, callBack: _dialogModel.OnShortageItemDialogClose);
            })
            .Forget();
    }
}
