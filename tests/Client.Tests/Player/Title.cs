using System.Text.Json;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Json;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Client.Tests.Player;

/// <summary>Brings a client past the title: logged in, with all tables and all that the player has.</summary>
static class Title
{
    static MasterModel[]? _masters;

    /// <returns>The player's id.</returns>
    public static long PassTitle(this TestGame game, ServerFixture server)
    {
        // A server whose content has changed makes it anew first, with all that the machine has.
        game.Wait(server.Get<AssetLibrary>().Catalog(), 300);
        game.Wait(Pass(game, server));
        return game.Get<PlayerDataModel>().Player.ID;
    }

    static async Task Pass(TestGame game, ServerFixture server)
    {
        UseTables(game, server.Get<GameWorld>());
        var (system, user) = (game.Get<SystemModel>(), game.Get<UserModel>());
        system.RestoreSavableModels();
        if (await user.Login(false))
            await user.CreatePlayer();
        await system.LoadUserDatas();
        await game.Get<DTOMasterToSetterModel>().SetMasters();
        await system.LoadAfterMasterUserDatas();
    }

    /// <summary>The tables are read once for all tests; they never change.</summary>
    static void UseTables(TestGame game, GameWorld world)
    {
        _masters ??= ReadTables(world);
        // Twice, because some refer to others.
        foreach (var masters in _masters.Concat(_masters))
            game.Stage.Shared.Use(masters);
    }

    sealed class Outside : MasterModel, ISeenLoginMovies, ITutorialMasterSetter
    {
        public bool Contains(string code) => false;
    }

    static MasterModel[] ReadTables(GameWorld world)
    {
        var shared = new SharedObjects();
        shared.Use<ISeenLoginMovies>(new Outside());
        shared.Use<ITutorialMasterSetter>(new Outside());
        var masters = shared.Get<MastersAggregationModel>();
        masters.Setup(JsonSerializer.SerializeToUtf8Bytes(TableNames.InFiles.ToDictionary(name => name, world.Table), RecordJson.Options));
        masters.CreateMasterDic();
        return [.. shared.All.OfType<MasterModel>().Where(model => model is not Outside)];
    }
}
