/*
 * Shows one draw in one of two states. Initialize takes the data and decides between a free draw,
 * which shows how many are left, and a paid one, which shows the price and the player's stock. It
 * can be called again for new data, and clicks then report the new code.
 */
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A draw with its price, what the player has of it, and how many draws are left today.</summary>
public sealed class ItemGachaButtonView : BaseView
{
    public const float Width = 420;
    public const float Height = 176;
    const int MostShown = 999;

    readonly CustomButton _gachaButton = Ui.Gold("", null, 44);
    readonly Label _requiredItemLabel = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly Label _requiredItemHaveLabel = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _remainCountLabel = Ui.Text(Type.Small);
    readonly ItemIconView _itemIconView = new();
    readonly SceneObject _requiredItemParent = new("Price");

    public ItemGachaButtonView()
    {
        _gachaButton.Place.Pin(.5f, 1).Sized(Width, 108);
        _requiredItemParent.Place.Pin(.5f, 0).At(0, 0).Sized(Width, 56);
        _requiredItemParent.Put(
            _itemIconView.Spot(76, 2, 52, 52),
            _requiredItemLabel.Spot(126, 6, 84, 44),
            _requiredItemHaveLabel.Spot(226, 6, 190, 44)
        );
        _remainCountLabel.Place.Pin(.5f, 0).At(0, 6).Sized(Width, 44);
        this.Put(_gachaButton, _requiredItemParent, _remainCountLabel).Sized(Width, Height);
    }

    /// <summary>The button's code.</summary>
    public Observable<string> GachaButtonObservable => _gachaButton.Clicked.Select(_ => _code);

    /// <summary>
    /// Read at the moment of the click, so subscribers get the code of the latest Initialize.
    /// </summary>
    string _code = "";

    public void Initialize(ItemGachaButtonData data)
    {
        _code = data.Master.Code;
        // An item that the player doesn't have counts as 0, and a price of 0 makes the draw free.
        var (has, isFree) = (data.ItemDTO?.Quantity ?? 0, data.ItemAmount == 0);
        _gachaButton.Say(isFree ? "無料で ひく" : "ひく");
        // With a price of 5, a stock of 4 disables the button and 5 enables it. The limit disables
        // free draws too.
        _gachaButton.Interactable = !data.IsLimit && (isFree || has >= data.ItemAmount);
        _remainCountLabel.Text = data.RemainText.Length > 0 ? $"あと{data.RemainText}回" : "";
        // Price and remaining count share the place below the button, so just one of them is
        // active.
        _requiredItemParent.Active = !isFree;
        _remainCountLabel.Object.Active = isFree;
        if (isFree || data.ItemDTO is null)
            return;
        _requiredItemLabel.Text = $"×{data.ItemAmount}";
        // 999 is shown as it is, 1000 as "+999".
        _requiredItemHaveLabel.Text = "もっている数 " + (has > MostShown ? "+999" : $"{has:N0}");
        _itemIconView.Initialize(data.ItemDTO.ItemMaster?.AlphaAssetName ?? "", 0, raycastTarget: false);
    }
}
