using System.Text.RegularExpressions;

namespace Tarvo.Wander;

/// <summary>
/// What the player remembers about the ways through the game: where each tap led. Untried taps attract the player, and the more so the less
/// time was spent on their screen.
/// </summary>
sealed partial class Bearings(Random random)
{
    /// <summary>How much of its attraction a thing keeps if it is one more tap away.</summary>
    const double Fading = 0.85;
    const int LongestWay = 12;

    /// <summary>After this many taps that led to no other screen, new things on this one attract half as much.</summary>
    const double TapsUntilBored = 40;

    /// <summary>After this many taps, half of a way's wear has gone.</summary>
    const double TapsUntilRested = 60;

    readonly Dictionary<Spot, Corner> _corners = [];
    readonly Dictionary<string, int> _tapsOnScreen = [];
    Way? _taken;
    string _takenOn = "";
    int _taps;

    /// <summary>Notes where the last tap has led, once something can be tapped again.</summary>
    public void ArriveAt(Spot spot)
    {
        // Otherwise nobody would try the last door of a hall that all ways lead through.
        if (_taken is not null && spot.Screen != _takenOn)
            _tapsOnScreen[_takenOn]--;
        _taken?.End = CornerAt(spot);
        _taken = null;
    }

    public Choice Choose(Spot spot, Choice[] choices, bool isEager)
    {
        var corner = CornerAt(spot);
        corner.InSight = [.. choices.Select(corner.WayOf)];
        SpreadLures();
        var choice =
            isEager && Array.FindAll(choices, choice => Onward().IsMatch(choice.Name)) is [_, ..] onward
                ? onward[random.Next(onward.Length)]
                : choices.MaxBy(choice => Worth(corner, corner.WayOf(choice)) * (0.6 + random.NextDouble()))!;
        _taken = corner.WayOf(choice);
        _taken.Take(++_taps);
        _takenOn = spot.Screen;
        corner.TapsOfKind[choice.Kind] = corner.TapsOfKind.GetValueOrDefault(choice.Kind) + 1;
        _tapsOnScreen[spot.Screen] = _tapsOnScreen.GetValueOrDefault(spot.Screen) + 1;
        return choice;
    }

    Corner CornerAt(Spot spot) => _corners.TryGetValue(spot, out var corner) ? corner : _corners[spot] = new(spot);

    void SpreadLures()
    {
        foreach (var corner in _corners.Values)
            corner.Lure = 0;
        for (var step = 0; step < LongestWay; step++)
            foreach (var corner in _corners.Values)
            foreach (var way in corner.InSight)
                corner.Lure = Math.Max(corner.Lure, Worth(corner, way));
    }

    double Worth(Corner corner, Way way)
    {
        var tries = way.Taps * way.Taps + corner.TapsOfKind.GetValueOrDefault(way.Kind) / 4d;
        var novelty = way.Appeal / (1 + tries) / (1 + _tapsOnScreen.GetValueOrDefault(corner.Spot.Screen) / TapsUntilBored);
        var beyond = way.End is { } end && end != corner ? end.Lure * Fading * Math.Min(1, way.Appeal) : 0;
        // Worn ways count less, so that a promise that isn't kept doesn't lead in circles.
        return Math.Max(novelty, beyond / (1 + Math.Max(0, way.WearAt(_taps) - 2)));
    }

    /// <summary>Buttons that lead deeper into the game are worth many tries; those that end it, hardly one.</summary>
    static double AppealOf(string name) =>
        Drastic().IsMatch(name) ? 0.03
        : Onward().IsMatch(name) ? 4
        : 1;

    [GeneratedRegex("削除|終わる|タイトルへ|同意しない|リタイア|あきらめる|ギブアップ|キャッシュ")]
    private static partial Regex Drastic();

    [GeneratedRegex("^(出発|出撃|挑戦|模擬戦|パーティへ|ストーリーへ|選ぶ|スタート|進む|はじめる|編成する|おまかせ|次へ|決定)")]
    private static partial Regex Onward();

    sealed class Corner(Spot spot)
    {
        readonly Dictionary<(string, string), Way> _ways = [];

        public Spot Spot => spot;
        public Way[] InSight { get; set; } = [];
        public Dictionary<string, int> TapsOfKind { get; } = [];
        public double Lure { get; set; }

        public Way WayOf(Choice choice) =>
            _ways.TryGetValue((choice.Name, choice.Kind), out var way)
                ? way
                : _ways[(choice.Name, choice.Kind)] = new(choice.Kind, AppealOf(choice.Name));
    }

    sealed class Way(string kind, double appeal)
    {
        double _wear;
        int _takenAt;

        public string Kind => kind;
        public double Appeal => appeal;
        public int Taps { get; private set; }
        public Corner? End { get; set; }

        public double WearAt(int now) => _wear / (1 + (now - _takenAt) / TapsUntilRested);

        public void Take(int now) => (Taps, _wear, _takenAt) = (Taps + 1, WearAt(now) + 1, now);
    }
}
