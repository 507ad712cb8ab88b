/*
 * Wires the buttons below an all-out battle quest to their actions. Initialize sets the button
 * states and subscribes to the clicks, and those that start, practise or skip pass through Unless,
 * which runs the action or shows the refusal. Challenge and practice both end in Begin, which
 * marks the dialog model and starts it. A skip goes through the config dialog, then the request in
 * MaxScoreSkip, then the animation dialog. The quest must be set on the dialog model before
 * Initialize runs.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Lets the player challenge a difficulty, practise on it or take its best score again, or says what stands in the way.</summary>
public sealed class AllOutBattleQuestDetailBottomInfoPresenter : BasePresenter
{
    const string TryLimitMessage = "本日の挑戦回数を 使いきりました。\n模擬戦なら、何度でも できます。";
    const string SkipLockedMessage = "この難易度で 本日のスコアを 記録すると、\nスキップできるように なります。";

    [Inject]
    readonly AllOutBattleQuestDetailDialogModel _dialogModel;

    [Inject]
    readonly SkipConfigForAllOutBattleDialogModel _skipConfigModel;

    [Inject]
    readonly SkipAnimationDialogModel _animationDialogModel;

    [Inject]
    readonly AllOutSeason _season;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly PartyModel _partyModel;

    readonly AllOutBattleQuestDetailBottomInfoView _view = new();

    public AllOutBattleQuestDetailBottomInfoPresenter() => _view.Object.Add(this);

    QuestMaster Quest => _dialogModel.QuestMaster!;
    AllOutBattleDTO Record => _dialogModel.SceneModel.CurrentAllOutBattle ?? new();
    AllOutBattleSettingMaster Setting => _dialogModel.SceneModel.CurrentAllOutBattleSettingMaster ?? new();
    /// <summary>
    /// With a limit of 3 the third counted challenge makes this true; a limit of 0 never does.
    /// </summary>
    bool IsTryLimitReached => Setting.DailyChallengeCount > 0 && Record.DailyChallengeCount >= Setting.DailyChallengeCount;
    bool HasDailyScore => _dialogModel.QuestInfo is { MaxDailyScore: > 0 };

    // Why not; none when nothing speaks against it.
    string? Expiry => _season.HasExpired ? ExpiredNoticeView.Message : null;
    string? TryLimit => IsTryLimitReached ? TryLimitMessage : null;
    string? SkipLock => HasDailyScore ? null : SkipLockedMessage;

    public void Initialize()
    {
        var rules = _questMasterModel.GetRuleMasters(Quest.RuleCodes);
        // These flags are computed once, whereas the refusals below are read anew at each click,
        // so a season that ends while the dialog is open is still noticed.
        _view.SetButtonInteractable(!IsTryLimitReached, !IsTryLimitReached && HasDailyScore);
        _view.SetActiveRuleButton(rules.Count > 0);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(.5f).Subscribe(_ => Unless(Expiry ?? TryLimit, () => Challenge().Forget())).AddTo(this);
        _view.MockBattleButtonObservable.Subscribe(_ => Unless(Expiry, () => Begin(isMock: true))).AddTo(this);
        // The first reason found is the one shown: expiry, then the missing score, then the
        // used-up tries.
        _view.SkipButtonObservable.Subscribe(_ => Unless(Expiry ?? SkipLock ?? TryLimit, ShowSkipConfigDialog)).AddTo(this);
        _view
            .RuleCheckButtonObservable.Subscribe(_ =>
                ShowDialog(new QuestRuleListDialogData(rules), ObjectTemplate.Of<QuestRuleListDialogPresenter>())
            )
            .AddTo(this);
    }

    void Unless(string? refusal, Action action)
    {
        if (refusal is null)
            action();
        else
            ShowSimpleMessage("確認", refusal).Forget();
    }

    async Task Challenge()
    {
        // The result is not used; the wait makes the battle start only after the party request has
        // succeeded.
        await _partyModel.GetParty(Quest.Code);
        Begin(isMock: false);
    }

    void Begin(bool isMock)
    {
        // Written on both paths, or an earlier practice could leave the flag set for a real
        // challenge.
        _dialogModel.IsMock = isMock;
        _dialogModel.OnStart();
    }

    void ShowSkipConfigDialog()
    {
        _skipConfigModel.SetData(Quest, Setting, Record, _dialogModel.AllOutBattleQuestCode);
        // The season can end while the config dialog is open, hence the second check.
        ShowModelDialog(_skipConfigModel, () => Unless(Expiry, () =>
            {
                // Not awaited, so the dialog closes without waiting for the server.
                MaxScoreSkip(_dialogModel.AllOutBattleQuestCode, _skipConfigModel.SkipCount).Forget();
                _dialogModel.OnClose();
            }));
    }

    /// <summary>Goes on after the dialog has closed.</summary>
    async Task MaxScoreSkip(string allOutBattleQuestCode, int skipCount)
    {
        // Without a record there is no result to animate.
        if (await _dialogModel.AllOutBattleModel.MaxScoreSkip(allOutBattleQuestCode, skipCount) is not { } record)
            return;
        _animationDialogModel.SetResultForAllOutBattle(new(record, allOutBattleQuestCode, skipCount));
        ShowModelDialog(_animationDialogModel);
    }
}
