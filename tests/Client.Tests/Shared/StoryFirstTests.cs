/*
 * Checks a screen plan with a script that runs before the screen and with data kept for the way
 * back. Both sides use one Diary, which the tests fill to decide what happens and read to see what
 * did. StoryFirst asks it for unseen stories, and a detour over the Scenario scene follows if
 * there are any; the way back calls Record on leaving and Restore on return. Forwarding is a
 * separate case, placed straight into a scene's prefabs.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

/// <summary>A screen with stories before it and data for the way back, and one that forwards to another screen at once.</summary>
public sealed class StoryFirstTests : IDisposable
{
    sealed class Diary : IBackData
    {
        public readonly List<string> Unseen = [];
        public readonly List<string> Built = [];
        public bool IsServerAway;
        public bool IsOver;
        public string Restored = "";

        public PrevSceneRequiredData Record() => new() { AssetName = "tower_3" };

        public bool Restore(PrevSceneRequiredData data)
        {
            // The asset name and the quest's code are joined to show that both came back; without
            // a quest only the asset name remains.
            Restored = data.AssetName + data.QuestMaster?.Code;
            // False tells the scene change that the screen is no longer open, which leads to Home.
            return !IsOver;
        }
    }

    sealed class StoryFirst : PreloadStoryScript
    {
        [Inject]
        readonly Diary _diary;

        /// <summary>
        /// A copy is handed out because MarkSeen removes codes from the same list, which would
        /// break a loop over it.
        /// </summary>
        protected override IReadOnlyList<string> FindUnseen() => _diary.Unseen.ToArray();

        protected override void MarkSeen(string storyCode) => _diary.Unseen.Remove(storyCode);

        protected override Task Build(IReadOnlyList<string> stories, SceneCodes nextScene)
        {
            // Throwing before the entry in Built imitates a story that couldn't be fetched; its
            // code must then stay in Unseen.
            if (_diary.IsServerAway)
                throw new HttpRequestException("offline");
            _diary.Built.Add($"{string.Join('+', stories)} then {nextScene}");
            return Task.CompletedTask;
        }
    }

    sealed class Forwarding : BasePresenter
    {
        protected override void OnStarted() => LoadScene(SceneCodes.AssetTest, addHistory: false);
    }

    /// <summary>
    /// AssetTest's plan is replaced before the game starts, so the tests don't depend on what that
    /// screen otherwise does.
    /// </summary>
    readonly ClientGame _game = new(SceneCodes.Home, isPlain: true, register: static catalog =>
        catalog.Replace(SceneCodes.AssetTest, new ScreenPlan(SceneCodes.AssetTest, []).PreLoad<StoryFirst>().Back<Diary>())
    );
    readonly Diary _diary;

    public StoryFirstTests() => _diary = _game.Get<Diary>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Unseen_stories_come_first_and_only_once()
    {
        _diary.Unseen.AddRange(["story_1", "story_2"]);
        _game.Go(SceneCodes.AssetTest, addHistory: false);
        Assert.Equal(("Scenario", SceneCodes.Scenario), (_game.Scenes.ActiveSceneCode, _game.Scenes.CurrentSceneCode));
        Assert.Equal(["story_1+story_2 then AssetTest"], _diary.Built);
        // Home is in the history although the call asked for none: the detour over the stories
        // still needs a way back.
        Assert.Equal([SceneCodes.Home], _game.Setting.SceneHistories.Select(h => h.Code));
        // The stories are marked as seen by now, so the same request goes straight to the screen.
        _game.Go(SceneCodes.AssetTest, addHistory: false);
        Assert.Equal("AssetTest", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void A_story_that_could_not_be_loaded_stays_unseen()
    {
        _diary.Unseen.Add("story_1");
        _diary.IsServerAway = true;
        Assert.Throws<HttpRequestException>(() => _game.Wait(_game.Scenes.LoadScene(SceneCodes.AssetTest)));
        Assert.Equal(["story_1"], _diary.Unseen);
        Assert.False(_game.Scenes.IsLoading);
    }

    [Fact]
    public void A_screens_data_comes_back_with_it_unless_its_time_is_over()
    {
        _game.Go(SceneCodes.AssetTest);
        _game.Go(SceneCodes.Shop);
        // Index 0 is the screen directly behind the shop, AssetTest. Its recorded "tower_3" gains
        // the quest "_quest", and Back(1) from Gacha passes over the shop to restore
        // "tower_3_quest".
        _game.Scenes.UpdatePrevSceneQuestMaster(0, new QuestMaster { Code = "_quest" });
        _game.Go(SceneCodes.Gacha);
        _game.Back(1);
        Assert.Equal(("tower_3_quest", "AssetTest"), (_diary.Restored, _game.Scenes.ActiveSceneCode));

        _game.Go(SceneCodes.Shop);
        // The time runs out after the screen was left, so its history entry exists but Restore
        // refuses it.
        _diary.IsOver = true;
        _game.Back();
        Assert.Equal("Home", _game.Scenes.ActiveSceneCode);
        Assert.Contains("遷移先が掲載期間外のためHomeに戻ります", _game.LinesOf(LogLevel.Error));
    }

    [Theory]
    [InlineData(SceneCodes.Scenario)]
    [InlineData(SceneCodes.Shop)]
    public void A_screen_can_forward_to_another_at_once(SceneCodes code)
    {
        // The scene's own prefabs are removed, so that the forwarding presenter is the only one to
        // start there.
        _game.Setting.FindScene(code.ToString())!.UIPrefabs.Clear();
        _game.Setting.FindScene(code.ToString())!.UIPrefabs.Add(ObjectTemplate.Of<Forwarding>());
        _game.Scenes.LoadScene(code).Forget();
        _game.Until(() => _game.Stage.Scenes.Active.Name == "AssetTest");
        _game.Settle();
        // The scene that forwarded must be unloaded too, even though it was left while it was just
        // starting.
        Assert.Equal(["AssetTest"], _game.Stage.Scenes.Loaded.Select(s => s.Name));
    }
}
