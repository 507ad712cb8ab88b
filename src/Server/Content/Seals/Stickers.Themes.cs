using static Tarvo.Data.Enum.Share.SealEnum.KIND;
using static Tarvo.Data.Enum.Share.SealEnum.RARITY;

namespace Tarvo.Server.Content;

/// <summary>The themes of the album.</summary>
static partial class Stickers
{
    /// <summary>Volume 1: life on the islands.</summary>
    static Theme[] IslandThemes =>
        [
            new(
                "空のしごと",
                new("雲ぬいの天使", "くもぬいのてんし", Intellect, R, "ほどけた雲を、ちくちく縫う。", "sewn-cloud curls blond-hair robe"),
                new("風見鶏のお守り", "かざみどりのおまもり", Defense, R, "迷ったら、いい風のほうを向いてくれる。", "weathercock"),
                new(
                    "通り雨の悪魔",
                    "とおりあめのあくま",
                    Offense,
                    R,
                    "洗濯ものを見ると、がまんができない。",
                    "shower spiky navy-hair poncho"
                )
            ),
            new(
                "朝ごはん",
                new(
                    "目玉焼きの天使",
                    "めだまやきのてんし",
                    Special,
                    R,
                    "黄身をくずすのは、いつも最後。",
                    "fried-egg bob ginger-hair apron beaming"
                ),
                new("湯気のお守り", "ゆげのおまもり", Intellect, R, "起きたくない朝も、鼻だけは起きる。", "steam"),
                new("早食いの悪魔", "はやぐいのあくま", Offense, R, "おかわりの早さなら、世界一。", "bowls short brown-hair happi bold")
            ),
            new(
                "おてがみ",
                new(
                    "朝刊の天使",
                    "ちょうかんのてんし",
                    Intellect,
                    R,
                    "よい知らせだけを配りたい。",
                    "newspaper flicked aqua-hair coat postbag"
                ),
                new("切手のお守り", "きってのおまもり", Special, SR, "どんなに遠くても、なめれば届く。", "postage"),
                new(
                    "まちがい配達の悪魔",
                    "まちがいはいたつのあくま",
                    Defense,
                    R,
                    "となりの家の幸せまで、届けてしまう。",
                    "lost-letter tousled moss-hair coat postbag pensive"
                )
            ),
            new(
                "つくえの上",
                new(
                    "消しゴムの天使",
                    "けしごむのてんし",
                    Defense,
                    R,
                    "まちがいを、なかったことにしてくれる。",
                    "eraser bob white-hair tunic soft-eyes"
                ),
                new("文鎮のお守り", "ぶんちんのおまもり", Defense, SR, "どんな風の日も、動じない。", "paperweight"),
                new(
                    "インク壺の悪魔",
                    "いんくつぼのあくま",
                    Offense,
                    SR,
                    "大事なページほど、こぼしたくなる。",
                    "ink-pot long black-hair over-one-eye robe"
                )
            ),
            new(
                "おせんたく",
                new(
                    "せっけんの天使",
                    "せっけんのてんし",
                    Intellect,
                    R,
                    "うそも、あわといっしょに流してくれる。",
                    "soap ringlets pink-hair apron"
                ),
                new("洗濯ばさみのお守り", "せんたくばさみのおまもり", Defense, R, "大切なものを、はなさない。", "clothes-peg"),
                new(
                    "かたっぽ靴下の悪魔",
                    "かたっぽくつしたのあくま",
                    Special,
                    SR,
                    "もう片方の行き先を、知っている顔。",
                    "sock twin-tails violet-hair pyjamas winking"
                )
            ),
            new(
                "海べ",
                new(
                    "貝がらの天使",
                    "かいがらのてんし",
                    Intellect,
                    SR,
                    "耳にあてると、帰り道が聞こえる。",
                    "shell wavy aqua-hair gown soft-eyes"
                ),
                new("錨のお守り", "いかりのおまもり", Defense, R, "流されそうな日に、にぎるといい。", "anchor"),
                new(
                    "砂の城くずしの悪魔",
                    "すなのしろくずしのあくま",
                    Offense,
                    R,
                    "波のせいにして、逃げていく。",
                    "sandcastle spiky blond-hair tan-skin overalls bold"
                )
            ),
            new(
                "本だな",
                new("栞の天使", "しおりのてんし", Special, SR, "続きは、また明日。", "bookmark braids chestnut-hair frock spectacles"),
                new("ブックエンドのお守り", "ぶっくえんどのおまもり", Defense, R, "倒れそうな話を、支えている。", "bookend"),
                new(
                    "ねたばらしの悪魔",
                    "ねたばらしのあくま",
                    Offense,
                    SSR,
                    "犯人の名前を、寝言で言う。",
                    "spoiler flicked berry-hair coat monocle bold"
                )
            ),
            new(
                "おやすみ",
                new(
                    "子守歌の天使",
                    "こもりうたのてんし",
                    Intellect,
                    SSR,
                    "最後まで聞いた人は、まだいない。",
                    "lullaby long lilac-hair gown soft-eyes singing"
                ),
                new("まくらのお守り", "まくらのおまもり", Defense, R, "こわい夢は、裏返せばおもて。", "pillow"),
                new(
                    "夜ふけのおやつの悪魔",
                    "よふけのおやつのあくま",
                    Offense,
                    SR,
                    "「ひとつだけ」と言う声が、やさしい。",
                    "doughnut curls pink-hair pyjamas beaming"
                )
            ),
        ];

