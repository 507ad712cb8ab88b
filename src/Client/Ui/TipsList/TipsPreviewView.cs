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
    int _maxPageCount;

    public TipsPreviewView()
    {
        Place.Stretch();
        _leftButton.SeTypeValue = _rightButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        _tipsParent.Place.Stretch(56, 56, 56, 56);
        // Those who wait beside a text; a picture covers them.
        var (hero, friend) = (Ui.Figure(Cast.Haruno, 210), Ui.Figure(Cast.Pukuri, 100));
        hero.Place.Pin(1, 0).At(-150, 84);
        friend.Place.Pin(1, 0).At(-340, 84);
        var sheet = Ui.Panel(null, hero, friend, _tipsParent).OnScreen(280, 160, 1360, 780, LayoutAlign.MiddleCenter);
        this.With(new ViewComponent(new ComponentChild(sheet.With(new CanvasGroup())) { InMove = ComponentChild.MoveTo.Up }))
            .Put(
                sheet,
                _leftButton.OnScreen(140, 504, 92, 92, LayoutAlign.MiddleCenter),
                _rightButton.OnScreen(1688, 504, 92, 92, LayoutAlign.MiddleCenter),
                _pageCountText.OnScreen(760, 966, 400, 56, LayoutAlign.MiddleCenter)
            );
    }

    public Observable<Unit> LeftButtonObservable => _leftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _rightButton.Clicked;

    public SceneObject CreateTips() => vInstantiate(_tips, _tipsParent);

    public void SetMaxPageCount(int maxPageCount) => _maxPageCount = maxPageCount;

    public void UpdateContent(int pageCount) => _pageCountText.Text = _maxPageCount == 0 ? "" : $"- {pageCount + 1} / {_maxPageCount} -";
}
