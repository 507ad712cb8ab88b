using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Events;

/// <summary>The steps of a player who visits an event.</summary>
static class Fairgoing
{
    public static bool IsOn(this HomeGame game, SceneCodes screen) => game.Scenes?.ActiveSceneCode == screen.ToString();

    /// <summary>Opens an event's map for a player who has already seen its prologue and tips.</summary>
    public static void Revisit(this HomeGame game, string fair)
    {
        game.Get<EventOpenSaveModel>().AddEventCode(fair);
        game.Get<EventOpenSaveModel>().AddStoryCode("story_" + fair);
        var master = game.Get<Tarvo.Model.Master.EventMasterModel>().GetEventMaster(fair)!;
        game.Wait(game.Get<EventEntranceModel>().Open(game.Scenes, master));
        game.ArriveAtMap();
    }

    /// <summary>Waits until the map is open, its locks have broken, and it accepts taps.</summary>
    public static void ArriveAtMap(this HomeGame game)
    {
        game.Until(
            () =>
                game.IsOn(SceneCodes.EventMap)
                && game.Scenes is { IsLoading: false, EndPreTransitionAnimation: true }
                && !ScreenHolds.Current.BlocksBackKey,
            "the event's map",
            90
        );
        game.Idle();
    }

    public static void SkipStory(this HomeGame game, string firstWords)
    {
        game.UntilSeen(firstWords, 90);
        game.TapWhenFree("スキップ");
        game.TapWhenFree("スキップする");
    }

    /// <summary>Plays a quest, from its dialog to the end of the battle's result.</summary>
    /// <param name="story">The first words of the story before the battle; empty if there is none.</param>
    public static void Win(this HomeGame game, string story = "", SceneCodes then = SceneCodes.EventMap)
    {
        game.TapWhenFree(story.Length > 0 ? "ストーリーへ" : "パーティへ");
        if (story.Length > 0)
            game.SkipStory(story);
        game.TapWhenFree("出発");
        game.UntilSeen("クリアタイム", 120);
        game.LeaveBattleTo(then);
    }

    public static SceneObject Thing(this HomeGame game, string name) =>
        game
            .Stage.Scenes.Active.FindAny<Tarvo.View.EventMap.UIView>()!
            .Object.GetAllInChildren<Component>()
            .Select(part => part.Object)
            .First(thing => thing.Name == name);

    public static string[] QuestsOf(string fair, int stage, int count) =>
        [.. Enumerable.Range(1, count).Select(place => Fairs.QuestOf(fair, stage, place))];
}
