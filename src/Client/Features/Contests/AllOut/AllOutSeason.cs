using Tarvo.Model.Master;

namespace Tarvo.Model.AllOutBattleChallenge;

/// <summary>
/// The period, assets, rewards and rankings of the current all-out battle, which is part of an event or recurs on its own.
/// </summary>
public sealed class AllOutSeason
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    public EventMaster? Event => _eventSceneModel.EventMaster;

    public RegularMaster? Regular =>
        Event is null && _regularMasterModel.GetAllOutContentsMasterByQuestGroupCode(_sceneModel.CurrentAllOutBattleMaster?.Code) is { } row
            ? _regularMasterModel.GetRegularMaster(row.RegularCode)
            : null;

    /// <summary>The period in which a battle without an event can be fought.</summary>
    public RegularSectionMaster? RegularSection =>
        Regular is { } regular
            ? _regularMasterModel
                .GetRegularSectionMastersByRegularCode(regular.Code)
                ?.FirstOrDefault(static row => row.Kind == (int)RegularSectionMaster.KIND.Challenge)
            : null;

    /// <summary>Whether it can be fought. Afterwards the screen only shows the results.</summary>
    public bool IsOpen => Event is null ? RegularSection is { IsOpenChallenge: true } : !_eventSceneModel.IsFinished;

    /// <summary>Whether it could be fought when the player came, but has ended since.</summary>
    public bool HasExpired => Event is null ? !IsOpen : _eventSceneModel.HasExpired;

    public string TopAssetName => Section?.TopAssetName ?? RegularSection?.TopAssetName ?? "";
    public string BGMAssetName => Section?.BGMAssetName ?? RegularSection?.BGMAssetName ?? "";
    public string CurtainAssetName => Section?.PreTransitionAssetName ?? RegularSection?.PreTransitionAssetName ?? "";

    EventSectionMaster? Section =>
        _eventSceneModel.GetCurrentEventSectionMaster ?? _eventSceneModel.GetEventSectionMasters.FirstOrDefault();

    public ContentsPointMaster? PointsOf(ContentsPointMaster.KIND kind) =>
        CodesOf(EventContentsMaster.KIND.ContentsPoint, RegularContentsMaster.KIND.ContentsPoint)
            .Select(_contentsPointMasterModel.GetContentsPointMaster)
            .LastOrDefault(row => row?.Kind == (int)kind);

    public ContentsRankingMaster? RankingOf(ContentsRankingMaster.KIND kind) =>
        CodesOf(EventContentsMaster.KIND.Ranking, RegularContentsMaster.KIND.Ranking)
            .Select(_contentsRankingMasterModel.GetContentsRankingMaster)
            .LastOrDefault(row => row?.Kind == (int)kind);

    IEnumerable<string> CodesOf(EventContentsMaster.KIND ofEvent, RegularContentsMaster.KIND ofRegular) =>
        Regular is { } regular
            ? (_regularMasterModel.GetRegularContentsMastersByRegularCode(regular.Code) ?? [])
                .Where(row => row.Kind == (int)ofRegular)
                .Select(static row => row.KindCode)
            : _eventSceneModel.GetEventContentsMasters.Where(row => row.Kind == (int)ofEvent).Select(static row => row.KindCode);
}
