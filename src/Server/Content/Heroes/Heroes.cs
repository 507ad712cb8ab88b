/*
 * Defines what a hero is and lists the whole cast in the order that gives each one a number. Hero
 * is an immutable record: the constructor takes the facts that rules depend on, and the required
 * properties take texts, look and abilities, so the compiler rejects an entry that lacks one. All
 * holds the first twenty entries and then spreads Later, the other half of this partial class,
 * when the class is initialized. HeroContent reads All to build the game tables, where role,
 * stars, kin, weapon and even the words of the look decide stats, passives and animations.
 */
using static Tarvo.Data.Enum.Shared.UnitEnum.CATEGORY;
using static Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using static Tarvo.Data.Enum.Shared.UnitEnum.KIND;
using static Tarvo.Data.Enum.Shared.UnitEnum.POSITION;
using Cast = Tarvo.Art.Cast;

namespace Tarvo.Server.Content;

/// <summary>
/// The people of the paper islands, who can be met, drawn and raised. Add new ones at the end: their place is their number.
/// </summary>
static partial class Heroes
{
    /// <summary>
    /// Set hero by hero and tied to neither element nor role. The property in Hero bears the same
    /// name as this type, which C# allows, so entries can write Voice = Voice.Quiet.
    /// </summary>
    public enum Voice
    {
        /// <summary>
        /// Has the value zero and is therefore the voice of every hero whose entry sets none, such
        /// as ハルノ. Another name placed before it would silently become the new default for all of
        /// them. The devils in the lists also leave the voice unset and so carry this value, though
        /// they have lines of their own.
        /// </summary>
        Bright,
        /// <summary>
        /// Like the two below, it applies only where an entry names it.
        /// </summary>
        Plain,
        Polite,
        /// <summary>
        /// A further voice belongs after this one, so that the numbers of the others and the
        /// default stay as they are.
        /// </summary>
        Quiet,
    }

    /// <param name="Stars">The rarity at the start, 1 to 3.</param>
    public sealed record Hero(
        string Name,
        string Kana,
        string Title,
        UnitEnum.ELEMENT Element,
        UnitEnum.POSITION Role,
        UnitEnum.KIND Weapon,
        UnitEnum.CATEGORY Kin,
        int Stars
    )
    {
        /// <summary>The hero's appearance, in the painter's words: see "Looks" in src/Art/README.md.</summary>
        public required string Look { get; init; }
        /// <summary>
        /// Goes unchanged into the Description of the unit row. No rule reads it, so its wording
        /// can be edited freely.
        /// </summary>
        public required string About { get; init; }

        /// <summary>The words on the hero's seal, which are also said at the first meeting.</summary>
        public required string Says { get; init; }

        /// <summary>Chooses the lines that the hero shares with others from the second bond level on. Devils have their own.</summary>
        public Voice Voice { get; init; }

        /// <summary>The three abilities: a strike, an art and a special ability. <see cref="Skills"/> has what the last two do.</summary>
        public required string Strike { get; init; }
        /// <summary>
        /// Pairs the name to show with the skill behind it. HeroContent makes one ability of it,
        /// under the unit code plus "_art", with levels up to MaxAbilityLevel. Several heroes may
        /// share a skill under different names, as ナギ and ヨモギ do with Heal. Some skills are built
        /// for a given element, such as WardOff(Green) for シュカ.
        /// </summary>
        public required (string Name, Skill Does) Art { get; init; }
        /// <summary>
        /// Comes first in FinalesOf and so gets the code without a suffix, while the entries of
        /// MoreFinales count on from "_2". Swapping this one with one of those gives both abilities
        /// the other's code. Its skill can also bring a new form: if the number of the main effect
        /// is a defined VARIATION, the unit row lists that form.
        /// </summary>
        public required (string Name, Skill Does) Finale { get; init; }

        /// <summary>A second special ability to choose, or even a third, which some heroes have.</summary>
        public IReadOnlyList<(string Name, Skill Does)> MoreFinales { get; init; } = [];
    }

