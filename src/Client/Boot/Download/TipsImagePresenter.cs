/*
 * Attaches itself to its view's object and hands that view the picture to show.
 */
using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

public sealed class TipsImagePresenter : BasePresenter
{
    readonly TipsImageView _view = new();

    public TipsImagePresenter() => _view.Object.Add(this);

    public void Initialize(Sprite sprite) => _view.Initialize(sprite);
}
