/*
 * Fills the tables with the stories listed in SideStories. Fill writes a category for each story
 * and passes its chapters to AddChapter, which writes the group row, its quests, an optional
 * landmark and the boxes, and has AddSecret add the hidden quest. A chain of quest codes runs
 * through it: AddChapter takes the code that opens its first quest and returns that of its last,
 * so chapters must be made in order. Group, category and secret codes come from SideStories, so
 * rows that refer to each other use the same strings.
 */
using System.Globalization;
using Effect = Tarvo.Data.Master.QuestMapEffectConditionMaster.CONDITION_KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of <see cref="SideStories"/>: chapters like those of the main story, with star boxes.</summary>
sealed class SideStoryContent : IContent
{
    /// <summary>
    /// How many of the hero's keepsakes AddSecret asks for as the Proof of a secret place.
    /// </summary>
    public const int KeepsakesForSecret = 3;

    /// <summary>
    /// Reduces each quest of the main story to the last seal it drops, so that one position in the
    /// list stands for one quest. The chapters then cut their own seals out of this list.
    /// </summary>
    public void Fill(Tables tables)
    {
        // The stickers of the main story drop here again.
        var seals = ChapterContent.SealsOfQuests().ConvertAll(dropped => Codes.Seal(dropped[^1]));
        foreach (var story in SideStories.All)
        {
            // The groups find this row by the same CategoryOf call in AddChapter, so both must be
            // given the story's name.
            GroupRows.AddCategory(
                tables,
                SideStories.CategoryOf(story.Name),
                story.Kind,
                story.Title,
                story.About,
                story.ReleasedBy,
                story.Days
            );
            // The first chapter waits for the story's own release code, and each later one for the
            // last quest of the chapter before. The memories start from an empty code, so only
            // their second chapter waits, for quest_memories_0001_4.
            var last = story.ReleasedBy;
            // Each chapter gets one seal per quest. The second chapter of the second part has
            // SealsFrom 6 and six quests, so it takes entries 6 to 11. AddChapter looks seals up
            // by the quest's place, so the list must reach that far or it throws.
            foreach (var (index, chapter) in story.Chapters.Index())
                last = AddChapter(tables, story, index + 1, last, [.. seals.Skip(chapter.SealsFrom).Take(chapter.Quests.Length)]);
        }
    }

    /// <returns>The code of its last quest.</returns>
    static string AddChapter(Tables tables, SideStories.Story story, int number, string before, string[] seals)
    {
        // Chapter numbers count from 1, as in the codes, but the array counts from 0.
        var (chapter, group) = (story.Chapters[number - 1], SideStories.GroupOf(story.Name, number));
        // Only the group row uses this period. The quests below take theirs from story.Days, so
        // those of the memories stay without one.
        var open = story.Kind == QuestEnum.CATEGORY.Recollection ? GroupRows.Shelved : story.Days;
        tables.Add(
            new QuestGroupMaster
            {
                ID = tables.Next<QuestGroupMaster>(),
                Code = group,
                CategoryCode = SideStories.CategoryOf(story.Name),
                ChapterTitle = string.Format(CultureInfo.InvariantCulture, story.Counts, number),
                Title = chapter.Title,
                SortOrder = number,
                // For outings only the quests open: an opening group takes players to the list of chapters, which has no outings.
                ReleaseQuestCode = story.Kind == QuestEnum.CATEGORY.CampaignMap && number == 1 ? "" : before,
                NextQuestGroupCode = number < story.Chapters.Length ? SideStories.GroupOf(story.Name, number + 1) : "",
                PickUpSealCodesText = string.Join(',', seals),
                AssetName = group,
                MapAssetName = "map_" + group,
                MapBgmName = LandMusic.OfMap(chapter.Land),
                MapTransitionSuffix = group,
                HaveCampaignSD = story.Kind == QuestEnum.CATEGORY.Recollection,
                BeginningAtText = tables.From(open),
                EndAtText = tables.To(open),
            }
        );
        // Within the chapter each quest is released by the one before it; the first uses the code
        // passed in.
        foreach (var (place, quest) in chapter.Quests.Index())
        {
            // In a chapter of level 26 with six quests, the places 0 to 5 give levels 26 to 36,
            // while the codes end in 1 to 6.
            var (code, level) = ($"quest_{group}_{place + 1}", chapter.Level + 2 * place);
            // The last quest of an outing, the way home, opens on the last day.
            var days = place == chapter.Quests.Length - 1 && story.Days is { } all ? all with { From = all.To - 1 } : story.Days;
            // The seal at the quest's place is both a first reward and a drop. The coins grow with
            // the level: at 26 they are 30 + 260 = 290.
            QuestRows.Add(
                tables,
                new(code, group, quest.Title, quest.About, quest.Waves, level)
                {
                    // Campaigns raise only the rewards of hard quests, and memories have campaigns.
                    Type = story.Kind == QuestEnum.CATEGORY.Recollection ? QuestEnum.TYPE.Hard : QuestEnum.TYPE.Main,
                    Land = $"{chapter.Land} {quest.Look}",
                    Order = place + 1,
                    ReleasedBy = before,
                    Cost = (Codes.Stamina, 8),
                    MapObject = $"quest_{place + 1}",
                    MapName = $"{number}-{place + 1}",
                    Begin = tables.From(days),
                    End = tables.To(days),
                    FirstRewards = [(Codes.ItemOf(seals[place]), 1), (Codes.FreeGem, 50)],
                    Rewards = QuestRows.PayFor(level),
                    Drops =
                    [
                        (Codes.ItemOf(seals[place]), 1),
                        (Codes.PieceOf(Codes.Unit(chapter.Hero)), 1),
                        (Codes.SealCoin, 30 + (int)(10 * level)),
                    ],
                }
            );
            // Moves the chain on. After the loop it holds the last quest's code, which opens the
            // next chapter.
            before = code;
        }

        // The sign is tied to the code of the second quest, so a chapter with a landmark needs at
        // least two.
        if (chapter.Landmark.Length > 0)
            MapRows.AddSign(tables, group, QuestMapContentsMaster.KIND.Default, "landmark", chapter.Landmark, $"quest_{group}_2");
        // The secret place gives the last quest's seal once more. Its own code never enters the
        // chain, so players can go on to the next chapter without it.
        AddSecret(tables, story, number, seals[^1]);
        ChapterContent.AddBoxes(tables, group, number);
        return before;
    }

