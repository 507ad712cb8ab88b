using System.Runtime.CompilerServices;
using System.Text.Json;
using Tarvo.Core;
using Tarvo.Data;
using Tarvo.Data.Json;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Player;

/// <summary>Brings a client past the title screen and the tutorial: logged in, with all tables and all of the player's data.</summary>
static class Title
{
    static readonly ConditionalWeakTable<GameWorld, MasterModel[]> _masters = [];

    /// <param name="given">Changes the player on the server before the client loads it.</param>
    /// <returns>The player's id.</returns>
    public static long PassTitle(this TestGame game, ServerFixture server, Action<PlayerState>? given = null)
    {
        game.Wait(Pass(game, server, given));
        return game.Get<PlayerDataModel>().Player.ID;
    }

    /// <summary>Puts all bundles on the device, as links to the server's files, so that nothing is left to download.</summary>
    public static void LinkBundles(string device, ServerFixture server)
    {
        var folder = Directory.CreateDirectory(Path.Combine(device, "bundles")).FullName;
        foreach (var bundle in server.Bundles)
            if (Path.Combine(folder, bundle.Hash + ".zip") is var link && !File.Exists(link))
                File.CreateSymbolicLink(link, bundle.Path);
    }

    /// <summary>Makes the client load the server's own pictures and sounds.</summary>
    public static void UseBundles(this TestGame game, ServerFixture server)
    {
        LinkBundles(game.Folder, server);
        var library = server.Get<AssetLibrary>();
        var url = $"{server.Address}/AssetBundle/{library.Version}_{library.Hash}";
        Assert.True(game.Wait(AddressableUtility.ResetCatalog(url, CancellationToken.None)).IsSuccess);
    }

    static async Task Pass(TestGame game, ServerFixture server, Action<PlayerState>? given)
    {
        UseTables(game, server.World);
        var (system, user) = (game.Get<SystemModel>(), game.Get<UserModel>());
        system.RestoreSavableModels();
        var isNew = await user.Login(false);
        if (isNew)
            await user.CreatePlayer();
        if (isNew || given is not null)
        {
            await server
                .Get<PlayerStore>()
                .Change(game.Get<PlayerDataModel>().Player.ID, player =>
                {
                    player.Get<PlayerSection>().FinishedTutorialAt ??= server.Now;
                    given?.Invoke(player);
                });
            await user.Login(false);
        }
        await system.LoadUserDatas();
        await game.Get<DTOMasterToSetterModel>().SetMasters();
        await system.LoadAfterMasterUserDatas();
    }

    /// <summary>Gives the client the tables, which are read once for each world.</summary>
    static void UseTables(TestGame game, GameWorld world)
    {
        var all = _masters.GetValue(world, ReadTables);
        // Twice, because some refer to others.
        foreach (var masters in all.Concat(all))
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
