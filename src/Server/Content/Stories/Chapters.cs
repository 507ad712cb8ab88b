namespace Tarvo.Server.Content;

/// <summary>
/// The main story, chapter by chapter. Each quest opens the next. The fifth and the last have a boss, or something close to one. Short
/// stories between the quests are in <see cref="Tales"/>.
/// </summary>
static class Chapters
{
    /// <param name="Friends">Heroes who join after the quests 3, 6 and 10, by number.</param>
    /// <param name="Inks">The colours of ink that its quests drop.</param>
    public sealed record Chapter(string Title, string Land, int[] Friends, UnitEnum.ELEMENT[] Inks, Quest[] Quests)
    {
        /// <summary>A last quest without a fight, which is won by reading its story.</summary>
        public Quest? Reading { get; init; }

        /// <summary>
        /// How many levels the bosses of the fifth and the tenth quest are ahead of the other quests. Growing for them spreads the story
        /// over two to three weeks. Teams grow more slowly towards the end, where a few levels too many mean a week's wait: run
        /// tools/Progress with several seeds and ways of playing after each change. A new chapter needs a line in BalanceTests, too.
        /// </summary>
        public required (int Fifth, int Tenth) Leads { get; init; }

        /// <summary>The number of the title for players who have completed the chapter.</summary>
        public required int Honour { get; init; }

        /// <summary>A list beside the road, and its four quests: each is at the place of a quest of the chapter, counted from 1.</summary>
        public required (string Name, (string Title, string About, int At)[] Quests) Errands { get; init; }

        /// <summary>A further rule for the errand for small friends, which the heroes of every beginner can meet.</summary>
        public QuestRuleMaster? Terms { get; init; }

        /// <summary>The chapter of another story that a signpost leads to.</summary>
        public required (string Story, int Chapter) Way { get; init; }
    }

    /// <param name="Waves">In the format of <see cref="QuestRows.Quest"/>.</param>
    /// <param name="Look">How its place differs from the chapter's land, in the words of <see cref="Art.Land"/>.</param>
    public sealed record Quest(string Title, string About, string Waves, string Look = "");

