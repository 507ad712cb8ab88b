/*
 * Plays one simulated player's battles: the story in order, then training work, side quests,
 * repeats and contests. The usual path picks a quest from the game's tables and the player's
 * records, has Choose set the party on the server, and runs the battle in Fight, which adds to the
 * minutes that tire the player. Losses go into _lost with the party's power, and later picks read
 * them to hold a quest back until the team has grown.
 */
namespace Tarvo.Progress;

/// <summary>Battles in the story, and beside it.</summary>
partial class Life
{
    /// <summary>The next quest of the story.</summary>
    QuestMaster? Next()
    {
        var won = Won();
        return Chapters
            .All.SelectMany(
                (chapter, index) =>
                    Enumerable
                        .Range(1, chapter.Quests.Length + (chapter.Reading is null ? 0 : 1))
                        .Select(place => Chapters.QuestCode(index + 1, place))
            )
            .Where(code => !won.Contains(code))
            .Select(World.Get<QuestMaster>)
            .FirstOrDefault();
    }

    /// <summary>
    /// Next is asked anew on each pass, so a win leads onward and a loss brings the same quest up
    /// again at once.
    /// </summary>
    async Task Story()
    {
        while (Next() is { } quest && !IsTired)
        {
            // A quest without enemies is only read. After a refusal the same one would come up
            // again, so the visit to the story ends.
            if (quest.EnemyGroupCodes.Count == 0)
            {
                var story = World
                    .Rows<StoryConditionMaster>()
                    .First(row => row.Kind == StoryEnum.CONDITION_KIND.StoryQuest && row.KindCode == quest.Code);
                if (await Post("stories/read", new { story_code = story.StoryCode }) == null)
                    return;
                continue;
            }

            // After two losses against the same quest the player grows first.
            await Choose(quest, UnitEnum.ELEMENT.All);
            var (best, lost) = (Power(), _lost.GetValueOrDefault(quest.Code));
            // With 10,000 recommended, a party of 7,400 stays away. From the second loss on, the
            // party must also have grown by 4%: beaten at 10,000, it returns at 10,400.
            if (best < .75 * quest.RecommendedPower || lost.Losses >= 2 && best < 1.04 * lost.Power)
                return;
            if (lost.Losses == 1)
                await Choose(quest, AgainstBoss(quest));
            // Measured again, since the second Choose may have changed the party.
            var power = Power();
            if (await Fight(quest) is not { } outcome)
                return;
            // Rounds down to tenths, with everything from double power up in 20: 8,700 against
            // 10,000 gives 8, which Summary shows as 80%.
            var tenth = Math.Min(20, (int)(10.0 * power / quest.RecommendedPower));
            var (won, fought) = _honesty.GetValueOrDefault(tenth);
            _honesty[tenth] = (won + (outcome.IsWon ? 1 : 0), fought + 1);
            if (outcome.IsWon)
                continue;
            _storyLost++;
            _losses.Add($"d{_day} {quest.MapDisplayName} {100 * power / quest.RecommendedPower}%");
            // Stores best, not power, so that the check before the fight compares parties chosen
            // in the same way. The count runs 1, 2, then back to 1, so a loss after the pause
            // opens another try with the boss's element.
            _lost[quest.Code] = (best, lost.Losses >= 2 ? 1 : lost.Losses + 1);
        }
    }

    /// <summary>
    /// Takes the last member of the last enemy group as the boss and picks the element with the
    /// highest multiplier against it, or All if the table has no row. The quest must have an enemy
    /// group.
    /// </summary>
    UnitEnum.ELEMENT AgainstBoss(QuestMaster quest)
    {
        var boss = World.Of<EnemyGroupMemberMaster>(row => row.EnemyGroupCode, quest.EnemyGroupCodes[^1])[^1].EnemyUnitCode;
        var element = World.Get<EnemyUnitMaster>(boss).ElementType;
        return World
            .Rows<UnitAttributeEffectivenessMaster>()
            .Where(row => row.TargetAttributeKind == element)
            .MaxBy(row => row.DamageMultiplier)
            ?.OwnAttributeKind
            ?? UnitEnum.ELEMENT.All;
    }

    /// <summary>
    /// The deck is set after the party, for the same quest. Refusals go unchecked: the caller
    /// fights with whatever party stands.
    /// </summary>
    async Task Choose(QuestMaster quest, UnitEnum.ELEMENT element)
    {
        await Post(
            "parties/auto_set_parties",
            new
            {
                quest_code = quest.Code,
                attribute_kind = (int)element,
                special = false,
                extra_squad = true,
            }
        );
        await Post(
            "parties/auto_set_deck",
            new
            {
                quest_code = quest.Code,
                kind = -1,
                current_deck = Array.Empty<object>(),
            }
        );
    }

