/*
 * The server's own chapter stories are read on the reading screen by a player who has already won
 * their quests. Open lets StoryModel build the scenes and waits for the first line, and ReadOn
 * then takes one step at a time until a test has seen what it needs.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.View.Scenario;

namespace Tarvo.Client.Tests.Story;

/// <summary>The server's stories, with all their pictures, films and sounds.</summary>
public sealed class TalesTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = HomeGame.OfVeteran(server, player =>
        player.Win(server.World, [.. Tales.OfChapters.Select(static tale => tale.Quest)])
    );

    public void Dispose() => _game.Dispose();

    SceneModel Story => _game.Get<SceneModel>();

    /// <summary>
    /// The first code is the story to open, and the others follow it in their order.
    /// </summary>
    void Open(params string[] codes)
    {
        var stories = _game.Get<StoryModel>();
        _game.Wait(stories.BuildScenes(codes[0], SceneCodes.TipsList, false, codes[1..]));
        _game.Scenes.LoadScene(SceneCodes.Scenario, addHistory: false, assetPaths: stories.AssetPaths).Forget();
        _game.Until(() => Story.CurrentStorySceneMaster is not null, "the first line");
    }

    void ReadOn()
    {
        // An open question is answered with its last option. Without options the list pattern
        // doesn't match, and the stage is tapped instead.
        if (Story.Options is [.., var last])
            _game.TapWhenFree(last.Text);
        else
            _game.Tap(new Vector2(960, 300));
        _game.Run(.7);
    }

    [Fact]
    public void The_chapters_stories_can_be_read_one_after_the_other()
    {
        string[] codes = [.. Tales.OfChapters.Select(TaleContent.CodeOf)];
        var read = new HashSet<StorySceneMaster>();
        Open(codes);
        // The condition reads on by itself. Add returns false for a row seen before, so each row's
        // picture is saved just once.
        _game.Until(
            () =>
            {
                ReadOn();
                if (Story.Options.Count > 0)
                    _game.Save($"{Story.CurrentStorySceneMaster!.Code}-choice");
                else if (Story.CurrentStorySceneMaster is { } row && read.Add(row))
                    _game.Save(row.Code);
                return _game.Get<SceneSetting>().CurrentSceneCode == SceneCodes.TipsList;
            },
            "the end of the last story",
            240
        );
        // Distinct keeps one code per story, so a story left out or read out of turn fails here.
        Assert.Equal(codes, read.Select(row => row.StoryCode).Distinct());
    }

    [Fact]
    public void A_film_covers_the_stage_until_its_end()
    {
        Open(TaleContent.CodeOf(Tales.OfChapters[0]));
        // The image is looked up once and kept, so the same one can be checked after the film.
        var film = _game.Stage.Scenes.Active.FindAny<MovieView>()!.Object.GetInChildren<RawImage>()!;
        while (Story.CurrentStorySceneMaster!.MovieAssetName.Length == 0)
            ReadOn();
        _game.Until(() => film.Texture is not null, "the film");
        _game.UntilSeen("星がはがれてる");
        // The next line is already visible, so the film must have let go of its picture.
        Assert.Null(film.Texture);
    }
}
