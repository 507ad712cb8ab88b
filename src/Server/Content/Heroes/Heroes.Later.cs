/*
 * Supplies the second half of the cast as plain data: twenty Hero records that All, in the same
 * static class, appends behind its own twenty. HeroContent then walks the joined list and makes
 * codes, stats, abilities and animations from each record, so an edit here changes game rows
 * without any other code being touched. The static usings let elements, roles, weapons and kins be
 * written as bare names, which works only while no name used here occurs in two of those enums.
 * What an art or finale does comes from Skills; here it only gets its name.
 */
using static Tarvo.Data.Enum.Shared.UnitEnum.CATEGORY;
using static Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using static Tarvo.Data.Enum.Shared.UnitEnum.KIND;
using static Tarvo.Data.Enum.Shared.UnitEnum.POSITION;

namespace Tarvo.Server.Content;

/// <summary>Heroes 21 to 40.</summary>
static partial class Heroes
{
    /// <summary>
    /// A property and not a static field, because the order in which static fields in different
    /// parts of a class are set is not fixed: a field could still be null when All spreads it. Here
    /// the list is built at the moment All asks for it. Each read builds new records, so other code
    /// should go through All. The order counts: ハクア comes after twenty others and becomes number
    /// 21, ヨミテ number 40. New heroes go behind the last one, since an insertion or removal would
    /// renumber those after it.
    /// </summary>
    static IReadOnlyList<Hero> Later =>
        [
            new("ハクア", "はくあ", "寝坊の朝つげ天使", White, Center, Illusion, Angel, 2)
            {
                // Not only for the painter: GaitsOf in HeroContent reads these words too, so a
                // change of look can change how a hero moves. ハクア has "little-wings" and gets the
                // gait "Fly" alone. キラロ is small and has wings as well, but wings are tested
                // first, so no "Hop" is added. ネコヤ, small and without wings, gets the plain walk
                // and "Hop". Words are parted by single spaces and hyphens hold one word together,
                // so "small" counts only when it stands by itself.
                Look =
                    "tousled blond-hair pale-skin sleepy-eyes pyjamas blue-trim halo cloud-bed little-wings alarm-clock sun-mirror dozing pensive",
                About = "世界に朝を知らせる係。この係が寝坊した日は、みんなも少し長く眠れる。",
                Says = "あと五分……。太陽にも、そう言っといて。",
                Voice = Voice.Quiet,
                Strike = "まぶしい手鏡",
                Art = ("二度寝のひかり", Skills.Doze),
                Finale = ("おはよう、世界", Skills.Storm),
            },
            new("ベリカ", "べりか", "いちご畑の槍使い", Red, Front, Stab, NextGen, 2)
            {
                Look = "braids blond-hair tan-skin frock strawberry-hat berry-basket berry-fork striding winking",
                About = "畑を荒らす影は一突き。つまみ食いだけは、見て見ぬふりをする。自分もするから。",
                Says = "味見していいのは、働いた人だけだよ！",
                Strike = "ひと粒づき",
                Art = ("畑はゆずらない", Skills.Counter),
                Finale = ("真っ赤な大収穫", Skills.Meteor),
                MoreFinales = [("畑のいばら姫", Skills.Thorns)],
            },
            new("シケル", "しける", "しめっぽい悪魔", Blue, Back, Illusion, Devil, 2)
            {
                Look =
                    "flicked navy-hair over-one-eye pale-skin sleepy-eyes poncho dark-trim horns rain-cloud devil-tail cracker-mirror at-ease pensive",
                About = "おせんべいをしけらせるのが仕事。さみしそうな人のとなりに、つい座ってしまう。",
                Says = "泣いてもいいぜ。どうせ、おれがしめらせる。",
                Strike = "しとしと",
                Art = ("つゆの長居", Skills.Weaken),
                Finale = ("土砂降りの味方", Skills.Spell),
            },
            new("ネコヤ", "ねこや", "ねこやなぎの昼寝番", Green, Back, Illusion, Amulet, 2)
            {
                Look = "small bob ginger-hair closed-eyes poncho cat-ears catkins cat-tail paw-mirror dozing",
                About = "日なたを見つける名人。起こすと機嫌が悪いが、おやつの袋の音では起きる。",
                Says = "ここ、あったかいよ。半分だけ、あげる。",
                Voice = Voice.Quiet,
                Strike = "ねこだまし",
                Art = ("ひだまりの毛布", Skills.Regen),
                Finale = ("春まで、おやすみ", Skills.Dawn),
                MoreFinales = [("起こすと、こわい", Skills.Glare)],
            },
            new("キラロ", "きらろ", "一番星の見習い天使", Yellow, Back, Illusion, Angel, 2)
            {
                Look = "small star-shaped blond-hair jagged tunic halo comet-tail little-wings star-mirror levelling beaming",
                About = "だれより早く光りたくて、まだ明るいうちから空にいる。気づいてもらえると、もっと光る。",
                Says = "ぼくが最初！　……だれか、見てた？",
                Strike = "ちかっ",
                Art = ("フライングの光", Skills.Spark),
                Finale = ("一番星、参上", Skills.Anthem),
            },
            new("コンペト", "こんぺと", "金平糖の星職人", Purple, Back, Illusion, Helper, 1)
            {
                Look = "curls mint-hair curly soft-eyes whites sugar-cap sugar-jar sugar-mirror at-ease",
                About = "砂糖で星を作る職人。本物とまちがえて夜空に貼った一粒が、いまも光っている。",
                Says = "角は二十四本。数えながら、なめてね。",
                Strike = "こつん",
                Art = ("あまい一粒", Skills.Remedy),
                Finale = ("星くずのびんづめ", Skills.Dawn),
            },
            new("トンカ", "とんか", "夜空の修理屋", Black, Back, Blow, Helper, 1)
            {
                Look = "stout short ginger-hair jagged tan-skin overalls gold-trim goggles ladder claw-hammer striding cool",
                About = "はしご一本で、どこの夜でも直しにいく。お代は、直した星の名前をつける権利。",
                Says = "この星、ねじがゆるんでら。すぐ直すよ。",
                Voice = Voice.Plain,
                Strike = "とんかん",
                Art = ("応急てあて", Skills.Nurse),
                Finale = ("夜空まるごと点検", Skills.Dawn),
                MoreFinales = [("たたけば直る", Skills.Revive)],
            },
            new("コナユ", "こなゆ", "粉雪の魔女", White, Center, Magic, Head, 2)
            {
                Look = "braids aqua-hair straight pale-skin sleepy-eyes robe blue-trim witch-hat snowflake sentry",
                About = "雪の結晶をひとつずつ折って作る。同じ形ができると、最初からやり直す。",
                Says = "つめたい？　ふふ。それは、起きてる証拠。",
                Voice = Voice.Quiet,
                Strike = "六角のつぶて",
                Art = ("静かな吹雪", Skills.Frost),
                Finale = ("世界をふちどる雪", Skills.Storm),
            },
            new("ベニオ", "べにお", "赤えんぴつの剣士", Red, Center, Slash, Head, 3)
            {
                Look = "tall short black-hair parted sharp-eyes coat gold-trim spectacles cape flower-mark red-pencil correcting pensive",
                About = "まちがいを見つけると直さずにいられない。花まるをつけるときだけ、少し笑う。",
                Says = "やり直しだ。……いや、今のは、よかった。",
                Voice = Voice.Plain,
                Strike = "訂正線",
                Art = ("赤入れ三か所", Skills.Flurry),
                Finale = ("特大の花まる", Skills.Barrage),
                MoreFinales = [("ひとつも見のがさない", Skills.Discern)],
            },
            new("アマネ", "あまね", "雨やどりの天使", Blue, Front, Stab, Angel, 3)
            {
                Look = "tall long aqua-hair swept soft-eyes robe gold-trim halo sheltering-wing frog furled-umbrella sheltering",
                About = "知らない人にも、そっと翼をさしかける。自分の肩がぬれていることには気づかない。",
                Says = "やむまで、ここにいましょう。急がないなら。",
                Voice = Voice.Polite,
                Strike = "しずくの穂先",
                Art = ("翼のひさし", Skills.Wall),
                Finale = ("雨あがりまで", Skills.Bulwark),
                MoreFinales = [("虹の守り手", Skills.Guardian)],
            },
            new("セロリオ", "せろりお", "野菜びいきの悪魔", Green, Center, Magic, Devil, 2)
            {
                Look = "stalks lime-hair jagged sharp-eyes coat dark-trim horns devil-tail bat-wings broccoli carrot showing cool",
                About = "好ききらいのある子の夢に出る。夢のなかで食べた野菜は、なぜかおいしい。",
                Says = "残すのか？　本当に？　……ひとくちだけでも？",
                Strike = "ぴりっと葉っぱ",
                Art = ("にがい青汁", Skills.Poison),
                Finale = ("緑黄色の悪夢", Skills.Spell),
            },
            new("ハニカ", "はにか", "みつろうの谷の蜜番", Yellow, Front, Stab, Head, 3)
            {
                Look = "bob brown-hair straight soft-eyes armour gold-trim feelers bee-wings bee honeycomb-shield honey-lance hiding shy",
                About = "蜂たちの信頼あつい番人。人と話すのは苦手で、ほめられると槍のかげにかくれる。",
                Says = "……蜜、いる？　べつに、多く採れただけ。",
                Voice = Voice.Quiet,
                Strike = "ひと刺し",
                Art = ("はにかみの構え", Skills.Guard),
                Finale = ("女王蜂の許し", Skills.Bulwark),
                MoreFinales = [("巣の守り手", Skills.Guardian)],
            },
            new("シオリ", "しおり", "栞の森の副長", Purple, Front, Slash, Amulet, 2)
            {
                Look = "tall braids violet-hair sharp-eyes armour plumed-helm book-shield bookmark-blade at-ease",
                About = "読みかけの本を守る騎士団の二番手。隊長は、三年前から物語の続きを読みに行っている。",
                Says = "ここまで読みました。続きは、守りきってから。",
                Voice = Voice.Polite,
                Strike = "ページ切り",
                Art = ("はさんで守る", Skills.Shelter),
                Finale = ("続きは渡さない", Skills.Meteor),
                MoreFinales = [("しおりの砦", Skills.Bastion)],
            },
            new("ランタナ", "らんたな", "かぼちゃ灯の魔剣士", Black, Center, Slash, Devil, 3)
            {
                Look =
                    "twin-tails violet-hair jagged brown-skin sharp-eyes frock gold-trim pumpkin-hat ragged-cape turnip-lamp flame-blade spooking winking",
                About = "おどかすのは年に一度と決めている。残りの日は、来年のおどかし方を考えている。",
                Says = "お菓子か、いたずらか。両方でもいいのよ？",
                Strike = "灯りきり",
                Art = ("くりぬき剣舞", Skills.Blaze),
                Finale = ("かぼちゃ灯の大行列", Skills.Storm),
                MoreFinales = [("年に一度の大おどかし", Skills.Cataclysm)],
            },
            new("ウタカ", "うたか", "白紙の歌い手", White, Back, Magic, Angel, 3)
            {
                Look = "tall wavy pink-hair parted tan-skin soft-eyes gown gold-trim laurel halo paper-wings notes lyre-staff singing",
                About = "歌うたび、紙の島に新しい朝が刷り上がる。自分の名前だけは、まだ歌にしていない。",
                Says = "聞こえる？　まだ、だれも歌っていない歌。",
                Voice = Voice.Quiet,
                Strike = "ひと息の音",
                Art = ("まっさらな調べ", Skills.Cleanse),
                Finale = ("名前のない朝の歌", Skills.Anthem),
                MoreFinales = [("もう一度、朝", Skills.Miracle)],
            },
            new("トウガ", "とうが", "とうがらしの料理長", Red, Back, Magic, Amulet, 2)
            {
                Look = "stout short brown-hair jagged sharp-eyes whites cat-ears toque great-chili frying-pan brandishing bold",
                About = "辛さで人を元気にする猫耳の料理長。猫舌なので、味見は弟子の仕事。",
                Says = "涙が出たら完成だ！　さあ、おかわり！",
                Voice = Voice.Plain,
                Strike = "ひとふり",
                Art = ("火を噴くまかない", Skills.Feast),
                Finale = ("大鍋、噴火", Skills.Spell),
            },
            new("ソラマ", "そらま", "青空の配達天使", Blue, Center, Stab, Angel, 1)
            {
                Look = "short blond-hair tunic flying-cap halo wings sun-balloon parcel weather-vane soaring",
                About = "晴れを届ける新人天使。道に迷った日は、知らない町が急に晴れる。",
                Says = "お届けものです！　えっと、お天気です！",
                Voice = Voice.Polite,
                Strike = "雲つき",
                Art = ("ひとっ飛び", Skills.Hurry),
                Finale = ("本日、快晴", Skills.Storm),
            },
            new("ミツバ", "みつば", "四つ葉の薬売り", Green, Back, Illusion, Helper, 3)
            {
                Look = "flicked moss-hair swept soft-eyes kimono gold-trim clover-sprig cape medicine-chest clover-mirror peddling winking",
                About = "苦い薬ほど甘い声で売る商売上手。本当に困っている人からは、お代をとらない。",
                Says = "四枚目の葉っぱは、おまけです。効きますよ。",
                Voice = Voice.Polite,
                Strike = "若葉つぶて",
                Art = ("ひとさじの奇跡", Skills.Regen),
                Finale = ("みどりの夜明け", Skills.Dawn),
                MoreFinales = [("四枚目の葉", Skills.Revive)],
            },
            new("ピヨル", "ぴよる", "ひよこ騎士団の末っ子", Yellow, Center, Stab, NextGen, 1)
            {
                Look = "small short blond-hair curly armour red-trim eggshell eggshell-hem chick tilting-lance levelling bold",
                About = "いちばん小さく、いちばん前に出たがる。転んだ数なら、団長にも負けない。",
                Says = "とつげきー！　……あれ、みんなは？",
                Strike = "ちょん突き",
                Art = ("全速とつげき", Skills.Charge),
                Finale = ("ひよこ騎士団、全員集合", Skills.Storm),
            },
            new("ヨミテ", "よみて", "きつね火の読み手", Purple, Back, Magic, NextGen, 3)
            {
                Look = "small bob white-hair straight hakama gold-trim wide-fox-ears fox-tail fox-cub storybook bell-staff reading beaming",
                About = "姉のツヅリが書いた物語を、声に出して本当にする。悲しい結末は、勝手に変える。",
                Says = "めでたし、めでたし。……ってことにしとこ？",
                Strike = "読み聞かせ",
                Art = ("やさしい書きかえ", Skills.Cleanse),
                Finale = ("めでたし、めでたし", Skills.Anthem),
                MoreFinales = [("まだ終わらないよ", Skills.Promise)],
            },
        ];
}
