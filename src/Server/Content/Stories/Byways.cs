using Effect = Tarvo.Data.Master.QuestMapEffectConditionMaster.CONDITION_KIND;
using Rule = Tarvo.Data.Enum.Shared.QuestEnum.RULE_KIND;
using SignKind = Tarvo.Data.Master.QuestMapContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>What lies beside the road of a chapter: a list of errands, a way into another story, and the star that the chapter brings back.</summary>
static class Byways
{
    const string Category = "category_byways";

    /// <summary>The quest of a chapter after which its errands open.</summary>
    public const int OpenedBy = 6;

    /// <summary>The chapter on whose map the first hard fight waits, in sight as soon as hard quests are.</summary>
    const int DareChapter = 2;

    /// <summary>For each chapter the name of the list, then its four quests.</summary>
    static readonly (string Name, (string Title, string About)[] Quests)[] _errands =
    [
        (
            "浜のおてつだい",
            [
                ("流れついた空きびん", "ふたを開けると、遠い海の音がする。"),
                ("桟橋のペンキぬり", "ぬりたての板に、もう足あとがある。"),
                ("ちびっこ砂の城大会", "審査員はカニ。点は、からい。"),
                ("大潮の宝さがし", "週末だけ、海がポケットを裏返す。"),
            ]
        ),
        (
            "森のおてつだい",
            [
                ("落ち葉のページそろえ", "一ページ足りない。風が、読んでいる。"),
                ("迷子のしおり", "どの本にはさまっていたか、本人も知らない。"),
                ("ちびっこ木のぼり大会", "いちばん上の枝に、いちばん続きの気になる本。"),
                ("きのこ市の荷はこび", "荷物のほうが、歩きたがる。"),
            ]
        ),
        (
            "谷のおてつだい",
            [
                ("ろうそくの芯きり", "切りすぎると、灯りがすねる。"),
                ("はちみつの味見番", "味見は三回まで。だれも数えていない。"),
                ("ちびっこ火の用心", "拍子木の音で、こうもりまで整列する。"),
                ("ろうそく市の用心棒", "値切るお客より、灯りを食べるお客に注意。"),
            ]
        ),
        (
            "雪のおてつだい",
            [
                ("屋根の雪おろし", "おろしたそばから、「めえ」と降ってくる。"),
                ("ひつじの数え直し", "数える人が、いつも先に眠ってしまう。"),
                ("ちびっこ雪合戦", "雪だるまが、弾にまざっている。"),
                ("雪あかりの見回り", "足あとがひとつ多い夜は、もう一周。"),
            ]
        ),
        (
            "夜のおてつだい",
            [
                ("星くずのはき掃除", "はいても、はいても、きらきらする。"),
                ("夜のはしっこ留め", "夜の角は四つ。画びょうは、三つ。"),
                ("ちびっこ夜ふかし隊", "隊長が、いちばん先に寝た。"),
                ("流れ星ひろい", "願いごとが、まだくっついている。"),
            ]
        ),
    ];

    /// <summary>The place of the errand for small friends, and of the one that is only there at weekends.</summary>
    const int Small = 3;
    const int Weekend = 4;

    static readonly Days _weekend = new(5, 7, 1);

    /// <summary>There is nothing to see in the places of its errands.</summary>
    const int DarkChapter = 5;

    /// <summary>By chapter: what else a party of small friends has to keep to. The heroes of every beginner can.</summary>
    static readonly QuestRuleMaster?[] _terms =
    [
        null,
        new()
        {
            Code = "rule_toneri",
            Kind = Rule.UNIT_CODE_INCLUDE,
            KindCode = Codes.Unit(3),
            KindAmount = 1,
            Description = "メインパーティにトネリが必要です",
        },
        new()
        {
            Code = "rule_no_fire",
            Kind = Rule.UNIT_ATTRIBUTE_BELOW,
            KindValue = (int)UnitEnum.ELEMENT.Red,
            Description = "赤属性のユニットは参加できません",
        },
        new()
        {
            Code = "rule_helper",
            Kind = Rule.UNIT_CATEGORY_ABOVE,
            KindValue = (int)UnitEnum.CATEGORY.Helper,
            KindAmount = 1,
            Description = "お助けのユニットが1人以上必要です",
        },
        new()
        {
            Code = "rule_one_light",
            Kind = Rule.UNIT_KIND_EQUAL,
            KindValue = (int)UnitEnum.KIND.Magic,
            KindAmount = 1,
            Description = "魔術のユニットはちょうど1人です",
        },
    ];

    /// <summary>By chapter: the story that a signpost leads to.</summary>
    static readonly (string Story, int Chapter)[] _ways =
    [
        (SideStories.Memories, 1),
        (SideStories.Memories, 2),
        (SideStories.SecondPart, 1),
        (SideStories.Outing, 1),
        (SideStories.SecondPart, 2),
    ];

