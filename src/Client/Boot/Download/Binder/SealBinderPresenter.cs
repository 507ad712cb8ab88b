using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

/// <summary>Lets the player take seals out of their pockets and turn them over.</summary>
public sealed class SealBinderPresenter : BasePresenter
{
    readonly SealBinderView _view = new();
    readonly List<PocketPresenter> _pockets = [];

    public SealBinderPresenter() => _view.Object.Add(this);

    /// <summary>Fills the binder. Call it once, when the binder is on the stage.</summary>
    public void SetData(IReadOnlyList<ObjectTemplate> sealPrefabs)
    {
        var (pockets, seals) = _view.CreateData(sealPrefabs);
        for (var i = 0; i < pockets.Count; i++)
        {
            var index = i;
            pockets[i].Initialize(seals[i]);
            pockets[i].CoverButtonObservable.Subscribe(_ => OnClickCoverButton(index)).AddTo(this);
            _pockets.Add(pockets[i]);
        }
        _view.SideChangeButtonObservable.Subscribe(_ => OnClickSideChangeButton()).AddTo(this);
    }

    void OnClickCoverButton(int index)
    {
        if (_view.SelectedIndex >= 0)
            _pockets[_view.SelectedIndex].SetActiveCoverButton(true);
        _pockets[index].SetActiveCoverButton(false);
        _view.SelectSeal(index, _pockets[index].SealObj!);
    }

    void OnClickSideChangeButton()
    {
        if (_view.SelectedIndex >= 0)
            _pockets[_view.SelectedIndex].ChangeSide();
    }
}
