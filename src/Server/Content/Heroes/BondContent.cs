/*
 * Builds the table rows for bonds between the player and the heroes. Fill first adds the level
 * rows and their costs, which all heroes share, then one group of gifts for each role, then the
 * quest category, and last a bond, its dialogue and a quest for each hero. The rows refer to each
 * other only by code strings, so a bond finds its gifts through GiftsOf and its quest group
 * through the name made in AddBond. Costs go through HeroContent.Priced, which drops items whose
 * amount isn't positive.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;

namespace Tarvo.Server.Content;

/// <summary>Bond levels: their costs, lines and rewards.</summary>
sealed class BondContent : IContent
{
    /// <summary>
    /// Dialogue reads the line arrays at level - 1, so each array needs at least this many entries.
    /// With 11 here and ten lines, level 11 would read index 10 and throw.
    /// </summary>
    public const int MaxLevel = 10;

    /// <summary>The level until the player has won the hero's own quest.</summary>
    public const int Closed = -1;

    /// <summary>The step from this level to the next also costs gems.</summary>
    public const int GemLevel = 8;
    public const int Gems = 30;
    const string Category = "category_bond";

    /// <summary>
    /// The invitation to the hero's quest, then the lines for levels 2 to 10; each hero has their own line for level 1. Some of the heroes
    /// who share these say わたし, others ぼく, so the lines avoid both.
    /// </summary>
    static readonly string[] _plain =
    [
        "後ろは、まかせてくれ。前は、見通しよくしておいて。",
        "このお茶、熱いな。……べつに、平気だ。あちっ。",
        "傷のことは聞かないでくれ。かっこいい話に、まだしてないんだ。",
        "昨日、きみの名前を呼ぶ練習をした。変な顔、しないでくれ。",
        "守るものがふえると、重くなると思ってた。逆だったよ。",
        "たまには、並んで歩かないか。",
        "こわかったら、言っていい。こっちも言うから。",
        "上着の裏に、きみのくれたシールを貼った。ないしょだぞ。",
        "帰る場所って、こういうにおいがするんだな。",
        "どこまでも行こう。きみが行くなら、そこが前だ。",
    ];

    /// <summary>
    /// Also the fallback for a voice without an arm of its own in AddBond. As in the other arrays,
    /// entry 0 is the quest's invitation and the rest belong to the level one above their index.
    /// </summary>
    static readonly string[] _bright =
    [
        "ねえねえ、次はどこ行く？　もう靴、はいてるよ！",
        "その飴、ひとくち！　……ひとくちって、なめるのもあり？",
        "今日の空、きみの好きな色だった。教えてあげようと思って。",
        "失敗しちゃった。でも、いちばんおもしろい失敗だったでしょ？",
        "きみといると、一日が、おやつくらい短い。",
        "けんかしたら、先にあやまるのは交代ね。今日は、こっちの番。",
        "泣いてないよ。ちょっと、目が貼り直し中なだけ。",
        "宝もの、半分こしよう。右がいい？　左がいい？",
        "ずっと友だち、って言うより、明日も遊ぼう、のほうが好き。",
        "はじめて会った日から、日記のページが、きみだらけだよ。",
    ];

    static readonly string[] _polite =
    [
        "おかえりなさい。お茶、ちょうど飲みごろです。",
        "むりに笑わなくていいですよ。ここは、そういう席です。",
        "眠れない夜は、星を数えましょう。途中で、必ず負けますから。",
        "あなたの話し方、湯気みたいで好きです。",
        "手、つめたいですね。少しだけ、お借りしても？",
        "だれにも言っていないことを、ひとつ。……やっぱり、もう一杯のんでから。",
        "忘れてもいいように、覚えておきます。あなたの分まで。",
        "強くならなくていいから、元気でいてください。",
        "ここに座る人は、ずっとあなただけだと、いいな。",
        "ありがとう。その言葉だけ、何度言っても減らないんです。",
    ];

    static readonly string[] _quiet =
    [
        "静かな道を、ひとつ知ってる。……いっしょに、どう？",
        "湯気がのぼるのを見てた。話さなくても、退屈しないね。",
        "今日は、遠回りして来た。すぐ着くのが、もったいなくて。",
        "昨日の話の続き、夜のあいだ、ずっと考えてた。",
        "だまっているのは、怒ってるからじゃない。落ちつくから。",
        "となり、あけておいた。いつもの席。",
        "眠れない夜は、呼んで。起きてるから。……たぶん。",
        "いちばん小さな声で言うね。……ありがとう。",
        "時計が「もう遅い」って言うまで、ここにいよう。",
        "どんなに長い話も、いつか終わる。だから、ゆっくり話そう。",
    ];

    /// <summary>
    /// Chosen by kin before the voice is looked at, so a hero of the Devil kin speaks these
    /// whatever their voice.
    /// </summary>
    static readonly string[] _devilish =
    [
        "ふふん。よく来たね。罠なら、お茶の中だよ。……お砂糖だけど。",
        "いい子だなんて、だれにも言わないで。評判が下がるから。",
        "きみの夢に入ってみた。おいしいものばっかりで、太りそう。",
        "おどかそうと思ったのに、にこにこされた。……なんで。",
        "こっちの席は、ひんやりして気持ちいいよ。……もうちょっと、近くでもいいけど。",
        "約束はきらい。でも、きみとのは、なくさないでおく。",
        "さみしいって言葉、試しに食べてみた。にがかった。",
        "悪いことを思いついた。きみを、びっくりするほど幸せにする。",
        "寝ぐせを見せるのは、きみだけだからね。",
        "地獄でも天国でもいい。きみのいるほうが、あたり。",
    ];

    /// <summary>
    /// AddQuest gives the quest this code, so other code should ask here for it instead of building
    /// the string again.
    /// </summary>
    public static string QuestOf(string unit) => "quest_bond_" + unit;

    public void Fill(Tables tables)
    {
        // Starts at 0, because a bond has a level before the first one is earned, and the price of
        // level 1 has to hang on that row.
        for (var level = 0; level <= MaxLevel; level++)
        {
            var code = Codes.Step("bond_level", level);
            tables.Add(
                new BondLevelMaster
                {
                    Code = code,
                    GroupCode = "bond_levels",
                    Level = level,
                }
            );
            // Amounts may be zero or negative here, which means that the item isn't part of the
            // price yet. At level 0 the quill gives -3, the gold leaf -8 and the gems 0, so only
            // 100 coins and 2 tea leaves remain. At level 8 the price is 3300 coins, 18 tea
            // leaves, 5 quills and 30 gems, as the gold leaf is still 0.
            Prize[] costs =
            [
                (Codes.SealCoin, 100 + 50 * level * level),
                (Codes.TeaLeaves, 2 + 2 * level),
                (Codes.Quill, level - 3),
                (Codes.GoldLeaf, level - 8),
                (Codes.FreeGem, level == GemLevel ? Gems : 0),
            ];
            // Priced numbers the rows after dropping the empty items, so the gems of level 8 get
            // the suffix _4, not _5.
            tables.Add(HeroContent.Priced(code, costs, (row, cost) => new BondLevelRequiredMaster
                    {
                        Code = row,
                        BondLevelCode = code,
                        ItemCode = cost.Item,
                        ItemAmount = cost.Amount,
                    }));
        }

        // Heroes with the same role share one group of gifts. Without Distinct, the second hero of
        // a role would add rows with the same codes again.
        foreach (var role in Heroes.All.Select(hero => hero.Role).Distinct())
            AddGifts(tables, role);
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.Bond, "絆クエスト", "ふたりで出かける、はじめての小さな冒険。");
        foreach (var (index, hero) in Heroes.All.Index())
            AddBond(tables, index, hero);
    }

    /// <summary>
    /// The enum's name becomes part of the code, so Front gives "bond_gifts_front". Renaming a role
    /// would change the codes of its gifts.
    /// </summary>
    static string GiftsOf(Role role) => $"bond_gifts_{role}".ToLowerInvariant();

    /// <summary>Each level adds a little. Halfway and at the end, a hero gets much better in their role.</summary>
    static void AddGifts(Tables tables, Role role)
    {
        Does[] small = [Does.MaxHp, Does.AttackDamage, Does.Intellect, Does.Speed];
        for (var level = 1; level <= MaxLevel; level++)
        {
            var code = Codes.Step(GiftsOf(role), level);
            // Levels 5 and 10 give the role's strength, with the level itself as the value. The
            // others go through the small gains in order: level 1 gives MaxHp 1, level 4 Speed 1,
            // level 6 MaxHp 2 and level 9 Speed 2. Multiples of 5 must be handled first, or level
            // % 5 - 1 would be -1.
            var gain =
                level % 5 == 0
                    ? new PassiveRows.Gain(HeroContent.StrengthOf(role), level, IsOwn: true)
                    : new PassiveRows.Gain(small[level % 5 - 1], 1 + level / 5, IsOwn: true);
            // The passive ability and the status row below share one code, and kindCode is the
            // link from the status to the ability.
            PassiveRows.Add(tables, code, "絆の力", gain, 1);
            tables.Add(
                new BondStatusMaster
                {
                    Code = code,
                    GroupCode = GiftsOf(role),
                    Level = level,
                    Kind = StatusType.BOND_STATUS.Passive,
                    KindValue = gain.Percent,
                    kindCode = code,
                }
            );
        }
    }

    static void AddBond(Tables tables, int index, Heroes.Hero hero)
    {
        var unit = Codes.Unit(index + 1);
        var (bond, group) = ("bond_" + unit, "quest_group_bond_" + unit);
        tables.Add(
            new BondMaster
            {
                Code = bond,
                UnitCode = unit,
                QuestGroupCode = group,
                BondStatusGroupCode = GiftsOf(hero.Role),
                BondLevelGroupCode = "bond_levels",
            }
        );
        // One set of lines serves both the quest's invitation and the dialogue, so that a hero
        // keeps the same manner of speech in both.
        var lines =
            hero.Kin == UnitEnum.CATEGORY.Devil
                ? _devilish
                : hero.Voice switch
                {
                    Heroes.Voice.Plain => _plain,
                    Heroes.Voice.Polite => _polite,
                    Heroes.Voice.Quiet => _quiet,
                    _ => _bright,
                };
        // Level 1 takes the hero's own words, because entry 0 of the lines is spent on the quest.
        // Level 2 reads entry 1, and level 10 reads entry 9.
        for (var level = 1; level <= MaxLevel; level++)
            tables.Add(
                new BondDialogMaster
                {
                    Code = Codes.Step(bond, level),
                    BondCode = bond,
                    Level = level,
                    Message = level == 1 ? hero.Says : lines[level - 1],
                }
            );
        GroupRows.AddGroup(tables, group, Category, "絆クエスト", hero.Title, index + 1);
        AddQuest(tables, unit, group, hero, lines[0]);
    }

    /// <summary>The hero returns with the player to a place of the main story: the rarer the hero, the later the place.</summary>
    static void AddQuest(Tables tables, string unit, string group, Heroes.Hero hero, string invitation)
    {
        // Chapter and place both count from 1, as Chapters.LevelOf and Chapters.QuestCode take
        // them. Anything but 1 or 2 stars gets the last case.
        var (chapter, place) = hero.Stars switch
        {
            1 => (1, 2),
            2 => (1, 4),
            _ => (2, 2),
        };
        var story = Chapters.All[chapter - 1];
        // The story quest at this place lends its waves, level and scenery, and its code also goes
        // into ReleasedBy. Changing that story quest therefore changes the bond quests of all
        // heroes with this rarity too.
        QuestRows.Add(
            tables,
            new(
                QuestOf(unit),
                group,
                $"{hero.Name}と寄り道",
                $"「{invitation}」",
                story.Quests[place - 1].Waves,
                Chapters.LevelOf(chapter, place)
            )
            {
                Type = QuestEnum.TYPE.List,
                Land = $"{story.Land} {story.Quests[place - 1].Look}",
                ReleasedBy = Chapters.QuestCode(chapter, place),
                StarGroup = QuestRows.NoStars,
                SkipsPerDay = 0,
                ShowsEnemy = true,
                FirstRewards = [(Codes.PieceOf(unit), 10), (Codes.FreeGem, 20)],
                Rewards = [(Codes.PlayerExp, 20), (Codes.TeaLeaves, 1)],
            }
        );
    }
}
