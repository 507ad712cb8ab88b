namespace Tarvo.Model;

/// <summary>The server's calls for stories.</summary>
public sealed class StoryProxy(BaseModel caller) : BaseProxy(caller)
{
    /// <param name="withRead">Whether to mark the story as read.</param>
    public Task<StoryMasterDTOs> BuildScenes(string storyCode, bool withRead) =>
        GetJson<StoryMasterDTOs>("/api/v2/stories/build_scenes", new() { ["story_code"] = storyCode, ["with_read"] = withRead }).OrThrow();

    public Task<StoryReadDTOs> Read(string storyCode) =>
        PostJson<StoryReadDTOs>("/api/v2/stories/read", new() { ["story_code"] = storyCode }).OrThrow();
}
