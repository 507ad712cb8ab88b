/*
 * Plays the journey board in the running client, tapping buttons by their visible text, and
 * compares the client's models with what its dialogs show. Open leads from home to the board,
 * Choose puts a unit into a slot of the detail dialog, and UntilFree waits for the dialogs to
 * close before a test reads results. OnServer changes the player's state on the server directly,
 * to set up a reward or a refusal that taps alone would not bring about.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.JourneyEnum;

namespace Tarvo.Client.Tests.Events;

public sealed class JourneyPlayTests : IDisposable
{
    /// <summary>
    /// The name of the journey to tap. Open also waits for it as the sign that the board is listed,
    /// and the notice about the journey's end is built from it.
    /// </summary>
    const string Shortest = "パン屋までひとっ走り";

    /// <summary>
    /// xUnit creates a new instance for each test, so moving this server's clock in one test does
    /// not reach the next.
    /// </summary>
    readonly ServerFixture _server = ServerFixture.At(ServerFixture.Noon);

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_party_leaves_and_returns_after_a_restart()
    {
        // Both games get this folder, so the second one finds what the first one saved. Together
        // with the using block, which disposes of the first game before the second starts, this
        // makes the restart.
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var first = new HomeGame(_server, given: player => player.MakeVeteran(_server.World), folder: folder))
        {
            Open(first);
            first.TapThrough(Shortest, "おまかせ");
            first.Save("journey-detail");
            first.TapThrough("出発");
            first.Save("journey-start");
            UntilFree(first);
            Assert.Equal(STATUS.OnJourney, Journey(first).Status);
            first.Run(.3);
            first.Save("journeys");
            first.OnServer(player =>
            {
                // A new rank is near, and the treasure is a unit.
                player.Get<JourneysSection>().Journeys[0].FeaturedDropItemCode = "journey_0010_treasures_1";
                var section = player.Get<PlayerSection>();
                // One point below the value in the row of the current level: if the row holds 500,
                // the player has 499. The smallest gain from the journey then raises the rank and
                // opens the second dialog awaited below.
                section.Exp = _server.World.Rows<PlayerLevelStatusMaster>().First(row => row.Level == section.Level).Exp - 1;
            });
        }

        using var game = new HomeGame(_server, folder: folder);
        Open(game);
        Assert.Single(game.Get<LocalNotification>().Scheduled, notice => notice.Text == $"{Shortest}の探検が完了しました");
        // Both ids are noted before the result is collected, because the finished journey must be
        // gone from the list afterwards.
        var (id, traveller) = (Journey(game).Id, Journey(game).JourneyUnits[0].UnitId);
        var points = game.Get<UnitModel>().GetUnitByID(traveller)!.PerkPoint;
        // With the traveller in the perk party on the server, the points won must arrive in
        // PerkGrantModel as well as in UnitModel. Both are checked at the end.
        game.OnServer(player => player.Get<PerksSection>().Party = [new(0, traveller)]);

        // The time runs out while the game asks whether to call them back.
        game.TapThrough("ようすを見る");
        game.Save("journey-progress");
        game.TapThrough("呼び戻す");
        // The server and the client keep separate clocks, so both move by the same three minutes.
        // If only one moved, the two sides would disagree on whether the journey is over.
        _server.Now = _server.Now.AddMinutes(3);
        ServerTime.AddSeconds(180);
        UntilFree(game);
        game.Run(1);
        game.Save("journeys-back");
        game.TapThrough("迎える");
        game.Run(2);
        game.Save("journey-result");
        game.Until(() => game.Dialogs.GetDisplayDialogCount() == 2, "the new rank");
        game.Run(2);
        game.Save("journey-rank");
        // The condition acts as well as checks: each round presses Escape, lets half a second pass
        // and looks for the finds, so the number of dialogs to close need not be known.
        game.Until(
            () =>
            {
                game.Press(Key.Escape);
                game.Run(.5);
                return game.Sees("探検成果");
            },
            "the finds"
        );
        game.Run(.4);
        game.Save("journey-rewards");
        game.SeeRewards(left: 2);
        game.TapThrough("確認完了", "終わる");
        UntilFree(game);
        Assert.DoesNotContain(game.Get<JourneyModel>().Journeys, journey => journey.Id == id || journey.IsOnJourney);
        Assert.True(game.Get<UnitModel>().GetUnitByID(traveller)!.PerkPoint > points);
        // If the unit is missing here, the comparison with null is false and the assertion fails
        // too.
        Assert.True(game.Get<PerkGrantModel>().GetDtoUnitData(traveller)?.Point > points);
        game.Press(Key.Escape);
        game.Settle();
        Assert.Equal(SceneCodes.Home, game.Scenes.CurrentSceneCode);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_party_is_chosen_by_hand_refused_sent_and_called_back()
    {
        using var game = HomeGame.OfVeteran(_server);
        Open(game);
        game.TapThrough(Shortest);
        game.Tap("出発");
        game.UntilSeen("キャラクターを編成してください");
        var (a, b) = (game.Get<UnitListModel>().FilteredUnits[0].Id, game.Get<UnitListModel>().FilteredUnits[1].Id);
        // The party has four places that hold unit ids, with 0 for an empty one.
        Assert.Equal([a, 0, 0, 0], Choose(game, slot: 0, cell: 0));
        Assert.Equal([a, 0, b, 0], Choose(game, slot: 2, cell: 1));
        game.Save("journey-edit");
        // Unit a already sits in slot 0, so choosing it for slot 2, which holds b, swaps the two.
        Assert.Equal([b, 0, a, 0], Choose(game, slot: 2, cell: 0));
        // Choosing the unit that the slot already holds takes it out: b leaves slot 0 and a stays.
        Assert.Equal([0, 0, a, 0], Choose(game, slot: 0, cell: 1));
        game.Press(Key.Escape);

        game.Tolerate("StartJourney");
        // The id that the client knows no longer matches the server's, so the start is refused.
        // The shift is undone below, before the start that must succeed.
        game.OnServer(player => player.Get<JourneysSection>().Journeys[0].Id += 100);
        game.TapThrough("出発", "はい", "OK");
        Assert.False(game.Dialogs.IsShowAnyDialog());
        game.OnServer(player => player.Get<JourneysSection>().Journeys[0].Id -= 100);
        game.TapThrough(Shortest);
        Choose(game, slot: 2, cell: 0);
        // The start button is where the choice is confirmed: a double click there doesn't press it.
        var confirm = game.Labels().Last(static label => label.Text == "決定").Place;
        game.Tap(confirm.ToWorld(confirm.Box.Center));
        game.Tap(confirm.ToWorld(confirm.Box.Center));
        game.Idle();
        // Only the detail dialog is left. Had the second tap reached the start button, its
        // confirmation would make two.
        Assert.Equal(1, game.Dialogs.GetDisplayDialogCount());
        game.TapThrough("出発", "はい");
        UntilFree(game);
        Assert.Equal(a, Assert.Single(game.Get<JourneyModel>().UsedUnits).Id);

        game.TapThrough("ようすを見る", "呼び戻す", "はい");
        game.Run(1.2);
        game.Save("journey-suspend");
        UntilFree(game);
        Assert.Empty(game.Get<JourneyModel>().UsedUnits);
        Assert.False(game.Get<SharedSceneModel>().CantUseBackButton);
    }

    [Fact]
    public void A_proposed_party_loses_one_unit_and_then_all()
    {
        using var game = HomeGame.OfVeteran(_server);
        Open(game);
        game.TapThrough(Shortest, "おまかせ");
        var model = game.Get<JourneyModel>();
        // The spread copies the list, so later edits in the model cannot change the expected
        // party.
        long[] party = [.. model.EditJourneyUnits];
        Assert.DoesNotContain(0, party);

        // A slot that is opened again keeps its unit when the list is sorted again.
        game.Tap(game.Find<JourneyDetailDialogView>().Slots[1]);
        game.TapThrough("決定");
        game.Tap(game.Find<JourneyDetailDialogView>().Slots[1]);
        game.Get<UnitListModel>().UpdateFilteredUnits(keepScrollPos: false);
        game.Idle();
        Assert.Equal(party, model.EditJourneyUnits);

        game.TapThrough("外す", "外す", "決定");
        // Only the place at index 1 is emptied; the units behind it do not move up.
        Assert.Equal([party[0], 0, party[2], party[3]], model.EditJourneyUnits);

        game.TapThrough("リセット");
        Assert.Equal([0, 0, 0, 0], model.EditJourneyUnits);
    }

    [Fact]
    public void A_figure_that_does_not_load_doesnt_block_the_animation()
    {
        using var game = HomeGame.OfVeteran(_server);
        Open(game);
        game.Tolerate("unit_sd_nobody");
        var direction = game.Get<JourneyDirectionModel>();
        var nobody = new UnitDTO();
        // This asset name leads to the load error tolerated above.
        nobody.SetMaster(new() { AssetName = "nobody" }, [], new Dictionary<int, PerkRarityMaster>());
        direction.SetData(Journey(game).Master, [nobody]);

        // The test gets past this line only if the animation's task completes without the figure.
        game.Wait(direction.PlayDirection(DIRECTION_ENUM.StartJourney));

        Assert.Empty(direction.JourneyUnits);
        Assert.False(game.Get<SharedSceneModel>().CantUseBackButton);
    }

    static JourneyDTO Journey(HomeGame game) => game.Get<JourneyModel>().Journeys[0];

    static void Open(HomeGame game)
    {
        game.Tap(game.Find<View.Home.HeaderMenuView>().Object.FindDeep("Menu")!);
        game.Idle();
        game.TapThrough("おつかい");
        game.UntilSeen(Shortest);
        game.Run(.5);
    }

    static void UntilFree(HomeGame game) => game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the board");

    /// <summary>
    /// Needs the detail dialog to be open. The cell counts in the filtered list, and the icon is
    /// then found by its unit, not by its position on screen. It leaves the selection open, without
    /// confirming it.
    /// </summary>
    static List<long> Choose(HomeGame game, int slot, int cell)
    {
        var dialog = game.Find<JourneyDetailDialogView>();
        game.Tap(dialog.Slots[slot]);
        game.Run(.5);
        var unit = game.Get<UnitListModel>().FilteredUnits[cell];
        game.Tap(dialog.Object.GetAllInChildren<SelectUnitIconForJourneyPresenter>().First(icon => icon.EqualUnitByDTO(unit)));
        game.Run(.3);
        var party = game.Get<JourneyModel>().EditJourneyUnits;
        // An empty slot shows no unit, which counts as 0 to match the model's list.
        Assert.Equal(party, dialog.Slots.Select(shown => shown.CurrentUnit?.Id ?? 0));
        return party;
    }
}
