using Mirel.Engine;
using R3;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Leafs through the album by buttons and strokes.</summary>
public sealed class TurnPagePresenter : BasePresenter
{
    const int SKIP_PAGE_NUM = 5;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly TurnPageView _view = new();

    public TurnPagePresenter() => _view.Object.Add(this);

    public void SetSubScribe()
    {
        _sceneModel
            .CurrentTurnCountObservable.Subscribe(turn => _view.UpdateChangePageButton(turn.Turn, _sceneModel.MaxTurnCount))
            .AddTo(this);
        // The tutorial leads to one seal, and nobody is to leaf away from it.
        if (!_tutorialManager.IsFinishTutorial)
            return;
        _view.PreviousObservable.Subscribe(_ => Back(1)).AddTo(this);
        _view.NextObservable.Subscribe(_ => Next(1)).AddTo(this);
        _view.PreviousSkipObservable.Subscribe(_ => Back(SKIP_PAGE_NUM)).AddTo(this);
        _view.NextSkipObservable.Subscribe(_ => Next(SKIP_PAGE_NUM)).AddTo(this);
    }

    void Back(int count)
    {
        if (CanTurn && _sceneModel.IsCanPrevTurnPage)
            _sceneModel.BackPage(count);
    }

    void Next(int count)
    {
        if (CanTurn && _sceneModel.IsCanNextTurnPage)
            _sceneModel.NextPage(count);
    }

    bool CanTurn => _sceneModel is { CanSwipe: true, ShowSealPreview: false };
}
