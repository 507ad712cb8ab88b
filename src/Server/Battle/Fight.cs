using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.State;
using Mode = Tarvo.Data.DTO.BattleDTO.BattleModeKind;
using Result = Tarvo.Data.DTO.BattleResultDTO.RESULT;

namespace Tarvo.Server.Battle;

/// <summary>
/// One battle from beginning to end, in steps of a tenth of a second. It has no clock and no connection: its owner calls
/// <see cref="Advance"/>, passes on the player's commands, and sends the frames.
/// </summary>
sealed partial class Fight
{
    public const int Step = 100;

    /// <summary>Milliseconds after which the battle is lost.</summary>
    const int TimeLimit = 180_000;

    /// <summary>Milliseconds without turns after the last blow of a wave.</summary>
    const int Breather = 500;

    /// <summary>The share of their skills' special points that sub squads gain.</summary>
    public const double SubShare = .4;

    /// <summary>Special points at the start with the quest buff.</summary>
    const int BuffedPoints = 1000;

    readonly BattlePlan _plan;
    readonly Random _random;
    readonly List<Fighter> _all;
    readonly List<int> _faces = [];
    readonly List<int> _queue = [];
    Hold _hold;
    bool _isPaused;
    int _breather;
    double _points;
    int _repicks;

    public Fight(BattlePlan plan, Random random)
    {
        _plan = plan;
        _random = random;
        _all = [.. plan.Heroes, .. plan.Monsters];
        _points = plan.IsBuffed ? BuffedPoints : 0;
        _repicks = plan.Repicks;
        if (plan.HasFaces)
        {
            // The ace has its own button.
            var picked = plan.FirstFaces.SelectMany(id => plan.Heroes.Where(hero => hero.UnitID == id));
            var heroes = picked.Union(plan.Heroes).Where(hero => hero.Squad != 3).Select(hero => hero.Index).ToList();
            _faces.AddRange(heroes.Take(BattlePlan.FaceCount));
            _queue.AddRange(heroes.Skip(BattlePlan.FaceCount));
        }

        // Stagger the first turns.
        foreach (var fighter in _all)
            fighter.Wait = _random.Next(1000, fighter.TurnLength);
    }

    /// <summary>Why a battle is paused, with the client's numbers.</summary>
    enum Hold
    {
        None = 0,
        Player = 1,
        Finale = 2,
        Wave = 3,
    }

    public Mode Mode { get; private set; } = Mode.BEFORE_START;

    /// <summary>Milliseconds fought so far.</summary>
    public int Time { get; private set; }
    public int Wave { get; private set; } = 1;
    public double Points => _points;
    public BattleOutcome Outcome { get; } = new();
    public bool IsOver => Outcome.Result != Result.unknown;

    /// <summary>The result, even while the last blow is still being shown; unknown while both sides can go on.</summary>
    public Result Verdict =>
        IsOver ? Outcome.Result
        // Felling the last monster wins, even if the reflected damage fells the last hero.
        : IsWon ? Result.won
        : _plan.Heroes.Any(hero => hero.IsAlive) ? Result.unknown
        : Defeat;

    /// <summary>The outcome if the player doesn't come back. A decided battle can't be given up.</summary>
    public BattleOutcome OutcomeIfLeft => IsOver ? Outcome : Outcome.EndedAs(ResultIfLeft, Time);

    Result ResultIfLeft => Verdict == Result.unknown ? Result.surrender : Verdict;
    public IReadOnlyList<Fighter> Heroes => _plan.Heroes;
    public IEnumerable<Fighter> Monsters => _plan.Monsters.Where(monster => monster.Wave == Wave);

    public void Start()
    {
        if (Mode == Mode.BEFORE_START)
            Mode = Mode.IN_BATTLE;
    }

    /// <summary>Resuming also lets the next wave begin.</summary>
    public void Pause(bool isPaused)
    {
        _isPaused = isPaused;
        if (!isPaused && _hold == Hold.Wave)
            _hold = Hold.None;
    }

    public void Surrender()
    {
        if (!IsOver)
            End(ResultIfLeft);
    }

    /// <summary>Uses a hero's special ability. The battle waits until the client has shown it.</summary>
    public void UseFinale(int index, string code)
    {
        var hero = _plan.Heroes.FirstOrDefault(hero => hero.Index == index);
        var finale = hero?.Finales.FirstOrDefault(finale => finale.AnswersTo(code));
        var isPossible =
            Mode == Mode.IN_BATTLE
            && !IsOver
            && _hold == Hold.None
            && !_isPaused
            && _breather == 0
            && hero is { IsAlive: true }
            && finale is { IsReady: true }
            && _points >= hero.CostOf(finale)
            && hero.HasSpiritFor(finale)
            && (!_plan.HasFaces || _faces.Contains(index) || hero.Squad == 3);
        Tell("special_use_result", new SpecialResultInfo { IsSuccess = isPossible });
        if (!isPossible)
            return;
        _points -= hero!.CostOf(finale!);
        Outcome.Finales++;
        Use(hero, finale!);
        _hold = Hold.Finale;
        if (_plan.HasFaces && _faces.Contains(index))
            ChangeFace(index);
    }

