using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Mirel.Engine;
using Mirel.MVRP;

namespace Tarvo.Wander;

/// <summary>A player without a plan: taps whatever can be tapped, preferably what leads to little-known places.</summary>
sealed partial class Wanderer(Plan plan, HeadlessGame game, GameClock clock, Relay relay, FaultBook faults, FrameMeter? meter)
{
    /// <summary>The player is stuck after both this many moves and this many seconds of real time without a change.</summary>
    const int PatientMoves = 150;
    const int PatientSeconds = 40;

    /// <summary>
    /// Dialogs can open each other endlessly. With this many open, or after this many moves on one screen, the player wants out.
    /// </summary>
    const int ManyDialogs = 4;
    const int LongStay = 150;

    /// <summary>
    /// A battle ends by itself, but not while the player explores its pause. After this many moves, the player only watches.
    /// </summary>
    const int LongBattle = 60;

    /// <summary>On some visits the player first presses on for this many moves: a battle is several right taps away.</summary>
    const int EagerMoves = 30;

    static readonly string[] _words = ["ほたる", "Hoshi", "19900412", "<b>とても ながい ことば を かいて みる</b> 0123456789"];

    readonly Sight _sight = new(game);
    readonly Random _random = new(plan.Seed);
    readonly Bearings _bearings = new(new Random(~plan.Seed));
    readonly Stopwatch _sinceChange = Stopwatch.StartNew();
    string _lastImpression = "";
    int _idleMoves;
    int _spoiltBefore;
    (string Screen, int Since, bool IsEager) _stay;
    Vector2? _pointedAt;

    public SortedSet<string> Places { get; } = [];
    public HashSet<string> Screens { get; } = [];
    public LeakWatch Leaks { get; } = new();
    public int Moves { get; private set; }
    public bool IsStuck { get; private set; }

    /// <summary>The log says where the tutorial's guide points.</summary>
    public void Hear(string line)
    {
        if (GuidesFinger().Match(line) is { Success: true } finger)
            _pointedAt = new Vector2(Part(1), 1 - Part(2)) * Sight.Size;

        float Part(int group) => int.Parse(finger.Groups[group].Value, CultureInfo.InvariantCulture) / 1000f;
    }

    public void Go()
    {
        // Hurry now and then, so that some taps come during animations.
        Wait(_random.Next(8) == 0 ? 2 : 24);
        var spot = _sight.Spot();
        if (spot.Screen != _stay.Screen)
            _stay = (spot.Screen, Moves, _random.Next(3) == 0);
        Screens.Add(spot.Screen);
        SetRisk(spot.Screen);
        if (Moves % 4 == 0)
            Leaks.Watch(_sight.Presenters());

        var choices = _sight.Choices();
        if (choices.Length > 0)
            _bearings.ArriveAt(spot);
        if (choices.Length > 0 && Places.Add(spot.Place))
            LookAt(spot.Place);
        else if (HasWaitedInVain(choices.Length > 0))
            GiveUp(spot, choices.Length);
        else
            Move(spot, choices);
    }

    /// <summary>
    /// The login makes some twenty calls. If their answers were always at risk, the player would hardly ever get home again.
    /// </summary>
    void SetRisk(string screen)
    {
        if (screen == nameof(SceneCodes.Home))
            relay.SpoiltShare = plan.SpoiltShare;
        else if (screen == nameof(SceneCodes.Title) && relay.Spoilt > _spoiltBefore && _random.Next(2) == 0)
            relay.SpoiltShare = 0;
        _spoiltBefore = relay.Spoilt;
    }

    void Wait(int frames)
    {
        for (; frames > 0; frames--)
        {
            if (meter is null)
                game.Step();
            else
                meter.Measure(() => game.Step(), () => SceneLoadingManager.IsLoading ? "(loading screen)" : _sight.Spot().Place);
            clock.Set(Time.UnscaledNow);
            // Answers arrive in real time.
            if (frames % 6 == 0)
                Thread.Sleep(2);
        }
    }

