/*
 * Builds one category, one group and a ladder of quests for each kind of work. Fill crosses
 * _works, which give the theme and the base pay, with _steps, which give the level and the factor
 * for that pay. Within a work each quest is released by the one before it, and the first by
 * Chapters.OpensWork, so the order of both arrays matters.
 */
namespace Tarvo.Server.Content;

/// <summary>Quests that are played for their drops. They cost a ticket; the last step of each takes a rarer one.</summary>
sealed class WorkContent : IContent
{
    /// <summary>
    /// Pay holds the amounts of the first step, whose factor is 1.
    /// </summary>
    sealed record Work(string Name, string About, string Land, string Waves, params Prize[] Pay);

    /// <summary>
    /// The place in this array becomes part of the codes, so new works belong at the end. Base pay
    /// is multiplied per step: 1500 coins become 60000 at factor 40.
    /// </summary>
    static readonly Work[] _works =
    [
        new(
            "しおり拾い",
            "風に飛ばされたしおりを、追いかけて拾う。",
            "meadow bookmarks",
            "18 / 18 25 / 18 18",
            (Codes.UnitCoin, 1500),
            (Codes.Quill, 1)
        ),
        new("のり炊き", "大きな鍋でのりを炊く。こげる前に、まぜる。", "room cauldron", "24 / 24 24 / 24 11 24", (Codes.SealCoin, 400)),
        new(
            "インク汲み",
            "七色の井戸は、汲むたびに色がちがう。",
            "meadow well ink rainbow",
            "12 12 / 36 12 / 12 36 12",
            [.. Enum.GetValues<UnitEnum.ELEMENT>().Where(e => e >= UnitEnum.ELEMENT.Red).Select(e => new Prize(Codes.InkOf(e), 1))]
        ),
        new(
            "お茶つみ",
            "夕焼けのあいだだけ、葉っぱが甘くなる。",
            "terraces dusk",
            "10 / 10 22 / 22 10 22",
            (Codes.TeaLeaves, 3),
            (Codes.SkillNote, 3),
            (Codes.Whetstone, 3)
        ),
    ];

    /// <summary>The last steps pay many times more, since the last levels of units cost as much more. So growth stays even.</summary>
    static readonly (string Name, double Level, int Times)[] _steps =
    [
        ("見習い", 3, 1),
        ("一人前", 12, 2),
        ("腕きき", 24, 4),
        ("親方", 36, 8),
        ("名人", 54, 40),
        ("秘伝", 60, 60),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, work) in _works.Index())
        {
            var (category, group) = ($"category_work_{index + 1}", $"work_{index + 1:D4}");
            GroupRows.AddCategory(tables, category, QuestEnum.CATEGORY.Element, work.Name, work.About);
            GroupRows.AddGroup(tables, group, category, "素材クエスト", work.Name);
            var before = Chapters.OpensWork;
            // The last place alone is secret, so a step appended to _steps takes over the rarer
            // ticket, the stars, the limit of three tries and the gold leaf.
            foreach (var (place, (name, level, times)) in _steps.Index())
            {
                var isSecret = place == _steps.Length - 1;
                var code = $"quest_{group}_{place + 1}";
                QuestRows.Add(
                    tables,
                    new(code, group, $"{work.Name}　{name}", work.About, work.Waves, level)
                    {
                        Type = QuestEnum.TYPE.List,
                        Land = work.Land,
                        Order = place + 1,
                        ReleasedBy = before,
                        StarGroup = isSecret ? QuestRows.Stars : QuestRows.NoStars,
                        Cost = (isSecret ? DefineValue.TRAINING_TICKET_EX : DefineValue.TRAINING_TICKET_NORMAL, 1),
                        TriesPerDay = isSecret ? 3 : 0,
                        FirstRewards = [(Codes.FreeGem, 20)],
                        Rewards = [(Codes.PlayerExp, 30 + 5 * (int)level)],
                        Drops = work
                            .Pay.Select(pay => new Prize(pay.Item, pay.Amount * times))
                            .Concat(isSecret ? [(Codes.GoldLeaf, 1)] : []),
                    }
                );
                // Chains the steps; the next work starts again from Chapters.OpensWork.
                before = code;
            }
        }
    }
}
