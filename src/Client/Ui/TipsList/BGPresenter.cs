using Tarvo.View.TipsList;

namespace Tarvo.Presenter.TipsList;

/// <summary>The background of the list of tips.</summary>
public sealed class BGPresenter : BasePresenter
{
    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    public void Initialize(string assetName) => _view.Initialize(assetName);
}