    void LookAt(string place)
    {
        game.AwaitsAnswers = meter is null;
        Wait(30);
        game.AwaitsAnswers = false;
        if (plan is { SpoiltShare: 0, Draws: false })
            game.SavePicture(plan.PathOf($"{place}.png"));
    }

    /// <summary>Where nothing can be tapped, a dialog that the back key opens and closes is no change.</summary>
    bool HasWaitedInVain(bool canTap)
    {
        var impression = canTap ? _sight.Impression() : _stay.Screen;
        if (impression == _lastImpression)
            return ++_idleMoves > PatientMoves && _sinceChange.Elapsed.TotalSeconds > PatientSeconds;
        (_lastImpression, _idleMoves) = (impression, 0);
        _sinceChange.Restart();
        return false;
    }

    void GiveUp(Spot spot, int freeControls)
    {
        IsStuck = true;
        faults.Add($"STUCK at {spot} with {freeControls} free controls");
        File.WriteAllLines(plan.PathOf("stuck.txt"), game.LinesOf(LogLevel.Info).TakeLast(100));
        game.SavePicture(plan.PathOf("stuck.png"));
    }

    void Move(Spot spot, Choice[] choices)
    {
        var roll = _random.Next(100);
        if (WatchesBattle(spot) && roll < 90)
        {
            if (spot.Dialog is null)
                Do("watch", () => Wait(30));
            else if (
                Array.Find(choices, static c => c.Name is "続ける" or "閉じる" or "次へ" or "報酬へ" or "戻る" or "マップへ" or "OK") is
                { } on
            )
                Do(on.Name, () => game.Tap(on.At));
            else
                Do("Escape", () => game.Press(Key.Escape));
        }
        else if (roll < 3 || (WantsOut(spot) && _random.Next(2) == 0))
        {
            // The tutorial ignores the key.
            if (_random.Next(2) == 0 && Array.Find(choices, static c => c.Name == "閉じる") is { } close)
                Do(close.Name, () => game.Tap(close.At));
            else
                Do("Escape", () => game.Press(Key.Escape));
        }
        else if (roll < 7)
            Do("drag", () => game.Drag(Anywhere(), Anywhere()));
        else if (roll < 9)
            Do("type", () => game.Type(_words[_random.Next(_words.Length)]));
        else if (roll < 40 && _pointedAt is { } finger && _idleMoves > 2)
            Do("finger", roll < 30 ? () => game.Tap(finger) : () => game.Drag(finger, finger + new Vector2(0, 200)));
        else if (roll < 13 || choices.Length == 0)
            Do("anywhere", () => game.Tap(Anywhere()));
        else
        {
            var (name, _, at) = _bearings.Choose(spot, choices, _stay.IsEager && Moves - _stay.Since < EagerMoves);
            if (roll < 16)
                Do($"hold {name}", () => game.Drag(at, at, frames: 30));
            else
                Do(name, () => game.Tap(at));
            if (roll > 92)
                Do("again", () => game.Tap(at));
        }

        void Do(string what, Action act)
        {
            Moves++;
            faults.Did($"{spot}:{what}");
            act();
        }
    }

    /// <summary>A battle that stands still waits for a tap where the guide points.</summary>
    bool WatchesBattle(Spot spot) =>
        _idleMoves < 3 && Moves - _stay.Since > LongBattle && spot.Screen is nameof(SceneCodes.Battle) or nameof(SceneCodes.AllOutBattle);

    bool WantsOut(Spot spot) =>
        _sight.DialogCount() >= ManyDialogs
        || (Moves - _stay.Since > LongStay && spot.Screen != nameof(SceneCodes.Title) && Moves % 60 < 20);

    Vector2 Anywhere() => new Vector2(_random.NextSingle(), _random.NextSingle()) * Sight.Size;

    [GeneratedRegex(@"The guide points at .*: (\d+) (\d+) thousandths")]
    private static partial Regex GuidesFinger();
}
