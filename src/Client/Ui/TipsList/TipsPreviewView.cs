/*
 * Lays out the sheet that holds the tip, the figures beside it, the arrows and the page number.
 * TipsPreviewPresenter calls CreateTips to put the tip into the sheet, and SetMaxPageCount before
 * the first UpdateContent, since the number's text depends on it. HasListeners then follows each
 * tip.
 */
using Mirel.MVRP.View;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The list of tips, one page at a time.</summary>
public sealed class TipsPreviewView : BaseView
{
    static readonly ObjectTemplate _tips = ObjectTemplate.Of<TipsPresenter>();

    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, Act.Quiet, 92);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, Act.Quiet, 92);
    readonly Label _pageCountText = Ui.Text(Type.OnPicture with { Size = 32 });
    readonly SceneObject _tipsParent = new("Tips");

    /// <summary>The figures beside a text. A picture takes their place.</summary>
    readonly SceneObject _listeners;
    int _maxPageCount;

    public TipsPreviewView()
    {
        Place.Stretch();
        _leftButton.SeTypeValue = _rightButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        // The margins leave 1360 - 112 = 1248 by 780 - 112 = 668 for the tip.
        _tipsParent.Place.Stretch(56, 56, 56, 56);
        var (hero, friend) = (Ui.Figure(Cast.Haruno, 210), Ui.Figure(Cast.Pukuri, 100));
        hero.Place.Pin(1, 0).At(-150, 84);
        friend.Place.Pin(1, 0).At(-340, 84);
        _listeners = Ui.Layer("Listeners", hero, friend);
        // Hidden until the first tip has turned out to be text, so that they don't flash up before
        // a picture.
        _listeners.Active = false;
        // Arrows and sheet share a middle line: 160 + 780 / 2 = 550 and 504 + 92 / 2 = 550. Move
        // them together.
        var sheet = Ui.Panel(null, _listeners, _tipsParent).OnScreen(280, 160, 1360, 780, LayoutAlign.MiddleCenter);
        var pages = new CanvasGroup()
            .Named("Pages")
            .Put(
                _leftButton.OnScreen(140, 504, 92, 92, LayoutAlign.MiddleCenter),
                _rightButton.OnScreen(1688, 504, 92, 92, LayoutAlign.MiddleCenter),
                _pageCountText.OnScreen(760, 966, 400, 56, LayoutAlign.MiddleCenter)
            );
        pages.Place.Stretch();
        // The sheet moves in, while the arrows and the number neither move nor scale, which is why
        // they are separate children.
        this.With(
                new ViewComponent(
                    new ComponentChild(sheet.With(new CanvasGroup())) { InMove = ComponentChild.MoveTo.Up },
                    new ComponentChild(pages)
                    {
                        InMove = ComponentChild.MoveTo.None,
                        OutMove = ComponentChild.MoveTo.None,
                        InScale = ComponentChild.ScaleTo.None,
                        OutScale = ComponentChild.ScaleTo.None,
                    }
                )
            )
            .Put(sheet, pages);
    }

    public Observable<Unit> LeftButtonObservable => _leftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _rightButton.Clicked;

    public bool HasListeners
    {
        set => _listeners.Active = value;
    }

    public SceneObject CreateTips() => vInstantiate(_tips, _tipsParent);

    public void SetMaxPageCount(int maxPageCount) => _maxPageCount = maxPageCount;

    /// <summary>
    /// The page starts at 0, so page 0 of 12 reads "- 1 / 12 -"; without tips the text is empty.
    /// </summary>
    public void UpdateContent(int pageCount) => _pageCountText.Text = _maxPageCount == 0 ? "" : $"- {pageCount + 1} / {_maxPageCount} -";
}
