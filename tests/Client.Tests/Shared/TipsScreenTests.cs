/*
 * Opens the list of tips with two known tips in the master data, then goes back to the screen it
 * came from.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Client.Tests.Shared;

public sealed class TipsScreenTests
{
    [Fact]
    public void The_list_of_tips_opens_and_leads_back()
    {
        using var game = new ClientGame(SceneCodes.AssetTest);
        game.Get<TipsMasterModel>()
            .MastersSetup<TipsMaster>([
                new TipsMaster { Code = "1", Content = "星を あつめよう" },
                new TipsMaster { Code = "2", Content = "また あした" },
            ]);
        // The reset comes after the tips are replaced, so that the scene's model sets itself up
        // from these two, hence "1 / 2" below.
        game.Get<Tarvo.Model.TipsList.SceneModel>().ResetInitializedFlag();
        game.Go(SceneCodes.TipsList);
        game.UntilSeen("- 1 / 2 -");
        Assert.True(game.Sees("星を あつめよう"));
        Assert.NotNull(ShareHeaderPresenter.Find());
        game.Back();
        Assert.False(game.Sees("星を あつめよう"));
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }
}
