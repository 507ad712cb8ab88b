using System.Numerics;
using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>
/// Where units stand, from the lower left corner of the field. The fewer heroes there are, the closer the view. Rows are spaced and
/// staggered so that every face is visible.
/// </summary>
sealed class Formation
{
    const int RowLength = 4;

    /// <summary>The point between the unit's feet, and the unit's scale.</summary>
    /// <param name="Nearness">The part of the scale that also applies to the unit's gauge, numbers and other texts.</param>
    public readonly record struct Stand(float X, float Y, float Size = 1, float Nearness = 1)
    {
        public Vector2 At => new(X, Y);
    }

    static readonly Stand _boss = new(1590, 290, 2.2f);
    static readonly Stand _loneBoss = new(1500, 300, 2.4f);

    /// <summary>In front of the boss, clear of its wings.</summary>
    static readonly Stand[] _escorts = [new(1220, 280), new(1270, 630), new(1210, 455, .9f), new(1480, 690, .85f), new(1760, 690, .85f)];

    static readonly Stand[][] _waves =
    [
        [new(1480, 390, 1.6f)],
        [new(1330, 520, 1.4f), new(1650, 310, 1.4f)],
        [new(1270, 420, 1.3f), new(1490, 600, 1.3f), new(1680, 295, 1.3f)],
        [new(1240, 440, 1.15f), new(1470, 610, 1.15f), new(1510, 285, 1.15f), new(1750, 450, 1.15f)],
        [new(1230, 455), new(1390, 630), new(1390, 280), new(1550, 455), new(1720, 630), new(1720, 280)],
    ];

    /// <summary>The rows, from back to front. Each ends with the unit that is nearest to the enemies.</summary>
    readonly List<List<PlayerUnitModel>> _rows;

    /// <summary>The rows on the result, from front to back.</summary>
    readonly List<List<PlayerUnitModel>> _resultRows;
    readonly bool _hasAce;
    readonly float _nearness;

    /// <param name="heroes">All units of the player.</param>
    public Formation(IReadOnlyCollection<PlayerUnitModel> heroes)
    {
        var (one, main, two) = (Party(PARTY_INDEX.SUB_ONE), Party(PARTY_INDEX.MAIN), Party(PARTY_INDEX.SUB_TWO));
        var ace = Party(PARTY_INDEX.ACE);
        // Small sub parties share a row.
        if (one.Count + two.Count <= RowLength)
            (one, two) = ([.. one, .. two], []);
        _rows = Filled(one, main, two);
        _resultRows = heroes.Count > RowLength + 1 ? Filled([.. main, .. ace], two, one) : Filled([.. main, .. ace, .. one]);
        _hasAce = ace.Count > 0;
        _nearness =
            _hasAce || _rows.Count > 2 ? 1.1f
            : heroes.Count > 6 ? 1.2f
            : 1.28f;
        ResultScale =
            _resultRows.Count > 2 ? 1.1f
            : heroes.Count > RowLength ? 1.2f
            : 1.4f;

        List<PlayerUnitModel> Party(PARTY_INDEX party) =>
            [.. heroes.Where(hero => hero.PartyIndex == party).OrderByDescending(static hero => hero.PositionIndex)];

        static List<List<PlayerUnitModel>> Filled(params IEnumerable<List<PlayerUnitModel>> rows) =>
            [.. rows.Where(static row => row.Count > 0)];
    }

    /// <summary>Whether there are several rows, close behind one another.</summary>
    public bool IsCrowded => _rows.Count > 1;

    public Stand Of(PlayerUnitModel hero)
    {
        if (hero.PartyIndex == PARTY_INDEX.ACE)
            return new(1040, 430, 1.3f, _nearness);
        var row = _rows.FindIndex(row => row.Contains(hero));
        var shift = hero.PartyIndex == PARTY_INDEX.MAIN ? 100 : 0;
        return (_rows.Count, _hasAce) switch
        {
            (1, true) => Place(201, 470, 1.4f, step: 197, zigzag: 140),
            (1, false) => Place(232, 500, 1.4f, step: 234, zigzag: 190),
            (2, true) => Place(161 + shift, 560 - row * 255, 1.12f, step: 197),
            (2, false) => Place(172 + shift, 580 - row * 275, 1.12f, step: 225),
            (_, true) => Place(144 + shift, 690 - row * 207, 1, step: 203),
            _ => Place(158 + shift * 1.2f, 690 - row * 207, 1.1f, step: 245),
        };

        Stand Place(float x, float y, float size, float step, float zigzag = 0)
        {
            var column = _rows[row].IndexOf(hero);
            var free = (RowLength - _rows[row].Count) / 2f;
            // Half a step would put units behind those of the next row.
            return new(
                x + ((IsCrowded ? MathF.Ceiling(free) : free) + column) * step,
                y - column % 2 * zigzag,
                size * _nearness,
                _nearness
            );
        }
    }

    /// <summary>The scale of all units on the result.</summary>
    public float ResultScale { get; }

    /// <summary>Returns where a unit celebrates, from the middle of the front row.</summary>
    public Vector2 OnResult(PlayerUnitModel hero)
    {
        var row = _resultRows.FindIndex(row => row.Contains(hero));
        var (column, count) = (_resultRows[row].IndexOf(hero), _resultRows[row].Count);
        // Each row looks through the gaps of the one before it.
        var shift = (row + count + _resultRows[0].Count) % 2 / 2f;
        return new((column - (count - 1) / 2f + shift) * 140, row * 120 - column % 2 * 16);
    }

    /// <summary>Returns the place of an enemy. A boss is at the back of the field, whatever its position in the wave.</summary>
    public Stand Of(EnemyUnitModel enemy, IReadOnlyList<EnemyUnitModel> wave)
    {
        if (enemy.IsBoss)
            return wave.Count > 1 ? _boss : _loneBoss;
        var number = wave.Count(other => !other.IsBoss && other.PositionIndex < enemy.PositionIndex);
        if (wave.Any(static other => other.IsBoss))
            return _escorts[number % _escorts.Length];
        var places = _waves[Math.Min(wave.Count, _waves.Length) - 1];
        var place = places[number % places.Length];
        return place with { Size = place.Size * _nearness, Nearness = _nearness };
    }
}