    /// <summary>Volume 2: woods, markets and roads.</summary>
    static Theme[] RoadThemes =>
        [
            new(
                "にわしごと",
                new(
                    "じょうろの天使",
                    "じょうろのてんし",
                    Intellect,
                    R,
                    "虹の作り方を、だれにでも教えてくれる。",
                    "watering-can braids lime-hair overalls"
                ),
                new("松ぼっくりのお守り", "まつぼっくりのおまもり", Defense, R, "転んでも、必ず立つ。", "pine-cone"),
                new("雑草の悪魔", "ざっそうのあくま", Offense, R, "ぬかれるたび、仲間を連れて帰ってくる。", "weeds stalks moss-hair tunic")
            ),
            new(
                "いちば",
                new(
                    "おつりの天使",
                    "おつりのてんし",
                    Special,
                    R,
                    "一枚多いときは、その日の運のおまけ。",
                    "coins knot brown-hair apron winking"
                ),
                new("てんびんのお守り", "てんびんのおまもり", Defense, SR, "うれしさと、さみしさが、つりあっている。", "scales"),
                new(
                    "売り切れの悪魔",
                    "うりきれのあくま",
                    Offense,
                    R,
                    "あと一歩のところで、最後のひとつを買う。",
                    "sold-out ponytail crimson-hair happi cool"
                )
            ),
            new(
                "おんがく",
                new(
                    "調律の天使",
                    "ちょうりつのてんし",
                    Intellect,
                    SR,
                    "けんかしたふたりの声も、合わせてくれる。",
                    "tuning-fork ringlets silver-hair coat pensive"
                ),
                new("鈴のお守り", "すずのおまもり", Special, R, "いいことが近づくと、鳴る。", "bell"),
                new(
                    "耳に残る歌の悪魔",
                    "みみにのこるうたのあくま",
                    Offense,
                    SR,
                    "さびのところだけを、ずっと歌う。",
                    "notes twin-tails aqua-hair frock singing bold"
                )
            ),
            new(
                "おりょうり",
                new(
                    "味見の天使",
                    "あじみのてんし",
                    Intellect,
                    R,
                    "味見だけで、おなかがいっぱい。",
                    "ladle short chestnut-hair whites beaming"
                ),
                new("木べらのお守り", "きべらのおまもり", Defense, R, "まぜているうちに、なやみもとける。", "spatula"),
                new(
                    "焦げつきの悪魔",
                    "こげつきのあくま",
                    Offense,
                    R,
                    "目を離した十秒を、見のがさない。",
                    "burnt-pan curls black-hair brown-skin apron"
                )
            ),
            new(
                "たびじ",
                new(
                    "道しるべの天使",
                    "みちしるべのてんし",
                    Special,
                    SR,
                    "右でも左でも、応援してくれる。",
                    "signpost ponytail moss-hair poncho waving"
                ),
                new("車輪のお守り", "しゃりんのおまもり", Defense, R, "止まると、さびしくて倒れる。", "wheel"),
                new(
                    "忘れものの悪魔",
                    "わすれもののあくま",
                    Offense,
                    R,
                    "玄関を出てから、肩をたたく。",
                    "satchel wispy silver-hair tunic pensive"
                )
            ),
            new(
                "おけいこ",
                new(
                    "そろばんの天使",
                    "そろばんのてんし",
                    Special,
                    R,
                    "願いましては、まで言って、照れる。",
                    "abacus bob black-hair hakama shy"
                ),
                new("上ばきのお守り", "うわばきのおまもり", Defense, R, "ろうかを走ると、きゅっとしかる。", "slipper"),
                new(
                    "しめきりの悪魔",
                    "しめきりのあくま",
                    Offense,
                    SSR,
                    "足音だけが、近づいてくる。",
                    "calendar long crimson-hair coat spectacles cool"
                )
            ),
            new(
                "あめふり",
                new(
                    "かさの天使",
                    "かさのてんし",
                    Intellect,
                    SSR,
                    "となりの人のぶんまで、大きくなる。",
                    "umbrella wavy navy-hair poncho soft-eyes"
                ),
                new("長ぐつのお守り", "ながぐつのおまもり", Defense, SR, "いちばん深い水たまりを、選んでくれる。", "boot"),
                new("水はねの悪魔", "みずはねのあくま", Offense, R, "白い服の日にだけ、現れる。", "splash flicked aqua-hair poncho beaming")
            ),
            new(
                "うわさばなし",
                new(
                    "聞き上手の天使",
                    "ききじょうずのてんし",
                    Intellect,
                    SR,
                    "うなずくだけで、悩みが半分になる。",
                    "ear-trumpet long brown-hair brown-skin robe soft-eyes"
                ),
                new("糸電話のお守り", "いとでんわのおまもり", Special, R, "切れても、気持ちはつながっている。", "tin-phone"),
                new(
                    "ひそひその悪魔",
                    "ひそひそのあくま",
                    Offense,
                    SR,
                    "ここだけの話を、島じゅうで。",
                    "whisper bob violet-hair kimono winking"
                )
            ),
        ];