    /// <summary>Fights as automatic play does.</summary>
    async Task<BattleOutcome?> Fight(QuestMaster quest)
    {
        // Set before the post, because Post puts it into the label under which the gains are added
        // up. The group code needs at least four characters.
        _quest = $"{quest.QuestType} {quest.QuestGroupCode[..4]}";
        if (
            await Post(
                "battles/start",
                new
                {
                    party_kind = 0,
                    quest_code = quest.Code,
                    unit_ids = Array.Empty<long>(),
                    is_use_quest_buff = false,
                }
            ) == null
        )
            return null;
        // The battle runs to its end here, on the server's own object, before battles/finish is
        // posted. The outcome comes from that object and not from an answer.
        var fight = (Fight)_fight.GetValue(_server.Get<BattleHall>().Of(_id)!)!;
        fight.FightOn();
        var outcome = fight.Outcome;
        await Post("battles/finish");
        // Battles run at one and a half times the speed, with a few taps before and after.
        _minutes += outcome.Milliseconds / 90_000.0 + .4;
        // A battle of 180,000 milliseconds has added 2 + .4 minutes by now; a refused start adds
        // none.
        if (outcome.IsWon)
            _won++;
        return outcome;
    }

    /// <summary>
    /// The last record held for a quest stands for it. The state is read at each use, so a fight
    /// just finished counts.
    /// </summary>
    IEnumerable<QuestDTO> Records => Peek<QuestsSection>().Records.Values.Select(static times => times.Values.Last());

    HashSet<string> Won() => [.. Records.Where(quest => quest.TotalClearCount > 0).Select(quest => quest.QuestCode)];

    /// <summary>
    /// Work, Explore and Compete take null as a quest that isn't open, and pass it by.
    /// </summary>
    QuestDTO? RecordOf(string quest) => Records.FirstOrDefault(known => known.QuestCode == quest);

    /// <summary>
    /// Without missions, a clear is enough, since All holds for an empty list.
    /// </summary>
    bool HasAllStars(QuestMaster quest) =>
        RecordOf(quest.Code) is { TotalClearCount: > 0 } record
        && World
            .Of<QuestMissionMaster>(row => row.MissionGroupCode, quest.MissionGroupCode)
            .All(star => record.CompleteMissionCodes.Contains(star.Code));

    /// <summary>Spends tickets on the work whose rewards the team needs most.</summary>
    async Task Work()
    {
        for (var tries = 0; Has(DefineValue.TRAINING_TICKET_NORMAL) > 0 && tries < 8 && !IsTired; tries++)
        {
            var (rank, needs) = (Peek<PlayerSection>().Level, new Dictionary<string, long>());
            // Adds up the price of each single next step of each team unit. It's done afresh for
            // each try, as the last quest may have changed what is held.
            foreach (var unit in Team())
            foreach (var step in Steps(UnitGrowth.Of(unit), rank))
            foreach (var cost in CostsOf(UnitGrowth.Of(unit), step, unit.UnitCode) ?? [])
                needs[cost.Key] = needs.GetValueOrDefault(cost.Key) + cost.Value;
            var quests = World
                .Rows<QuestMaster>()
                .Where(quest => quest.QuestGroupCode.StartsWith("work_", StringComparison.Ordinal))
                .ToList();
            // Weighs each drop by how short it is: 50 needed with 99 held gives 50 / 100 = .5,
            // while 600 needed would give 6 and is cut to 3.
            double Use(QuestMaster quest) =>
                World
                    .Of<QuestDropItemMaster>(row => row.QuestCode, quest.Code)
                    .Sum(drop =>
                        WorthOf(drop.ItemCode)
                        * drop.ItemAmount
                        * Math.Min(3, needs.GetValueOrDefault(drop.ItemCode) / (1.0 + Has(drop.ItemCode)))
                    );
            // A quest not yet won must be within the team's power, and after a loss the team must
            // be stronger than it was then. True sorts first in descending order, so unwon quests
            // go ahead of more useful ones.
            var best = quests
                .Where(quest => RecordOf(quest.Code) != null && Costs(quest, DefineValue.TRAINING_TICKET_NORMAL))
                .Where(quest =>
                    RecordOf(quest.Code)!.TotalClearCount > 0
                    || quest.RecommendedPower <= Power() && _lost.GetValueOrDefault(quest.Code).Power < Power()
                )
                .OrderByDescending(quest => RecordOf(quest.Code)!.TotalClearCount == 0)
                .ThenByDescending(Use)
                .FirstOrDefault();
            if (best == null)
                return;
            // If the skip is refused, the same quest is fought instead.
            if (RecordOf(best.Code)!.TotalClearCount > 0)
            {
                if (await Skip(best, Math.Min(3, Has(DefineValue.TRAINING_TICKET_NORMAL))))
                    continue;
            }
            await Choose(best, UnitEnum.ELEMENT.All);
            // A refused start counts as a loss too, or the next try could pick the same unwon
            // quest again.
            if (await Fight(best) is not { IsWon: true })
                _lost[best.Code] = (Power(), 1);
        }
    }

