/*
 * Runs the scripted battle scene without the tutorial around it. The first test plays the timeline
 * to its end, collects the effects seen on the way and compares them with the clips that should
 * create them. The second builds a small party by hand, with one unknown figure and one empty
 * party, and checks that initialization still completes. Both share one game, which is disposed
 * after each test.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Presenter.DirectionBattle;
using Tarvo.View.Battle;
using static Tarvo.Data.Enum.Shared.PartyEnum;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The scripted battle that a timeline plays. The tutorial's tests cover it together with its guide.</summary>
public sealed class StagedBattleTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Without_a_guide_the_battle_plays_to_its_end_and_leaves_no_effect_behind()
    {
        _game.Go(SceneCodes.DirectionBattle);
        var stage = _game.Stage.Scenes.Active.FindAny<DirectionBattleManager>()!.Object;
        var (director, effects, pictures) = (stage.Get<TimelinePlayer>()!, new HashSet<PlayAbilityEffectView>(), 0);
        _game.Until(
            () =>
            {
                // Effects come and go while the timeline plays, so they are gathered at each
                // check; the set counts an effect once however long it stays.
                effects.UnionWith(stage.GetAllInChildren<PlayAbilityEffectView>());
                // Takes the first picture after 0.9 seconds, the second after 2.0 and the third
                // after 3.1.
                if (director.Elapsed > .9f + pictures * 1.1f)
                    _game.Save($"staged-{++pictures:00}");
                return !director.IsPlaying;
            },
            "the end of the timeline",
            60
        );

        Assert.Equal(director.Timeline!.Tracks.OfType<InstantiateTrack>().Sum(track => track.Clips.Count), effects.Count);
        Assert.Empty(stage.GetAllInChildren<AbilityAnimationView>(inactive: true));
        Assert.All(stage.GetAllInChildren<BasePartyUnitPresenter>(), unit => Assert.True(unit.IsLoaded));
    }

    [Fact]
    public void A_missing_figure_and_an_empty_party_dont_block_the_battle()
    {
        _game.Tolerate("nobody");
        var (missing, there) = (
            new PlayerPartyUnitPresenter(1),
            new PlayerPartyUnitPresenter(1) { PositionIndex = POSITION_INDEX.CenterTwo }
        );
        // The unknown figure sits under an object named Back and is given no position, while the
        // other one sets its own. The second party has no units at all.
        var side = new PlayerPartiesPresenter().Put(
            new PlayerPartyPresenter(PARTY_INDEX.Main, "nobody", "unit_0001").Put(new SceneObject("Back").Put(missing), there),
            new PlayerPartyPresenter(PARTY_INDEX.SubOne)
        );
        _game.Stage.Scenes.Active.Place(new Canvas().Put(side));
        _game.Wait(side.Initialize());

        Assert.Equal((false, POSITION_INDEX.Back), (missing.IsLoaded, missing.PositionIndex));
        Assert.Equal((true, POSITION_INDEX.CenterTwo), (there.IsLoaded, there.PositionIndex));
    }
}
