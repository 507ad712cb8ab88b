using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>All banners at once.</summary>
public sealed class BannerListDialogPresenter : BaseDialogPresenter
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BannerListDialogPresenter>();

    readonly BannerListDialogView _view;

    [Inject]
    readonly Model.Home.SceneModel _sceneModel;

    public BannerListDialogPresenter()
        : this(new BannerListDialogView()) { }

    BannerListDialogPresenter(BannerListDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        foreach (var banner in _sceneModel.GetBannersWithFilter(BannerEnum.POSITION.left))
            _view.CreateBannerObj().Initialize(banner);
    }
}