    public static string GroupOf(int chapter) => $"byway_{chapter:D4}";

    public static void AddCategory(Tables tables)
    {
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.CampaignMap, "おてつだい", "旅のとちゅうの、小さなたのまれごと。");
        tables.Add(_terms.OfType<QuestRuleMaster>());
    }

    public static void AddTo(Tables tables, Chapters.Chapter chapter, int number)
    {
        var map = Chapters.GroupCode(number);
        AddErrands(tables, chapter, number);
        var (name, part) = _ways[number - 1];
        var story = SideStories.All.First(story => story.Name == name);
        MapRows.AddSign(
            tables,
            map,
            SignKind.TransitionQuestMap,
            SideStories.GroupOf(name, part),
            story.Chapters[part - 1].Title,
            number == 1 ? Chapters.QuestCode(1, 8) : "",
            story.Days
        );

        // A hard quest is open once the chapter is won.
        MapRows.AddEffect(tables, map, Effect.QUEST, $"quest_hard_{number:D4}_1");
        if (number == DareChapter)
            AddDare(tables, chapter, number);
    }

    /// <summary>One for every day, one to play at will, one for a party of small friends, and one that is there at weekends.</summary>
    static void AddErrands(Tables tables, Chapters.Chapter chapter, int number)
    {
        var (group, (name, errands), opener) = (GroupOf(number), _errands[number - 1], Chapters.QuestCode(number, OpenedBy));
        var before = opener;
        GroupRows.AddGroup(tables, group, Category, $"第{number}章", name, number, isList: true);
        MapRows.AddSign(tables, Chapters.GroupCode(number), SignKind.QuestList, group, name, opener);
        for (var place = 1; place <= errands.Length; place++)
        {
            var (quest, code, (title, about)) = (chapter.Quests[place - 1], $"quest_{group}_{place}", errands[place - 1]);
            QuestRows.Add(
                tables,
                new(code, group, title, about, quest.Waves, Chapters.LevelOf(number, OpenedBy) + place)
                {
                    Type = QuestEnum.TYPE.List,
                    Land = $"{chapter.Land} {quest.Look}",
                    HasPicture = number != DarkChapter,
                    Order = place,
                    ReleasedBy = place == Weekend ? opener : before,
                    Cost = (Codes.Stamina, 5 + number),
                    MapObject = $"quest_{place}",
                    MapName = $"{place}",
                    TriesPerDay = TriesAt(place),
                    SkipsPerDay = TriesAt(place) is > 0 and var tries ? tries : 10,
                    Rules = place == Small ? string.Join(',', RulesOf(number)) : "",
                    Begin = tables.From(place == Weekend ? _weekend : null),
                    End = tables.To(place == Weekend ? _weekend : null),
                    IsOnlySeenThen = place == Weekend,
                    FirstRewards = [(Codes.FreeGem, 30)],
                    Rewards = [(Codes.PlayerExp, 40 + 60 * number), PayOf(place, number)],
                    Drops = [(Codes.Whetstone, number), (Codes.SealCoin, 80 * number)],
                }
            );
            before = code;
        }
    }

    /// <summary>None is no end of them.</summary>
    static int TriesAt(int place) =>
        place switch
        {
            1 => 1,
            Weekend => 2,
            _ => 0,
        };

    static Prize PayOf(int place, int number) =>
        place switch
        {
            1 => (Codes.TeaLeaves, 2 * number),
            Weekend => (Codes.UnitCoin, 1500 * number),
            _ => (Codes.SkillNote, 2 * number),
        };

    static IEnumerable<string> RulesOf(int number) =>
        _terms[number - 1] is { } term ? [TowerContent.SmallRule, term.Code] : [TowerContent.SmallRule];

    static void AddDare(Tables tables, Chapters.Chapter chapter, int number)
    {
        var quest = chapter.Quests[4];
        QuestRows.Add(
            tables,
            new(
                $"quest_dare_{number:D4}",
                Chapters.GroupCode(number),
                "森の入り口の腕だめし",
                "立て札いわく、「強い人だけ、どうぞ」。",
                quest.Waves,
                Chapters.LevelOf(number, 10) + 4
            )
            {
                Type = QuestEnum.TYPE.Hard,
                IsEX = true,
                Land = $"{chapter.Land} {quest.Look}",
                Order = 100,
                ReleasedBy = Chapters.QuestCode(number, 1),
                Cost = (Codes.Stamina, 12),
                StarGroup = QuestRows.NoStars,
                MapObject = "quest_ex",
                MapName = "EX",
                TriesPerDay = 1,
                SkipsPerDay = 1,
                FirstRewards = [(Codes.GachaTicket, 3), (Codes.FreeGem, 100)],
                Rewards = [(Codes.PlayerExp, 300), (Codes.UnitCoin, 3000)],
            }
        );
    }
}
