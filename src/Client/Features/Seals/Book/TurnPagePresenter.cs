using Mirel.Engine;
using R3;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Leafs through the album by buttons, strokes and the wheel.</summary>
public sealed class TurnPagePresenter : BasePresenter
{
    const int SKIP_PAGE_NUM = 5;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly TurnPageView _view = new();

    public TurnPagePresenter() => _view.Object.Add(this);

    public void ListenToWheel(SceneObject book) => _view.ListenToWheel(book);

    public void SetSubScribe()
    {
        _sceneModel
            .CurrentTurnCountObservable.Subscribe(turn => _view.UpdateChangePageButton(turn.Turn, _sceneModel.MaxTurnCount))
            .AddTo(this);
        // The tutorial leads to one seal, and nobody is to leaf away from it.
        if (!_tutorialManager.IsFinishTutorial)
            return;
        _view.PreviousObservable.Where(_ => _sceneModel.CanSwipe && CanGoBack).Subscribe(_ => Step(_sceneModel.BackPage)).AddTo(this);
        _view.NextObservable.Where(_ => _sceneModel.CanSwipe && CanGoOn).Subscribe(_ => Step(_sceneModel.NextPage)).AddTo(this);
        _view.PreviousSkipObservable.Where(_ => CanGoBack).Subscribe(_ => _sceneModel.BackPage(SKIP_PAGE_NUM)).AddTo(this);
        _view.NextSkipObservable.Where(_ => CanGoOn).Subscribe(_ => _sceneModel.NextPage(SKIP_PAGE_NUM)).AddTo(this);
    }

    bool CanGoBack => _sceneModel is { IsCanPrevTurnPage: true, ShowSealPreview: false };
    bool CanGoOn => _sceneModel is { IsCanNextTurnPage: true, ShowSealPreview: false };

    void Step(Action<int> turn)
    {
        _view.PlaySwipeSe();
        turn(1);
    }
}
