/*
 * Joins its view on one scene object and hands over the asset name and count without awaiting the
 * picture.
 */
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>A bonus item of a draw.</summary>
public sealed class ExtendItemPresenter : BasePresenter
{
    readonly ExtendItemView _view = new();

    public ExtendItemPresenter() => _view.Object.Add(this);

    public void Initialize(string assetName, int count) => _view.SetItem(assetName, count).Forget();
}
