/*
 * Fills the damage challenge area of the hub, whose two halves don't depend on each other.
 * OnCreated looks up the previous section and its ranking, which decide about the result button,
 * and then the open quest group and its ranking quest, which decide about the challenge picture. A
 * tap on the picture checks the sections again before it enters the scene; a tap on the result
 * button loads the ranking and then shows the shared dialog model. Both handlers keep what was
 * found on creation.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.QuestList;

namespace Tarvo.Presenter.QuestList;

/// <summary>Leads to this week's damage challenge, and shows the result of the one before.</summary>
public sealed class DamageRankingPresenter(DamageRankingView view) : BasePresenter
{
    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly Model.DamageRanking.SceneModel _damageRankingSceneModel;

    [Inject]
    readonly ContentsRankingDialogModel _contentsRankingDialogModel;

    protected override void OnCreated()
    {
        var previous = _regularMasterModel.GetPreviousRegularSectionMaster();
        var ranking = previous is null ? null : RankingOf(previous);
        // Stands before the early return below, so that the previous result can be reached even
        // when no challenge is open.
        view.Initialize(isActivePreviousRankingResult: ranking is not null);
        if (previous is not null && ranking is not null)
            view.PreviousDamageRankingResultButtonObservable.Subscribe(_ =>
                    OnClickPreviousDamageRankingResultButton(previous, ranking).Forget()
                )
                .AddTo(this);

        // Needs an open group and in it a quest with IsDamageRanking, of which the first is taken.
        // If either is missing, CreateButton isn't called and the picture stays hidden, as the
        // view built it.
        if (
            _regularMasterModel.GetOpenRegularDamageChallengeQuestGroupCode() is not { } groupCode
            || _questMasterModel.GetQuestMastersByGroupCode(groupCode).FirstOrDefault(static quest => quest.IsDamageRanking)
                is not { } current
        )
            return;
        _damageRankingSceneModel.SetData(current.Code);
        view.CreateButton(current.QuestButtonName, current.Title);
        view.DamageRankingButtonObservable.Subscribe(_ => OnClickDamageRankingButton(current)).AddTo(this);
    }

    /// <summary>
    /// Goes from the section's regular code to its content of kind Ranking, whose KindCode is the
    /// code of the ranking master. Null if one of the two steps finds nothing.
    /// </summary>
    ContentsRankingMaster? RankingOf(RegularSectionMaster section) =>
        _regularMasterModel.GetRegularContentsMasterByContentKind(section.RegularCode, RegularContentsMaster.KIND.Ranking) is { } content
            ? _contentsRankingMasterModel.GetContentsRankingMaster(content.KindCode)
            : null;

    /// <summary>The challenge may have ended while the hub was open.</summary>
    void OnClickDamageRankingButton(QuestMaster quest)
    {
        // The end message needs at least one section for the group and none of them in its
        // challenge time. A group without sections isn't taken as ended, so the tap enters the
        // scene.
        if (
            _regularMasterModel.GetRegularSectionMastersByQuestGroupCode(quest.QuestGroupCode) is { Count: > 0 } sections
            && !sections.Any(static section => section.IsOpenChallenge)
        )
            ShowSimpleMessage("確認", $"「{quest.Title}」の\n開催期間が終了しました。", () =>
                    LoadScene(SceneCodes.QuestList, addHistory: false)
                )
                .Forget();
        else
            EnterScene(SceneCodes.DamageRanking, quest.Code);
    }

    async Task OnClickPreviousDamageRankingResultButton(RegularSectionMaster section, ContentsRankingMaster ranking)
    {
        // The screen is held only while the ranking loads. This presenter can be gone when the
        // await returns, hence the test before the dialog is titled and shown.
        using (HoldScreen())
            await _contentsRankingDialogModel.GetRankingDTOs(ranking.Code, ContentsRankingMaster.KIND.AccumulatedDamage, "");
        if (IsGone)
            return;
        _contentsRankingDialogModel.SetPrefixDialogTitle($"前回（{section.BeginningMonthAndDayText} 〜 {section.EndMonthAndDayText}）");
        ShowModelDialog(_contentsRankingDialogModel);
    }
}