    public static readonly IReadOnlyList<Chapter> All =
    [
        new(
            "白紙の海",
            "shore",
            [7, 17, 8],
            [UnitEnum.ELEMENT.Red, UnitEnum.ELEMENT.Blue, UnitEnum.ELEMENT.Green],
            [
                new("はじまりの桟橋", "こぼれたインクが桟橋をふさいでいる。まずは腕だめし。", "12 12 / 1 12", "dawn pier boat"),
                new("灯台への坂道", "灯台が三回またたいた。あれは「たすけて」の合図。", "12 1 / 12 12", "cape lighthouse"),
                new("波打ちぎわの星", "星のかけらを、カニがはさんで返してくれない。", "7 12 / 7 1", "stars starfall"),
                new("手紙の浮かぶ入り江", "読まれなかった手紙が、夜になると燃えだす。", "11 1 / 11 11", "dusk cove letters"),
                new("砂の城の守り手", "作った人が帰ってこない。城は、まだ待っている。", "12 7 / 14", "sandcastle"),
                new("クラゲの長い雨", "泣いているのは空か、クラゲか。両方らしい。", "9 9 / 9 12", "grey rain jellyfish puddles"),
                new("沈んだ印刷所", "海の底で、だれも読まない新聞が刷られている。", "3 3 / 2 3", "seabed press pages"),
                new("笹舟の競走", "勝ったら近道、負けても近道。船頭ササの提案。", "1 9 1 / 7 7", "sea leafboats bunting"),
                new("嵐のまんなか", "風の目は静か。静かすぎて、かえってこわい。", "9 1 9 / 14 11", "sea storm whirl lightning"),
                new("波のみ竜ザブン", "星をなめる音がする。そろそろ、口から出してもらおう。", "9 7 9 / 4", "sea night breaker starfall"),
            ]
        )
        {
            Reading = new(
                "灯台の夜ふかし",
                "海は明るい。なのに、ふたりは眠らない。次の島の話が、はじまったから。",
                "",
                "cape night lighthouse"
            ),
            Leads = (0, 0),
            Honour = 2,
            Errands = (
                "浜のおてつだい",
                [
                    ("流れついた空きびん", "ふたを開けると、遠い海の音がする。", 4),
                    ("桟橋のペンキぬり", "ぬりたての板に、もう足あとがある。", 1),
                    ("ちびっこ砂の城大会", "審査員はカニ。点は、からい。", 5),
                    ("大潮の宝さがし", "週末だけ、海がポケットを裏返す。", 3),
                ]
            ),
            Way = (SideStories.Memories, 1),
        },
        new(
            "栞の森",
            "woods",
            [27, 14, 33],
            [UnitEnum.ELEMENT.Green, UnitEnum.ELEMENT.Purple, UnitEnum.ELEMENT.Black],
            [
                new("森のとびら", "「ここから入る」と書いた栞が、木にはさまっている。", "5 12 / 17", "gate"),
                new("こだまの一本道", "名前を呼ぶと、ちがう名前が返ってくる。", "8 1 / 8 17", "road signpost"),
                new("読みかけの広場", "みんな途中で本を閉じて、どこかへ行ってしまった。", "3 15 / 3 3 15", "books pages"),
                new("きのこのかさ売り", "雨は降っていないのに、買うまで通してくれない。", "17 17 / 5 17 5", "umbrellas"),
                new("ふくろうの試験", "第一問。ふくろうは、なぜ夜に眠らないのか。", "8 20 / 8 8", "night blackboard fireflies"),
                new("うそ泣きの花畑", "なぐさめるほど咲く。急いでいるときは、通らないこと。", "10 10 / 10 22 10", "dawn flowers puddles"),
                new("がぶり書庫", "開けていい箱は、ひとつだけ。ヒント、ぜんぶちがう。", "6 3 / 12 6", "library chests"),
                new("騎士団の忘れもの", "栞の騎士団が守っていた一冊。最後のページがない。", "15 8 15 / 14 15", "tent banners"),
                new("めくれない夜", "次のページが、かたくて開かない。だれかが押さえている。", "13 20 13 / 24 24", "night tome"),
                new("栞ぬき竜パラリ", "読みかけの星を、返してもらおう。どこまで読んだっけ。", "17 20 17 / 16", "dusk tome bookmarks pages"),
            ]
        )
        {
            Leads = (0, 10),
            Honour = 3,
            Errands = (
                "森のおてつだい",
                [
                    ("落ち葉のページそろえ", "一ページ足りない。風が、読んでいる。", 3),
                    ("迷子のしおり", "どの本にはさまっていたか、本人も知らない。", 10),
                    ("ちびっこ木のぼり大会", "いちばん上の枝に、いちばん続きの気になる本。", 8),
                    ("きのこ市の荷はこび", "荷物のほうが、歩きたがる。", 4),
                ]
            ),
            Terms = new()
            {
                Code = "rule_toneri",
                Kind = QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE,
                KindCode = Codes.Unit(3),
                KindAmount = 1,
                Description = "メインパーティにトネリが必要です",
            },
            Way = (SideStories.Memories, 2),
        },
        new(
            "みつろうの谷",
            "valley",
            [11, 22, 28],
            [UnitEnum.ELEMENT.Yellow, UnitEnum.ELEMENT.Red, UnitEnum.ELEMENT.Purple],
            [
                new("蜂の道あんない", "ぶんぶん、は右。ぶーん、は左。ぶ、は危険。", "25 10 / 25 22", "signpost bees"),
                new("甘いにおいの坂", "一歩進むたび、おなかが鳴る。敵にも聞こえる。", "22 24 / 10 22 10", "honeypot road"),
                new("とけない蝋人形", "お日さまの下でも、にこりともしない。", "14 25 / 14 18", "day waxdoll"),
                new(
                    "ろうそく職人の家",
                    "灯りがひとつずつ消えていく。犯人は、羽のあるだれか。",
                    "25 25 / 25 11 25",
                    "room dusk candelabra candles"
                ),
                new("おつりの関所", "通行料は星ひとつ。おつりは、永遠に出ない。", "18 18 / 18 14 18", "tollgate coins"),
                new("蜜番の見張り台", "ハニカが槍のかげから、だまって地図をくれた。", "24 31 / 22 29 22", "dawn watchtower bees"),
                new("毒見の宴", "ごちそうが並んでいる。だれも手をつけない。", "29 5 29 / 29 33", "feast bunting"),
                new("影の行列", "自分の影をなくした人たちが、順番を待っている。", "15 19 15 / 15 15 19", "dusk shadows"),
                new("像の建つ丘", "広場の像は、どれも同じ顔。そして、どれも笑っていない。", "14 2 / 14 14 2", "grey statues"),
                new(
                    "大番頭ロウザン",
                    "固めた星は、もう光らない。とかしに行こう、あたたかい手で。",
                    "25 18 25 / 26",
                    "night candelabra candles stars"
                ),
            ]
        )
        {
            Leads = (0, 15),
            Honour = 4,
            Errands = (
                "谷のおてつだい",
                [
                    ("ろうそくの芯きり", "切りすぎると、灯りがすねる。", 4),
                    ("はちみつの味見番", "味見は三回まで。だれも数えていない。", 2),
                    ("ちびっこ火の用心", "拍子木の音で、こうもりまで整列する。", 3),
                    ("ろうそく市の用心棒", "値切るお客より、灯りを食べるお客に注意。", 10),
                ]
            ),
            Terms = new()
            {
                Code = "rule_no_fire",
                Kind = QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_BELOW,
                KindValue = (int)UnitEnum.ELEMENT.Red,
                Description = "赤属性のユニットは参加できません",
            },
            Way = (SideStories.SecondPart, 1),
        },
        new(
            "ひつじ雲の雪原",
            "snow snowlight",
            [21, 31, 9],
            [UnitEnum.ELEMENT.White, UnitEnum.ELEMENT.Blue, UnitEnum.ELEMENT.Black],
            [
                new("雲の毛がり", "雪だと思ったら、ひつじ雲の毛だった。くしゃみが出る。", "21 21 / 21 9 21", "flock snowfall"),
                new("足あとの行き先", "足あとが途中で空へのぼっている。", "13 21 / 15 3 15", "footprints"),
                new("凍った郵便受け", "去年の年賀状が、まだ「おめでとう」と言っている。", "3 35 / 35 21 35", "postbox snowfall"),
                new("なまけものの雪だるま", "手伝ってくれるそうだ。春になったら。", "14 36 / 31 14", "snowman"),
                new("どろぼう金庫の足音", "島じゅうの鍵が消えた。雪の上に、重たい足あと。", "6 18 6 / 30", "safe keys"),
                new("氷の図書室", "ページがつめたくて、だれも最後まで読めない。", "20 23 20 / 23 20 23", "library ice tome snowfall"),
                new("ゆめみクラゲの谷", "ここで寝ると、昨日の続きからやり直せる。少しだけなら。", "33 33 / 33 21 33", "jellyfish"),
                new("ぼやきの峠", "峠の花がぼやく。「登るんだ？　へえ。この寒いのに」。", "34 37 / 34 34 37", "peaks flowers signpost"),
                new("いびきの聞こえる山", "静かに。とても大きなものが、寝ている。", "37 35 37 / 31 36 31", "peaks sleeper"),
                new(
                    "なだれ竜ドドウ",
                    "起こしてしまった。あやまるのは、星を返してもらってから。",
                    "21 37 21 / 28",
                    "storm peaks snowfall stars"
                ),
            ]
        )
        {
            Leads = (9, 13),
            Honour = 5,
            Errands = (
                "雪のおてつだい",
                [
                    ("屋根の雪おろし", "おろしたそばから、「めえ」と降ってくる。", 3),
                    ("ひつじの数え直し", "数える人が、いつも先に眠ってしまう。", 1),
                    ("ちびっこ雪合戦", "雪だるまが、弾にまざっている。", 4),
                    ("雪あかりの見回り", "足あとがひとつ多い夜は、もう一周。", 2),
                ]
            ),
            Terms = new()
            {
                Code = "rule_helper",
                Kind = QuestEnum.RULE_KIND.UNIT_CATEGORY_ABOVE,
                KindValue = (int)UnitEnum.CATEGORY.Helper,
                KindAmount = 1,
                Description = "お助けのユニットが1人以上必要です",
            },
            Way = (SideStories.Outing, 1),
        },
        new(
            "星のはがれた夜",
            "edge",
            [20, 24, 12],
            [UnitEnum.ELEMENT.Black, UnitEnum.ELEMENT.White, UnitEnum.ELEMENT.Yellow],
            [
                new("夜のへり", "空に、はがしたあとの白い四角が残っている。", "13 35 / 15 13 35", "peeled starfall"),
                new(
                    "消えた星座の町",
                    "星座をなくした町では、みんな方角を言い争っている。",
                    "36 23 / 29 36 23",
                    "town starless signpost peeled"
                ),
                new("まちがいさがしの橋", "向こう岸の自分が、少しだけ笑っている。", "15 15 / 34 15 34", "bridge"),
                new(
                    "夜ふけの返却口",
                    "借りた星は、期日までに返しましょう。期日は、昨日。",
                    "20 37 20 / 20 20",
                    "town starless postbox books"
                ),
                new("夜の館長ホウロ", "延滞料は、思い出ひとつ。払うわけには、いかない。", "20 13 20 / 32", "library starless clock stars"),
                new(
                    "のりのきかない場所",
                    "貼っても貼っても、星が落ちる。だれかが、はがしている。",
                    "24 36 24 / 24 35 24",
                    "ladder stars peeled"
                ),
                new(
                    "ひとりぼっちの遊園地",
                    "乗りものはぜんぶ動いている。乗っているのは、影だけ。",
                    "6 18 6 / 33 36 33",
                    "wheel tent shadows"
                ),
                new("なにもない道", "なにもない。なにもないのに、さびしさだけがある。", "35 35 35 / 35 23 35", "nowhere road"),
                new("空白のおしろ", "門も壁も、まっしろ。招待状の宛名だけが、きみの名前。", "14 37 14 / 34 35 34 / 14 14", "castle peeled"),
                new("空白の王ヨハク", "星のなかった夜に、たったひとりで立っていた王さま。", "35 34 35 / 27", "nowhere throne peeled"),
            ]
        )
        {
            Leads = (9, 15),
            Honour = 6,
            Errands = (
                "夜のおてつだい",
                [
                    ("星くずのはき掃除", "はいても、はいても、きらきらする。", 6),
                    ("夜のはしっこ留め", "夜の角は四つ。画びょうは、三つ。", 3),
                    ("ちびっこ夜ふかし隊", "隊長が、いちばん先に寝た。", 2),
                    ("流れ星ひろい", "願いごとが、まだくっついている。", 1),
                ]
            ),
            Terms = new()
            {
                Code = "rule_one_light",
                Kind = QuestEnum.RULE_KIND.UNIT_KIND_EQUAL,
                KindValue = (int)UnitEnum.KIND.Magic,
                KindAmount = 1,
                Description = "魔術のユニットはちょうど1人です",
            },
            Way = (SideStories.SecondPart, 2),
        },
    ];

