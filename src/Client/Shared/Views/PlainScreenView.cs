/*
 * Fills the screen with a desk background and a fixed notice, whose single button reports through
 * HomeObservable. The constructor builds it all, and nothing changes afterwards.
 */
using Mirel.Engine;
using Mirel.MVRP.View;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A word that more is to come, and the way home.</summary>
public sealed class PlainScreenView : BaseView
{
    readonly Panel _panel = Ui.Panel("じゅんび中");
    readonly CustomButton _homeButton = Ui.Primary("ホームへ", Sign.Home);

    public PlainScreenView()
    {
        Place.Stretch();
        var message = Ui.Text(Type.Question, "この場所は まだ ひらいていません。\nもうすこし 待っていてくださいね。");
        _panel.Place.Sized(960, 520).At(0, -20);
        message.Place.Stretch(48, 184, 48, 56);
        _homeButton.Place.Pin(.5f, 0).At(0, 48).Sized(416, 112);
        _panel.Put(message, _homeButton);
        var sleeper = Ui.Figure(Cast.Pukuri, 150);
        sleeper.Place.Pin(.5f, 1).At(330, -14);
        // The pivot at the lower edge makes the figure stand on the panel: its feet are 14 units
        // below the panel's top, and the rest rises above it.
        sleeper.Place.Pivot = new(.5f, 0);
        _panel.Put(sleeper);
        // The panel has its own CanvasGroup, so the move that is set here belongs to the panel and
        // not to the desk.
        this.With(
                new ViewComponent(
                    new ComponentChild(_panel.With(new CanvasGroup()))
                    {
                        InMove = ComponentChild.MoveTo.Up,
                        OutMove = ComponentChild.MoveTo.None,
                    }
                )
            )
            .Put(Ui.Desk(), _panel);
    }

    public Observable<Unit> HomeObservable => _homeButton.Clicked;
}
