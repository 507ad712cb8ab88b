/*
 * Checks that the dialog for special abilities hands on the units in the order in which they were
 * chosen, on a server of the class's own.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Client.Tests.Units;

public sealed class SquadTests(ServerFixture server) : IClassFixture<ServerFixture>
{
    [Fact]
    public void Special_abilities_are_used_in_the_order_of_the_taps_and_close_ranks()
    {
        using var game = HomeGame.OfVeteran(server);
        game.GoToParty();
        var model = game.Get<SelectSpecialAbilityDialogModel>();
        game.Dialogs.Show(model).Forget();
        game.Idle();
        // Flattens the squads into one list of filled places, as an ID of 0 marks an empty one.
        // The numbers below are indexes into this list.
        var places = game.Get<PartyModel>()
            .EditParty!.Squads.SelectMany(squad =>
                squad.SquadUnits.Where(unit => unit.UnitID > 0).Select(unit => (Squad: squad.Index, Unit: unit))
            )
            .ToList();
        var icons = game.Stage.Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<SquadUnitIconPresenter>()).ToList();

        // A second tap deselects a unit, but a double click counts as one tap.
        foreach (var (squad, unit) in new[] { 2, 0, 3, 0, 1, 0 }.Select(index => places[index]))
            game.DoubleClick(
                icons.Where(icon => icon.SquadIndex == squad).ElementAt(unit.Index).Object.GetInChildren<UnitIconPresenter>()!.Object
            );
        game.Save("special-abilities");
        game.TapThrough("出撃");

        // The choice grows as 2, then 2 0, then 2 0 3. The second tap on 0 leaves 2 3, and the
        // last two make it 2 3 1 0.
        Assert.Equal(new[] { 2, 3, 1, 0 }.Select(index => places[index].Unit.UnitID), model.UnitIds);
    }
}
