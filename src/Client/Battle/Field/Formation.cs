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
    readonly bool _hasAce;
    readonly float _nearness;

    /// <param name="heroes">All units of the player.</param>
    public Formation(IReadOnlyCollection<PlayerUnitModel> heroes)
    {
        var (one, main, two) = (Party(PARTY_INDEX.SUB_ONE), Party(PARTY_INDEX.MAIN), Party(PARTY_INDEX.SUB_TWO));
        // Small sub parties share a row.
        _rows =
            one.Count + two.Count > RowLength
                ? [one, main, two]
                :
                [
                    [.. one, .. two],
                    main,
                ];
        _rows.RemoveAll(static row => row.Count == 0);
        _hasAce = heroes.Any(static hero => hero.PartyIndex == PARTY_INDEX.ACE);
        _nearness =
            _hasAce || _rows.Count > 2 ? 1.1f
            : heroes.Count > 6 ? 1.2f
            : 1.28f;

        List<PlayerUnitModel> Party(PARTY_INDEX party) =>
            [.. heroes.Where(hero => hero.PartyIndex == party).OrderByDescending(static hero => hero.PositionIndex)];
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