    /// <summary>A place under a cloud, which lifts once the player has enough of the hero's keepsakes. A star counts them.</summary>
    static void AddSecret(Tables tables, SideStories.Story story, int number, string seal)
    {
        var (chapter, group) = (story.Chapters[number - 1], SideStories.GroupOf(story.Name, number));
        // The waves are those of the last quest, and the keepsake is the same piece that the
        // chapter's quests drop. Players thus gather the Proof by playing the chapter.
        var (quest, keepsake) = (chapter.Quests[^1], Codes.PieceOf(Codes.Unit(chapter.Hero)));
        // Fourteen levels above the first quest is four above the last in a chapter of six, and
        // eight above in a chapter of four. HasSecretsOnce changes several things together: the
        // place is then for one visit, has zero for its daily tries and skips, and adds ten
        // keepsakes to the first rewards. Otherwise it has three of each per day.
        QuestRows.Add(
            tables,
            new(
                SideStories.SecretOf(group),
                group,
                $"{Heroes.All[chapter.Hero - 1].Name}のひみつの場所",
                "思い出をたどると、地図にない道がある。",
                quest.Waves,
                chapter.Level + 14
            )
            {
                Type = QuestEnum.TYPE.List,
                IsEX = true,
                // The way there starts at the second quest.
                Land = $"{chapter.Land} {chapter.Quests[1].Look}",
                Order = 100,
                ReleasedBy = $"quest_{group}_2",
                Proof = (keepsake, KeepsakesForSecret),
                Cost = (Codes.Stamina, 10),
                StarGroup = QuestRows.NoStars,
                MapObject = "quest_ex",
                MapName = "EX",
                IsOnce = story.HasSecretsOnce,
                TriesPerDay = story.HasSecretsOnce ? 0 : 3,
                SkipsPerDay = story.HasSecretsOnce ? 0 : 3,
                Begin = tables.From(story.Days),
                End = tables.To(story.Days),
                FirstRewards =
                [
                    (Codes.ItemOf(seal), 1),
                    (Codes.FreeGem, 100),
                    .. story.HasSecretsOnce ? new Prize[] { (keepsake, 10) } : [],
                ],
                Rewards = [(Codes.PlayerExp, 200), (keepsake, 2)],
                Surprises = [(Codes.TeaLeaves, 2)],
            }
        );
        // Uses the same keepsake as the Proof above; if they differed, the map would count
        // something the quest doesn't ask for.
        MapRows.AddEffect(tables, group, Effect.ITEM, keepsake, "1");
        // Stories without a period have no first or last day, so they get no timed effects.
        if (story.Days is not { } days)
            return;
        // Balloons rise on the first day, and again on the last.
        MapRows.AddEffect(tables, group, Effect.DISAPPEAR_TIME, value: tables.To(days, later: days.From + 1 - days.To));
        // Both offsets count from the end of the period. For days 7 to 10 the first is 7 + 1 - 10
        // = -2, which is day 8, one day after the start. This one is day 9, where the last quest
        // of the outing also begins.
        MapRows.AddEffect(tables, group, Effect.APPEAR_TIME, value: tables.To(days, later: -1));
    }
}
