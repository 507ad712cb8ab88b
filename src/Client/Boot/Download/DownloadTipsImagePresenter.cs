/*
 * Creates one tips picture and feeds it from the scene model: first with the current tips, then
 * with whatever PageCountCommand sends, until this component is gone.
 */
using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

public sealed class DownloadTipsImagePresenter : BasePresenter
{
    [Inject]
    readonly Model.Download.SceneModel _sceneModel;

    readonly DownloadTipsImageView _view = new();

    public DownloadTipsImagePresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var picture = _view.Initialize().Get<TipsImagePresenter>()!;
        picture.Initialize(_sceneModel.CurrentTips);
        _sceneModel.PageCountCommand.Subscribe(picture.Initialize).AddTo(this);
    }
}
