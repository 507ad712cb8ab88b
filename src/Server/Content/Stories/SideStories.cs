using Kind = Tarvo.Data.Enum.Shared.QuestEnum.CATEGORY;

namespace Tarvo.Server.Content;

/// <summary>Stories with maps of their own: the second part of the main one, memories of friends, and an outing for a few days.</summary>
static class SideStories
{
    public const string SecondPart = "second";
    public const string Memories = "memories";
    public const string Outing = "outing";

    /// <param name="Counts">The format of its chapters' numbers; {0} is the number.</param>
    /// <param name="Days">Null for always.</param>
    public sealed record Story(
        string Name,
        Kind Kind,
        string Title,
        string About,
        string Counts,
        string ReleasedBy,
        Days? Days,
        params Chapter[] Chapters
    )
    {
        /// <summary>Whether its secret places can be visited only once.</summary>
        public bool HasSecretsOnce { get; init; }
    }

    /// <param name="Level">The level of its first quest. Each further quest is two levels higher.</param>
    /// <param name="Hero">The number of the hero whose chapter it is. Its quests drop that hero's keepsakes.</param>
    public sealed record Chapter(string Title, string Land, double Level, int Hero, params Chapters.Quest[] Quests)
    {
        /// <summary>
        /// The quest of the main story, counted from 0, whose seal its first quest drops as well. The others drop those of the following
        /// quests. A new chapter continues after all existing ones, whose seals must stay.
        /// </summary>
        public required int SealsFrom { get; init; }

        /// <summary>A place to which the second quest clears the way, with nothing to do there; empty for none.</summary>
        public string Landmark { get; init; } = "";
    }

    public static readonly IReadOnlyList<Story> All =
    [
        new(
            SecondPart,
            Kind.SecondaryMain,
            "第2部 うらがわの空",
            "星を貼った空には、うらがわがあった。",
            "第{0}章",
            Chapters.QuestCode(2, 10),
            null,
            new(
                "のりしろの浜",
                "shore dawn curl",
                26,
                27,
                new("めくれた水平線", "空のはしが、少しだけめくれている。指が入るくらい。", "9 1 / 9 21 9", "stars"),
                new("さかさまの灯台", "灯りが、海の底を照らしている。", "23 7 / 31 23", "night upended"),
                new("べたつく砂浜", "一歩ごとに、足あとのほうがついてくる。", "24 24 / 24 36 24", "glue footprints"),
                new("鏡文字の手紙", "うらがわでは、「ただいま」が「まいだた」になる。", "3 23 3 / 35 3", "letters postbox"),
                new("貼りわすれの入り江", "だれにも貼られなかったシールが、ここへ流れつく。", "37 15 37 / 14 19", "cove stickers"),
                new("うらがわのザブン", "そっくりだけれど、左ききだ。", "21 31 21 / 4", "sea ember breaker")
            )
            {
                SealsFrom = 0,
                Landmark = "うらがわの浅瀬",
            },
            new(
                "下書きの都",
                "town pencil",
                40,
                29,
                new("えんぴつの大通り", "この町の家は、まだ線しかない。", "2 3 / 2 2", "pencils road"),
                new("消しあとの広場", "何かが描いてあった。みんな、それを覚えている。", "15 2 15 / 15 15", "eraser"),
                new("色を待つ人たち", "「わたしは、たぶん青だと思うんです」。", "37 36 / 35 36 37", "shadows inkwell"),
                new("定規の橋", "まっすぐすぎて、曲がり角を知らない。", "14 18 / 14 14 18", "ruler"),
                new("ボツの塔", "丸められた紙の中から、小さな声がする。", "34 33 34 / 20 33", "wastepaper spire"),
                new("清書の前の晩", "ペンを入れたら、もう直せない。それでも、描く。", "35 34 35 / 27", "room night inkwell pages")
            )
            {
                SealsFrom = 6,
            }
        )
        {
            HasSecretsOnce = true,
        },
        new(
            Memories,
            Kind.Recollection,
            "回想",
            "仲間たちの、出会う前の物語。",
            "その{0}",
            "",
            null,
            new(
                "ナギと消えない灯り",
                "cape dusk",
                8,
                2,
                new("はじめての夜番", "先代は、マッチを一本だけ置いていった。", "1 12 / 1 1", "night lighthouse constellations"),
                new("風の通せんぼ", "らせん階段を、風がおりてくる。", "9 1 / 9 9", "tower storm pages"),
                new("油のない晩", "燃やせるものは、日記しかなかった。", "11 3 / 11 11 3", "tower starless books"),
                new("帰ってきた小舟", "「見えてたよ」。そのひと言で、朝になった。", "7 9 7 / 14", "shore dawn boat lighthouse")
            )
            {
                SealsFrom = 12,
            },
            new(
                "ミモザの初売り",
                "market dusk",
                18,
                4,
                new("空っぽの屋台", "売るものがないので、元気を売ることにした。", "25 12 / 25 25", "day barestall"),
                new("はじめてのおつり", "多すぎた。お客さんは、走って返しにきた。", "18 6 / 18 18", "coins"),
                new("雨の夜市", "だれも来ない。提灯だけが、並んでくれた。", "9 17 9 / 25 11 25", "storm rain lanterns puddles"),
                new("看板娘の看板", "金庫に気に入られたら、一人前。", "6 18 6 / 30", "safe lanterns")
            )
            {
                SealsFrom = 16,
            }
        ),
        new(
            Outing,
            Kind.CampaignMap,
            "ひつじ雲の遠足",
            "おやつは、星三つまで。",
            "遠足 {0}日目",
            Chapters.OpensFairs,
            new Days(7, 10),
            new Chapter(
                "雲の上でおべんとう",
                "clouds",
                10,
                21,
                new("集合は五分前", "ハクアは、五分あとに来た。", "21 12 / 21 21", "dawn clock"),
                new("ふわふわの登り道", "ふむたびに、雲が「めえ」と鳴く。", "9 21 / 13 21 13", "flock road"),
                new("おかずの交換", "からあげひとつに、星ふたつ。高い。", "6 17 / 17 6 17", "picnic rainbow"),
                new("帰るまでが遠足", "帰り道で、雪だるまが仲間になりたそうに立っている。", "21 35 21 / 14", "dusk snowman")
            )
            {
                SealsFrom = 20,
                Landmark = "ひつじの昼寝場",
            }
        ),
    ];

    public static string CategoryOf(string story) => "category_" + story;

    public static string GroupOf(string story, int chapter) => $"{story}_{chapter:D4}";

    /// <summary>The quest under a chapter's cloud.</summary>
    public static string SecretOf(string group) => $"quest_{group}_ex";

    /// <summary>Null for a group of another kind.</summary>
    public static Chapter? ChapterOf(string group) =>
        All.SelectMany(story => story.Chapters.Where((_, index) => GroupOf(story.Name, index + 1) == group)).FirstOrDefault();
}
