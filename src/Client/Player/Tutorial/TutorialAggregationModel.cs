/*
 * Gathers what the tutorial needs from two sources. Setup takes one JSON document at a time and
 * files its part under the matching state, or keeps the whole text if it is the recorded battle.
 * The constructor indexes three master tables that form a chain: a state leads to a navigator row,
 * a navigator code to scenes, and a scene code to the scene's content. The getters only look
 * things up, so a state whose document hasn't been set up gives null.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The tutorial's data: its own documents, and the dialogue tables from the master data.</summary>
public sealed class TutorialAggregationModel : MasterModel, ITutorialMasterSetter
{
    /// <summary>A document contains one part; the others are null.</summary>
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

        /// <summary>
        /// Left as an untyped node because Setup only checks that it is present and then keeps the
        /// raw text.
        /// </summary>
        [JsonPropertyName("tutorial_battle")]
        public JsonNode? TutorialBattle { get; init; }
    }

    readonly Dictionary<TutorialEnum.STATE, ITutorialData> _tutorialDataDic = [];
    readonly MasterIndex<int, TutorialNavigatorMaster> _tutorialNavigatorMasterDic;
    readonly MasterIndex<string, IReadOnlyList<TutorialNavigatorSceneMaster>> _tutorialNavigatorSceneMastersDic;
    readonly MasterIndex<string, IReadOnlyList<TutorialSceneDataMaster>> _tutorialSceneDataMastersDic;

    public TutorialAggregationModel()
    {
        // This index holds one row per KindState, whereas the two below group several rows under
        // their parent's code.
        _tutorialNavigatorMasterDic = Table<TutorialNavigatorMaster>().ByKey(row => row.KindState);
        _tutorialNavigatorSceneMastersDic = Table<TutorialNavigatorSceneMaster>().ByParent(row => row.TutorialNavigatorCode);
        _tutorialSceneDataMastersDic = Table<TutorialSceneDataMaster>().ByParent(row => row.TutorialNavigatorSceneCode);
    }

    /// <summary>The recorded battle: a document with the server's messages, one per line. Empty until it has been loaded.</summary>
    public string TutorialBattleJson { get; private set; } = "";

    /// <summary>Stores the first non-empty part of a document.</summary>
    public void Setup(string tutorialDataJson)
    {
        var parts = RecordJson.Read<TutorialAggregation>(tutorialDataJson);
        // Store has a side effect, so the order counts: the first filled part is stored and ends
        // the test. With only scenario_2 filled, two calls return false, the third stores it, and
        // TutorialBattleJson stays untouched.
        if (
            !Store(TutorialEnum.STATE.PARTY_EDIT, parts.Party1)
            && !Store(TutorialEnum.STATE.SCENARIO_1, parts.Scenario1)
            && !Store(TutorialEnum.STATE.SCENARIO_2, parts.Scenario2)
            && !Store(TutorialEnum.STATE.SCENARIO_3, parts.Scenario3)
            && parts.TutorialBattle is not null
        )
            TutorialBattleJson = tutorialDataJson;
    }

    /// <summary>
    /// T must be the type that Setup stores for the state, such as Scenario1TutorialData for
    /// SCENARIO_1. Another type makes the cast throw.
    /// </summary>
    public T? GetTutorialData<T>(TutorialEnum.STATE state)
        where T : class, ITutorialData => (T?)_tutorialDataDic.GetValueOrDefault(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByState(TutorialEnum.STATE state) => Navigator(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByPartyState(TutorialEnum.PARTY_EDIT_STATE state) => Navigator(state);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByBattleState(TutorialEnum.BATTLE_STATE battleState) =>
        Navigator(battleState);

    public TutorialNavigatorMaster? GetTutorialNavigatorMasterByGachaState(TutorialEnum.GACHA_STATE state) => Navigator(state);

    /// <summary>The scenes of a dialogue, in playing order.</summary>
    public IReadOnlyList<TutorialNavigatorSceneMaster>? GetTutorialNavigatorSceneMastersByCode(string navigatorCode) =>
        _tutorialNavigatorSceneMastersDic.Get(navigatorCode);

    /// <summary>The content of a scene, in order.</summary>
    public IReadOnlyList<TutorialSceneDataMaster>? GetTutorialSceneDataMastersByState(string navigatorSceneCode) =>
        _tutorialSceneDataMastersDic.Get(navigatorSceneCode);

    /// <summary>
    /// Several enums share one table. Their NAVIGATION_INDEX values are matched against KindState,
    /// so two values with the same number get the same dialogue.
    /// </summary>
    TutorialNavigatorMaster? Navigator(System.Enum state) => _tutorialNavigatorMasterDic.Get(state.GetValue<int>("NAVIGATION_INDEX"));

    bool Store<T>(TutorialEnum.STATE state, T? part)
        where T : class, ITutorialData, new()
    {
        // A part equal to a newly created one counts as empty, which relies on T comparing by
        // content.
        if (part is null || part.Equals(new T()))
            return false;
        // A later document for the same state replaces the earlier one, where Add would throw.
        _tutorialDataDic[state] = part;
        return true;
    }
}
