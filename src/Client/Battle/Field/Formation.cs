using System.Numerics;
using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>
/// Where units stand, from the lower left corner of the field. The fewer there are, the larger they are. Rows are spaced and staggered so
/// that every face is visible.
/// </summary>
static class Formation
{
    /// <summary>The point between the unit's feet, and the unit's scale.</summary>
    public readonly record struct Stand(float X, float Y, float Size = 1)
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
        [new(1340, 520, 1.4f), new(1620, 310, 1.4f)],
        [new(1280, 420, 1.3f), new(1540, 600, 1.3f), new(1620, 295, 1.3f)],
        [new(1240, 440, 1.15f), new(1470, 610, 1.15f), new(1510, 285, 1.15f), new(1750, 450, 1.15f)],
        [new(1230, 455), new(1390, 630), new(1390, 280), new(1550, 455), new(1720, 630), new(1720, 280)],
    ];

    /// <summary>Returns the places of a party, from back to front.</summary>
    /// <param name="parties">All parties in this battle.</param>
    public static Stand[] Of(PARTY_INDEX party, IReadOnlySet<PARTY_INDEX> parties)
    {
        PARTY_INDEX[] rows = [.. new[] { PARTY_INDEX.SUB_ONE, PARTY_INDEX.MAIN, PARTY_INDEX.SUB_TWO }.Where(parties.Contains)];
        if (party == PARTY_INDEX.ACE)
            return [new(rows.Length < 2 ? 1010 : 990, 430, rows.Length < 3 ? 1.25f : 1.1f)];
        var (row, shift) = (Math.Max(0, Array.IndexOf(rows, party)), party == PARTY_INDEX.MAIN ? 100 : 0);
        return rows.Length switch
        {
            < 2 => Row(175, 470, 1.4f, step: parties.Contains(PARTY_INDEX.ACE) ? 200 : 235, zigzag: 140),
            2 => Row(135 + shift, 560 - row * 255, 1.12f, step: 200),
            _ => Row(120 + shift, 664 - row * 194, .9f, step: 196),
        };
    }

    static Stand[] Row(float x, float y, float size, float step, float zigzag = 0) =>
        [.. Enumerable.Range(0, 4).Select(i => new Stand(x + i * step, y - i % 2 * zigzag, size))];

    /// <summary>Returns the place of an enemy. A boss is at the back of the field, whatever its position in the wave.</summary>
    public static Stand Of(EnemyUnitModel enemy, IReadOnlyList<EnemyUnitModel> wave)
    {
        if (enemy.IsBoss)
            return wave.Count > 1 ? _boss : _loneBoss;
        var number = wave.Count(other => !other.IsBoss && other.PositionIndex < enemy.PositionIndex);
        var places = wave.Any(static other => other.IsBoss) ? _escorts : _waves[Math.Min(wave.Count, _waves.Length) - 1];
        return places[number % places.Length];
    }
}
