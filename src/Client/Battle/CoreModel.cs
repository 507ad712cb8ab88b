using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>
/// What every part of a battle shares: which battle it is, in which state it stands, and the connection to its server. Whoever wants to
/// fight calls <see cref="CreateBattle"/>; the battle screen does the rest.
/// </summary>
public sealed partial class CoreModel : BaseModel
{
    public enum STATUS
    {
        NONE = 0,
        CREATE_BATTLE = 1,
        ASSET_LOAD = 2,
        INIT_PRESENTER_AND_VIEW = 3,
        START = 4,

        /// <summary>The battle runs.</summary>
        LOOP = 5,
        SPECIAL_ABILITY_ANIMATION = 6,
        WAVE_ANIMATION = 7,

        /// <summary>The client catches up with the server after a lost connection.</summary>
        RECONNECT = 8,
        RESULT = 9,
    }

    /// <summary>The warning that a boss prepares its great attack.</summary>
    public enum EFFECT_STATUS
    {
        NONE = 0,
        BOSS_ATTACK_STAY = 1,
        END_EFFECT = 2,
    }

    public const string BATTLE_SERVER_INDEX_HEADER = "X-BATTLE-SERVER-INDEX";
    public const string BATTLE_SERVER_INDEX_COOKIE = "INDEX";

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ReactiveProperty<STATUS> _currentStatus = new(STATUS.NONE);
    readonly ReactiveProperty<EFFECT_STATUS> _currentEffectStatus = new(EFFECT_STATUS.NONE);
    readonly ReactiveProperty<BattleStartDTO?> _battleStart = new(null);
    BattleDTO _battleDTO = new();
    QuestMaster? _questMaster;

    public STATUS CurrentStatus => _currentStatus.Value;
    public Observable<STATUS> CurrentStatusObservable => _currentStatus;
    public EFFECT_STATUS CurrentEffectStatus => _currentEffectStatus.Value;
    public Observable<EFFECT_STATUS> CurrentEffectStatusObservable => _currentEffectStatus;

    /// <summary>The battle begun last; nothing before the first.</summary>
    public BattleStartDTO? BattleStartDTO => _battleStart.Value;

    /// <summary>Whoever asked for a battle loads the battle screen when this changes.</summary>
    public Observable<BattleStartDTO?> BattleStartObservable => _battleStart;

    /// <summary>
    /// Sent when the player has seen the result and before the screen changes: whoever leads to battles makes ready for the return.
    /// </summary>
    public Signal<BattleEnd> OnBattleEnd { get; } = new();

    /// <summary>Sends the player's commands; nothing when no battle is connected.</summary>
    public RealTimeBattleProxy? RealTimeBattleProxy { get; private set; }

    /// <summary>Where the battle server said last that the battle stands.</summary>
    public BattleDTO.BattleModeKind CurrentBattleMode { get; private set; }

    public long PlayerID => PlayerData.Player.ID;
    public long BattleID => _battleDTO.Id;
    public string BattleServerURL => _battleDTO.WsUrl;
    public int BattleServerIndex => _battleDTO.WsIndex;
    public string QuestCode => _battleDTO.QuestCode;

    public QuestMaster? QuestMaster =>
        _questMaster?.Code == QuestCode ? _questMaster : _questMaster = _questMasterModel.GetQuestMaster(QuestCode);

    public bool IsAllOutBattle => QuestMaster?.QuestType == QuestEnum.TYPE.AllOutBattle;
    public bool IsTournament => QuestMaster?.QuestType == QuestEnum.TYPE.Tournament;

    /// <summary>Asks the server for a battle.</summary>
    /// <param name="unitIds">The owned units that go.</param>
    /// <exception cref="ConnectionErrorException">The server refused; the player has been told why.</exception>
    public async Task CreateBattle(string questCode, IReadOnlyList<long>? unitIds, bool isUseQuestBuff)
    {
        Initialize();
        CurrentBattleMode = BattleDTO.BattleModeKind.BEFORE_START;
        var start = await new BattleProxy(this).Create(questCode, unitIds ?? [], isUseQuestBuff);
        TutorialGuide = null;
        Take(start);
    }

    public void Initialize() => SetCurrentStatus(STATUS.NONE);

    public void SetCurrentStatus(STATUS nextStatus) => _currentStatus.Value = nextStatus;

    public void SetCurrentEffectStatus(EFFECT_STATUS effectStatus) => _currentEffectStatus.Value = effectStatus;

    public async Task UpdateCurrentBattleMode()
    {
        CurrentBattleMode = BattleDTO.BattleModeKind.NOW_CALLING;
        CurrentBattleMode = await new BattleProxy(this).CurrentBattleMode();
    }

    public void CreateRealTimeBattleProxy() => RealTimeBattleProxy = new(this);

    public void CloseRealTimeBattleProxy()
    {
        RealTimeBattleProxy?.CloseBattleServer();
        RealTimeBattleProxy = null;
    }

    /// <summary>How often the player has cleared this battle's quest.</summary>
    public int GetClearCount() => _questModel.GetQuestByCode(QuestCode)?.TotalClearCount ?? 0;

    /// <summary>The battle's own data first: who hears of the start reads them.</summary>
    void Take(BattleStartDTO start)
    {
        _battleDTO = start.Battle;
        _battleStart.OnNext(start);
    }
}