    /// <summary>
    /// Built once, when the class is initialized, and then shared by all readers. The place of an
    /// entry counts from one as the hero's number: ハルノ is 1, ヨナガ is 20, and Later goes on from 21.
    /// So entries must not be sorted, removed or inserted in the middle, and new ones go to the end
    /// of Later rather than before the spread. Arguments come in the order name, kana, title,
    /// element, role, weapon, kin, stars. Stars should stay within 1 to 3: stats, cost and leader
    /// gain grow with them, and exactly 3 makes an ace.
    /// </summary>
    public static readonly IReadOnlyList<Hero> All =
    [
        new("ハルノ", "はるの", "はじまりの貼り手", Red, Center, Slash, Head, 1)
        {
            // The first four heroes take their look from Cast, so that their appearance is written
            // in one place; the others spell it out here. A change in Cast therefore also reaches
            // the game tables, since GaitsOf picks the animations from the same words.
            Look = Cast.Haruno.Look,
            About = "落ちてきた星を、最初に拾った女の子。はがれたものは貼ればいい、が口ぐせ。",
            Says = "だいじょうぶ。はがれたら、また貼ろう！",
            Strike = "ぺたりと一閃",
            Art = ("のりしろ全開", Skills.Sweep),
            Finale = ("はじまりの一枚", Skills.Storm),
        },
        new("ナギ", "なぎ", "凪の灯台守", Blue, Back, Magic, Head, 1)
        {
            Look = Cast.Nagi.Look,
            About = "嵐の夜も灯りを絶やさない。泳げないことは、まだだれにも言っていない。",
            Says = "急がないで。帰り道は、ぼくが照らしているから。",
            Voice = Voice.Quiet,
            Strike = "波紋うち",
            Art = ("なぎの子守歌", Skills.Heal),
            Finale = ("灯台のまなざし", Skills.Dawn),
        },
        new("トネリ", "とねり", "森番の槍持ち", Green, Front, Stab, Amulet, 1)
        {
            Look = Cast.Toneri.Look,
            About = "栞の森の見回り役。道に迷った人を笑わせながら、いちばん遠回りの道で送ってくれる。",
            Says = "そっちは行き止まり！　だから、おもしろいんだ。",
            Strike = "枝ばらい",
            Art = ("こっちだよ！", Skills.Taunt),
            Finale = ("千年樹の見張り", Skills.Bulwark),
        },
        new("ミモザ", "みもざ", "夜市の看板娘", Yellow, Center, Slash, Helper, 1)
        {
            Look = Cast.Mimoza.Look,
            About = "星ふる夜市でいちばん声が通る。おまけをつけすぎて、店はいつも少しだけ赤字。",
            Says = "ほら見て！　今夜の星、とれたてだよ！",
            Strike = "呼びこみ斬り",
            Art = ("おまけの三連打", Skills.Flurry),
            Finale = ("店じまい大売り出し", Skills.Storm),
        },
        new("ヨイノ", "よいの", "宵っぱりの小悪魔", Purple, Back, Magic, Devil, 2)
        {
            Look = "small flicked lilac-hair sleepy-eyes pyjamas nightcap bat-wings devil-tail pillow moon-wand dozing",
            About = "人の夜ふかしが大好物。本人は九時になると、まぶたが落ちてくる。",
            Says = "もう一話だけ、って言いなよ。ふあ……。",
            Strike = "まぶたつつき",
            Art = ("あくびのうつし火", Skills.Weaken),
            Finale = ("寝かせない真夜中", Skills.Spell),
        },
        new("スズリ", "すずり", "墨の国の末姫", Black, Center, Illusion, Head, 2)
        {
            Look = "tall long black-hair straight pale-skin closed-eyes kimono red-trim comb great-brush inkstone-mirror curtsying",
            About = "目を閉じたまま、どんな字も美しく書く。開けると、びっくりするほど字が下手。",
            Says = "静かに。いま、夜をすっているところよ。",
            Voice = Voice.Quiet,
            Strike = "はね、はらい",
            Art = ("墨流しの鏡", Skills.Pierce),
            Finale = ("夜を一筆", Skills.Meteor),
        },
        new("フミ", "ふみ", "白耳の郵便屋", White, Front, Slash, Helper, 1)
        {
            Look = "bob white-hair coat blue-trim hound-ears post-cap hound-tail postbag letter-opener levelling",
            About = "宛先のない手紙ほど、鼻がきく。しっぽの話をすると、配達が少し速くなる。",
            Says = "速達です！　中身は、たぶん、いい知らせです！",
            Voice = Voice.Polite,
            Strike = "封切り",
            Art = ("書留の構え", Skills.Counter),
            Finale = ("差出人は、きみ", Skills.Bulwark),
        },
        new("シュカ", "しゅか", "朱印の鍛冶屋", Red, Front, Blow, Amulet, 2)
        {
            Look = "tall ponytail crimson-hair jagged brown-skin sharp-eyes overalls dark-trim anvil great-stamp waving winking",
            About = "打つ前に必ず手をふる。できあがったはんこは、どんな約束も消えなくするという。",
            Says = "よし、一発で決めるよ。せーの、ぽん！",
            Voice = Voice.Plain,
            Strike = "ぽん",
            Art = ("あつあつの朱肉", Skills.WardOff(Green)),
            Finale = ("消えない約束", Skills.Sacrifice),
        },
        new("ミナモ", "みなも", "水鏡の占い師", Blue, Center, Illusion, Head, 2)
        {
            Look = "tall bob aqua-hair parted soft-eyes robe veil crescent wave crystal-ball water-mirror showing",
            About = "明日の天気と、昨日の忘れものがわかる。今日のことは、わりとうっかりしている。",
            Says = "あなたの忘れもの、見えますよ。……かさ、ですね。",
            Voice = Voice.Polite,
            Strike = "さざ波うつし",
            Art = ("ゆれる未来", Skills.Mirror),
            Finale = ("あしたの水位", Skills.Spell),
        },
        new("ヨモギ", "よもぎ", "草もち屋の三代目", Green, Back, Blow, Helper, 1)
        {
            Look = "stout bob brown-hair curly closed-eyes apron kerchief rice-cakes pestle showing",
            About = "つきたてのおもちで、たいていの傷は治ると信じている。だいたい、治る。",
            Says = "おなかがすいてると、星も重たいでしょう？",
            Voice = Voice.Polite,
            Strike = "ぺったん",
            Art = ("できたてをどうぞ", Skills.Heal),
            Finale = ("三代目の大盤ぶるまい", Skills.Dawn),
        },
        new("キンカ", "きんか", "夜市の金庫番", Yellow, Center, Illusion, Amulet, 2)
        {
            Look = "bob black-hair straight sharp-eyes coat dark-trim monocle keys strongbox loupe fencing cool",
            About = "一枚のくもりも見のがさない目の持ち主。実は、きらきらしたものに弱いだけ。",
            Says = "両替？　いいけど、星のかけらは時価よ。",
            Voice = Voice.Quiet,
            Strike = "ちゃりん",
            Art = ("目利きの一瞥", Skills.Bargain),
            Finale = ("金庫、全開", Skills.Storm),
        },
        new("ツヅリ", "つづり", "きつね火の綴り手", Purple, Center, Magic, Head, 3)
        {
            Look = "tall long white-hair parted sharp-eyes hakama gold-trim fox-ears fox-tails foxfire scroll fire-quill unrolling cool",
            About = "燃えない火で物語を書きとめる。続きを読む役は、妹のヨミテにゆずっている。",
            Says = "ここから先は、まだ書いてない。見ていく？",
            Voice = Voice.Quiet,
            Strike = "ひと文字の火",
            Art = ("化かし筆", Skills.Poison),
            Finale = ("きつね火の終章", Skills.Sequel),
        },
        new("カシス", "かしす", "黒苺のお茶会主", Black, Back, Illusion, Devil, 3)
        {
            Look =
                "ringlets berry-hair straight pale-skin sharp-eyes gown gold-trim tea-hat bat-wings teapot cake heart-mirror pouring cool",
            About = "招待状はいつも黒い。行ってみると、いちばんいい椅子が空けてある。",
            Says = "遅刻ね。罰として、ケーキはふたつ食べること。",
            Strike = "銀のフォーク",
            Art = ("黒苺のおかわり", Skills.Siphon),
            Finale = ("終わらないお茶会", Skills.Anthem),
        },
        new("ソーダ", "そーだ", "泡雪の氷菓子屋", White, Back, Magic, Helper, 1)
        {
            Look = "small bob pink-hair curly poncho blue-trim soft-serve snowman ice-cone at-ease winking",
            About = "冬のあいだも店を開ける変わり者。お客はだいたい、雪だるま。",
            Says = "ぱちぱちするよ。舌を出して、いち、にの。",
            Strike = "しゅわしゅわ玉",
            Art = ("ひんやり手当て", Skills.Heal),
            Finale = ("泡雪のごほうび", Skills.Dawn),
            MoreFinales = [("目ざましソーダ", Skills.Revive)],
        },
        new("マツリ", "まつり", "提灯横丁の太鼓打ち", Red, Back, Blow, Helper, 1)
        {
            Look = "spiky black-hair jagged tan-skin happi gold-trim headband taiko drumstick brandishing bold",
            About = "太鼓の音で雲まで踊らせる。静かな場所では、心臓の音がいちばんうるさい。",
            Says = "足を止めたら置いてくよ！　どどん！",
            Strike = "どん",
            Art = ("かけ声いっぱい", Skills.Cheer),
            Finale = ("横丁総おどり", Skills.Anthem),
        },
        new("アイネ", "あいね", "藍染めの剣士", Blue, Center, Slash, Head, 3)
        {
            Look = "tall ponytail navy-hair swept soft-eyes hakama gold-trim dyed-cloth katana slashing",
            About = "剣をふるたび、空の青が一段深くなる。染めた布は、泣いている人にあげてしまう。",
            Says = "青は、悲しい色じゃないよ。深い色なんだ。",
            Voice = Voice.Quiet,
            Strike = "藍のひと振り",
            Art = ("二度染め", Skills.Temper),
            Finale = ("空より深く", Skills.Meteor),
            MoreFinales = [("藍、きわまる", Skills.Release), ("夜空まで染めて", Skills.Cataclysm)],
        },
        new("ササ", "ささ", "笹舟の船頭", Green, Center, Slash, NextGen, 1)
        {
            Look = "short blond-hair tan-skin sleepy-eyes happi straw-hat leaf-boat leaf-blade levelling cool",
            About = "葉っぱ一枚で海をわたる。荷物は歌だけ。沈んだ回数は、覚えていない。",
            Says = "乗ってく？　沈んだら、泳げばいいさ。",
            Voice = Voice.Plain,
            Strike = "葉切り",
            Art = ("追い風もらった", Skills.Hurry),
            Finale = ("笹舟、嵐をこえる", Skills.Storm),
        },
        new("クレヨ", "くれよ", "ひまわりの看板描き", Yellow, Front, Blow, NextGen, 1)
        {
            Look = "small curls brown-hair curly brown-skin overalls blue-trim beret sunflower paint-pot paint-roller brandishing beaming",
            About = "空いた壁を見ると、がまんができない。怒られたあと、もっと大きな壁をもらえる。",
            Says = "この辺、白すぎない？　ぬっていい？",
            Strike = "べた塗り",
            Art = ("はみだす勇気", Skills.Stand),
            Finale = ("壁いっぱいの太陽", Skills.Bulwark),
        },
        new("ウィスタ", "うぃすた", "藤だなの手品師", Purple, Center, Magic, Helper, 1)
        {
            Look = "tall flicked silver-hair swept soft-eyes coat pink-trim top-hat dove trick-wand waving winking",
            About = "花びらを鳩に、鳩を花びらに変える。鳩のほうは、少し迷惑している。",
            Says = "種もしかけも、ポケットいっぱいあります！",
            Voice = Voice.Polite,
            Strike = "花ふぶき",
            Art = ("消えたコイン", Skills.Flurry),
            Finale = ("拍手は三回", Skills.Barrage),
        },
        new("ヨナガ", "よなが", "夜行船の用心棒", Black, Front, Slash, Head, 2)
        {
            Look = "tall short silver-hair over-one-eye brown-skin sharp-eyes coat muffler knitting greatsword sentry cool",
            About = "長い夜をひとりで見張る。退屈しのぎに覚えた編みものが、いまでは船いちばんの腕前。",
            Says = "寝てていい。夜は長いし、わたしは強い。",
            Voice = Voice.Plain,
            Strike = "夜ぎり",
            Art = ("不寝番", Skills.WardOff(White)),
            Finale = ("夜明けまで通さない", Skills.Bulwark),
        },
        .. Later,
    ];
}
