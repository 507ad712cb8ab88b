/*
 * Fills the dialog that lists what a skipped quest, a skipped all-out battle or a journey has
 * brought. Initialize sets up the view from the dialog model and starts SetRewardItems without
 * waiting for it. That method adds the rows one after the other through Reveal, and then hands the
 * rewards of a quest or journey to a second dialog. Two flags in the model connect the steps:
 * InResultAnimation decides whether a tap skips or closes, and IsAnimationSkip tells Reveal and
 * the rows to stop waiting. The model must hold its result before Initialize runs.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Reveals the results row by row. The first tap shows all of them, the next one closes the dialog.</summary>
public sealed class SkipResultDialogPresenter : BaseDialogPresenter<SkipResultDialogView>
{
    static readonly IReadOnlySet<int> _nothingRaised = new HashSet<int>();

    [Inject]
    readonly CampaignDefineModel _campaignDefineModel;

    [Inject]
    readonly SkipResultDialogModel _model;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    public SkipResultDialogPresenter()
    {
        // The back key works like the button.
        _view.CloseRequested = OnClickButton;
        _view.CloseButtonObservable.Subscribe(_ => OnClickButton());
    }

    public override void Initialize(DialogData? data)
    {
        _view.SetButtonText(true, _model.IsJourney);
        if (_model.IsJourney)
            _view.SetTitleText("探検成果");
        // Must come before SetHeight, which reads whether the perk panel is active and adds room
        // for it.
        _view.PerkUnitSetActive(_model is { IsAllOutBattle: false, IsJourney: false });
        _view.SetHeight(_model.RowCount);
        // A flag still true from an earlier showing would make Reveal add the rows without
        // animation, so it is cleared before the first row.
        _model.SetIsAnimationSkip(false);
        SetRewardItems(CampaignTargetItemKinds()).Forget();
    }

    SKColor CampaignColor => _campaignDefineModel.CampaignTargetItemNumTextColor;

    /// <summary>Returns the kinds of items that campaigns raise in the skipped quest.</summary>
    IReadOnlySet<int> CampaignTargetItemKinds()
    {
        // Campaigns are matched against the quest, so without one there is nothing to look up.
        if (_model.IsAllOutBattle || _model.SkippedQuestMaster is not { } quest)
            return _nothingRaised;
        var group = _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode);
        var kinds = new HashSet<int>();
        foreach (var content in _campaignMasterModel.GetNowOpenCampaignContentMasters())
            if (content.Raises(group?.CategoryCode, quest))
                content.CollectKindAttributes(kinds);
        return kinds;
    }

    async Task SetRewardItems(IReadOnlySet<int> campaignKinds)
    {
        // From here until the finally block, a tap skips the animation instead of closing the
        // dialog.
        _model.SetInResultAnimation(true);
        try
        {
            using (HoldBackKey())
            {
                // The lambda captures the loop variable itself, but Reveal calls it before its
                // first await, so it reads run before the loop raises it.
                if (_model is { IsAllOutBattle: true, ResultForAllOutBattle: { } battle })
                    for (var run = 1; run <= battle.SkipCount; run++)
                        await Reveal(row => row.InitializeForAllOutBattle(run, battle.Score));
                else if (_model is { IsJourney: true, JourneyComplete: { } journey })
                    await SetRewardForJourney(journey);
                else if (_model.Result is { } result)
                    await Task.WhenAll(
                        SetRewardForNormalQuest(result.ResponseData, campaignKinds),
                        SetPerkExpReward(result.ResponseData.PrevUnits)
                    );
            }
        }
        finally
        {
            // Runs after a failure or cancellation too, so that a later tap can close the dialog.
            // The view is left alone once the dialog is gone.
            _model.SetInResultAnimation(false);
            if (!IsGone)
                _view.SetButtonText(false, _model.IsJourney);
        }

        await StartResultNextAnimation(campaignKinds);
    }

    async Task SetPerkExpReward(IReadOnlyList<UnitDTO> prevUnits)
    {
        foreach (var perk in _view.PerkExpInfos)
            perk.InitializePerkParty(prevUnits);
        var bars = Task.WhenAll(_view.PerkExpInfos.Select(static perk => perk.StartExpBarAnimation()));
        // If the bars are finished at once, there is nothing to count, and the looping sound isn't
        // started.
        if (bars.IsCompleted)
            return;
        _view.PlayLevelUpSound().Forget();
        await bars.OrCancelled();
        if (!IsGone)
            _view.StopLevelUpSound();
    }

    /// <summary>Shows a new rank, new units and seals, and the sum of all rewards.</summary>
    async Task StartResultNextAnimation(IReadOnlySet<int> campaignKinds)
    {
        if (_model.IsJourney && _model.JourneyComplete is { } journey)
            _rewardEffectCallDialogModel.SetRewardData(journey, kind: RewardEffectCallDialogModel.Kind.Journey);
        else if (!_model.IsAllOutBattle && _model.Result is { } result)
            _rewardEffectCallDialogModel.SetRewardData(result.ResponseData, kind: RewardEffectCallDialogModel.Kind.BattleSkip);
        else
            return;
        _rewardEffectCallDialogModel.CampaignTargetItemKindSet = campaignKinds;
        _rewardEffectCallDialogModel.CampaignColor = CampaignColor;
        _rewardEffectCallDialogModel.IsHideStaminaIcon = true;
        try
        {
            var (dialog, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
            _dialogManager.Hide(dialog);
        }
        finally
        {
            // Runs even if showing the dialog fails, because the model is injected and outlives
            // this method.
            _rewardEffectCallDialogModel.ResetData();
        }
    }

    async Task SetRewardForNormalQuest(BattleFinishDTO.BattleUpdatePlayerDTOs response, IReadOnlySet<int> campaignKinds)
    {
        var runs = response.QuestResults;
        // Splits the player's experience evenly and rounds down: 100 for 3 runs shows 33 in each
        // row. Without runs or player data it is 0, which also avoids a division by zero.
        var exp = runs.Count == 0 ? 0 : (response.RewardPlayer?.Exp ?? 0) / runs.Count;
        foreach (var (index, run) in runs.Index())
            await Reveal(row => row.Initialize(run.Drops, index + 1, exp, campaignKinds, CampaignColor));
        await RevealExchange(response.PerkPointExchangeResult);
        _contentsPointModel.SetContentsPoints(response.ContentsPoints, false);
    }

    async Task SetRewardForJourney(JourneyCompleteDTO journey)
    {
        // The same split as for a quest, but per entry of RewardDic: 90 for 4 units shows 22 each.
        var exp = journey.RewardDic.Count == 0 ? 0 : (journey.RewardPlayer?.Exp ?? 0) / journey.RewardDic.Count;
        var isGreat = journey.JourneyResult.IsHugeSuccess;
        foreach (var (index, (unit, rewards)) in journey.RewardDic.Index())
            await Reveal<JourneyResultItemPresenter>(row =>
                row.Initialize(unit, [.. rewards.Where(static reward => !IsExp(reward))], index + 1, exp, isGreat, CampaignColor)
            );
        await RevealExchange(journey.PerkPointExchangeResult);
    }

    /// <summary>
    /// Keeps experience out of a journey's icons, since the row prints the player's share as text.
    /// A reward without an item master doesn't match and keeps its icon.
    /// </summary>
    static bool IsExp(RewardItem2DTO reward) =>
        reward.MainIcon.ItemMaster?.Kind
            is ItemMaster.ITEM_KIND.PlayerExp
                or ItemMaster.ITEM_KIND.PerkExp
                or ItemMaster.ITEM_KIND.JourneyPerkExp;

    /// <summary>Shows the items that surplus perk points were exchanged for.</summary>
    Task RevealExchange(IReadOnlyList<RewardItem2DTO> items) =>
        items.Count == 0 ? Task.CompletedTask : Reveal(row => row.InitializeForExchange(items));

    Task Reveal(Action<SkipResultItemPresenter> fill) => Reveal<SkipResultItemPresenter>(fill);

    /// <summary>
    /// Creates a row, lets fill set its contents, then plays its animation and waits for it. Once
    /// the player has skipped, it returns without a pause, so the remaining rows appear together.
    /// OnCreated makes those rows visible.
    /// </summary>
    async Task Reveal<T>(Action<T> fill)
        where T : SkipResultItemPresenter, new()
    {
        var row = _view.CreateResultItem<T>();
        fill(row);
        if (_model.IsAnimationSkip)
            return;
        var shown = row.PlayInAnimation();
        // PlayInAnimation has activated the row by the time it returns its task, so the scroll
        // moves to the bottom one frame later with the row in place.
        await Wait.NextFrame(Gone);
        _view.SetScrollDown();
        await shown;
    }

    void OnClickButton()
    {
        if (_model.InResultAnimation)
        {
            // Ends the wait in PlayInAnimation and the pauses between the remaining rows. The bars
            // and the sound are ended separately, and the dialog stays open.
            _model.SetIsAnimationSkip(true);
            foreach (var perk in _view.PerkExpInfos)
                perk.SkipExpBarAnimation();
            _view.StopLevelUpSound();
            return;
        }
        // Inactive objects are searched too, so a lookup that is hidden at the moment is found and
        // opened again.
        if (
            Object
                .Scene?.Roots.Select(static root => root.GetInChildren<ReverseLookupPresenter>(inactive: true))
                .FirstOrDefault(static l => l is not null) is
            { } lookup
        )
        {
            _sealModel.OnEndSkipResult();
            lookup.ReOpen().Forget();
        }
        _model.ResetSkippedQuestMaster();
        // The check runs before Answer closes this dialog, so the limit of 1 leaves room for the
        // dialog itself.
        if (
            GetActiveSceneCode() is nameof(SceneCodes.MainQuest) or nameof(SceneCodes.EventMap)
            && _dialogManager.AllDisplayDialogs.Count <= 1
        )
            _mainQuestSceneModel.OnQuestReleaseCheckCommand.Send();
        Answer(ButtonMode.CLOSE);
    }
}
