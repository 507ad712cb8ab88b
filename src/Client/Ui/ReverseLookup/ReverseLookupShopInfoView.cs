/*
 * Shows one shop as a card row with its name and a button. Initialize fills the row, and each
 * click then sends the shop's code to whoever subscribed.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A shop that sells the item, with a button that opens the shop.</summary>
public sealed class ReverseLookupShopInfoView : BaseView
{
    readonly Label _shopName = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly CustomButton _transitionButton = Ui.Secondary("ショップへ");
    string _shopCode = "";

    public ReverseLookupShopInfoView()
    {
        var row = Ui.Row(Ui.Glyph(Sign.Bag, 44, Palette.MintDeep), _shopName.Grow(), _transitionButton.Sized(220, 64)).Gap(24);
        row.Place.Stretch(24, 0, 20, 0);
        this.Put(Ui.Card(row).Placed(static p => p.Stretch())).Sized(ReverseLookupInfoView.Width, ReverseLookupInfoView.Height);
    }

    /// <summary>Sends the shop's code.</summary>
    public Observable<string> TransitionButtonObservable => _transitionButton.Clicked.Select(_ => _shopCode);

    /// <summary>
    /// The click looks up _shopCode only when it happens, so after another call the same
    /// subscription sends the new code.
    /// </summary>
    public void Initialize(SearchShopDTO shop) => (_shopName.Text, _shopCode) = (shop.Name ?? "", shop.Code);
}
