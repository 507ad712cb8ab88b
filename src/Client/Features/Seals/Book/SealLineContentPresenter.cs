using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Three places beside each other. A tap on a seal shows it from near.</summary>
public sealed class SealLineContentPresenter : BasePresenter
{
    static readonly ObjectTemplate _sealObject = ObjectTemplate.Of<SealPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SealLookDialogModel _sealLookDialogModel;

    readonly HorizontalGroup _view = Ui.Row();
    readonly List<SealPresenter> _contentPresenters = [];

    public SealLineContentPresenter()
    {
        (_view.Spacing, _view.Align) = (18, LayoutAlign.MiddleLeft);
        _view.Object.Add(this);
    }

    public void CreateLineContent(IReadOnlyList<SealCell> seals, Action onUnknownCoverButton, CancellationToken cancellationToken)
    {
        for (var i = 0; i < SceneModel.ONE_LINE_CONTENT_LIMIT_NUM; i++)
        {
            var cell = _sealObject.Copy<SealPresenter>(_view.Object);
            cell.FrontImageButtonObservable.Subscribe(master => OnClickSeal(master).Forget());
            cell.BackImageButtonObservable.Subscribe(master => OnClickSeal(master).Forget());
            cell.UnknownCoverButtonObservable.Subscribe(_ => onUnknownCoverButton());
            _contentPresenters.Add(cell);
        }
        UpdateLineContent(seals, cancellationToken);
        ListItemAnimationPresenter.StartWave(_contentPresenters.Select(static cell => cell.Object), SceneModel.ONE_LINE_CONTENT_LIMIT_NUM);
    }

    public void UpdateLineContent(IReadOnlyList<SealCell> seals, CancellationToken cancellationToken)
    {
        for (var i = 0; i < _contentPresenters.Count; i++)
            _contentPresenters[i].Initialize(seals.ElementAtOrDefault(i), _sceneModel.IsBackSide, cancellationToken);
    }

    public void ChangeSide(bool isBackSide) => _contentPresenters.ForEach(cell => cell.ChangeSide(isBackSide));

    async Task OnClickSeal(SealMaster? master)
    {
        if (master is null || !_sceneModel.CanSwipe)
            return;
        _sceneModel.SetCanSwipe(false);
        _sceneModel.SelectSeal(master, forReverseLookup: false);
        try
        {
            await _sealLookDialogModel.Initialize(master);
            await ShowDialogAsync(new(), SealLookDialogModel.Prefab);
        }
        finally
        {
            _sceneModel.SetCanSwipe(true);
        }
    }
}
