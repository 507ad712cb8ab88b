/*
 * Places the shopkeeper's figure at the lower left with a speech balloon, and changes the
 * balloon's words on each tap.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>Greets whoever comes in, and has a word for whoever taps.</summary>
public sealed class ShopKeeperView : BaseView
{
    static readonly string[] _words = ["いらっしゃい！", "ゆっくり 見ていってね。", "きょうの掘りだしものは これ！"];

    readonly Balloon _balloon = Ui.Balloon(_words[0], 28);
    int _word;

    public ShopKeeperView()
    {
        Place.Stretch();
        var keeper = Ui.Figure(Cast.ShopKeeper, 600);
        // The counter rises before it is used: the first tap shows the second line, and the third
        // tap returns to the first.
        Ui.Touchable(keeper).Clicked.Subscribe(_ => _balloon.Text = _words[++_word % _words.Length]);
        this.Put(keeper.OnScreen(-4, 520, 480, 600, LayoutAlign.LowerLeft), _balloon);
        _balloon.Place.Pin(0, 0).At(236, 574);
        _balloon.Text = _words[0];
    }
}
