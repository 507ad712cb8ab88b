/*
 * Shows the coin's picture, the quantity and the shop button in one card that stretches over the
 * place its parent gives it. The number takes the width left between the fixed picture and button,
 * and the presenter supplies both picture and quantity.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.DamageRanking;

/// <summary>The player's coins, next to the shop button.</summary>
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

    public void SetNum(int num) => _numText.Text = $"{num:N0}";

    public void SetCoinImage(string assetName) => SetImage(_coinImage, assetName).Forget();
}
