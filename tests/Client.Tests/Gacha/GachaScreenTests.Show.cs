/*
 * Presents draws whose outcome the test fixes, so that rare animations and combinations can be
 * checked on demand. Present does a real draw on the server, hands the picks to the test for
 * changes, and only then loads the result scene, which plays what it finds in the shared result
 * model. Film saves series of pictures along the way. Hero supplies the rewards, and IsCalledNew
 * reads the mark on a greeting.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.DTO;
using Tarvo.Model;
using static Tarvo.Data.DTO.RewardItemForEffectWrap;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Client.Tests.Gacha;

// Results that only chance brings about.
partial class GachaScreenTests
{
    /// <summary>Draws on the server, and lets the test decide what the client leaves to chance.</summary>
    void Present(string gacha, Action<IReadOnlyList<RewardItemForEffectWrap>> decide)
    {
        Open(gacha);
        // Set by hand, because this path skips the confirmation dialog and the result scene still
        // needs to know the gacha.
        Result.SetGachaConfirmDialogData(new() { GachaMaster = _game.Get<GachaSceneModel>().CurrentGachaMaster });
        _game.Wait(_game.Get<GachaModel>().MultiplePick(gacha + "_x10", 0));
        // Fixed before decide runs, so that the plain box is the default and a test can still ask
        // for the special one.
        Result.DecisionSpecialBox = false;
        // Has to come after the draw, which fills the picks, and before the scene loads and shows
        // them.
        decide(Result.GachaResultPicks);
        _game.Scenes.LoadScene(SceneCodes.GachaResult, addHistory: false).Forget();
        _game.UntilSeen("クリックで開ける");
        _game.Run(.5);
    }

    /// <summary>
    /// Lets the game run between pictures, so 12 pictures .32 apart cover 3.84 seconds. The
    /// two-digit number keeps the files in order.
    /// </summary>
    void Film(string name, int pictures, double apart)
    {
        for (var i = 0; i < pictures; i++)
        {
            _game.Save($"{name}-{i:00}");
            _game.Run(apart);
        }
    }

    /// <summary>
    /// Marked as new by default. Throws if no hero has that number of stars.
    /// </summary>
    RewardItemPartDTO Hero(int stars) =>
        new() { IsNew = true, UnitMaster = _game.Get<Model.Master.UnitMasterModel>().UnitMasters.First(unit => unit.Rarity == stars) };

    [Fact]
    public void The_full_animation_presents_every_pick()
    {
        Present("gacha_0002", picks =>
        {
            // Changes picks 0, 3 and 6, which get heroes of 3, 2 and 1 stars in that order, each
            // with another look. The rest stay as drawn.
            foreach (
                var (index, look) in new[] { DecisionsStateEnum.Rainbow, DecisionsStateEnum.PromotionR, DecisionsStateEnum.Rare }.Index()
            )
                (picks[index * 3].RewardItem, picks[index * 3].DecisionsState) = (new(Hero(3 - index)), look);
        });
        _game.TapWhenFree("クリックで開ける");
        Film("show-box", 12, .32);
        // The packets show the same words as the box, so this waits for the second prompt.
        _game.UntilSeen("クリックで開ける");
        _game.Tap("クリックで開ける");
        Film("show-packets", 9, .45);
        _game.Until(() => Result.State == StateEnum.GetItem, "the greetings");
        Film("show-hero", 6, .65);

        Assert.True(_game.Sees(Result.GachaResultPicks[0].RewardItem.MainIcon.UnitMaster!.NameVersion));
        GreetAll();
        _game.Save("show-result");
        Assert.Equal(StateEnum.ShowButtons, Result.State);
    }

    [Fact]
    public void Of_a_hero_and_their_seal_only_the_new_one_is_marked_as_new()
    {
        var owned = Hero(3);
        owned.IsNew = false;
        Present("gacha_0002", picks => picks[0].RewardItem = new(owned)
            {
                SubIcon = new()
                {
                    IsNew = true,
                    SealMaster = _game.Get<Model.Master.SealMasterModel>().GetSealMasterByUnitcode(owned.UnitMaster!.Code),
                },
            });
        // Jumps over box and packets straight to the greetings.
        Result.SetState(StateEnum.GetItem);

        _game.UntilSeen("クリックで次へ");
        Assert.True(IsCalledNew());
        _game.Tap(new System.Numerics.Vector2(300, 500));
        // The prompt must vanish before it is awaited again; otherwise the wait below would be met
        // by the seal's own prompt, and the hero would not be checked.
        _game.Until(() => !_game.Sees("クリックで次へ"), "the seal to go");
        _game.UntilSeen("クリックで次へ");
        Assert.False(IsCalledNew());
    }

    /// <summary>
    /// Single also asserts that exactly one look is active, since the mark of a hidden look would
    /// say nothing.
    /// </summary>
    bool IsCalledNew() =>
        _game
            .Find<View.Shared.NewItemOverlayView>()
            .Object.FindDeep("Looks")!
            .Children.Single(static look => look.Active)
            .FindDeep("New")!
            .Active;

    [Theory]
    [InlineData("gacha_0002")]
    [InlineData("gacha_0006")]
    public void Each_presentation_has_its_special_box(string gacha)
    {
        Present(gacha, _ => Result.DecisionSpecialBox = true);
        _game.Save("special-" + gacha);
        Assert.NotNull(_game.Find<View.Gacha.GachaResult_01OpenBoxView>().Object.FindDeep("Glory"));

        _game.TapWhenFree("クリックで開ける");
        _game.Until(() => Result.State == StateEnum.AlignDravels, "the packets");
    }
}
