/*
 * Tests how the gacha scene's model chooses, lists and rotates its content, without a screen or a
 * server. Each test calls Offer to fill the masters, adjusts the player's draws or items, and then
 * calls Initialize, which makes the choice. The order matters: Initialize works on what is set up
 * at that moment, and repeating it keeps the selection unless the flag was reset or a new initial
 * code was set.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Gacha;

/// <summary>Two gachas: "tickets" is shown only to players who can draw from it, "gems" always.</summary>
public sealed class GachaSceneModelTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so models and masters don't carry over from one
    /// case to the next.
    /// </summary>
    readonly HeadlessGame _game = new();

    /// <summary>
    /// Registers the two items that the buttons in Offer ask for, and logs in a blank player who
    /// owns neither a ticket nor a gem.
    /// </summary>
    public GachaSceneModelTests()
    {
        ClientStart.Prepare();
        Get<ItemMasterModel>()
            .MastersSetup<ItemMaster>([
                new() { Code = "ticket", Kind = ItemMaster.ITEM_KIND.CommonGachaTicket },
                new() { Code = "gem", Kind = ItemMaster.ITEM_KIND.FreeGem },
            ]);
        Get<PlayerDataModel>().SetDataAtLogin(new PlayerDTO(), new());
    }

    /// <summary>
    /// Resolved from the shared scope on each use; the tests count on getting the same model, whose
    /// selection persists between calls.
    /// </summary>
    GachaSceneModel Model => Get<GachaSceneModel>();

    T Get<T>()
        where T : class => _game.Stage.Shared.Get<T>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Sets up three gachas linked by code: a step bears its gacha's code, and a button names that
    /// step. The parameters shape only the buttons of "gems"; buttons: 2 creates g0 and g1.
    /// "hidden" has the highest priority but no button, so a wrong choice by priority alone would
    /// show up.
    /// </summary>
    void Offer(int buyLimit = 0, bool hasFirst = false, int buttons = 1)
    {
        var masters = Get<GachaMasterModel>();
        masters.MastersSetup<GachaMaster>([
            new()
            {
                Code = "tickets",
                GachaTabCode = "a",
                Priority = 5,
                IsDisplayedWhenAvailable = true,
                AssetName = "living.prefab",
            },
            new()
            {
                Code = "gems",
                GachaTabCode = "b",
                Priority = 5,
                AssetName = "bg",
                BannerAssetName = "banner",
                SubAssetName = "sub",
            },
            new() { Code = "hidden", Priority = 9 },
        ]);
        // Reads back the gachas registered just above, so it has to follow them.
        masters.MastersSetup<GachaStepMaster>([
            .. masters.Masters.Select(static gacha => new GachaStepMaster
            {
                Code = gacha.Code,
                GachaCode = gacha.Code,
                Count = 1,
            }),
        ]);
        masters.MastersSetup<GachaButtonMaster>([
            new()
            {
                Code = "x1",
                GachaStepCode = "tickets",
                Requires = [new() { ItemCode = "ticket", ItemAmount = 1 }],
            },
            .. Enumerable
                .Range(0, buttons)
                .Select(i => new GachaButtonMaster
                {
                    Code = $"g{i}",
                    GachaStepCode = "gems",
                    BuyLimit = buyLimit,
                    Requires = [new() { ItemCode = "gem", ItemAmount = 300 }],
                    FirstRequires = hasFirst ? [new() { ItemCode = "ticket", ItemAmount = 1 }] : [],
                }),
        ]);
    }

    /// <summary>
    /// With a limit of 3, two draws leave the gacha listed and three remove it, but a second button
    /// keeps it there. A limit of 0 means no limit, so even 99 draws change nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 1, true)]
    [InlineData(3, 3, 1, false)]
    [InlineData(3, 3, 2, true)]
    [InlineData(0, 99, 1, true)]
    public void Only_a_gacha_with_a_single_button_disappears_when_its_limit_is_reached(int limit, int drawn, int buttons, bool isThere)
    {
        Offer(limit, buttons: buttons);
        // The draws have to be known before Initialize builds the list.
        Get<GachaModel>().UpdateGachas([new() { GachaCode = "gems", Count = drawn }]);
        Model.Initialize();
        Assert.Equal(isThere, Model.GetAvailableGachaMasters().Any(static gacha => gacha.Code == "gems"));
    }

    [Fact]
    public void A_ticket_brings_its_gacha_to_the_screen_and_the_first_of_equals_opens()
    {
        Offer();
        Model.Initialize();
        // Without a ticket, "tickets" isn't displayed, so "gems" is the one that opens.
        Assert.Equal(("gems", "b"), (Model.CurrentGachaMaster!.Code, Model.CurrentTabCode));
        // The ticket makes both gachas available, yet a second Initialize keeps the player's
        // selection. Only after the reset is the choice made afresh, and of the two with priority
        // 5, "tickets" comes first in the masters.
        Get<ItemModel>().UpdateItems([new ItemDTO { ItemCode = "ticket", Quantity = 1 }]);
        Model.Initialize();
        Assert.Equal("gems", Model.CurrentGachaMaster!.Code);
        Model.ResetInitializedFlag();
        Model.Initialize();
        Assert.Equal(("tickets", "a"), (Model.CurrentGachaMaster!.Code, Model.CurrentTabCode));
        // A name that ends in .prefab is used as it stands, whereas plain names get .png, as the
        // test below shows.
        Assert.Equal(["living.prefab"], Model.AssetPaths());
    }

    [Fact]
    public void A_link_opens_even_an_unlisted_gacha()
    {
        Offer();
        Model.SetInitialGachaCode("hidden");
        Model.Initialize();
        Assert.Equal("hidden", Model.CurrentGachaMaster!.Code);
        // An unknown code falls back to the normal choice. It also moves the model off "hidden"
        // without a reset, so setting a code is enough to have Initialize choose again.
        Model.SetInitialGachaCode("gone");
        Model.Initialize();
        Assert.Equal("gems", Model.CurrentGachaMaster!.Code);
        Assert.Equal(["bg.png", "banner.png", "sub.png"], Model.AssetPaths());
    }

    [Fact]
    public void Featured_heroes_take_turns()
    {
        Offer();
        var masters = Get<GachaMasterModel>();
        // Ties button g0 to the group "pool", whose three items become the heroes that take turns.
        masters.MastersSetup<GachaPickMaster>([
            new()
            {
                GachaButtonCode = "g0",
                GachaItemGroupCode = "pool",
                Count = 1,
            },
        ]);
        masters.MastersSetup<GachaItemMaster>([.. "abc".Select(static c => new GachaItemMaster { Code = $"{c}", GroupCode = "pool" })]);
        Model.Initialize();
        var shown = new List<int>();
        using var watching = Model.OnChangeCurrentPickupIndex.Subscribe(shown.Add);
        // Subscribing delivers the current 0. One step back from 0 wraps to 2, one step on wraps
        // to 0, and the reset sends 0 again although nothing changed.
        Model.AddIndexCurrentPickupIndex(-1);
        Model.AddIndexCurrentPickupIndex(1);
        Model.ResetCurrentPickupIndex();
        Assert.Equal([0, 2, 0, 0], shown);
    }
}