    /// <summary>Volume 3: snow, time and stars.</summary>
    static Theme[] NightThemes =>
        [
            new(
                "ゆきのひ",
                new(
                    "雪うさぎの天使",
                    "ゆきうさぎのてんし",
                    Intellect,
                    R,
                    "とけたあとの水たまりも、うさぎの形。",
                    "snow-hare twin-tails white-hair coat muffler"
                ),
                new("手ぶくろのお守り", "てぶくろのおまもり", Defense, R, "片方なくしても、もう片方が待っている。", "mitten"),
                new(
                    "しもやけの悪魔",
                    "しもやけのあくま",
                    Offense,
                    R,
                    "あたたかい場所に来てから、かゆくする。",
                    "snowflake spiky silver-hair pale-skin coat muffler"
                )
            ),
            new(
                "ほしぞら",
                new(
                    "流れ星係の天使",
                    "ながれぼしがかりのてんし",
                    Special,
                    SSR,
                    "願いを三回言えるように、わざとゆっくり。",
                    "shooting-star star-shaped blond-hair coat waving"
                ),
                new("一番星のお守り", "いちばんぼしのおまもり", Intellect, SSR, "願いごとは、ひとつだけ覚えている。", "first-star"),
                new(
                    "くもり空の悪魔",
                    "くもりぞらのあくま",
                    Offense,
                    SR,
                    "星を独りじめして、うすく笑う。",
                    "overcast curls silver-hair robe cool"
                )
            ),
            new(
                "とけい",
                new(
                    "日時計の天使",
                    "ひどけいのてんし",
                    Intellect,
                    R,
                    "くもりの日は、休み時間。",
                    "sundial short ginger-hair tan-skin robe"
                ),
                new("歯車のお守り", "はぐるまのおまもり", Special, SR, "止まった時間を、そっと押す。", "cog"),
                new(
                    "寝すごしの悪魔",
                    "ねすごしのあくま",
                    Offense,
                    R,
                    "めざましを、やさしく止めてくれる。",
                    "alarm-clock tousled lilac-hair pyjamas dozing"
                )
            ),
            new(
                "かがみ",
                new(
                    "身だしなみの天使",
                    "みだしなみのてんし",
                    Intellect,
                    R,
                    "えりの後ろまで、見てくれる。",
                    "comb ringlets blond-hair frock"
                ),
                new("手鏡のお守り", "てかがみのおまもり", Defense, SR, "泣き顔は、映さない約束。", "hand-mirror"),
                new("寝ぐせの悪魔", "ねぐせのあくま", Offense, R, "大事な日ほど、はりきる。", "bed-hair tousled ginger-hair pyjamas")
            ),
            new(
                "おまつり",
                new(
                    "花火師の天使",
                    "はなびしのてんし",
                    Offense,
                    SR,
                    "失敗した花火のほうが、好き。",
                    "firework ponytail navy-hair happi bold"
                ),
                new("お面のお守り", "おめんのおまもり", Defense, R, "はずかしがりやに、勇気を貸す。", "mask"),
                new(
                    "型ぬきの悪魔",
                    "かたぬきのあくま",
                    Special,
                    R,
                    "あと少し、のところで、くしゃみをさせる。",
                    "candy-cutout knot pink-hair kimono"
                )
            ),
            new(
                "おくりもの",
                new(
                    "リボンの天使",
                    "りぼんのてんし",
                    Intellect,
                    SR,
                    "ほどく時間まで、贈りもののうち。",
                    "ribbon twin-tails pink-hair frock beaming"
                ),
                new("小箱のお守り", "こばこのおまもり", Special, R, "空っぽなのは、これから入るから。", "casket"),
                new(
                    "包み紙やぶりの悪魔",
                    "つつみがみやぶりのあくま",
                    Offense,
                    R,
                    "ていねいに開けるなんて、できない。",
                    "torn-wrap spiky mint-hair overalls bold"
                )
            ),
            new(
                "ゆうき",
                new(
                    "一歩めの天使",
                    "いっぽめのてんし",
                    Offense,
                    SSR,
                    "二歩めからは、ひとりで行けるよ。",
                    "footprint flicked chestnut-hair tunic striding"
                ),
                new("結び目のお守り", "むすびめのおまもり", Defense, SR, "かたく結んだ約束は、迷ったときの手すり。", "knot"),
                new("足ぶみの悪魔", "あしぶみのあくま", Defense, R, "でも、だって、が得意技。", "footprints bob navy-hair tunic shy")
            ),
            new(
                "おわりとはじまり",
                new(
                    "あとがきの天使",
                    "あとがきのてんし",
                    Intellect,
                    SSR,
                    "物語が終わったあとも、手をふっている。",
                    "last-page long silver-hair gown waving"
                ),
                new("余白のお守り", "よはくのおまもり", Special, UR, "なにもないから、なんでも貼れる。", "blank-page"),
                new(
                    "続きの悪魔",
                    "つづきのあくま",
                    Offense,
                    UR,
                    "いいところで、必ず「つづく」。",
                    "next-page wavy crimson-hair gown winking"
                )
            ),
        ];
}
