/*
 * Holds the list of enemies and works out their stats from a code and a level. A monster's number
 * is its place in All, counted from 1, and it returns as the last four digits of its code, which
 * is how Of finds the entry again. FiguresOf builds on Of, so a version of a monster whose code
 * has a word in front gets the same stats as the plain one. Nothing here changes after start-up:
 * the figures are computed anew on each call from the monster's Strength and the level.
 */
using System.Globalization;
using static Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using static Tarvo.Data.Enum.Shared.UnitEnum.KIND;
using Looks = Tarvo.Art.CreatureKind;

namespace Tarvo.Server.Content;

/// <summary>All enemies, in the order of their numbers. Add new ones at the end.</summary>
static class Monsters
{
    /// <param name="Strength">1 for the first enemies that a beginner meets.</param>
    public sealed record Monster(
        string Name,
        Looks Look,
        UnitEnum.ELEMENT Element,
        double Strength,
        string Attack,
        string About,
        UnitEnum.KIND Weakness,
        (string Name, Skill Does)? Trick = null,
        bool Boss = false
    )
    {
        /// <summary>What a boss does after its trick, in this order, before its plain attack comes round again.</summary>
        public IReadOnlyList<(string Name, Skill Does)> Then { get; init; } = [];
    }

    /// <summary>
    /// Whole numbers, because FiguresOf cuts off fractions when it casts. They depend only on the
    /// monster's number and the level, not on the rest of the code. The enemy table takes just Hp
    /// from here, at level 1; the other figures do not go into that row.
    /// </summary>
    public readonly record struct Figures(int Hp, int Offense, int Agility);

