using static Tarvo.Data.Enum.Share.SealEnum.KIND;
using static Tarvo.Data.Enum.Share.SealEnum.RARITY;
using static Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.Server.Content;

/// <summary>
/// The seals: stickers that hold the light of a fallen star. Each volume of the album begins with heroes, whose seals follow from
/// <see cref="Heroes"/>. Then come themes, each with an angel, a charm and a devil. A new volume or theme gets its own edition, one more
/// than the latest: seals are numbered edition by edition, so that no existing number changes.
/// </summary>
static partial class Stickers
{
    /// <param name="Look">The motif that it is named after, then its holder's look. A helper without a look is the mascot.</param>
    /// <param name="Hero">The number of the hero that it shows. Each hero has one seal.</param>
    public sealed record Sticker(
        string Name,
        string Kana,
        SealEnum.KIND Kind,
        SealEnum.RARITY Rarity,
        string About,
        string Look = "",
        SealEnum.UNIT_CATEGORY Family = Helper,
        int Hero = 0,
        int Edition = 1
    );

    /// <summary>Three stickers about one thing: an angel, a charm and a devil.</summary>
    public sealed record Theme(string Name, Sticker Angel, Sticker Charm, Sticker Devil, int Edition = 1)
    {
        public IEnumerable<Sticker> Stickers =>
            [
                Angel with
                {
                    Family = SealEnum.UNIT_CATEGORY.Angel,
                    Edition = Edition,
                },
                Charm with
                {
                    Family = Amulet,
                    Edition = Edition,
                },
                Devil with
                {
                    Family = SealEnum.UNIT_CATEGORY.Devil,
                    Edition = Edition,
                },
            ];
    }

    /// <param name="FirstHero">The number of the volume's first hero.</param>
    public sealed record Volume(int Number, int FirstHero, int Heroes, Theme[] Themes, params Sticker[] Others)
    {
        public IEnumerable<Sticker> Stickers =>
            [.. Enumerable.Range(FirstHero, Heroes).Select(OfHero), .. Themes.SelectMany(theme => theme.Stickers), .. Others];

        public int Edition { get; init; } = 1;

        /// <summary>Lines that the album keeps free for later themes.</summary>
        public int LinesToCome { get; init; }
    }

    /// <summary>The seal that no gacha has and no quest drops. Units may bring it back from a journey with the mail.</summary>
    public const int LostLetter = 116;

    /// <summary>Clients show volumes with such a number as special ones.</summary>
    const int Extra = 1001;
    public const int Seasons = 1002;

    public static readonly IReadOnlyList<Volume> Volumes =
    [
        new(1, 1, 12, IslandThemes),
        new(2, 13, 12, RoadThemes),
        new(3, 25, 12, NightThemes) { LinesToCome = 4 },
        new(
            Extra,
            37,
            4,
            [],
            new("ぷくり", "ぷくり", Special, SSR, "旅のおとも。ふくらんだぶんだけ、星の光がつまっている。"),
            new(
                "のり壺の番人",
                "のりつぼのばんにん",
                Defense,
                SR,
                "ふたを開けるには、合言葉がいる。「ぺったん」。",
                "glue-pot stout short moss-hair armour plumed-helm cool"
            ),
            new(
                "はさみのふたご",
                "はさみのふたご",
                Offense,
                SR,
                "右の刃と、左の刃。けんかをすると、なにも切れなくなる。",
                "scissors small twin-tails silver-hair frock winking",
                NextGen
            ),
            new(
                "迷子の手紙",
                "まいごのてがみ",
                Intellect,
                SR,
                "宛名がにじんで、まだ旅の途中。",
                "lost-letter small wispy white-hair poncho post-cap shy",
                NextGen
            )
        ),
        new(
            Seasons,
            0,
            0,
            [],
            new("花見のぷくり", "はなみのぷくり", Intellect, SSR, "花を一輪つけて、木のふりをしている。", "blossom"),
            new("夕涼みのぷくり", "ゆうすずみのぷくり", Defense, SSR, "うちわであおがれて、少しのびた。", "fan"),
            new("月見のぷくり", "つきみのぷくり", Special, SSR, "だんごの山にまぎれこんだ。どれでしょう。", "dumplings"),
            new("雪あそびのぷくり", "ゆきあそびのぷくり", Offense, SSR, "雪だるまの、いちばん上になりたかった。", "snowman")
        ),
    ];

    /// <summary>A seal's place here is its number.</summary>
    public static readonly IReadOnlyList<Sticker> All =
    [
        .. from volume in Volumes from sticker in volume.Stickers orderby Math.Max(volume.Edition, sticker.Edition) select sticker,
    ];

    /// <summary>A seal for a list of prizes. It is one of the first 120, so that new seals change no prize.</summary>
    public static string PrizeAt(int place) => Codes.ItemOf(Codes.Seal(1 + place % 120));

    static Sticker OfHero(int number)
    {
        var hero = Heroes.All[number - 1];
        var kind = (hero.Role, hero.Weapon) switch
        {
            (_, UnitEnum.KIND.Illusion) => Special,
            (UnitEnum.POSITION.Front, _) => Defense,
            (UnitEnum.POSITION.Back, _) => Intellect,
            _ => Offense,
        };
        return new(hero.Name, hero.Kana, kind, (SealEnum.RARITY)hero.Stars, $"「{hero.Says}」", Family: Head, Hero: number);
    }
}
