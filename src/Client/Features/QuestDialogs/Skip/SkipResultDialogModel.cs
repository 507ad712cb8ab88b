using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The results of a skipped quest, a skipped all-out battle or a journey.</summary>
public sealed class SkipResultDialogModel : DialogModel
{
    public enum ResultKind
    {
        Default = 0,
        AllOutBattle = 1,
        Journey = 2,
    }

    readonly ReactiveProperty<bool> _isAnimationSkip = new(false);
    ResultKind _resultKind;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SkipResultDialogPresenter>();

    public BattleFinishDTO? Result { get; private set; }
    public AllOutBattleSkipDTO? ResultForAllOutBattle { get; private set; }
    public JourneyCompleteDTO? JourneyComplete { get; private set; }
    public bool IsAllOutBattle => _resultKind == ResultKind.AllOutBattle;
    public bool IsJourney => _resultKind == ResultKind.Journey;

    /// <summary>Counts only the current kind of results. Others may be left over from earlier.</summary>
    public int RowCount =>
        _resultKind switch
        {
            ResultKind.AllOutBattle => ResultForAllOutBattle?.SkipCount,
            ResultKind.Journey => JourneyComplete?.RewardDic.Count + Math.Min(1, JourneyComplete?.PerkPointExchangeResult.Count ?? 0),
            _ => Result?.ResponseData.QuestResults.Count + Math.Min(1, Result?.ResponseData.PerkPointExchangeResult.Count ?? 0),
        } ?? 0;

    /// <summary>Units and seals that the player didn't have when the rows were created.</summary>
    public List<string> NewUnitCodes { get; private set; } = [];
    public List<string> NewSealCodes { get; private set; } = [];

    /// <summary>Whether the player wants to see all results at once.</summary>
    public bool IsAnimationSkip => _isAnimationSkip.Value;
    public Observable<bool> IsSkipObservable => _isAnimationSkip;
    public bool InResultAnimation { get; private set; }
    public QuestMaster? SkippedQuestMaster { get; private set; }

    public void Initialize(BattleFinishDTO result)
    {
        (_resultKind, Result) = (ResultKind.Default, result);
        (NewUnitCodes, NewSealCodes) = ([], []);
    }

    public void Initialize(AllOutBattleSkipDTO result) => (_resultKind, ResultForAllOutBattle) = (ResultKind.AllOutBattle, result);

    public void Initialize(JourneyCompleteDTO journeyComplete) => (_resultKind, JourneyComplete) = (ResultKind.Journey, journeyComplete);

    public void SetSkippedQuestMaster(QuestMaster? master) => SkippedQuestMaster = master;

    public void ResetSkippedQuestMaster() => SkippedQuestMaster = null;

    public void SetIsAnimationSkip(bool isSkip) => _isAnimationSkip.Value = isSkip;

    public void SetInResultAnimation(bool inAnimation) => InResultAnimation = inAnimation;
}