    bool Costs(QuestMaster quest, string item) =>
        World.Of<QuestRequiredItemMaster>(row => row.QuestCode, quest.Code).Any(cost => cost.ItemCode == item);

    /// <summary>
    /// Costs .2 minutes whatever the count, and nothing when refused.
    /// </summary>
    async Task<bool> Skip(QuestMaster quest, int count)
    {
        _quest = $"{quest.QuestType} {quest.QuestGroupCode[..4]}";
        if (await Post("quests/quest_skip", new { quest_code = quest.Code, count }) == null)
            return false;
        _minutes += .2;
        return true;
    }

    /// <summary>Plays whatever is new beside the story and not too hard: errands, side stories, fairs, friends, old bosses.</summary>
    async Task Explore()
    {
        QuestEnum.TYPE[] contests =
        [
            QuestEnum.TYPE.Tower,
            QuestEnum.TYPE.Tournament,
            QuestEnum.TYPE.AllOutBattle,
            QuestEnum.TYPE.DamageRanking,
        ];
        for (var tries = 0; tries < 12 && !IsTired && Stamina >= 20; tries++)
        {
            var power = Power();
            // Takes the easiest quest that has a record but no clear. After a loss at 10,000 the
            // power must be above 11,000; without a loss, anything above zero will do.
            var quest = World
                .Rows<QuestMaster>()
                .Where(quest =>
                    !contests.Contains(quest.QuestType) && RecordOf(quest.Code) is { TotalClearCount: 0 } && quest.Code != Next()?.Code
                )
                .Where(quest => quest.EnemyGroupCodes.Count > 0 && !quest.QuestGroupCode.StartsWith("work_", StringComparison.Ordinal))
                .Where(quest => quest.RecommendedPower <= power && _lost.GetValueOrDefault(quest.Code).Power * 1.1 < power)
                .MinBy(quest => quest.RecommendedPower);
            if (quest == null)
                return;
            await Choose(quest, UnitEnum.ELEMENT.All);
            if (await Fight(quest) is not { } outcome || !outcome.IsWon)
                _lost[quest.Code] = (power, 1);
            else if (quest.QuestType == QuestEnum.TYPE.BossRematch)
                First("rematch " + quest.Code[12..]);
        }
    }

    /// <summary>Spends the stamina that is left on the best quests that can be skipped, fairs and the story in turn.</summary>
    async Task Repeat()
    {
        // Sorts by worth per unit of the first required item, without first-time rewards, as these
        // quests are already won. 200 coins and 10 PlayerExp for 10 give (200 + 30) / 10.01, about
        // 23; the .01 keeps a cost of zero from dividing by zero.
        var quests = World
            .Rows<QuestMaster>()
            .Where(quest =>
                quest.QuestType is not (QuestEnum.TYPE.Tower or QuestEnum.TYPE.BossRematch)
                && Costs(quest, Codes.Stamina)
                && quest.SkippableKind != QuestEnum.SKIP_KIND.NoSkip
                && HasAllStars(quest)
            )
            .OrderByDescending(quest =>
                World
                    .Of<QuestClearRewardMaster>(row => row.QuestCode, quest.Code)
                    .Where(row => !row.FirstOnlyFlag)
                    .Sum(row => row.ItemAmount * (row.ItemCode == Codes.PlayerExp ? 3 : WorthOf(row.ItemCode)))
                / (World.Of<QuestRequiredItemMaster>(row => row.QuestCode, quest.Code)[0].ItemAmount + .01)
            )
            .ToList();
        // Tries counts of 10, 5, 2 and 1 until one is accepted, then turns to the next quest, so
        // each is skipped at most once per call.
        foreach (var quest in quests)
            for (var count = 10; count > 0 && Stamina >= 15; count /= 2)
                if (await Skip(quest, count))
                    break;

        // Without three stars, quests can't be skipped: fight the last one that was won again.
        var last = Records
            .Where(quest => quest.TotalClearCount > 0)
            .Select(quest => World.Get<QuestMaster>(quest.QuestCode))
            .LastOrDefault(quest => quest.QuestType == QuestEnum.TYPE.Main);
        while (last != null && Stamina >= 15 && !IsTired)
        {
            await Choose(last, UnitEnum.ELEMENT.All);
            if (await Fight(last) is not { IsWon: true })
                return;
        }
    }

