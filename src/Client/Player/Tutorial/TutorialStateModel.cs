/*
 * Moves a new player through the tutorial on two levels: a main state and, for some main states, a
 * step of their own. SetNextState without an argument drives both: it advances the step until the
 * matching IsFinish property holds, and then the main state. Methods that go through Change save
 * the progress, while those that write to Stored directly don't ask for a save themselves.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Model;

/// <summary>
/// A new player's progress in the tutorial. The main state and the steps of the gacha are saved as they change. After a restart, the other
/// states begin again with their first step.
/// </summary>
public sealed class TutorialStateModel : SavableModel<TutorialStateModel.Document>
{
    /// <summary>
    /// The JSON names tie saved data to these properties. A property can be renamed freely, but
    /// changing its JSON name loses the stored value.
    /// </summary>
    public sealed class Document : Record
    {
        [JsonPropertyName("_state")]
        public STATE State { get; set; }

        [JsonPropertyName("_partyEditState")]
        public PARTY_EDIT_STATE PartyEditState { get; set; }

        [JsonPropertyName("_scenario3State")]
        public SCENARIO_3_STATE Scenario3State { get; set; }

        [JsonPropertyName("_battleState")]
        public BATTLE_STATE BattleState { get; set; }

        [JsonPropertyName("_playerNameState")]
        public PLAYER_NAME_STATE PlayerNameState { get; set; }

        [JsonPropertyName("_gachaState")]
        public GACHA_STATE GachaState { get; set; }

        [JsonPropertyName("_playerName")]
        public string PlayerName { get; set; } = "";
    }

    protected override bool SaveDividedFile => true;

    public STATE CurrentState => Stored.State;
    /// <summary>
    /// Adds one to the enum's number, so STATE must be numbered without gaps in playing order.
    /// </summary>
    public STATE NextState => CurrentState + 1;
    public PARTY_EDIT_STATE PartyEditState => Stored.PartyEditState;
    public SCENARIO_3_STATE Scenario3State => Stored.Scenario3State;
    public BATTLE_STATE BattleState => Stored.BattleState;
    public PLAYER_NAME_STATE PlayerNameState => Stored.PlayerNameState;
    public GACHA_STATE GachaState => Stored.GachaState;

    /// <summary>As entered. The server gets it once the player has confirmed it.</summary>
    public string PlayerName
    {
        get => Stored.PlayerName;
        set => Stored.PlayerName = value;
    }

    public bool IsFinishTutorial => CurrentState == STATE.FINISH;
    /// <summary>
    /// Compares enum numbers, so a state inserted before DOWNLOAD counts as being before the
    /// download.
    /// </summary>
    public bool IsBeforeDownloadState => CurrentState < STATE.DOWNLOAD;
    public bool IsFinishPartyEdit => CurrentState == STATE.PARTY_EDIT && PartyEditState == PARTY_EDIT_STATE.TALK_2;
    public bool IsFinishBattle => CurrentState == STATE.BATTLE && BattleState == BATTLE_STATE.SPECIAL_ABILITY_END;
    public bool IsFinishScenario3 => CurrentState == STATE.SCENARIO_3 && Scenario3State == SCENARIO_3_STATE.NEW_ITEM;
    public bool IsFinishPlayerName => CurrentState == STATE.PLAYER_NAME && PlayerNameState == PLAYER_NAME_STATE.NAME_EDIT;
    /// <summary>
    /// Unlike the tests above, this ignores the main state, so it can already be true before GACHA
    /// is reached. SetNextState uses that.
    /// </summary>
    public bool IsFinishGacha => GachaState == GACHA_STATE.END;

    /// <summary>
    /// Leaves the steps alone: a state entered again resumes at its old step unless its Reset
    /// method has been called.
    /// </summary>
    public void SetNextState(STATE state) => Change(stored => stored.State = state);

    /// <summary>Advances by one step: within the current state if it has steps left, otherwise to the next state.</summary>
    public void SetNextState()
    {
        // Once a state is on its last step, its guard fails and the default case moves the main
        // state on.
        switch (CurrentState)
        {
            case STATE.PARTY_EDIT when !IsFinishPartyEdit:
                NextPartyEditState();
                break;
            case STATE.SCENARIO_3 when !IsFinishScenario3:
                NextScenario3State();
                break;
            case STATE.PLAYER_NAME when !IsFinishPlayerName:
                NextPlayerNameState();
                break;
            case STATE.BATTLE when !IsFinishBattle:
                NextBattleState();
                break;
            case STATE.GACHA when !IsFinishGacha:
                NextGachaState();
                break;
            // Without this case, the default would add one to FINISH, and IsFinishTutorial would
            // become false again.
            case STATE.FINISH:
                break;
            default:
                // Skips a gacha that is already over: from the state just before GACHA, a
                // GachaState of END leads straight to FINISH, and any other step leads to GACHA.
                SetNextState(NextState == STATE.GACHA && IsFinishGacha ? STATE.FINISH : NextState);
                break;
        }
    }

    /// <summary>
    /// Like the other Next methods, this doesn't check for the last step. The guards in
    /// SetNextState do that.
    /// </summary>
    void NextPartyEditState() => Stored.PartyEditState++;

    void NextScenario3State() => Stored.Scenario3State++;

    void NextBattleState() => Stored.BattleState++;

    void NextPlayerNameState() => Stored.PlayerNameState++;

    void NextGachaState() => Change(static stored => stored.GachaState++);

    public void ResetPartyEditState() => Stored.PartyEditState = PARTY_EDIT_STATE.TALK_1;

    public void ResetScenario3State() => Stored.Scenario3State = SCENARIO_3_STATE.SCENARIO;

    public void ResetBattleState() => Stored.BattleState = BATTLE_STATE.BATTLE_START;

    public void ResetPlayerNameState() => Stored.PlayerNameState = PLAYER_NAME_STATE.SCENARIO;

    public void ResetGachaState() => Change(static stored => stored.GachaState = GACHA_STATE.NONE);

    public void JumpGachaStateToTalk3() => Change(static stored => stored.GachaState = GACHA_STATE.TALK_3);

    /// <summary>For a player who repeats the tutorial from the beginning.</summary>
    public void ResetTutorialFinishFlag()
    {
        ResetScenario3State();
        ResetPlayerNameState();
        (Stored.State, PlayerName) = (STATE.START, "");
        // Runs last because it goes through Change, whereas the lines above only write to Stored.
        ResetGachaState();
    }

    public void ResetProgress() => Clear();
}
