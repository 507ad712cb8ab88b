using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>What the tutorial plays from: its own documents, and the talk tables of the master data.</summary>
public sealed class TutorialAggregationModel : MasterModel, ITutorialMasterSetter
{
    /// <summary>A document holds one part and leaves the others out.</summary>
    public sealed class TutorialAggregation : Record
    {
        [JsonPropertyName("party_1")]
        public PartyEditTutorialData? Party1 { get; init; }

        [JsonPropertyName("scenario_1")]
        public Scenario1TutorialData? Scenario1 { get; init; }

        [JsonPropertyName("scenario_2")]
        public Scenario2TutorialData? Scenario2 { get; init; }

        [JsonPropertyName("scenario_3")]
        public Scenario3TutorialData? Scenario3 { get; init; }

        [JsonPropertyName("tutorial_battle")]
        public JsonNode? TutorialBattle { get; init; }
    }

    readonly Dictionary<TutorialEnum.STATE, ITutorialData> _tutorialDataDic = [];
    readonly MasterIndex<int, TutorialNavigatorMaster> _tutorialNavigatorMasterDic;
    readonly MasterIndex<string, IReadOnlyList<TutorialNavigatorSceneMaster>> _tutorialNavigatorSceneMastersDic;
    readonly MasterIndex<string, IReadOnlyList<TutorialSceneDataMaster>> _tutorialSceneDataMastersDic;

    public TutorialAggregationModel()
    {
        _tutorialNavigatorMasterDic = Table<TutorialNavigatorMaster>().ByKey(row => row.KindState);
        _tutorialNavigatorSceneMastersDic = Table<TutorialNavigatorSceneMaster>().ByParent(row => row.TutorialNavigatorCode);
        _tutorialSceneDataMastersDic = Table<TutorialSceneDataMaster>().ByParent(row => row.TutorialNavigatorSceneCode);
    }

    /// <summary>The recorded battle: a document with the server's messages, one a line. Empty until it has been read.</summary>
    public string TutorialBattleJson { get; private set; } = "";

    /// <summary>Takes one document; the first part in it that holds anything counts.</summary>
    public void Setup(string tutorialDataJson)
    {
        var parts = RecordJson.Read<TutorialAggregation>(tutorialDataJson);
        if (
            !Store(TutorialEnum.STATE.PARTY_EDIT, parts.Party1)
            && !Store(TutorialEnum.STATE.SCENARIO_1, parts.Scenario1)
            && !Store(TutorialEnum.STATE.SCENARIO_2, parts.Scenario2)
            && !Store(TutorialEnum.STATE.SCENARIO_3, parts.Scenario3)
            && parts.TutorialBattle is not null
        )
            TutorialBattleJson = tutorialDataJson;
    }

    public T? GetTutorialData<T>(TutorialEnum.STATE state)
        where T : class, ITutorialData => (T?)_tutorialDataDic.GetValueOrDefault(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByState(TutorialEnum.STATE state) => Navigator(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByPartyState(TutorialEnum.PARTY_EDIT_STATE state) => Navigator(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByBattleState(TutorialEnum.BATTLE_STATE battleState) =>
        Navigator(battleState);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByGachaState(TutorialEnum.GACHA_STATE state) => Navigator(state);

    /// <summary>The scenes of a talk, in the order in which they are played.</summary>
    public IReadOnlyList<TutorialNavigatorSceneMaster>? GetTutorialNavigatorSceneMastersByCode(string navigatorCode) =>
        _tutorialNavigatorSceneMastersDic.Get(navigatorCode);

    /// <summary>What a scene shows, in order.</summary>
    public IReadOnlyList<TutorialSceneDataMaster>? GetTutorialSceneDataMastersByState(string navigatorSceneCode) =>
        _tutorialSceneDataMastersDic.Get(navigatorSceneCode);

    TutorialNavigatorMaster? Navigator(System.Enum state) => _tutorialNavigatorMasterDic.Get(state.GetValue<int>("NAVIGATION_INDEX"));

    bool Store<T>(TutorialEnum.STATE state, T? part)
        where T : class, ITutorialData, new()
    {
        if (part is null || part.Equals(new T()))
            return false;
        _tutorialDataDic[state] = part;
        return true;
    }
}
