/*
 * Holds the timetable and texts of the fairs, and builds the codes by which other content refers
 * to them. All is the single list: FairSigns and FairTales read it, and LandOf and DaysOf search
 * it by code. A fair's coin, key, category, stage and quest codes aren't stored but made from its
 * code by the methods at the end, so whoever adds a row and whoever refers to it must both call
 * them. What a fair offers follows from its data: stages or the tournament kind give it a coin,
 * and a row in Shops.OfFairs a shop.
 */
using Hue = Tarvo.Art.Element;
using Kind = Tarvo.Data.Master.EventMaster.EVENT_TYPE;

namespace Tarvo.Server.Content;

/// <summary>
/// Events that are on for a while. Every day, one with a map is open, and an all-out battle: this list's in one half of a round, the
/// regular one in the other. A fair's results are shown for <see cref="ShownFor"/> days, which must be over by the week in which the fair
/// comes again. The home screen has a banner for each. The quest screen shows only three things at a time, and fairs in this order.
/// </summary>
static class Fairs
{
    /// <summary>
    /// The code is built into those of the fair's items, stages, quests and category, so changing
    /// it renames all of them at once.
    /// </summary>
    public const string NightMarket = "event_0001";
    public const string WaxFeast = "event_0002";
    /// <summary>
    /// Has no stages and isn't a tournament, so HasCoin is false.
    /// </summary>
    public const string AllOut = "event_0003";
    /// <summary>
    /// Has no stages either, but its kind alone gives it a coin.
    /// </summary>
    public const string Tournament = "event_0004";
    public const string LampNight = "event_0005";
    public const string RainyLibrary = "event_0006";
    public const string DrumContest = "event_0007";
    /// <summary>
    /// Of the same kind as the other tournament, but with a coin of its own, item_event_0008_coin.
    /// </summary>
    public const string BeachRing = "event_0008";

    /// <summary>
    /// Counted in days from the end of the quests. CoinDays adds it for a fair with a shop, and
    /// FairSigns adds it for the ranking's sign: for quests on days 0 to 14, that sign stays until
    /// day 17.
    /// </summary>
    public const double ShownFor = 3;

    /// <summary>What a fair's friends are good at, besides doing more damage and finding more.</summary>
    public enum Knack
    {
        /// <summary>
        /// The enum's zero, so a fair that sets no knack has this one.
        /// </summary>
        None,
        Guard,
        Heal,
        Luck,
    }

    /// <param name="Livery">The emblem, two colours and lettering of its logo and banners.</param>
    /// <param name="Friends">Heroes with a bonus at the fair, by number.</param>
    public sealed record Fair(
        string Code,
        string Name,
        string Livery,
        Kind Kind,
        string Land,
        Days Days,
        int[] Friends,
        string Prologue,
        params Stage[] Stages
    )
    {
        /// <summary>Whether its quests pay with a coin of their own, which buys lanterns.</summary>
        public bool HasCoin => Stages.Length > 0 || Kind == Kind.tournament;

        /// <summary>
        /// Derived from the name, so renaming the fair renames its coin: 星ふる夜市 gives 星ふる夜市の木札. It's
        /// built for fairs without a coin too; HasCoin tells whether there is one.
        /// </summary>
        public string CoinName => Name + "の木札";

        /// <summary>
        /// Looked up in the shops' rows at each read. CoinDays depends on it, so giving a fair its
        /// first shop also lets its coins live ShownFor days longer.
        /// </summary>
        public bool HasShop => Shops.OfFairs.Any(row => row.Fair == Code);

        /// <summary>When its coins can be spent. If there are only lanterns to buy, they expire with the quests.</summary>
        public Days CoinDays => HasShop ? Days with { To = Days.To + ShownFor } : Days;

        /// <summary>The monster that also appears in the story's hard quests, with the fair's coins; 0 for none.</summary>
        public int Monster { get; init; }

        /// <summary>
        /// Set for each fair by hand and not derived from its kind: of the two layerMap fairs, one
        /// has Luck and the other None.
        /// </summary>
        public Knack Knack { get; init; }

        /// <summary>Its coins are painted in this colour, and bear its emblem, as its lanterns do.</summary>
        public Hue CoinHue { get; init; } = Hue.Purple;

        /// <summary>
        /// The first word of Livery, so the emblem must stay in front there: "lantern wine gold
        /// plaque" gives "lantern".
        /// </summary>
        public string Emblem => Livery.Split(' ')[0];
    }

