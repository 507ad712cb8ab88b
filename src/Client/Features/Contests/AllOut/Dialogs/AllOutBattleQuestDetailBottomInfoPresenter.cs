/*
 * Decides what the buttons under a difficulty's details do. Each play button works out a refusal,
 * if any, at the moment of the tap, and Unless either shows it or runs the action. Starting and
 * practising end the dialog through the shared dialog model, whose IsMock tells the screen which
 * was chosen. Skipping opens a second dialog, then calls the server and shows the result while
 * this dialog closes.
 */
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Lets the player challenge a difficulty, practise on it or skip it for its best score, or says why not.</summary>
public sealed class AllOutBattleQuestDetailBottomInfoPresenter : BasePresenter
{
    const string TryLimitMessage = "本日の挑戦回数を使いきりました。\n模擬戦なら、何度でもできます。";
    const string NoSkipMessage = "この大乱戦は何度でも挑戦できるかわりに、\nスキップはできません。";
    const string SkipLockedMessage = "スキップできるのは、\n本日のスコアを記録した難易度だけです。";

    [Inject]
    readonly AllOutBattleQuestDetailDialogModel _dialogModel;

    [Inject]
    readonly SkipConfigForAllOutBattleDialogModel _skipConfigModel;

    [Inject]
    readonly SkipAnimationDialogModel _animationDialogModel;

    [Inject]
    readonly AllOutBattleModels _models;

    readonly AlOutBattleQuestDetailBottomInfoView _view = new();
    IReadOnlyList<QuestRuleMaster> _questRuleMasters = [];

    public AllOutBattleQuestDetailBottomInfoPresenter() => _view.Object.Add(this);

    /// <summary>
    /// The screen must set the quest in the dialog model before this dialog opens; there is no
    /// fallback.
    /// </summary>
    QuestMaster Quest => _dialogModel.QuestMaster!;
    AllOutBattleDTO Record => _dialogModel.SceneModel.CurrentAllOutBattle ?? new();
    AllOutBattleSettingMaster Setting => _dialogModel.SceneModel.CurrentAllOutBattleSettingMaster ?? new();
    /// <summary>
    /// A limit of 0 means unlimited, so it is ruled out first; otherwise 0 &gt;= 0 would block the
    /// first try. With a limit of 3, the third used challenge makes this true.
    /// </summary>
    bool IsTryLimitReached => Setting.DailyChallengeCount > 0 && Record.DailyChallengeCount >= Setting.DailyChallengeCount;
    /// <summary>
    /// False as well when the player has no record for this difficulty.
    /// </summary>
    bool HasDailyScore => _dialogModel.QuestInfo is { MaxDailyScore: > 0 };

    // The reasons for a refusal; null if there is none.
    string? Expiry => _models.Season.HasExpired ? ExpiredNoticeView.Message : null;
    string? TryLimit => IsTryLimitReached ? TryLimitMessage : null;

    /// <summary>A skip uses up a day's challenges, so there is none without a daily limit.</summary>
    string? SkipLock =>
        Setting.DailyChallengeCount == 0 ? NoSkipMessage
        : HasDailyScore ? null
        : SkipLockedMessage;

    public void Initialize()
    {
        _questRuleMasters = _models.QuestMasterModel.GetRuleMasters(Quest.RuleCodes);
        // These states are set once, when the dialog opens. The handlers below check the
        // conditions again, so a tap doesn't rely on them.
        _view.SetButtonInteractable(!IsTryLimitReached, !IsTryLimitReached && SkipLock is null);
        _view.SetActiveRuleButton(_questRuleMasters.Count > 0);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        // Merging both streams sends enabled and disabled taps to one handler, which shows the
        // reason if there is a refusal.
        _view
            .StartButtonObservable.Merge(_view.StartButtonNotInteractableObservable)
            .FirstOfEach(.5f)
            .Subscribe(_ => OnClickStartButton())
            .AddTo(this);
        _view.SkipButtonObservable.Merge(_view.SkipButtonNotInteractableObservable).Subscribe(_ => OnClickSkipButton()).AddTo(this);
        _view.MockBattleButtonObservable.Subscribe(_ => OnClickMockBattleButton()).AddTo(this);
        _view.RuleCheckButtonObservable.Subscribe(_ => OnClickRuleButton()).AddTo(this);
    }

    /// <summary>
    /// The first reason that isn't null wins, so an ended period is reported before a used-up
    /// limit.
    /// </summary>
    void OnClickStartButton() => Unless(Expiry ?? TryLimit, () => Challenge().Forget());

    /// <summary>
    /// SkipLock comes before TryLimit, so a player without a score today learns that first, even if
    /// the day's challenges are used up too.
    /// </summary>
    void OnClickSkipButton() => Unless(Expiry ?? SkipLock ?? TryLimit, ShowSkipConfigDialog);

    /// <summary>
    /// Practice uses no challenge, so only the period can refuse it.
    /// </summary>
    void OnClickMockBattleButton() => Unless(Expiry, () => Begin(isMock: true));

    void OnClickRuleButton() =>
        ShowDialog(new QuestRuleListDialogData(_questRuleMasters), ObjectTemplate.Of<QuestRuleListDialogPresenter>());

    void Unless(string? refusal, Action action)
    {
        if (refusal is null)
            action();
        else
            ShowSimpleMessage("確認", refusal).Forget();
    }

    async Task Challenge()
    {
        // The party is fetched before the dialog answers. The player may close the dialog
        // meanwhile, so IsGone is checked before going on.
        await _models.PartyModel.GetParty(Quest.Code);
        if (!IsGone)
            Begin(isMock: false);
    }

    void Begin(bool isMock)
    {
        // Set this before OnStart: the signal ends the dialog, and the screen then reads IsMock to
        // choose its question.
        _dialogModel.IsMock = isMock;
        _dialogModel.OnStart();
    }

    void ShowSkipConfigDialog()
    {
        _skipConfigModel.SetData(Quest, Setting, Record, _dialogModel.AllOutBattleQuestCode);
        // The period may end while the skip dialog is open, so it is checked again before the
        // server call.
        ShowModelDialog(_skipConfigModel, () => Unless(Expiry, () =>
            {
                // The code and the count are passed by value here, so the running task doesn't
                // depend on the dialog model after OnClose.
                MaxScoreSkip(_dialogModel.AllOutBattleQuestCode, _skipConfigModel.SkipCount).Forget();
                _dialogModel.OnClose();
            }));
    }

    /// <summary>Continues after the dialog has closed.</summary>
    async Task MaxScoreSkip(string allOutBattleQuestCode, int skipCount)
    {
        // Without a record there is no result to show, so the animation is left out.
        if (await _dialogModel.AllOutBattleModel.MaxScoreSkip(allOutBattleQuestCode, skipCount) is not { } record)
            return;
        _animationDialogModel.SetResultForAllOutBattle(new(record, allOutBattleQuestCode, skipCount));
        ShowModelDialog(_animationDialogModel);
    }
}
