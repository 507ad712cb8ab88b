using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>
/// Invented players, the same on every machine. They appear in rankings, lend their parties and talk in the chat, so that a player of this
/// machine isn't alone.
/// </summary>
static class Rivals
{
    const int Count = 300;
    const long FirstID = 900_001;

    static readonly string[] _first =
    [
        "そら",
        "のり",
        "ほし",
        "なみ",
        "かみ",
        "すず",
        "もり",
        "ゆき",
        "はな",
        "くも",
        "つき",
        "あめ",
        "かぜ",
        "いと",
        "まめ",
    ];
    static readonly string[] _last =
    [
        "まる",
        "ねこ",
        "のすけ",
        "びより",
        "ちゃん",
        "こ",
        "丸",
        "屋",
        "山",
        "さん",
        "ぐも",
        "だま",
        "ぶね",
        "うさぎ",
        "り",
    ];

    /// <summary>{0} is this player's favourite unit.</summary>
    static readonly string[] _comments =
    [
        "のんびりやってます。",
        "シール集めが生きがい。",
        "毎日ちょっとずつ！",
        "塔をのぼり中です。",
        "{0}推し。",
        "交換できたらいいのに。",
        "パンは焦げ目が好き。",
    ];

    public static readonly IReadOnlyList<Rival> All = [.. Enumerable.Range(0, Count).Select(Create)];

    /// <param name="Skill">From just above 0 to 1, the best.</param>
    public sealed record Rival(long ID, string Name, string Comment, int Level, double Skill, int Hero)
    {
        public string DisplayID => DisplayIDs.Of(ID);

        /// <summary>Returns the number of seals in the album. Even weak rivals have many, but only the best has them all.</summary>
        public int SealsIn(GameWorld world) => Math.Max(1, (int)(Albums.SizeIn(world) * Math.Pow(Skill, 0.25)));

        public ProfileDTO Card(GameWorld world) =>
            new()
            {
                PlayerId = ID,
                DisplayId = DisplayID,
                PlayerName = Name,
                PlayerLevel = Level,
                Comment = Comment.Replace("{0}", world.Get<UnitMaster>(UnitCode).Name, StringComparison.Ordinal),
                CollectionBookLevel = SealsIn(world),
                CollectionLevelCode = world.Rows<CollectionLevelMaster>().Last(row => row.Level <= SealsIn(world)).Code,
                TitleCode = HomeContent.TitleOf(1 + Hero % Wardrobe.Titles.Count),
                IconFrameCode = world.Rows<IconFrameMaster>()[Hero / 7 % Wardrobe.Frames.Count].Code,
                EmblemCode = Level < 30 || Hero % 4 == 0 ? "" : EmblemContent.CodeOf(1 + Level / 20),
                ProfileBackgroundCode = HomeContent.FirstProfile,
                UnitCode = UnitCode,
                FavoriteUnitVariation = FormIn(world),
            };

        /// <summary>This player's favourite unit, which the card shows.</summary>
        public string UnitCode => Codes.Unit(1 + Hero % Heroes.All.Count);

        /// <summary>Some players with the same favourite show it in the form that its special ability gives it.</summary>
        UnitEnum.VARIATION FormIn(GameWorld world)
        {
            var forms = world.Get<UnitMaster>(UnitCode).Variations;
            return forms[Hero / Heroes.All.Count % forms.Count];
        }
    }

    /// <summary>
    /// The results in a ranking, highest first, without those who have none. A ranking always gives the same results, so that nobody jumps
    /// about.
    /// </summary>
    /// <param name="best">The most that the best of them can reach.</param>
    public static IReadOnlyList<(Rival Rival, long Value)> In(string ranking, long best)
    {
        var seed = ranking.Aggregate(17, (hash, letter) => unchecked(31 * hash + letter));
        var lots = new Random(seed);
        return
        [
            .. All.Select(rival => (rival, (long)(best * rival.Skill * (0.7 + 0.3 * lots.NextDouble()))))
                .Where(line => line.Item2 > 0)
                .OrderByDescending(line => line.Item2),
        ];
    }

    static Rival Create(int index)
    {
        var lots = new Random(index);
        var skill = Math.Pow((Count - index) / (double)Count, 2);
        return new Rival(
            FirstID + index,
            _first[index % _first.Length] + _last[index / _first.Length % _last.Length],
            _comments[lots.Next(_comments.Length)],
            1 + (int)(90 * Math.Sqrt(skill)),
            skill,
            lots.Next(1000)
        );
    }
}