    /// <summary>
    /// Codes are built from the position, so an entry inserted or removed in the middle would give
    /// every later monster another code, and codes already in use would then mean a different
    /// enemy. Strength scales the stats and may lie below 1, as it does for number 12 with 0.8.
    /// Trick and Then are used whether or not Boss is set, and the order within Then is the order
    /// of the moves. Several descriptions hint at how to beat an ability, such as the bubble guard
    /// of number 4, so they belong with the skills beside them.
    /// </summary>
    public static readonly IReadOnlyList<Monster> All =
    [
        new("しみこうもり", Looks.StainBat, Purple, 1.1, "ぱたぱた", "天井のしみが、ある晩はねを持った。", Stab),
        new("消しかすゴーレム", Looks.EraserGolem, Blue, 1.8, "ごしごし", "消された言葉がかたまったもの。口が重い。", Blow),
        new("かすれ幽霊", Looks.FadedGhost, White, 1.2, "うすら笑い", "最後まで書いてもらえなかった線。", Magic),
        new(
            "波のみ竜ザブン",
            Looks.WaveSerpent,
            Blue,
            5,
            "ざぶん",
            "白紙の海の主。星を氷あめだと思っている。あわのガードは、たたけば割れる。",
            Slash,
            ("あわのよろい", Skills.Bubble),
            Boss: true
        )
        {
            Then = [("大波ひとのみ", Skills.Sweep.After("すうう……っ"))],
        },
        new(
            "にじみ茸",
            Looks.TornUmbrella,
            Purple,
            1.2,
            "胞子ぺちっ",
            "雨の日のページに生える。踏むと字がにじむ。",
            Slash,
            ("にじみ粉", Skills.Poison)
        ),
        new(
            "がぶり箱",
            Looks.BitingChest,
            Yellow,
            1.6,
            "がぶり",
            "宝箱のふり歴三十年。中身は、おなか。",
            Blow,
            ("つまみ食い", Skills.Gulp)
        ),
        new(
            "はさみガニ",
            Looks.ScissorCrab,
            Green,
            1.4,
            "ちょきん",
            "切ってはいけない線ほど、切りたい。",
            Blow,
            ("みねうち返し", Skills.Guard)
        ),
        new("よふかしふくろう", Looks.NightOwl, Red, 1.3, "ホウと一声", "本の結末を、先にしゃべってしまう。", Stab),
        new("うるみクラゲ", Looks.TearJelly, Blue, 1.2, "ぴりっ", "こぼれた涙が、まだ乾いていない。", Magic, ("もらい泣き", Skills.Weaken)),
        new(
            "うそ泣き花",
            Looks.CryingFlower,
            Green,
            1.2,
            "花粉ぱらり",
            "水をあげると笑う。さては、うそ泣き。",
            Slash,
            ("おかわり光合成", Skills.Heal)
        ),
        new("こげあと火", Looks.ScorchedLetter, Yellow, 1.4, "じゅっ", "読まれずに燃えた手紙の名残。", Illusion),
        new("にじみ", Looks.InkBlot, Purple, 0.8, "ぽたり", "こぼれたインクが歩きだしたもの。自分でも困っている。", Blow),
        new("すみこうもり", Looks.InkBat, Black, 1.3, "ばさり", "夜の残りかす。さかさまの字しか読めない。", Stab),
        new(
            "文字化け石像",
            Looks.GarbledStatue,
            White,
            2,
            "ずしん",
            "言いたいことは、たぶん「ようこそ」。",
            Blow,
            ("化け文字の壁", Skills.Guard)
        ),
        new("わすれんぼ影", Looks.LostShadow, Red, 1.3, "ぽかん", "だれの影だったか、思い出せない。", Illusion, ("ど忘れ", Skills.Weaken)),
        new(
            "栞ぬき竜パラリ",
            Looks.PageDragon,
            Green,
            5.5,
            "ぱらり",
            "栞をぬいては、読みかけの人を困らせる。ガードは手数でくずそう。",
            Stab,
            ("栞のとばり", Skills.Veil),
            Boss: true
        )
        {
            Then = [("ページ嵐", Skills.Flood(24, 3).After("めくるぞ、めくるぞ"))],
        },
        new("かさかさ茸", Looks.BlownUmbrella, Green, 1.3, "かさアタック", "かさを貸してくれるが、返すと怒る。", Slash),
        new(
            "おつりの箱",
            Looks.ChangeBox,
            Yellow,
            1.7,
            "じゃらり",
            "おつりを返したことが、一度もない。",
            Blow,
            ("ごまかし算", Skills.Crack)
        ),
        new(
            "だんまりガニ",
            Looks.SulkyCrab,
            Purple,
            1.6,
            "むすっ",
            "怒っている理由は、聞いても教えない。",
            Magic,
            ("だんまり返し", Skills.Polish)
        ),
        new(
            "ものしりふくろう",
            Looks.ScholarOwl,
            Black,
            1.5,
            "うんちく",
            "話が長い。とにかく長い。",
            Illusion,
            ("終わらない講義", Skills.Weaken)
        ),
        new("ゆきどけクラゲ", Looks.ThawJelly, White, 1.4, "ひやっ", "冬の忘れもの。春になる前に帰りたい。", Magic),
        new("いばり薔薇", Looks.ProudRose, Red, 1.5, "とげっ", "ほめないと、とげが増える。", Slash, ("とげの行列", Skills.Poison)),
        new("ひとだま文字", Looks.LetterWisp, Blue, 1.5, "ゆらり", "書いた人も読めない字が、夜に光る。", Illusion),
        new(
            "ねばのり",
            Looks.GlueBlob,
            Green,
            1.5,
            "べたり",
            "なんでもくっつける。離し方は、知らない。",
            Stab,
            ("くっつき仲間", Skills.Heal)
        ),
        new("ろうそくもり", Looks.CandleBat, Yellow, 1.5, "ひらひら", "明かりに集まるのに、明かりを消す。", Stab),
        new(
            "蝋の大番頭ロウザン",
            Looks.WaxSteward,
            Purple,
            9,
            "ずしり",
            "谷のみつろうを固めて、自分の像を建てた。はね返しには、貫通と回復を。",
            Blow,
            ("ぴかぴかの蝋", Skills.Polish),
            Boss: true
        )
        {
            Then = [("かためて、しばる", Skills.Crack), ("蝋の雨", Skills.Flood(40).After("とかして進ぜよう"))],
        },
        new(
            "空白の王ヨハク",
            Looks.BlankKing,
            White,
            11.7,
            "しん……",
            "星のはがれた夜から生まれた、大きな空白。ひとりが、長かった。手数と白属性よけがたより。",
            Illusion,
            ("白いとばり", Skills.Veil),
            Boss: true
        )
        {
            Then =
            [
                ("余白のささやき", Skills.Ambush),
                ("なにもない", Skills.Flood(30).After("……ぜんぶ、白に")),
                ("消えのこり", Skills.Linger),
            ],
        },
        new(
            "なだれ竜ドドウ",
            Looks.AvalancheDragon,
            White,
            11,
            "どどう",
            "雪原のいびき。起こした人が悪い。長びくほど、なだれは重くなる。",
            Magic,
            ("寝起きのふきげん", Skills.Rage),
            Boss: true
        )
        {
            Then = [("寝返りなだれ", Skills.Flood(48).After("ごろ……ごろ……"))],
        },
        new(
            "どく見茸",
            Looks.PoisonTaster,
            Red,
            1.6,
            "ひとくち",
            "毒見役だったのに、自分が毒になった。",
            Slash,
            ("おすそわけ", Skills.Poison)
        ),
        new(
            "まるのみ金庫ガブン",
            Looks.SafeMaw,
            Blue,
            10,
            "がぶん",
            "島じゅうの鍵をのみこんだ。あごは、外れる寸前。かたい扉には、貫通がきく。",
            Blow,
            ("戸じまり", Skills.Vault),
            Boss: true
        )
        {
            Then = [("まるのみ", Skills.Crush.After("あーーん")), ("つまみ食い", Skills.Gulp)],
        },
        new("かたばさみガニ", Looks.OneClawCrab, Green, 1.8, "がちん", "はさみの片方は、旅に出た。", Blow, ("甲羅ごもり", Skills.Guard)),
        new(
            "夜の館長ホウロ",
            Looks.OwlCurator,
            Yellow,
            10.5,
            "静粛に",
            "返却の遅れた星を、永遠に数えている。毒と延滞料は、取りのぞける。",
            Stab,
            ("延滞のしらべ", Skills.Fine),
            Boss: true
        )
        {
            Then = [("閉館の鐘", Skills.Flood(32).After("まもなく閉館です"))],
        },
        new(
            "ゆめみクラゲ",
            Looks.DreamJelly,
            Purple,
            1.6,
            "うとうと",
            "さわると、昨日の夢の続きが見られる。",
            Magic,
            ("うたたね毒", Skills.Poison)
        ),
        new("ぼやき菊", Looks.GrumblingMum, Black, 1.7, "ぶつぶつ", "聞いてあげると、朝までぼやく。", Slash, ("ぼやきの輪", Skills.Weaken)),
        new(
            "しらじら火",
            Looks.DawnFlame,
            White,
            1.7,
            "ふっ",
            "夜が明けると、はずかしそうに消える。",
            Illusion,
            ("のこり火", Skills.Linger)
        ),
        new("まっかな染み", Looks.RedStain, Red, 1.7, "びちゃ", "大事な服にだけ、つく。", Blow, ("ひろがる", Skills.Sweep)),
        new("あおざめこうもり", Looks.PaleBat, Blue, 1.8, "ひゅう", "こわい話が好きなのに、いちばんこわがる。", Stab),
        new(
            "どんとこい岩",
            Looks.WrestlerRock,
            Green,
            12,
            "どん",
            "打たれるほど、うれしそう。力自慢の相手をして千年。",
            Magic,
            ("しこふみ", Skills.Rage),
            Boss: true
        )
        {
            Then = [("よっこいしょ", Skills.Sweep.After("はっけよい……"))],
        },
    ];

