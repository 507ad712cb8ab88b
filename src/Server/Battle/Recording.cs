using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.Battle;

/// <summary>
/// A battle that is fought once and shown to every new player. The lesson stops it when a seal first acts and when the gauge is full, and
/// asks the player for the special ability at just that moment.
/// </summary>
sealed class Recording
{
    const int FullGauge = 1000;

    /// <summary>Milliseconds from the full gauge to the player's tap: the lesson lets it shine for a moment before it speaks.</summary>
    const int Moment = 2500;

    /// <summary>
    /// Milliseconds added to the time of the last messages. The client finds the result only if its clock hasn't passed that time yet.
    /// </summary>
    const int Reserve = 2000;

    readonly Fight _fight;
    readonly List<string> _messages = [];

    Recording(Fight fight) => _fight = fight;

    public BattleStartDTO Start { get; private init; } = new();

    /// <summary>The server's messages, in order.</summary>
    public IReadOnlyList<string> Messages => _messages;
    public BattleOutcome Outcome => _fight.Outcome;

    /// <summary>
    /// Fights until a battle suits the lesson: the special ability must defeat the last monster, one that the hero's element is strong
    /// against. The same world gives the same battle.
    /// </summary>
    /// <param name="place">The hero whose special ability the lesson asks for.</param>
    public static Recording Make(Call call, QuestMaster quest, PartyDTO party, int place)
    {
        for (var seed = 1; seed <= 1000; seed++)
        {
            var fight = new Fight(Muster.Plan(call, quest, party, isBuffed: false), new Random(seed));
            var recording = new Recording(fight) { Start = fight.Opening(new() { Id = 1, QuestCode = quest.Code }) };
            if (recording.Run(fight.Heroes.First(hero => hero.Place == place)))
                return recording;
        }

        throw new InvalidOperationException($"No battle of {quest.Code} is fit for a lesson.");
    }

    /// <returns>Whether everything happened, in the right order.</returns>
    bool Run(Fighter hero)
    {
        _fight.Synchronize();
        Take();
        _fight.Start();
        var full = int.MaxValue - Moment;
        while (!_fight.IsOver)
        {
            _fight.Advance();
            Take();

            // Let the next wave begin without a player.
            _fight.Pause(false);
            if (_fight.Points >= FullGauge && full > _fight.Time)
            {
                full = _fight.Time;
                if (_fight.Outcome.SealUses == 0)
                    return false;
            }

            if (_fight.Time < full + Moment)
                continue;

            // The blow must show what the lesson has taught about elements.
            if (_fight.Monsters.Any(monster => monster.IsAlive && _fight.ElementFactor(hero, monster) <= 1))
                return false;
            _fight.UseFinale(hero.Index, hero.Finales[0].Code);
            Take(Reserve);

            // End the battle now: a last blow stops the client's clock, so the result needs the same time. With a monster left, it's lost.
            _fight.Surrender();
            Take(Reserve);
        }

        return _fight.Outcome is { IsWon: true, Finales: 1, FallenHeroes: 0 };
    }

    void Take(int delay = 0)
    {
        if (_fight.TakeFrame(delay) is { } frame)
            _messages.Add(System.Text.Encoding.UTF8.GetString(frame));
    }
}
