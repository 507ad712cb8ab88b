using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.DamageRanking;

/// <summary>The damage challenge that is open, with the player's best damage and rank. It is an event's while an event is set.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly EventMap.SceneModel _eventMapSceneModel;

    public string QuestCode { get; private set; } = "";

    /// <summary>Null for a challenge without a ranking.</summary>
    public string? RankingCode { get; private set; }
    public QuestMaster? QuestMaster { get; private set; }

    /// <summary>The points that are about the damage.</summary>
    public ContentsPointMaster? Points => _contentsPointMasterModel.GetContentsPointMasterByKindCode(QuestCode)?.FirstOrDefault();
    public QuestDTO? Quest { get; private set; }
    public long CurrentDamageValue { get; private set; }
    public int CurrentRanking { get; private set; }

    public void SetData(string questCode)
    {
        QuestCode = questCode;
        RankingCode = _contentsRankingMasterModel
            .GetContentsRankingMastersByKind((int)ContentsRankingMaster.KIND.AccumulatedDamage)
            .FirstOrDefault(ranking => ranking.KindCode == questCode)
            ?.Code;
        QuestMaster = _questMasterModel.GetQuestMaster(questCode);
        Quest = _questModel.GetQuestByCode(questCode);
    }

    /// <summary>For the challenge that belongs to no event.</summary>
    public void SetRegularData(string questCode)
    {
        _eventMapSceneModel.SetEventSceneData(null, isRefresh: true);
        SetData(questCode);
    }

    /// <summary>Where nothing is ranked, the challenge's points tell the damage.</summary>
    /// <param name="reset">These points take the place of all others.</param>
    public async Task GetRankingTopData(bool reset)
    {
        var top = await new ContentsRankingProxy(this).GetContentsRankingTop(QuestCode);
        _contentsPointModel.SetContentsPoints(top.ContentsPoints, reset);
        _contentsPointModel.SetContentsPointRewards(top.ContentsPointRewards, reset);
        (CurrentDamageValue, CurrentRanking) = (top.CurrentPlayerRanking.Value, top.CurrentPlayerRanking.Rank);
        if (CurrentDamageValue == 0 && Points is { } points)
            CurrentDamageValue = top.ContentsPoints.FirstOrDefault(point => point.ContentsPointCode == points.Code)?.Value ?? 0;
    }

    public void SetCurrentRanking(int ranking) => CurrentRanking = ranking;

    public void SetCurrentDamageValue(long damageValue) => CurrentDamageValue = damageValue;

    PrevSceneRequiredData IBackData.Record() =>
        new(QuestMaster)
        {
            EventMaster = _eventMapSceneModel.EventMaster,
            EventSectionMaster = _eventMapSceneModel.GetCurrentEventSectionMaster,
        };

    /// <summary>An event's results are on show when its quest is over.</summary>
    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (
            data.QuestMaster is not { } quest
            || !(data.EventMaster is null ? quest.CheckWithinPeriod(ServerTime.Now) : data.EventSectionMaster is { IsOpen: true })
        )
            return false;
        SetData(quest.Code);
        _eventMapSceneModel.SetEventSceneData(data.EventMaster, isRefresh: true);
        return true;
    }
}