    /// <summary>
    /// Only the last four characters count, so a code with an occasion in front finds the same
    /// monster: one that ends in 0004 gives All[3], the wave serpent. The digits start at 0001, and
    /// subtracting 1 turns them into an index. A code shorter than four characters, one that ends
    /// in something other than a number, or a number outside the list throws instead of returning
    /// null. Numbers have to fit into four digits for this to work.
    /// </summary>
    public static Monster Of(string enemyCode) => All[int.Parse(enemyCode[^4..], CultureInfo.InvariantCulture) - 1];

    /// <summary>
    /// The stats of a monster at a <see cref="QuestLevel"/>. At level 1, a party of four needs about half a minute for three of them. On
    /// the way to level 30 two more squads join the party, and its opponents grow accordingly. Their attack grows faster than their HP,
    /// so that a fight is decided before its time is up.
    /// </summary>
    public static Figures FiguresOf(string enemyCode, double level)
    {
        // The level is a double, so squads grows smoothly rather than in steps: 1 at level 1, 2 at
        // level 16, and 3 from level 31 on, where Min holds it. HP takes squads in full, attack
        // only half of its growth, and attack follows the square root of Strength, so a strong
        // monster gains far more HP than attack. With Strength 5, level 1 gives 3000 HP, 156
        // attack and 60 agility. At level 16, HP is 3.7 * 2 = 7.4 times as high, attack 5.8 * 1.5
        // = 8.7 times, and agility is 68.
        var (strength, squads) = (Of(enemyCode).Strength, Math.Min(3, 1 + (level - 1) / 15));
        return new(
            (int)(600 * strength * (1 + 0.18 * (level - 1)) * squads),
            (int)(70 * Math.Sqrt(strength) * (1 + 0.32 * (level - 1)) * (0.5 + 0.5 * squads)),
            60 + (int)(level / 2)
        );
    }
}
