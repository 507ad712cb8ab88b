/*
 * Names the calls about quests, towers and events, and prepares the player for them. ProvideQuests
 * opens quests in the server's state and marks them as won, then adds inks, feathers, a tower's
 * level and points. The entries rely on those same codes, so a new entry may need its precondition
 * added there. Where a call only returns its answer, the entry merges it into the models itself.
 */
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Player;

/// <summary>Quests without a fight, their boxes, towers, and what events give for points and gems.</summary>
public sealed partial class MergeTests
{
    /// <summary>
    /// Shared by the call that takes the rewards and by ProvideQuests, which sets 700 points under
    /// this code.
    /// </summary>
    const string Points = Fairs.NightMarket + "_points";

    static readonly Dictionary<string, Func<TestGame, Task>> _quests = new()
    {
        ["skipped quest"] = game => game.Get<QuestModel>().QuestSkip(3, Chapters.QuestCode(1, 3)),
        ["skipped quest that drops seals"] = game => game.Get<QuestModel>().QuestSkip(10, Chapters.QuestCode(1, 5)),
        ["hidden quest"] = async game => await Need(game.Get<QuestModel>().ReleaseQuest("quest_hard_0001_3", false)),
        ["star box"] = game => game.Get<QuestGroupAchievementModel>().GetScentBox(Chapters.GroupCode(1)),
        ["treasure of a stage"] = game => game.Get<QuestStageRewardModel>().GetStageReward("grudge_0001_1"),
        ["tower feather"] = async game =>
        {
            // Recover hands back the answer, and both its items and its towers must be merged here
            // for the client to match a new login.
            var answer = await game.Get<TowerModel>().Recover(TowerContent.CodeOf(1));
            game.Get<ItemModel>().UpdateItems(answer.Items);
            game.Get<TowerModel>().UpdateTowers(answer.Towers);
        },
        ["rewards for points"] = game => game.Get<ContentsPointModel>().ReceiveContentsPointReward(Points),
        ["next stage of an adventure"] = async game =>
        {
            var answer = await Need(new EventProxy(game.Get<QuestModel>()).LiberationNextQuest(Fairs.GroupOf(Fairs.WaxFeast, 1)));
            game.Get<QuestGroupAchievementModel>().UpdateQuestGroupAchievements(answer.QuestGroupAchievements);
            game.Get<QuestModel>().UpdateQuests(answer.QuestDTOs);
            game.Get<PlayerDataModel>().UpdateGem(answer.Gem);
        },
    };

    /// <summary>The first chapter won with all stars, and a bit of everything else.</summary>
    void ProvideQuests(PlayerState player)
    {
        // The hard quests 1 and 2 are won but 3 is left out, because the hidden quest call
        // releases it.
        string[] won =
        [
            .. Enumerable.Range(1, 10).Select(place => Chapters.QuestCode(1, place)),
            Fairs.QuestOf(Fairs.WaxFeast, 1, 3),
            "quest_hard_0001_1",
            "quest_hard_0001_2",
            .. Enumerable.Range(1, 3).Select(place => $"quest_grudge_0001_1_{place}"),
        ];
        foreach (var code in won)
        {
            // The record that OpenQuest returns is changed in place; nothing has to be written
            // back.
            var quest = player.OpenQuest(server.World, server.World.Get<QuestMaster>(code));
            quest.TotalClearCount = 1;
            // All three stars are given by code: the Stars prefix followed by _1, _2 and _3.
            quest.CompleteMissionCodes = [.. Enumerable.Range(1, 3).Select(star => $"{QuestRows.Stars}_{star}")];
        }

        foreach (var element in Chapters.All[0].Inks)
            player.Get<ItemsSection>().Amounts[Codes.InkOf(element)] = 100;
        player.Get<ItemsSection>().Amounts[$"item_{TowerContent.CodeOf(1)}_feather"] = 2;
        player.Get<TowersSection>().Towers = [new(TowerContent.CodeOf(1)) { CurrentLevel = 13 }];
        player.Get<TalliesSection>().Counts[TowerContent.CodeOf(1), "2031-05-14"] = 2;
        player.SetPoints(server.World, Points, 700);
    }
}
