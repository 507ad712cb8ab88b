using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.DamageRanking;

/// <summary>The open damage challenge, with the player's best damage and rank. It belongs to the current event, if one is set.</summary>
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

    /// <summary>The points that are given for damage.</summary>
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

    /// <summary>Selects the challenge that belongs to no event.</summary>
    public void SetRegularData(string questCode)
    {
        _eventMapSceneModel.SetEventSceneData(null, isRefresh: true);
        SetData(questCode);
    }

    /// <summary>Loads the player's damage and rank. If there is no ranking, the challenge's points are the damage.</summary>
    /// <param name="reset">Whether these points replace all others.</param>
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

    /// <summary>An event's results can still be viewed after its quest has closed.</summary>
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
