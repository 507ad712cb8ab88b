using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Core;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.Shared;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Client.Tests.Story;

/// <summary>A story with a choice, read on its screen. Nobody answers calls.</summary>
public sealed class ReadingTests : IDisposable
{
    static readonly StorySceneMaster[] _rows =
    [
        Row("分かれ道だ。地図にも立て札にも、なにも書いていない。"),
        Row("どっち？", choice: ChoiceKindEnum.Start),
        Row("みぎ/1\nひだり/2"),
        Row("みぎは海。", branch: 1),
        Row("ひだりは森。", branch: 2),
        Row("森は深い。"),
        Row("また会えた。", choice: ChoiceKindEnum.End),
        Row(""),
        Row("@"),
        Row("おしまい。"),
        Row("だれも読まない。"),
    ];

    readonly TestGame _game = new("http://127.0.0.1:9");

    public void Dispose() => _game.Dispose();

    SceneModel Story => _game.Get<SceneModel>();

    static StorySceneMaster Row(string message, int branch = 0, ChoiceKindEnum choice = 0) =>
        new()
        {
            Code = message,
            Message = message,
            BranchNumber = branch,
            ChoiceKind = choice,
            Body1 = "unit_sd_unit_0001_Control",
        };

    void Open(StoryEnum.AutoToggleEnum auto = StoryEnum.AutoToggleEnum.OFF)
    {
        AddressableLoader.I = new PaintedAssets();
        _game.Get<PlayerConfigModel>().SetScenarioOptionAuto(auto);
        _game.Get<StoryModel>().BuildTutorialScenes(SceneCodes.TipsList, [new() { Code = "story" }], _rows, null, null, null);
        ClientStart.Open(SceneCodes.Scenario);
        _game.Until(() => Story.CurrentStorySceneMaster is not null, "the first line");
    }

    void TapStage()
    {
        _game.Tap(new Vector2(960, 300));
        _game.Run(.5);
    }

    [Theory]
    [InlineData("みぎ", "分かれ道だ。地図にも立て札にも、なにも書いていない。 みぎ みぎは海。 また会えた。")]
    [InlineData("ひだり", "分かれ道だ。地図にも立て札にも、なにも書いていない。 ひだり ひだりは森。 森は深い。 また会えた。")]
    public void A_choice_leads_into_its_branch_and_back(string choice, string read)
    {
        Open();
        _game.Run(3);
        TapStage();
        _game.TapWhenFree(choice);
        _game.Until(
            () =>
            {
                TapStage();
                return Story.CurrentStorySceneMaster?.Message == "おしまい。";
            },
            "the last line"
        );
        Assert.StartsWith(read, string.Join(' ', Story.StorySceneLogMasters.Select(line => line.Message)), StringComparison.Ordinal);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void In_full_automatic_play_nobody_has_to_tap()
    {
        Open(StoryEnum.AutoToggleEnum.SELECT);
        _game.UntilSeen("分かれ道だ。地図にも立て札にも、なにも書いていない。");
        _game.UntilSeen("みぎは海。");
        _game.UntilSeen("また会えた。");
        // Silence waits for the player.
        _game.Run(5);
        Assert.Equal("@", Story.CurrentStorySceneMaster?.Message);
        TapStage();
        _game.UntilSeen("おしまい。");
        _game.Until(() => _game.Get<SceneSetting>().CurrentSceneCode == SceneCodes.TipsList, "what follows");
    }

    [Fact]
    public void Hidden_texts_stop_the_story_and_come_back()
    {
        Open(StoryEnum.AutoToggleEnum.AUTO);
        _game.TapWhenFree("かくす");
        _game.Run(6);
        Assert.False(_game.Sees("分かれ道だ。地図にも立て札にも、なにも書いていない。"));
        Assert.Equal("分かれ道だ。地図にも立て札にも、なにも書いていない。", Story.CurrentStorySceneMaster?.Message);
        _game.TapWhenFree("もどす");
        Assert.True(_game.Sees("分かれ道だ。地図にも立て札にも、なにも書いていない。"));
        Assert.Equal(StoryEnum.AutoToggleEnum.OFF, _game.Get<PlayerConfigModel>().IsScenarioAuto);
    }
}
