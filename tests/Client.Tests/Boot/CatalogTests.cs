using Mirel.Engine;
using Tarvo.Client.Tests.Player;
using Tarvo.Core;

namespace Tarvo.Client.Tests.Boot;

public sealed class CatalogTests(ServerFixture server)
{
    [Fact]
    public void A_catalog_is_fetched_again_only_when_the_host_has_another()
    {
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        Assert.False(game.Wait(AddressableUtility.CheckCatalogUpdate()).IsUpdate);

        File.WriteAllText(Path.Combine(AssetSystem.Current.CatalogFolder, "library.hash"), "of yesterday");
        var (isUpdate, catalogs) = game.Wait(AddressableUtility.CheckCatalogUpdate());
        Assert.True(isUpdate);

        game.Wait(AddressableUtility.UpdateCatalogs(catalogs!));
        Assert.False(game.Wait(AddressableUtility.CheckCatalogUpdate()).IsUpdate);
        Assert.NotEmpty(AddressableUtility.GetAssetLocations("Preload"));
    }
}
