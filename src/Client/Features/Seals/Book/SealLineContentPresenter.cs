/*
 * Fills one line of the album with cells and opens the large view of a tapped seal.
 * CreateLineContent makes the cells and wires their taps once; UpdateLineContent then refills the
 * same cells, so it has an effect only after that.
 */
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Three places side by side. A tap on a seal opens its dialog.</summary>
public sealed class SealLineContentPresenter : BasePresenter
{
    /// <summary>The same for all places of a turn, so that they appear together, just after their page.</summary>
    const int AnimationIndex = 1;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SealLookDialogModel _sealLookDialogModel;

    readonly SealLineContentView _view = new();
    readonly List<SealPresenter> _contentPresenters = [];

    public SealLineContentPresenter() => _view.Object.Add(this);

    public void CreateLineContent(IReadOnlyList<SealCell> seals, Action onUnknownCoverButton, CancellationToken cancellationToken)
    {
        for (var i = 0; i < SceneModel.ONE_LINE_CONTENT_LIMIT_NUM; i++)
        {
            var cell = _view.CreateSeal();
            cell.FrontImageButtonObservable.Subscribe(master => OnClickSeal(master).Forget());
            cell.BackImageButtonObservable.Subscribe(master => OnClickSeal(master).Forget());
            cell.UnknownCoverButtonObservable.Subscribe(_ => onUnknownCoverButton());
            _contentPresenters.Add(cell);
        }
        UpdateLineContent(seals, cancellationToken);
        foreach (var cell in _contentPresenters)
            cell.StartAnimation(AnimationIndex);
    }

    public void UpdateLineContent(IReadOnlyList<SealCell> seals, CancellationToken cancellationToken)
    {
        // A list shorter than the line gives a default SealCell, with all its parts null: with 2
        // seals, the third place is still initialized, but as empty.
        for (var i = 0; i < _contentPresenters.Count; i++)
            _contentPresenters[i].Initialize(seals.ElementAtOrDefault(i), _sceneModel.IsBackSide, cancellationToken);
    }

    public void ChangeSide(bool isBackSide) => _contentPresenters.ForEach(cell => cell.ChangeSide(isBackSide));

    async Task OnClickSeal(SealMaster? master)
    {
        // CanSwipe doubles as a lock: a second tap while the dialog loads or is open is ignored.
        if (master is null || !_sceneModel.CanSwipe)
            return;
        _sceneModel.SetCanSwipe(false);
        _sceneModel.SelectSeal(master, forReverseLookup: false);
        // Swipes come back even if the loading or the dialog throws. Otherwise taps on seals would
        // stay blocked.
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
