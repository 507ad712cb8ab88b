using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Widgets;

public sealed class ItemIconTests : WidgetTest
{
    /// <summary>
    /// The code comes from the kind, so two masters of one kind would clash in a table.
    /// </summary>
    static ItemMaster Master(ItemMaster.ITEM_KIND kind, string kindCode = "") =>
        new()
        {
            Code = $"{kind}",
            AssetNameText = "0001",
            Kind = kind,
            KindCode = kindCode,
        };

    ItemIconPresenter Icon => field ??= Make<ItemIconPresenter>();

    /// <summary>
    /// Single also checks that exactly one label of the icon has any text.
    /// </summary>
    string Amount => Icon.Object.GetAllInChildren<Label>().Single(label => label.Text.Length > 0).Text;

    /// <summary>
    /// Compact amounts are cut, not rounded: 1,234,567 is 123.4万 and shows 123万, and 99,999,999
    /// stays at 9,999万. Below a million, 999,999 is still written out.
    /// </summary>
    [Theory]
    [InlineData(12_345, false, "×12,345")]
    [InlineData(999_999, true, "×999,999")]
    [InlineData(1_234_567, true, "×123万")]
    [InlineData(99_999_999, true, "×9,999万")]
    [InlineData(100_000_000, true, "×1億")]
    public void Amounts_fit_the_icon(int amount, bool isCompact, string text)
    {
        Icon.View.IsCompactDisplayNum = isCompact;
        Icon.Initialize(new ItemDTO(Master(ItemMaster.ITEM_KIND.Other)), amount, true);
        Assert.Equal(text, Amount);
    }

    /// <summary>
    /// Having exactly as many as needed is enough for white. With 3 of 5, only isForceWhite keeps
    /// the text from turning red.
    /// </summary>
    [Theory]
    [InlineData(3, 5, false, false)]
    [InlineData(3, 5, true, true)]
    [InlineData(5, 5, false, true)]
    public void A_material_that_the_player_lacks_is_red(int current, int needed, bool isForceWhite, bool isWhite)
    {
        Icon.Initialize(new ItemDTO(Master(ItemMaster.ITEM_KIND.Other)), current, needed, true, isForceWhite: isForceWhite);
        Assert.EndsWith("×5</color>", Amount);
        Assert.Equal(isWhite, Amount.StartsWith("<color=white>", StringComparison.Ordinal));
    }

    [Fact]
    public void A_tap_shows_the_item_unless_the_caller_wants_it_for_something_else()
    {
        var (frame, gain) = (Master(ItemMaster.ITEM_KIND.IconFrame, "frame_1"), Master(ItemMaster.ITEM_KIND.CollectionHp));
        Table<ItemMasterModel, ItemMaster>(frame, gain);
        // Opened takes the place of the real detail screen and keeps the data that it was opened
        // with.
        ScreenCatalog.Current.Replace(SharedDialogs.ItemDetail, ObjectTemplate.Of<Opened>());
        Get<ProfileModel>().UpdateIconFrames([new IconFrameDTO { IconFrameCode = "frame_1" }]);
        var owned = new ItemDTO(frame);

        // An item of this kind has no details to show, so the tap opens nothing.
        Icon.Initialize(new ItemDTO(gain), 1, true);
        Game.Tap(Icon);
        Assert.Equal(0, Dialogs.GetDisplayDialogCount());

        var taps = 0;
        Icon.Initialize(owned, 1, true);
        Icon.SetClickAction(() => taps++);
        Game.Tap(Icon);
        Assert.Equal((1, 0), (taps, Dialogs.GetDisplayDialogCount()));

        // Initializing again drops the click action: the count stays at 1 and the dialog opens.
        Icon.Initialize(owned, 1, true);
        Game.Tap(Icon);
        Assert.Equal(1, taps);
        Assert.Equal(1, Assert.IsType<ItemDetailDialogData>(Opened.Data).TargetItem.Quantity);
        // Only the server counts how many the player has.
        Assert.Equal(0, Get<ItemModel>().GetItemByCode(frame.Code)!.Quantity);
    }
}
