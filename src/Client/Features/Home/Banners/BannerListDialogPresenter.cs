/*
 * Fills a dialog with one new banner object for each banner of the left position, and answers its
 * close button with ButtonMode.CLOSE.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>All banners at once.</summary>
public sealed class BannerListDialogPresenter : BaseDialogPresenter<BannerListDialogView>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BannerListDialogPresenter>();

    [Inject]
    readonly Model.Home.SceneModel _sceneModel;

    public BannerListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        // Only the left position is asked for, so a banner that the filter doesn't return for it
        // is missing here.
        foreach (var banner in _sceneModel.GetBannersWithFilter(BannerEnum.POSITION.left))
            _view.CreateBannerObj().Initialize(banner);
    }
}