    /// <summary>Quests that open the rest of the world, one part after the other.</summary>
    public static readonly string OpensWork = QuestCode(1, 2);
    public static readonly string OpensFairs = QuestCode(1, 3);
    public static readonly string OpensTowers = QuestCode(1, 4);

    /// <summary>Opens the all-out battles. Damage challenges and tournaments can't show a lock, so they are open from the start.</summary>
    public static readonly string OpensContests = QuestCode(1, 5);

    public static string GroupCode(int chapter) => $"chapter_{chapter:D4}";

    public static string HardGroupCode(int chapter) => $"hard_{chapter:D4}";

    /// <summary>The level of a quest's enemies.</summary>
    public static double StrengthOf(int chapter, int quest) =>
        LevelOf(chapter, quest)
        + quest switch
        {
            5 => All[chapter - 1].Leads.Fifth,
            10 => All[chapter - 1].Leads.Tenth,
            _ => 0,
        };

    /// <summary>Null for a group of another kind.</summary>
    public static Chapter? ChapterOf(string group) =>
        All.Where((_, index) => group == GroupCode(index + 1) || group == HardGroupCode(index + 1)).FirstOrDefault();

    public static string QuestCode(int chapter, int quest) => $"quest_{chapter:D2}_{quest:D4}";

    public static string LastQuest(int chapter) =>
        QuestCode(chapter, All[chapter - 1].Quests.Length + (All[chapter - 1].Reading is null ? 0 : 1));

    /// <summary>Each chapter covers twelve levels.</summary>
    public static double LevelOf(int chapter, int quest) => 1 + 12 * (chapter - 1) + 1.2 * (quest - 1);
}
