/*
 * Builds a panel with a scrolling grid of two columns and a close button. The grid starts empty:
 * each call of CreateBannerObj adds a frame with one banner and returns its presenter, which the
 * caller still has to initialize with data.
 */
using Mirel.Engine;
using R3;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

public sealed class BannerListDialogView : DialogView
{
    const float BannerWidth = 600;
    const float BannerHeight = 276;

    readonly GridGroup _list = Ui.Grid(2, BannerWidth, BannerHeight, 28);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public BannerListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _list.Padding = new Padding(6, 0, 10, 16);
        var scroll = Ui.Scroll(_list);
        scroll.Place.Stretch(60, 172, 60, 64);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        Body(Ui.Panel("ピックアップ", scroll, _closeButton).Sized(BannerWidth * 2 + 170, 900));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public BannerItemPresenter CreateBannerObj()
    {
        var frame = Ui.Window(26);
        _list.Put(frame);
        // The banner is created inside the frame, so the stretch below fits it to the frame.
        var banner = vInstantiate(ObjectTemplate.Of<BannerItemPresenter>(), frame).Get<BannerItemPresenter>()!;
        banner.Place.Stretch();
        return banner;
    }
}