    public void FinishFinale()
    {
        if (_hold != Hold.Finale)
            return;
        _hold = Hold.None;
        if (IsDecided)
            _breather = Breather;
    }

    /// <summary>Swaps the special abilities of the given heroes for waiting ones. With too few swaps left, nothing changes.</summary>
    public void Repick(IReadOnlyList<int> indexes)
    {
        var named = indexes.Where(_faces.Contains).Distinct().ToList();
        if (IsOver || named.Count > Math.Min(_repicks, _queue.Count(waiting => _all[waiting].IsAlive)))
            return;
        _repicks -= named.Count;
        named.ForEach(ChangeFace);

        // Every frame lists the special abilities at hand, but a paused battle sends none by itself.
        Ping();
    }

    public void Advance()
    {
        if (Mode == Mode.FINALIZING)
            Mode = Mode.FINISHED;
        if (Mode != Mode.IN_BATTLE || _isPaused || _hold != Hold.None)
            return;
        Time += Step;
        if (_breather > 0)
        {
            _breather -= Step;
            if (_breather == 0)
                GoOn();
            return;
        }

        if (Time >= TimeLimit)
        {
            End(Defeat);
            return;
        }

        foreach (var fighter in OnField.ToList())
        {
            foreach (var technique in fighter.Techniques.Concat(fighter.Finales))
                technique.Cool(Step);
            fighter.Wait -= Step;
            if (fighter.Wait > 0 || !fighter.IsAlive)
                continue;
            TakeTurn(fighter);
            fighter.Wait += fighter.Announced?.StanceLength ?? fighter.TurnLength;
            if (IsDecided)
                break;
        }

        foreach (var seal in _plan.Seals)
            if (!IsDecided && !seal.JoinsFinales && (seal.Wait -= Step) <= 0)
                UseSeal(seal);
        if (IsDecided)
            _breather = Breather;
    }

    IEnumerable<Fighter> OnField => _all.Where(fighter => fighter.IsAlive && (fighter.IsHero || fighter.Wave == Wave));

    bool IsDecided => !Monsters.Any(monster => monster.IsAlive) || !_plan.Heroes.Any(hero => hero.IsAlive);

    Result Defeat => _plan.CountsDamage ? Result.won : Result.lost;

    int LastWave => _plan.Monsters.Max(monster => monster.Wave);

    void GoOn()
    {
        if (Verdict != Result.unknown)
        {
            End(Verdict);
            return;
        }

        Wave++;
        _hold = Hold.Wave;
        Tell("gush_enemy", InfoOf(Monsters.First()));
    }

    void End(Result result)
    {
        Outcome.Result = result;
        Outcome.Milliseconds = Time;
        Mode = Mode.FINALIZING;
        Tell("battle_result", new { });
    }

    void TakeTurn(Fighter fighter)
    {
        // The attack after a stance belongs to the turn that announced it.
        if (fighter.Announced is { } announced)
        {
            fighter.Announced = null;
            Use(fighter, announced);
            return;
        }

        SufferSpells(fighter);
        if (!fighter.IsAlive)
            return;
        if (!fighter.IsHero)
        {
            MoveMonster(fighter);
            return;
        }

        var technique = Choose(fighter);
        AddPoints(technique.Row.SpecialPoint * (fighter.Squad is 0 or 3 ? 1 : SubShare) * _plan.PointGain);
        Use(fighter, technique);
    }

    /// <summary>Monsters cycle through their abilities, and announce the strongest before using them.</summary>
    void MoveMonster(Fighter monster)
    {
        var next = monster.Techniques[monster.Moves++ % monster.Techniques.Count];
        if (!MakesSense(monster, next))
            next = monster.Techniques[0];
        if (!next.HasStance)
        {
            Use(monster, next);
            return;
        }

        monster.Announced = next;
        Tell("prepare_stance", new StanceInfo { BattleIndex = monster.Index, AbilityCode = next.Code });
    }

    /// <summary>The last ability that is ready and worth using. The plain attack always is.</summary>
    Technique Choose(Fighter hero) =>
        hero.Techniques.LastOrDefault(technique => technique.IsReady && MakesSense(hero, technique)) ?? hero.Techniques[0];

    /// <summary>Rounded, so that no gauge looks full while a trillionth of a point is missing.</summary>
    void AddPoints(double points) => _points = Math.Clamp(Math.Round(_points + points, 2), 0, _plan.MaxPoints);

    /// <summary>Swaps the hero's special ability for the next living hero's in the queue, and puts the hero at its end.</summary>
    void ChangeFace(int index)
    {
        var next = _queue.FindIndex(waiting => _all[waiting].IsAlive);
        if (next < 0)
            return;
        _faces[_faces.IndexOf(index)] = _queue[next];
        _queue.RemoveAt(next);
        _queue.Add(index);
    }
}
