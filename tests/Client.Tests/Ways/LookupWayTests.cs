/*
 * Checks what a screen keeps when the player leaves it and comes back. One test opens a list of
 * places, follows an entry, visits the same screen again by the menu, and steps back until the
 * list must look as it did before. The other changes a selection, looks into the shop and returns.
 * Both compare a state recorded before leaving with the one after, and both also check what a new
 * visit does: it opens without a dialog, or without the old selection.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Frame;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Presenter.SealPictorialBook;
using Tarvo.Server.Content;
using Tarvo.View;

namespace Tarvo.Client.Tests.Ways;

/// <summary>
/// The player goes from a list of places to one of them, and by the menu to the same screen again. The way back still ends at the open
/// list.
/// </summary>
public sealed class LookupWayTests(ServerFixture server)
{
    /// <summary>
    /// Each entry starts on the screen named by its key and must end with the list of places open.
    /// The keys have to match the test's InlineData.
    /// </summary>
    static readonly Dictionary<string, Action<HomeGame>> _lookups = new()
    {
        ["units"] = static game =>
        {
            game.Get<UnitListModel>().SelectedUnit = game.Get<UnitListModel>().FilteredUnits[3];
            game.TapThrough("スキル");
            game.Tap(Parts<MaterialSlotView>(game).First(slot => slot.IsLive && game.IsFree(slot.Object)).Object);
        },
        ["seals"] = static game =>
        {
            game.Get<SealListModel>().SelectedSeal = game.Get<SealListModel>().FilteredSeals[4];
            game.TapThrough("入手できる場所");
        },
        ["album"] = static game =>
        {
            // Cells without a seal, or that can't be tapped at the moment, are passed over.
            game.Tap(Parts<SealPresenter>(game).First(cell => cell.CurrentSealMaster is not null && game.IsFree(cell.Object)).Object);
            game.Idle();
            game.TapThrough("入手できる場所");
        },
        ["bag"] = static game =>
        {
            game.Get<Model.ItemList.SceneModel>().SetSelectItem(game.Get<ItemModel>().GetItemByCode(Codes.SkillNote)!);
            game.Idle();
            game.TapThrough("入手できる場所");
        },
    };

    [Theory]
    [InlineData("units")]
    [InlineData("seals")]
    [InlineData("album")]
    [InlineData("bag")]
    public void A_list_of_places_outlives_another_visit_to_its_screen(string screen)
    {
        using var game = HomeGame.OfVeteran(server);
        game.Tolerate("ReverseLookupMasterModel.Get"); // each table without the item says so
        game.KnowAll(server);
        game.Visit(screen);
        _lookups[screen](game);
        game.Idle();
        game.Save($"lookup-{screen}");
        var left = game.Notes();
        // Makes sure that the list is really open. Otherwise the later comparison could succeed
        // without it.
        Assert.Contains("text 入手できる場所", left);
        var place = game.Get<ReverseLookupDataModel>().ReverseLookupInfoViewDataList.First(static place => place.IsActive);
        game.TapPlace(place);
        if (place.PlaceKind == PLACE_KIND.QUEST)
            game.TapWhenFree("パーティへ");
        game.Rest();

        game.Visit(screen);
        Assert.False(game.Dialogs.IsShowAnyDialog());
        // Two steps lead back from the second visit to the open list: this one, and the Escape key
        // for the other.
        game.GoBack();
        game.Press(Key.Escape);
        game.Run(.3);
        game.Settle();
        game.Idle();

        game.Save($"lookup-{screen}-again");
        Visits.AssertNone([.. Visits.Differences(screen, left, game.Notes())]);
        game.Rest();
        game.GoBack();
        Assert.Equal("Home", game.Scenes.ActiveSceneCode);
    }

    [Theory]
    [InlineData("units")]
    [InlineData("seals")]
    public void After_a_look_into_the_shop_the_selection_is_the_same(string screen)
    {
        using var game = HomeGame.OfVeteran(server);
        game.KnowAll(server);
        game.Visit(screen);
        // The last entry must not be the one selected by default, or the final NotEqual would
        // fail.
        if (screen == "units")
            game.Get<UnitListModel>().SelectedUnit = game.Get<UnitListModel>().FilteredUnits[^1];
        else
            game.Get<SealListModel>().SelectedSeal = game.Get<SealListModel>().FilteredSeals[^1];
        var chosen = Chosen();
        game.Visit("shop");
        game.GoBack();
        Assert.Equal(chosen, Chosen());

        game.Visit("home");
        game.Visit(screen);
        // A new visit from home drops the selection, so the equality above comes from the way back
        // and not from a selection that never changes.
        Assert.NotEqual(chosen, Chosen());

        // Compares codes instead of objects, so a list that was rebuilt with new objects still
        // counts as the same selection.
        string? Chosen() =>
            screen == "units" ? game.Get<UnitListModel>().SelectedUnit?.UnitCode : game.Get<SealListModel>().SelectedSeal?.SealCode;
    }

    static IEnumerable<T> Parts<T>(HomeGame game)
        where T : class => game.Stage.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<T>());
}
