using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Stories. Their texts are sent only in answers, so that nobody can read ahead in the tables.</summary>
sealed class StoriesApi : IApi
{
    /// <summary>The status of a story that the player has read. Before that, the player only has it.</summary>
    const int WasRead = 1;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("stories", call => call.State.Get<StoriesSection>().Stories);
        routes.Grants(ItemMaster.ITEM_KIND.Story, Give);
        routes.Get("stories", Tell);
        routes.Get("stories/build_scenes", Tell);
        routes.Parting("stories/read", call =>
        {
            Read(call, OpenStory(call));
            return call.Answer("u.stories r.items");
        });
    }

    static object Tell(Call call)
    {
        var (world, story) = (call.World, OpenStory(call));
        var scenes = world.Of<StorySceneMaster>(row => row.StoryCode, story.Code).OrderBy(row => row.LineNum).ToList();
        var shelves = world.Of<StoryIntermediateMaster>(row => row.StoryCode, story.Code);
        call.Master.Set("story_masters", new[] { story });
        call.Master.Set("story_scene_masters", scenes);
        call.Master.Set(
            "story_scene_effect_masters",
            scenes.SelectMany(scene => world.Of<StorySceneEffectMaster>(row => row.StorySceneCode, scene.Code))
        );
        call.Master.Set("story_category_masters", shelves.Select(shelf => world.Get<StoryCategoryMaster>(shelf.StoryCategoryCode)));
        call.Master.Set("story_intermediate_masters", shelves);
        if (call.Bool("with_read", false))
            Read(call, story);
        return call.Answer();
    }

    /// <summary>The story that the call names, if the player may read it. Once read, it stays open.</summary>
    static StoryMaster OpenStory(Call call)
    {
        var story = call.World.Get<StoryMaster>(call.Text("story_code"));
        var conditions = call.World.Of<StoryConditionMaster>(row => row.StoryCode, story.Code);
        var events = call.World.Of<EventSectionMaster>(row => row.StartStoryCode, story.Code);
        var isReward = call.World.Find<ItemMaster>(Codes.ItemOf(story.Code)) is not null;
        Refusal.Unless(
            conditions.Count + events.Count == 0 && !isReward
                || conditions.Any(condition => IsMet(call, condition))
                || events.Any(section =>
                    call.Moment.IsWithin(section.BeginningAt, call.World.Get<EventMaster>(section.EventCode).AccessEndAt)
                )
                || call.State.Get<StoriesSection>().Stories.Exists(known => known.StoryCode == story.Code),
            "このストーリーはまだ解放されていません。"
        );
        return story;
    }

    /// <summary>Whether a condition is met. The kinds not listed here only say on which screen a story plays.</summary>
    static bool IsMet(Call call, StoryConditionMaster condition) =>
        condition.Kind switch
        {
            StoryEnum.CONDITION_KIND.BeforeBattle or StoryEnum.CONDITION_KIND.StoryQuest => call.World.Find<QuestMaster>(condition.KindCode)
                is { } quest
                && call.RecordOf(quest) != null,
            StoryEnum.CONDITION_KIND.AfterBattle => call.HasWon(condition.KindCode),
            _ => true,
        };

    static void Give(Gift gift)
    {
        var (call, code) = (gift.Call, gift.Item.KindCode);
        if (gift.TakeOnce(isNew: !call.State.Get<StoriesSection>().Stories.Exists(known => known.StoryCode == code)))
            call.Reward.Changed("stories", RecordOf(call, code));
    }

    static StoryDTO RecordOf(Call call, string code)
    {
        var stories = call.State.Get<StoriesSection>().Stories;
        if (stories.Find(known => known.StoryCode == code) is { } known)
            return known;
        stories.Add(
            new()
            {
                Id = stories.Count + 1,
                PlayerId = call.State.ID,
                StoryCode = code,
            }
        );
        return stories[^1];
    }

    /// <summary>The reward for the first reading goes to the present box, since nothing is shown over a story.</summary>
    static void Read(Call call, StoryMaster story)
    {
        var known = RecordOf(call, story.Code);
        if (known.Status != WasRead)
        {
            known.Status = WasRead;
            foreach (var gift in call.World.Of<StoryRewardItemMaster>(row => row.StoryCode, story.Code))
                call.State.Send(gift.ItemCode, gift.ItemAmount, $"「{story.Title}」を読んだごほうび。");

            call.Happened(MissionEnum.KIND.Story, code: story.Code);
        }

        foreach (var condition in call.World.Of<StoryConditionMaster>(row => row.StoryCode, story.Code))
            if (condition.Kind == StoryEnum.CONDITION_KIND.StoryQuest)
                WinByReading(call, call.World.Get<QuestMaster>(condition.KindCode));

        call.User.Changed("stories", known);
    }

    /// <summary>Wins a quest without a fight by reading its story. Its rewards go to the present box, too.</summary>
    static void WinByReading(Call call, QuestMaster quest)
    {
        if (call.RecordOf(quest) is not { TotalClearCount: 0 } record)
            return;
        call.CountWin(record);
        call.GoOnInMainStory(quest);
        foreach (var gift in call.World.Of<QuestClearRewardMaster>(row => row.QuestCode, quest.Code))
            call.State.Send(gift.ItemCode, gift.ItemAmount, $"「{quest.Title}」のクリア報酬。");
        call.Happened(MissionEnum.KIND.QuestCount, code: quest.Code);
        call.User.Changed("quests", record);
        call.ReleaseQuests();
    }
}
