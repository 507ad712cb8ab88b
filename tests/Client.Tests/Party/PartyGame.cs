using System.Numerics;
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View.PartyEdit;

namespace Tarvo.Client.Tests.Party;

/// <summary>A player with many units and seals in the party editor.</summary>
sealed class PartyGame : IDisposable
{
    readonly HomeGame _game;

    public PartyGame(ServerFixture server)
    {
        _game = new HomeGame(server, before: game =>
        {
            var world = server.Get<GameWorld>();
            game.Wait(server.Get<PlayerStore>().Change(game.Get<PlayerDataModel>().Player.ID, player => Provide(player, world)));
            game.PassTitle(server);
        });
        _game.TapAndSettle("パーティ");
        if (_game.Sees("とじる"))
            Tap("とじる");
    }

    public HomeGame Game => _game;
    public PartyModel Party => _game.Get<PartyModel>();
    public string QuestCode => _game.Get<Model.PartyEdit.SceneModel>().QuestMaster!.Code;

    static void Provide(PlayerState player, GameWorld world)
    {
        var units = player.Get<UnitsSection>().Units;
        foreach (
            var code in world
                .Rows<UnitMaster>()
                .Select(master => master.Code)
                .Except(units.Select(unit => unit.UnitCode))
                .Take(30)
                .ToArray()
        )
            units.Add(UnitRules.Create(world, 1000 + units.Count, player.ID, code));
        var seals = player.Get<SealsSection>().Seals;
        foreach (
            var code in world
                .Rows<SealMaster>()
                .Select(master => master.Code)
                .Except(seals.Select(seal => seal.SealCode))
                .Take(20)
                .ToArray()
        )
            seals.Add(
                new SealDTO
                {
                    Id = 2000 + seals.Count,
                    SealCode = code,
                    Level = 1,
                }
            );
    }

    public void Tap(string label)
    {
        Idle();
        _game.Tap(label);
        Idle();
    }

    /// <summary>Until the server has answered and dialogs have come or gone.</summary>
    public void Idle()
    {
        _game.Run(.3);
        _game.Until(() => !Mirel.MVRP.OverlayLoadingManager.IsShown, "the server");
        _game.Run(.3);
    }

    public void TapSlot(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position)
    {
        _game.Tap(Slot(party, position));
        Idle();
    }

    public void Drag(
        PartyEnum.PARTY_INDEX fromParty,
        PartyEnum.POSITION_INDEX from,
        PartyEnum.PARTY_INDEX toParty,
        PartyEnum.POSITION_INDEX to
    )
    {
        _game.Drag(Middle(Slot(fromParty, from)), Middle(Slot(toParty, to)));
        Idle();
    }

    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    SceneObject Slot(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position) =>
        _game
            .Find<PartyEditMainView>()
            .Object.GetAllInChildren<UnitParentPresenter>()
            .First(slot => slot.PartyIndex == party && slot.PositionIndex == position)
            .Object;

    public UnitDTO? UnitAt(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX position) =>
        _game.Get<UnitModel>().GetUnitByID(Party.GetSquad((int)party)?.GetUnit((int)position)?.UnitID ?? 0);

    public (int Party, int Position)? PlaceOf(UnitDTO unit) =>
        Party
            .EditParty!.Squads.SelectMany(squad => squad.SquadUnits, (squad, place) => (squad.Index, place))
            .Where(entry => entry.place.UnitID == unit.Id)
            .Select(entry => ((int, int)?)(entry.Index, entry.place.Index))
            .SingleOrDefault();

    public void Dispose() => _game.Dispose();
}
