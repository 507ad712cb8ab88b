/*
 * Builds a story from a canned answer, checks the lines, asset paths and next scene that the model
 * derives from it, and then reads the story, which clears its lines.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class StoryTests : ProgressTest
{
    [Fact]
    public void A_story_knows_its_lines_its_assets_and_what_follows()
    {
        Server.Answers["stories/build_scenes"] = """
            {
              "master": {
                "story_masters": [{ "code": "S1" }],
                "story_scene_masters": [
                  { "code": "1", "bg_asset_name": "forest" },
                  { "code": "2", "movie_asset_name": "dawn", "still_asset_name": "gate", "bg_asset_name": "forest" },
                  { "code": "3", "movie_asset_name": "dawn" }
                ],
                "story_scene_effect_masters": [
                  { "story_scene_code": "2", "command_value": "1" },
                  { "story_scene_code": "2", "command_value": "2" }
                ]
              }
            }
            """;
        Server.Answers["stories/read"] = """{"user_data":{}}""";
        var story = Get<StoryModel>();

        Call(story.BuildScenes("S1", SceneCodes.EventMap, true, ["S2"], ["map.png"]));

        Assert.Equal("?story_code=S1&with_read=True", Server.Requests[0].Text);
        // Grouped by type, not by scene: movies first, then stills, then backgrounds. Repeats are
        // kept, so "dawn" from scenes 2 and 3 and "forest" from scenes 1 and 2 appear twice.
        Assert.Equal(["dawn.mp4", "dawn.mp4", "gate.png", "forest.png", "forest.png"], story.AssetPaths);
        // Effects are matched to lines by scene code; both belong to scene 2, and the others get
        // an empty list, not null.
        Assert.Equal([0, 2, 0], story.StorySceneMasters.Select(line => line.StorySceneEffectMasters!.Count));
        Assert.Equal((SceneCodes.EventMap, "S2", "map.png"), (story.NextScene, story.SerialStoryCodes[0], story.NextSceneAssetPaths[0]));

        Call(story.Read("S1"));
        Assert.Empty(story.StorySceneMasters);
    }
}
