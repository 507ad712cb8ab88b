using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Stories. Their texts travel only in answers, so that nobody reads ahead in the tables.</summary>
sealed class StoriesApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("stories", call => call.State.Get<StoriesSection>().Stories);
        routes.Get("stories", Tell);
        routes.Get("stories/build_scenes", Tell);
        routes.Post("stories/read", call =>
        {
            Read(call, call.World.Get<StoryMaster>(call.Text("story_code")));
            return call.Answer("u.stories r.items");
        });
    }

    static object Tell(Call call)
    {
        var (world, story) = (call.World, call.World.Get<StoryMaster>(call.Text("story_code")));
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

    /// <summary>The gift of the first reading waits in the present box: nothing is shown over a story.</summary>
    static void Read(Call call, StoryMaster story)
    {
        var stories = call.State.Get<StoriesSection>().Stories;
        var known = stories.Find(known => known.StoryCode == story.Code);
        if (known == null)
        {
            stories.Add(
                known = new()
                {
                    Id = stories.Count + 1,
                    PlayerId = call.State.ID,
                    StoryCode = story.Code,
                    Status = 1,
                }
            );
            foreach (var gift in call.World.Of<StoryRewardItemMaster>(row => row.StoryCode, story.Code))
            {
                call.State.Send(gift.ItemCode, gift.ItemAmount, $"「{story.Title}」を読んだごほうび。");
                call.Reward.Changed("items", new ItemDTO { ItemCode = gift.ItemCode, Quantity = gift.ItemAmount });
            }

            call.Happened(MissionEnum.KIND.Story, code: story.Code);
        }

        foreach (var condition in call.World.Of<StoryConditionMaster>(row => row.StoryCode, story.Code))
            if (condition.Kind == StoryEnum.CONDITION_KIND.StoryQuest)
                WinByReading(call, call.World.Get<QuestMaster>(condition.KindCode));

        call.User.Changed("stories", known);
    }

    /// <summary>A quest without a fight is won by its story. What it gives waits in the present box, too.</summary>
    static void WinByReading(Call call, QuestMaster quest)
    {
        if (call.OpenQuests().Find(known => known.QuestCode == quest.Code) is not { TotalClearCount: 0 } record)
            return;
        record.TotalClearCount++;
        record.DailyClearCount++;
        call.State.Get<PlayerSection>().LastMainQuestCode = quest.Code;
        foreach (var gift in call.World.Of<QuestClearRewardMaster>(row => row.QuestCode, quest.Code))
            call.State.Send(gift.ItemCode, gift.ItemAmount, $"「{quest.Title}」のクリア報酬。");
        call.Happened(MissionEnum.KIND.QuestCount, code: quest.Code);
        call.User.Changed("quests", record);
        call.ReleaseQuests();
    }
}
