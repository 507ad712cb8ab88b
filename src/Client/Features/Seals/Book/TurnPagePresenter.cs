using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Turns the album's pages by buttons, swipes and the mouse wheel.</summary>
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
        // The tutorial leads to one seal, so the player mustn't turn the page.
        if (!_tutorialManager.IsFinishTutorial)
            return;
        _view.PreviousObservable.Subscribe(_ => OnClickPreviousButton()).AddTo(this);
        _view.NextObservable.Subscribe(_ => OnClickNextButton()).AddTo(this);
        _view.PreviousSkipObservable.Subscribe(_ => OnClickPreviousSkipButton()).AddTo(this);
        _view.NextSkipObservable.Subscribe(_ => OnClickNextSkipButton()).AddTo(this);
    }

    bool CanGoBack => _sceneModel is { IsCanPrevTurnPage: true, ShowSealPreview: false };
    bool CanGoOn => _sceneModel is { IsCanNextTurnPage: true, ShowSealPreview: false };

    void OnClickPreviousButton() => Step(CanGoBack, _sceneModel.BackPage);

    void OnClickNextButton() => Step(CanGoOn, _sceneModel.NextPage);

    void OnClickPreviousSkipButton()
    {
        if (CanGoBack)
            _sceneModel.BackPage(SKIP_PAGE_NUM);
    }

    void OnClickNextSkipButton()
    {
        if (CanGoOn)
            _sceneModel.NextPage(SKIP_PAGE_NUM);
    }

    /// <summary>Swipes arrive even through a dialog, so check whether the player can use the album.</summary>
    void Step(bool isPossible, Action<int> turn)
    {
        if (!isPossible || !_sceneModel.CanSwipe || _dialogManager.IsShowAnyDialog())
            return;
        _view.PlaySwipeSe();
        turn(1);
    }
}