    /// <param name="Level">The level of its first quest. Each further quest is two levels higher.</param>
    public sealed record Stage(string Title, double Level, params Chapters.Quest[] Quests);

    /// <summary>
    /// The order matters twice: fairs are shown in it, and stages and quests are numbered by their
    /// place in it, from 1. Days are a start and an end, and may overlap: the lamp night (10 to 17)
    /// opens during the night market (0 to 14). The first line of a prologue is its scene, which
    /// FairTales reuses. A fair with a single stage has to write new Stage(...), because a bare
    /// new(...) would be taken for the params array itself.
    /// </summary>
    public static readonly IReadOnlyList<Fair> All =
    [
        new(
            NightMarket,
            "星ふる夜市",
            "lantern wine gold plaque",
            Kind.layerMap,
            "market",
            (0, 14),
            [4, 15, 11, 26],
            """
            market lanterns starfall bgm_081
            ミモザ(Happy)：いらっしゃい！　今夜だけの星、並んでるよ！
            マツリ：太鼓、まだたたいちゃだめ？　ねえ、まだ？
            ハルノ(Question)：あれ？　値札が、ぜんぶ「元の場所」になってる。
            キンカ：ここの星は売りものじゃないの。拾った人が、帰る空を聞いてあげるのよ。
            [voice chirp, jump]
            ぷくり(Happy)：ぷくっ！
            ミモザ：さあ、店番手伝って！　お礼は、木札ではずむからね！
            """,
            new(
                "提灯横丁",
                3,
                new("ひとつめの提灯", "ゆれる提灯のまわりで、だれかがくすくす笑っている。", "25 12 / 25 25", "lantern lanterns"),
                new("りんごあめの行列", "行列の先頭は、いつまでたっても先頭にならない。", "12 36 / 12 10 12", "apples lanterns"),
                new("金魚すくい、星すくい", "紙がやぶれる前に、星をすくう。カニは、すくわない。", "7 9 / 7 31 7", "tub lanterns"),
                new("おつり山", "おつりが山になって、店が見えない。", "18 25 / 18 18", "coins lanterns"),
                new("太鼓とかみなり", "どちらの音が大きいか、ついに勝負のとき。", "25 11 25 / 14 25", "storm drum lightning")
            ),
            new(
                "星くず広場",
                25,
                new("迷子の星、三つ", "泣いている星と、泣きまねの花。見わけられるかな。", "10 22 10 / 22 34", "town night stars starfall"),
                new("影ぼうしの輪投げ", "投げた輪が、影にしかかからない。", "15 13 / 13 15 13", "hoops shadows"),
                new("売れ残りの宝箱", "売れ残りには、わけがある。わけには、歯がある。", "6 18 6 / 6 6 6", "chests bunting"),
                new("夜市のおひらき", "帰りたくない人が、時計を止めた。", "20 33 20 / 37 20 37", "clock fireworks"),
                new("まるのみ、ごちそうさま", "屋台ごとのみこむ前に、お会計をお願いします。", "18 6 18 / 30", "safe feast lanterns")
            )
        )
        {
            // No other fair sets this, so the rest keep 0 and add no monster to the hard quests.
            Monster = 25,
            CoinHue = Hue.Red,
        },
        new(
            WaxFeast,
            "みつろう祭",
            "candle brown gold askew",
            Kind.adventure,
            "valley day bunting candles",
            (17, 31),
            [32, 39, 24, 38],
            """
            valley day bunting candles bgm_081
            ピヨル：とつげきー！　みつろうの谷、一番乗りっ！
            ハニカ(Shy)：……一番は、わたし。住んでるから。
            ミツバ：今日は、谷じゅうのろうそくを作る日なんですよ。
            ネコヤ：とけた蝋のそば、あったかい……。ここで寝る。
            [shake 300, sound jump]
            ピヨル(Panic)：寝ちゃだめ！　背中に、芯がささってる！
            """,
            new(
                "蜜集め",
                5,
                new("ぶんぶん通り", "蜂の後ろを、同じ速さで歩くこと。", "25 24 / 25 10", "road bees"),
                new("花粉の雪", "くしゃみをすると、来年の花がさく。", "10 10 / 22 10 22", "flowers pollen"),
                new("はらぺこ茸の昼休み", "お弁当を分けたら、ついてきた。", "17 29 / 5 17 29", "picnic umbrellas")
            ),
            new(
                "蝋とかし",
                18,
                new("こげない火かげん", "火の番がいねむり。火のほうは、起きている。", "11 35 / 11 11 35", "cauldron"),
                new("かたまる前に", "靴の裏が、もう動かない。", "24 14 / 24 24 24", "glue honeypot"),
                new("いたずらな芯", "芯だけ抜いて逃げる影が、三つ。", "15 13 / 15 15 13", "dusk shadows candles")
            ),
            new(
                "灯りともし",
                32,
                new("谷いっぱいの行進", "みんなの灯りを、消さないように。", "25 13 25 / 37 25", "night lanterns road"),
                new("百本目のろうそく", "九十九本まで灯した。あと一本が、逃げた。", "35 11 35 / 35 23 35", "night candelabra candles"),
                new("大番頭のあいさつ", "「一言だけ」。長い。とても長い。", "14 18 14 / 26", "night feast fireworks")
            )
        )
        {
            // Without this, the fair's friends would have Knack.None and only the usual bonus to
            // damage and finds.
            Knack = Knack.Heal,
            CoinHue = Hue.Yellow,
        },
        new(
            AllOut,
            "どんとこい祭り",
            "boulder scarlet paper brush",
            Kind.allOutBattle,
            "crags boulder banners",
            (21, 35),
            [8, 22, 29],
            """
            crags boulder banners bgm_081
            シュカ：千年動かない岩が、年に何度か「打ってこい」って言うんだ。今日が、その日さ。
            ベリカ(Question)：打ったら、かわいそうじゃない？
            [sound hammer]
            シュカ(Happy)：肩こりなんだってさ。千年ぶんの。
            ベニオ：ひと組では、とてもほぐせない。三つの組で、順番にいこう。
            ベリカ(Happy)：よーし。どんとこい、って言わせちゃうぞ！
            """
        ),
        new(
            Tournament,
            "ひよこ騎士団 勝ちぬき道場",
            "trophy green lemon ribbon",
            Kind.tournament,
            "dojo banners",
            (0, 5),
            [39, 7, 18],
            """
            dojo banners bgm_081
            ピヨル：たのもー！　……あ、ちがった。たのまれるほうだった！
            クレヨ(Happy)：看板、描いておいたよ。「道場やぶり、大かんげい」。
            [shake 500, sound rumble]
            フミ(Panic)：あの、その看板を見た方たちが、門の前に五組も……！
            ピヨル：五組に勝ったら、おしまい？
            フミ：いえ。勝つと、きたえ直して、また並ぶそうです。
            """
        )
        {
            CoinHue = Hue.Green,
        },
        new(
            LampNight,
            "灯台の夜",
            "lighthouse indigo lemon leaning",
            Kind.layerMap,
            "cape night",
            (10, 17),
            [2, 30, 37, 7],
            """
            cape night lighthouse bgm_sea
            ナギ：今夜は、灯台の夜。世界じゅうの灯台が、いっせいに灯るんだ。
            ソラマ(Happy)：ぼく、となりの灯台にお手紙届けます！　……となりって、どっちですか？
            アマネ：あちらです。ほら、いちばん小さく光っているほう。
            [sound swing]
            フミ(Panic)：あの、灯りが動いてます。こっちに。すごい速さで！
            ナギ(Question)：……灯台は、走らないはずなんだけど。
            """,
            new Stage(
                "走る灯台",
                8,
                new("逃げた灯り", "灯りが、灯台から家出した。", "9 1 / 9 9", "unlit fireflies"),
                new("岬のかくれんぼ", "もういいかい。まあだだよ。……今の声、だれ？", "1 11 / 37 1 37", "boulder tree"),
                new("返事のない灯台", "三回またたいても、返事がない。行ってみよう。", "3 9 / 23 3 23", "storm unlit"),
                new("波のむこうの文通", "届いた手紙は、ぜんぶ「こちらも暗いです」。", "7 31 / 21 7 21", "shore letters boat"),
                new("いちばん暗い時間", "みんなで声を合わせて、灯りを呼ぶ。", "35 23 35 / 14 11 14", "sea starless unlit")
            )
        )
        {
            Knack = Knack.Luck,
            CoinHue = Hue.Blue,
        },
        new(
            RainyLibrary,
            "雨の日の図書館",
            "umbrella teal paper plaque",
            Kind.scenario,
            "library grey rain puddles",
            (19, 24),
            [33, 12, 40, 6],
            """
            library grey rain puddles bgm_081
            シオリ：雨の日は、本の文字がふやけて、ページから流れ出してしまうんです。
            [enter Left, sound jump]
            ツヅリ(Panic)：たいへん！　「めでたし」が、廊下を泳いでいった！
            ヨミテ(Question)：じゃあ、いま読んでいるこのお話は、どう終わるの？
            シオリ：終わりません。連れ戻すまでは。
            ツヅリ(Happy)：よし、バケツを持って。一文字残らず、すくいに行こう！
            """,
            new(
                "一階・絵本の部屋",
                6,
                new("雨もりの第一章", "ぽたり。「むかしむかし」が、ひとつ減った。", "9 12 / 9 9", "tome"),
                new("泳ぐ句読点", "点と丸が逃げたので、だれも息つぎができない。", "12 3 / 3 12 3", "ink inkwell"),
                new("しおれた挿絵", "絵の中の花が、本物の雨をよろこんでいる。", "10 17 / 10 22 10", "dawn flowers tome")
            ),
            new(
                "地下・ないしょの書庫",
                22,
                new("水びたしの目録", "「あ」から「ん」まで、ぜんぶ「ぬ」になった。", "23 9 / 23 3 23", "storm books pages"),
                new("かさを貸さないきのこ", "図書館では、かさも貸し出し禁止らしい。", "17 5 17 / 29 17", "storm umbrellas"),
                new("めでたしの行方", "いちばん奥で、竜が「めでたし」をまくらに寝ている。", "20 23 20 / 16", "storm tome candles")
            )
        )
        {
            // CoinHue isn't set here, so these coins keep the default purple.
            Knack = Knack.Guard,
        },
        new(
            DrumContest,
            "どどんと太鼓くらべ",
            "drum ink orange brush",
            Kind.damage,
            "town night drum fireworks lanterns",
            (24, 28),
            [15, 36, 16],
            """
            town night drum fireworks lanterns bgm_081
            マツリ(Happy)：金庫さんがね、「いちばんいい音で鳴らしてくれたら、ひらく」って！
            トウガ：たたけばいいのか。そういうのは、得意だ。
            アイネ：順位はつかないんだって。昨日の自分より、いい音を。
            [jump, shake 500, sound hammer]
            マツリ(Happy)：いくよー！　せーの、どどん！
            """
        ),
        new(
            BeachRing,
            "波打ちぎわの砂ずもう",
            "sandcastle teal lemon brush",
            Kind.tournament,
            "shore ring banners",
            (14, 19),
            [36, 16, 15],
            """
            shore ring banners bgm_081
            トウガ：土俵は、描いた。潮が満ちたら消える。それまでの勝負だ。
            マツリ(Question)：一番になったら、なにがもらえるの？
            アイネ：番付に名前がのるよ。砂に書いた番付だけどね。
            マツリ(Panic)：それも、消えちゃうじゃない！
            トウガ：だから、また来るんだ。勝った数のぶんだけ、おみやげは出る。
            """
        )
        {
            CoinHue = Hue.White,
        },
    ];

