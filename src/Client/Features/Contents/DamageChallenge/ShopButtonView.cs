/*
 * Shows a coin's quantity and image on a card next to the exchange button, whose clicks it only
 * passes on to its owner.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.DamageRanking;

/// <summary>The player's coins beside the way to spend them.</summary>
public sealed class ShopButtonView : BaseView
{
    readonly CustomButton _button = Ui.Gold("交換所", Sign.Bag, 28);
    readonly Image _coinImage = new() { TakesHits = false };
    readonly Label _numText = Ui.Text(Type.Number with { Size = 36 }, "0", TextAlign.MiddleRight);

    public ShopButtonView() =>
        this.Put(
            Ui.Card()
                .Holding(Ui.Row(_coinImage.Sized(64, 64), _numText.Grow(), _button.Sized(220, 72)).Gap(20), new Padding(24, 20, 12, 12))
                .Placed(static p => p.Stretch())
        );

    public Observable<Unit> OnClickAsObservable => _button.Clicked;

    public void SetCoin(ItemDTO? coin)
    {
        // No coin counts as 0 and leaves the image as it was; 12345 is written with the group
        // separator of the current culture, such as 12,345.
        _numText.Text = $"{coin?.Quantity ?? 0:N0}";
        if (coin is not null)
            SetImage(_coinImage, coin.ItemMaster.AlphaAssetName).Forget();
    }
}