    /// <summary>
    /// The prefix keeps these keys apart from the status keys that Call puts into the same set.
    /// </summary>
    void First(string what)
    {
        if (_known.Add("first " + what))
            _firsts.Add($"{what} d{_day}");
    }

    async Task Compete()
    {
        foreach (var tower in World.Rows<TowerMaster>().ToList())
        {
            var (floor, isChosen) = (Floor(), false);
            // Each pass fights at most one floor, and only a win starts another. With won cleared
            // first, a tower that offers no fight ends the loop too.
            for (var won = true; won && !IsTired; )
            {
                won = false;
                foreach (
                    var row in World
                        .Rows<TowerQuestTableMaster>()
                        .Where(row => row.QuestCode.StartsWith($"quest_{tower.Code}_", StringComparison.Ordinal))
                        .DistinctBy(row => row.QuestCode)
                        .ToList()
                )
                {
                    var quest = World.Get<QuestMaster>(row.QuestCode);
                    // Above floor 1, a floor lost at 10,000 needs more than 10,500 before it's
                    // tried again.
                    if (
                        RecordOf(quest.Code) == null
                        || _lost.GetValueOrDefault(tower.Code + Floor()).Power * 1.05 >= Power() && Floor() > 1
                    )
                        continue;
                    if (!isChosen)
                        await Choose(quest, UnitEnum.ELEMENT.All);
                    isChosen = true;
                    if (await Fight(quest) is not { } outcome)
                        continue;
                    won = outcome.IsWon;
                    // The key is the tower and floor, so a loss doesn't hold back other floors.
                    if (!won)
                        _lost[tower.Code + Floor()] = (Power(), 1);
                    break;
                }
            }

            // The current level is still to be beaten, so one less is the number of floors won.
            _contests += $" T{tower.Code[^1]}:{Floor() - 1}";

            int Floor() => Peek<TowersSection>().Towers.Find(known => known.TowerCode == tower.Code)?.CurrentLevel ?? 1;
        }

        foreach (
            var quest in World
                .Rows<QuestMaster>()
                .Where(quest => quest.QuestType == QuestEnum.TYPE.DamageRanking && RecordOf(quest.Code) != null)
                .ToList()
        )
            if (!IsTired)
            {
                await Choose(quest, UnitEnum.ELEMENT.All);
                if (await Fight(quest) is { } outcome)
                    _contests += $" damage:{outcome.Damage / 1000}k";
            }

        foreach (var difficulty in World.Rows<AllOutBattleQuestMaster>().Reverse().ToList())
        {
            var quest = World.Get<QuestMaster>(difficulty.QuestCode);
            // Goes through the table from its end and plays only the first difficulty that passes.
            // The post stands last in the test, so it's sent only when the cheaper conditions
            // allow it.
            if (
                IsTired
                || _day % 3 != 0
                || quest.RecommendedPower > 1.5 * Power()
                || await Post("all_out_battles/select_difficulty", new { all_out_battle_quest_code = difficulty.Code, mock = false })
                    == null
            )
                continue;
            BattleOutcome? outcome = null;
            // A refused start uses up one of the three turns as well.
            for (var party = 0; party < 3 && outcome is not { IsWon: true }; party++)
            {
                await Choose(quest, UnitEnum.ELEMENT.All);
                outcome = await Fight(quest);
            }
            // Sent after a win as well as after three failures.
            await Post("all_out_battles/surrender");
            _contests += $" allout{difficulty.Code[^1]}:{(outcome is { IsWon: true } ? "won" : "lost")}";
            if (outcome is { IsWon: true })
                First($"all-out {difficulty.Code[^1]}");
            break;
        }

        foreach (var tournament in World.Rows<TournamentMaster>().ToList())
        {
            var (rounds, won) = (0, true);
            // Each pass is one round, and only a win leads to another. The party is chosen while
            // no round is won, then kept.
            while (won && !IsTired && rounds < 10)
            {
                won = false;
                foreach (
                    var row in World.Of<TournamentQuestTableMaster>(row => row.GroupCode, tournament.TournamentQuestTableGroupCode).ToList()
                )
                {
                    var quest = World.Get<QuestMaster>(row.QuestCode);
                    if (RecordOf(quest.Code) == null)
                        continue;
                    if (rounds == 0)
                        await Choose(quest, UnitEnum.ELEMENT.All);
                    if (await Fight(quest) is not { } outcome)
                        continue;
                    won = outcome.IsWon;
                    rounds += won ? 1 : 0;
                    break;
                }
            }
            if (rounds > 0 && Peek<TournamentsSection>().Wins.TryGetValue(tournament.Code, out var times))
                _contests += $" ring:{times.Values.Max()}";
        }
    }
}
