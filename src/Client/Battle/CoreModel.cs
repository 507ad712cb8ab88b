using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>
/// The state that all parts of a battle share: which battle it is, its status, and the connection to its server. A screen that wants a
/// battle calls <see cref="CreateBattle"/>; the battle screen does the rest.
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

        /// <summary>The battle is running.</summary>
        LOOP = 5,
        SPECIAL_ABILITY_ANIMATION = 6,
        WAVE_ANIMATION = 7,

        /// <summary>The client catches up with the server after a lost connection.</summary>
        RECONNECT = 8,
        RESULT = 9,
    }

    /// <summary>The warning that a boss is preparing its big attack.</summary>
    public enum EFFECT_STATUS
    {
        NONE = 0,
        BOSS_ATTACK_STAY = 1,
        END_EFFECT = 2,
    }

    public const string BATTLE_SERVER_INDEX_HEADER = "X-BATTLE-SERVER-INDEX";
    public const string BATTLE_SERVER_INDEX_COOKIE = "INDEX";
    const int RESPONSE_ERROR_COUNT = 10;
    const double RetryMsec = 3000;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ReactiveProperty<STATUS> _currentStatus = new(STATUS.NONE);
    readonly ReactiveProperty<EFFECT_STATUS> _currentEffectStatus = new(EFFECT_STATUS.NONE);
    readonly ReactiveProperty<BattleStartDTO?> _battleStart = new(null);
    BattleDTO _battleDTO = new();
    QuestMaster? _questMaster;
    bool _isServerDone;

    public STATUS CurrentStatus => _currentStatus.Value;
    public Observable<STATUS> CurrentStatusObservable => _currentStatus;
    public EFFECT_STATUS CurrentEffectStatus => _currentEffectStatus.Value;
    public Observable<EFFECT_STATUS> CurrentEffectStatusObservable => _currentEffectStatus;

    /// <summary>The battle begun last; null before the first.</summary>
    public BattleStartDTO? BattleStartDTO => _battleStart.Value;

    /// <summary>The screen that asked for a battle loads the battle screen when this changes.</summary>
    public Observable<BattleStartDTO?> BattleStartObservable => _battleStart;

    /// <summary>Sends the player's commands; null when no battle is connected.</summary>
    public RealTimeBattleProxy? RealTimeBattleProxy { get; private set; }

    /// <summary>The battle's state as the battle server last reported it.</summary>
    public BattleDTO.BattleModeKind CurrentBattleMode { get; private set; }

    /// <summary>Whether the battle is decided and takes no more commands.</summary>
    public bool IsOver => _isServerDone || CurrentStatus == STATUS.RESULT;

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
    /// <param name="unitIds">The player's units that take part.</param>
    /// <exception cref="ConnectionErrorException">The server refused; the player has been told why.</exception>
    public async Task CreateBattle(string questCode, IReadOnlyList<long>? unitIds, bool isUseQuestBuff)
    {
        Initialize();
        var start = await new BattleProxy(this).Create(questCode, unitIds ?? [], isUseQuestBuff);
        TutorialGuide = null;
        Take(start);
    }

    public void Initialize() => _currentStatus.Value = STATUS.NONE;

    /// <summary>Sets the status, unless the battle has its result: that is final until the next battle.</summary>
    public void SetCurrentStatus(STATUS nextStatus)
    {
        if (CurrentStatus != STATUS.RESULT)
            _currentStatus.Value = nextStatus;
    }

    public void SetCurrentEffectStatus(EFFECT_STATUS effectStatus) => _currentEffectStatus.Value = effectStatus;

    public async Task<BattleDTO.BattleModeKind> UpdateCurrentBattleMode()
    {
        var battle = _battleDTO;
        CurrentBattleMode = BattleDTO.BattleModeKind.NOW_CALLING;
        var mode = await new BattleProxy(this).CurrentBattleMode();
        // A late response doesn't apply to the next battle.
        if (battle != _battleDTO)
            return mode;
        _isServerDone |= mode is BattleDTO.BattleModeKind.FINALIZING or BattleDTO.BattleModeKind.FINISHED;
        return CurrentBattleMode = mode;
    }

    /// <summary>Tries to send a command, at most ten times. The delays between the tries continue while the battle is paused.</summary>
    /// <returns>Also true if the battle has ended meanwhile, when the command is no longer needed.</returns>
    public async Task<bool> Insist(Func<Task<bool>> send, CancellationToken token)
    {
        for (var tries = 1; ; tries++)
        {
            if (await send() || IsOver)
                return true;
            if (tries == RESPONSE_ERROR_COUNT)
                return false;
            await Wait.Delay(RetryMsec, unscaled: true, token);
        }
    }

    public void CreateRealTimeBattleProxy() => RealTimeBattleProxy = new(this);

    public void CloseRealTimeBattleProxy()
    {
        RealTimeBattleProxy?.CloseBattleServer();
        RealTimeBattleProxy = null;
    }

    /// <summary>The player's record of this battle's quest.</summary>
    public QuestDTO? QuestRecord => _questModel.GetQuestByCode(QuestCode);

    /// <summary>How often the player has cleared this battle's quest.</summary>
    public int GetClearCount() => QuestRecord?.TotalClearCount ?? 0;

    /// <summary>Takes over a new battle. Its data is set first, since subscribers to the start read it.</summary>
    void Take(BattleStartDTO start)
    {
        (_battleDTO, _isServerDone, CurrentBattleMode) = (start.Battle, false, BattleDTO.BattleModeKind.BEFORE_START);
        _battleStart.OnNext(start);
    }
}