    /// <summary>
    /// Throws for a code that isn't in the list, since First then finds nothing. The constants
    /// above are the valid ones.
    /// </summary>
    public static string LandOf(string fair) => All.First(row => row.Code == fair).Land;

    /// <summary>
    /// Throws for an unknown code, as LandOf does. These are the days of the quests; the coins may
    /// last longer, see CoinDays.
    /// </summary>
    public static Days DaysOf(string fair) => All.First(row => row.Code == fair).Days;

    /// <summary>The coin that the fair's quests pay. Its shop takes nothing else.</summary>
    public static string CoinOf(string fair) => $"item_{fair}_coin";

    /// <summary>The key to a later chapter of a map.</summary>
    public static string KeyOf(string fair, int stage) => $"item_{GroupOf(fair, stage)}_key";

    /// <summary>
    /// Unlike LandOf and DaysOf, the methods that build codes don't look the fair up, so a wrong
    /// code raises no error here.
    /// </summary>
    public static string CategoryOf(string fair) => "category_" + fair;

    /// <summary>
    /// Both numbers start at 1: the second quest of the night market's first stage is
    /// quest_event_0001_stage_1_2. Putting a quest in front of others therefore shifts their codes,
    /// and a story in FairTales that names its quest by number would move to a different battle.
    /// </summary>
    public static string QuestOf(string fair, int stage, int place) => $"quest_{GroupOf(fair, stage)}_{place}";

    /// <summary>
    /// KeyOf and QuestOf build on this, so a change of its format changes keys and quests too.
    /// Stage 2 of event_0001 gives event_0001_stage_2, and its key is item_event_0001_stage_2_key.
    /// </summary>
    public static string GroupOf(string fair, int stage) => $"{fair}_stage_{stage}";
}
