using Mirel.Engine;
using Mirel.MVRP.View;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A title, a word that more is to come, and the way back.</summary>
public sealed class PlainScreenView : BaseView
{
    readonly ScreenHeader _header = Ui.Header("");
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
        var sleeper = Ui.Figure(new Creature(0, Element.Yellow), 150);
        sleeper.Place.Pin(.5f, 1).At(330, -14);
        sleeper.Place.Pivot = new(.5f, 0);
        _panel.Put(sleeper);
        this.With(
                new ViewComponent(
                    new ComponentChild(_panel.With(new CanvasGroup()))
                    {
                        InMove = ComponentChild.MoveTo.Up,
                        OutMove = ComponentChild.MoveTo.None,
                    },
                    new ComponentChild(_header.With(new CanvasGroup()))
                    {
                        InScale = ComponentChild.ScaleTo.None,
                        OutScale = ComponentChild.ScaleTo.None,
                    }
                )
            )
            .Put(Ui.Desk(), _panel, _header);
    }

    public Observable<Unit> BackObservable => _header.BackButton.Clicked;
    public Observable<Unit> HomeObservable => _homeButton.Clicked;

    public void Initialize(string title, bool canGoBack)
    {
        _header.Title = title;
        _header.BackButton.Object.Active = canGoBack;
    }
}
