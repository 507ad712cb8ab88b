/*
 * Tests the seals on home and the screen that rearranges them, with a relay that can break chosen
 * answers of the server. A test calls Start to open the game through the relay, then taps and
 * drags, or changes HomeModel directly. Every slot has two states: SealCode, XPos and YPos are
 * what has been decided, while ReservedSealCode and ReservedPosition are what is shown and tried
 * out. Most checks compare the two, or log in again to see what the server has kept.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter.Home;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Home;

/// <summary>A relay between the game and the server makes calls fail.</summary>
public sealed class HomeSealTests(ServerFixture server) : IAsyncLifetime
{
    /// <summary>
    /// Set by InitializeAsync before the test body runs; the game follows only when the test calls
    /// Start.
    /// </summary>
    Relay _relay = null!;
    HomeGame _game = null!;

    public async ValueTask InitializeAsync() => _relay = await Relay.Start(server.Address);

    public async ValueTask DisposeAsync()
    {
        // The game goes first, while the relay it is connected to still runs.
        _game.Dispose();
        await _relay.DisposeAsync();
    }

    HomeModel Home => _game.Get<HomeModel>();

    /// <summary>
    /// The index counts the views in the order of the tree, and the tests use the same index for
    /// HomeSeals. The slot is looked up at each call.
    /// </summary>
    SceneObject Slot(int index) => _game.Find<HomeSealsView>().Object.GetAllInChildren<HomeSealView>()[index].Object.FindDeep("Touch")!;

    /// <summary>Converts a position in the world, whose origin is the middle of the screen.</summary>
    static Vector2 ScreenOf(SceneObject thing)
    {
        // At 100 units to the world, which the drag test below relies on, a position of (2, 1)
        // becomes (1160, 640).
        var at = thing.Place.Position * HomeWorld.UnitsPerWorld;
        return new(960 + at.X, 540 + at.Y);
    }

    /// <summary>
    /// Opens home at once, so a fault that should hit the arrival must be set on the relay before.
    /// As the game gets an address, its frames don't wait for answers, and tests have to wait for
    /// results themselves.
    /// </summary>
    HomeGame Start() => _game = new(server, _relay.Address);

    [Fact]
    public void A_tap_on_the_face_lets_the_hero_back_into_the_seal_and_one_on_the_seal_out_again()
    {
        var game = Start();
        var figure = Slot(0).Parent!.FindDeep("Figure")!;
        // The figure's scale tells where the hero is: above 2 when out on the screen, 0 when back
        // in the seal.
        game.Until(() => figure.Place.LocalScale.X > 2, "the hero");
        // The face is 150 above the middle of the slot; y grows upwards.
        game.Tap(ScreenOf(Slot(0)) + new Vector2(0, 150));
        game.Run(0.5);
        Assert.Equal(0, figure.Place.LocalScale.X);
        game.Tap(ScreenOf(Slot(0)));
        game.Until(() => figure.Place.LocalScale.X > 2, "the hero again");
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_seal_whose_picture_is_still_loading_is_not_a_white_square()
    {
        var game = Start();
        var seal = game.Find<HomeSealsView>().Object.GetAllInChildren<HomeSealView>()[0];
        // Empties the view first, so that the next call starts from no seal.
        seal.SetSeal("", "");
        seal.SetSeal(Home.HomeSeals[3].SealMaster!.FrontName, "");
        // No frame has run since the seal was set. Having no image at all passes too; an image
        // without a sprite is what would be drawn as a white square. The wait below then proves
        // that a picture does come.
        Assert.All(Pictures(), static image => Assert.NotNull(image.Sprite));
        game.Until(() => Pictures().Any(), "the picture");

        IEnumerable<Image> Pictures() => seal.Object.FindDeep("Seal")!.GetAllInChildren<Image>();
    }

    [Fact]
    public void Seals_are_dragged_and_saved_and_a_refusal_loses_nothing()
    {
        var game = Start();
        game.TolerateLostAnswers();
        game.Tap("もようがえ");
        game.Run(0.6);
        var (seal, before) = (Home.HomeSeals[3], Home.HomeSeals[3].ReservedPosition);
        var at = ScreenOf(Slot(3));
        game.Drag(at, at + new Vector2(200, 100));
        game.Run(0.2);
        var moved = seal.ReservedPosition;
        // A drag of (200, 100) on the screen is (2, 1) in the world.
        Assert.InRange((moved - before - new Vector2(2, 1)).Length(), 0, .05f);
        Assert.False(game.Dialogs.IsShowAnyDialog());

        // Breaks only the call that saves the seals, so the rest of the game goes on working.
        _relay.Spoil = answer => answer.Path.EndsWith("update_seals") ? answer.Break() : Task.CompletedTask;
        game.Tap("決定");
        game.Until(() => game.Dialogs.IsShowAnyDialog(), "a word about it");
        // After the refusal the decided position is the old one, the tried one is still shown, and
        // the setting stays open for another attempt.
        Assert.Equal(before, new Vector2(seal.XPos, seal.YPos));
        Assert.Equal(moved, seal.ReservedPosition);
        Assert.True(game.Sees("決定"));
    }

    [Theory]
    [InlineData("保存しない", true)]
    [InlineData("保存する", false)]
    public void A_player_who_goes_back_decides_whether_to_keep_what_was_tried_out(string answer, bool isAsBefore)
    {
        var game = Start();
        var before = Seals();
        game.TapThrough("もようがえ");
        var at = ScreenOf(Slot(3));
        game.Drag(at, at + new Vector2(200, 100));
        game.TapThrough("すべてはがす");
        // The first press asks whether to save, the second only closes that question and leaves
        // the setting as it was, and the third asks again so that the answer can be given.
        game.Press(Key.Escape);
        game.Idle();
        game.Save("seals-back");
        game.Press(Key.Escape);
        game.Idle();
        Assert.True(game.Sees("決定"));
        Assert.All(Home.HomeSeals, static seal => Assert.Empty(seal.ReservedSealCode));
        game.Press(Key.Escape);
        game.Idle();
        game.TapThrough(answer);
        Assert.True(game.Sees("クエスト"));
        Assert.Equal(isAsBefore, before.SequenceEqual(Seals()));
        // The drag is about 224 long. A discarded one leaves the slot within 1 of its old place, a
        // saved one between 100 and 300 away.
        Assert.InRange((ScreenOf(Slot(3)) - at).Length(), isAsBefore ? 0 : 100, isAsBefore ? 1 : 300);
        // With nothing changed since, going back leads home without a question.
        game.TapThrough("もようがえ");
        game.Press(Key.Escape);
        game.Idle();
        Assert.True(game.Sees("クエスト"));

        // Copies the values into a list, because the slots themselves change during the test.
        List<(string, Vector2)> Seals() => [.. Home.HomeSeals.Select(static seal => (seal.ReservedSealCode, seal.ReservedPosition))];
    }

    [Fact]
    public void A_new_background_decides_nothing_about_the_seals()
    {
        var game = Start();
        game.TapThrough("もようがえ");
        // Changes the choice in the model without deciding on it, so it is still open when the
        // background is decided.
        Home.SetIsRandomSeal(true);
        game.TapThrough("背景", "決定");
        Assert.True(Home.IsRandomSeal);
        game.Press(Key.Escape);
        game.Idle();
        game.TapThrough("保存しない");
        // The login brings back what the server holds. Had the background's decision sent the open
        // choice along, it would be true here.
        game.Wait(game.Get<UserModel>().Login(false));
        Assert.False(Home.IsRandomSeal);
    }

    [Fact]
    public void Decisions_are_still_there_after_the_next_login()
    {
        var game = Start();
        game.Tap("もようがえ");
        game.Run(0.6);
        game.Tap("すべてはがす");
        game.Run(0.2);
        game.Tap("決定");
        // The setting goes away only after the save, so the login below can't overtake it.
        game.Until(() => !game.Find<SealSettingPresenter>().Object.ActiveInTree, "the end of the setting");
        game.Run(0.5);
        Assert.True(game.Sees("クエスト"));
        game.Wait(game.Get<UserModel>().Login(false));
        Assert.All(Home.HomeSeals, seal => Assert.Equal("", seal.SealCode));
    }

    [Fact]
    public void A_player_who_lets_the_game_place_the_seals_can_get_their_own_back()
    {
        var game = Start();
        string[] own = [.. Home.HomeSeals.Select(seal => seal.SealCode)];
        Decide(isRandom: true);
        string[] drawn = [.. Home.HomeSeals.Select(seal => seal.ReservedSealCode)];
        // The draw deals out the player's own seals, so both lists are sorted before they are
        // compared; the order itself may differ.
        Assert.Equal(own.Order(), drawn.Order());
        game.Wait(game.Get<UserModel>().Login(false));
        // No new visit to home follows this login, so the test makes this call itself.
        Home.SetMasters();
        Assert.True(Home.IsRandomSeal);

        Decide(isRandom: false);
        Assert.Equal(own, Home.HomeSeals.Select(seal => seal.ReservedSealCode));

        void Decide(bool isRandom)
        {
            game.Tap("もようがえ");
            game.Run(0.6);
            Home.SetIsRandomSeal(isRandom);
            // Taken before the decision and compared after it: deciding must keep the draw that
            // was shown and not make another.
            string[] shown = [.. Home.HomeSeals.Select(seal => seal.ReservedSealCode)];
            game.Tap("決定");
            game.Until(() => !game.Find<SealSettingPresenter>().Object.ActiveInTree, "the end of the setting");
            game.Run(0.5);
            Assert.Equal(shown, Home.HomeSeals.Select(seal => seal.ReservedSealCode));
        }
    }

    [Fact]
    public void A_new_hero_steps_out_of_the_seal_that_is_seen_and_leaves_it_in_its_slot()
    {
        var game = Start();
        // An empty slot has no SealMaster, and the comparison with null is false, so it is passed
        // over.
        var seal = Home.HomeSeals.Select(static slot => slot.SealMaster).First(static seal => seal?.UnitCode.Length > 0)!;
        // As the game does when it places the seals: choose another one than the saved one.
        var slot = Home.HomeSeals.First(slot => slot.SealCode != seal.Code);
        // SetSealCodeToHomeSeal takes no slot and works on the selected one, so the selection
        // comes first.
        Home.SetSelectedSeal(slot);
        Home.SetSealCodeToHomeSeal(seal.Code);
        game.Run(0.2);
        game.Get<SealModel>().SetUnitsToSealMaster([new UnitDTO { UnitCode = seal.UnitCode }]);
        // The slot's saved SealCode is a different one, so the hero gets here only if the slot is
        // found by the seal it shows.
        Assert.Equal((seal, seal.UnitCode, seal.Code), (slot.SealMaster, slot.UnitMaster?.Code, slot.ReservedSealCode));
    }

    [Fact]
    public void Without_an_answer_on_arrival_the_player_is_told_and_can_go_on()
    {
        // Set before Start, because the game makes this call while its constructor runs. The
        // constructor then returns with the message still open, since home isn't initialized.
        _relay.Spoil = answer => answer.Path.EndsWith("enter_home") ? answer.Break() : Task.CompletedTask;
        var game = Start();
        // Early enough even after the failure, as the log is only checked on disposal.
        game.TolerateLostAnswers();
        game.Until(() => game.Dialogs.IsShowAnyDialog(), "a word about it");
        Assert.False(game.Home.Initialized);
        _relay.Spoil = null;
        game.Run(0.5);
        game.Tap(game.Texts().First(text => text is "リトライ" or "OK"));
        // A retry ends with home initialized, an OK may lead back to the title; either counts as
        // going on.
        game.Until(() => game.Home.Initialized || game.Scenes.CurrentSceneCode == Mirel.MVRP.SceneCodes.Title, "the way on");
    }

    [Fact]
    public void No_button_covers_a_slot_that_is_back_in_its_place()
    {
        var game = Start();
        game.TapThrough("もようがえ", "位置を戻す", "決定");
        game.Save("seals-put-back");
        Assert.Equal(HomeSealDTO.DEFAULT_POSITION, Home.HomeSeals.Select(static slot => new Vector2(slot.XPos, slot.YPos)));
        var buttons = game.Find<HomeView>().Object.GetAllInChildren<Tarvo.Shared.CustomButton>();
        // Banners that wait for their turn are beside their carousel, clipped.
        var places = buttons
            .Select(static button =>
                (
                    button.Object.GetInParents<BannerCarouselView>() is { } ring && button.Object.GetInParents<BannerItemView>() is not null
                        ? ring
                        : (Component)button
                ).Place
            )
            .Select(static place => (Low: place.ToWorld(place.Box.Min), High: place.ToWorld(place.Box.Max)))
            .ToList();
        // An empty or short list would let the check below pass without testing much.
        Assert.True(places.Count > 15);
        foreach (var index in Enumerable.Range(0, Home.HomeSeals.Count))
        {
            var (middle, half) = (ScreenOf(Slot(index)), Slot(index).Place.Size / 2);
            var (low, high) = (middle - half, middle + half);
            // Two rectangles overlap only if their ranges cross on both axes. Edges that merely
            // touch don't count: a button from 200 to 300 is clear of a slot that ends at 200.
            Assert.DoesNotContain(places, place =>
                place.Low.X < high.X && low.X < place.High.X && place.Low.Y < high.Y && low.Y < place.High.Y
            );
        }
    }
}
