/*
 * Wraps a HomeGame that has been taken to the party editor and offers the tests its places by
 * squad and position. The constructor gives the player units and seals, opens the editor and
 * closes a dialog if one is in the way, so a test can start tapping at once. Tap, TapSlot and Drag
 * act on the screen and wait for it to come to rest, while UnitAt and PlaceOf read the models and
 * so tell what the actions led to.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View.PartyEdit;

namespace Tarvo.Client.Tests.Party;

/// <summary>A player with many units and seals in the party editor.</summary>
sealed class PartyGame : IDisposable
{
    readonly HomeGame _game;

    public PartyGame(ServerFixture server)
    {
        _game = new HomeGame(server, given: player => Provide(player, server.World));
        _game.GoToParty();
        if (_game.Sees("閉じる"))
            Tap("閉じる");
    }

    public HomeGame Game => _game;
    public PartyModel Party => _game.Get<PartyModel>();
    /// <summary>
    /// Needs the scene to have a quest, which it has once the constructor has gone to the editor.
    /// </summary>
    public string QuestCode => _game.Get<Model.PartyEdit.SceneModel>().QuestMaster!.Code;

    static void Provide(PlayerState player, GameWorld world)
    {
        player.GiveUnits(world, world.Rows<UnitMaster>().Take(34).Select(master => master.Code));
        player.GiveSeals(world.Rows<SealMaster>().Take(26).Select(master => master.Code));
    }

    public void Tap(string label)
    {
        // Waits before the tap as well as after it, so that the label is looked up when earlier
        // motion has ended, and the caller sees the result of this tap.
        _game.Idle();
        _game.Tap(label);
        _game.Idle();
    }

    public void TapSlot(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position)
    {
        _game.Tap(Slot(party, position));
        _game.Idle();
    }

    public void Drag(
        PartyEnum.PARTY_INDEX fromParty,
        PartyEnum.POSITION_INDEX from,
        PartyEnum.PARTY_INDEX toParty,
        PartyEnum.POSITION_INDEX to
    ) => Drag(Slot(fromParty, from), toParty, to);

    public void Drag(SceneObject thing, PartyEnum.PARTY_INDEX toParty, PartyEnum.POSITION_INDEX to)
    {
        _game.Drag(Middle(thing), Middle(Slot(toParty, to)));
        _game.Idle();
    }

    /// <summary>
    /// The box is in the object's own coordinates, while the pointer needs a point in the world.
    /// </summary>
    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    public SceneObject Slot(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position) =>
        _game
            .Find<PartyEditMainView>()
            .Object.GetAllInChildren<UnitParentPresenter>()
            .First(slot => slot.PartyIndex == party && slot.PositionIndex == position)
            .Object;

    /// <summary>
    /// A squad or place that doesn't exist counts as unit ID 0, the same as an empty place, and the
    /// result is then null.
    /// </summary>
    public UnitDTO? UnitAt(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position) =>
        _game.Get<UnitModel>().GetUnitByID(Party.GetSquad((int)party)?.GetUnit((int)position)?.UnitID ?? 0);

    /// <summary>
    /// The cast to a nullable pair matters: without it, a unit that is nowhere would yield (0, 0),
    /// which is the front place of the main party. SingleOrDefault throws if the unit stands in two
    /// places, so callers also check that it doesn't.
    /// </summary>
    public (int Party, int Position)? PlaceOf(UnitDTO unit) =>
        Party
            .EditParty!.Squads.SelectMany(squad => squad.SquadUnits, (squad, place) => (squad.Index, place))
            .Where(entry => entry.place.UnitID == unit.Id)
            .Select(entry => ((int, int)?)(entry.Index, entry.place.Index))
            .SingleOrDefault();

    public void Dispose() => _game.Dispose();
}
