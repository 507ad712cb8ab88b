/*
 * Builds the album screen and starts the presenters and models behind it. The constructor lays out
 * two layers, the book and the preview, and hands the list presenter the component that hides the
 * book during a preview. OnCreated then sets the starting flags, subscribes the child presenters,
 * applies the filter setting, and ends with the scene model's own Initialize.
 */
using Mirel.MVRP;
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>The album of all seals.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly ObtainingCountPresenter _obtainingCountPresenter = new();
    readonly SealListPresenter _sealListPresenter = new();
    readonly TurnPagePresenter _turnPagePresenter = new();

    public ScenePresenter()
    {
        var book = Ui.Layer(
            "Book",
            _sealListPresenter.Object,
            _turnPagePresenter.Object,
            _obtainingCountPresenter.OnScreen(150, 978, 440, 64, LayoutAlign.MiddleCenter),
            new OptionsPresenter().OnScreen(660, 978, 1076, 64, LayoutAlign.MiddleCenter)
        );
        book.Add(new CanvasGroup());
        _turnPagePresenter.ListenToWheel(book);
        _sealListPresenter.Place.Stretch();
        _turnPagePresenter.Place.Stretch();
        var screen = new ViewComponent(
            new ComponentChild(book)
            {
                InMove = ComponentChild.MoveTo.None,
                InScale = ComponentChild.ScaleTo.None,
                OutMove = ComponentChild.MoveTo.None,
                OutScale = ComponentChild.ScaleTo.None,
                Duration = .2f,
            }
        );
        var layer = Ui.Layer("Screen", book);
        layer.Add(screen);
        // Needs the finished component, so it comes after the book is wrapped. Until it is called,
        // the list presenter ignores preview changes.
        _sealListPresenter.SetUp(screen);
        var preview = Ui.Layer("Preview");
        preview.Add(new SealPreviewPresenter());
        Place.Stretch();
        this.Put(layer, preview);
    }

    protected override void OnCreated()
    {
        // False now and true only once the subscriptions and the filter setting are in place,
        // because the category tabs wait for IsInitialized before they build themselves.
        _sceneModel.UpdateInitializedStatus(false);
        _sceneModel.SetShowPreview(false);
        _sceneModel.SetCanSwipe(true);
        // There is no Skip(1) here, unlike in the list presenter, so a value sent on subscription
        // also sets the header.
        _sceneModel.ShowSealPreviewObservable.Subscribe(ShowHeader).AddTo(this);
        _sealListPresenter.Initialize();
        _obtainingCountPresenter.Initialize();
        _turnPagePresenter.SetSubScribe();
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook, SceneCodes.SealPictorialBook);
        _sceneModel.UpdateInitializedStatus(true);
        _sceneModel.Initialize();
        _tutorialManager.TakeOver();
    }

    void ShowHeader(bool isPreview)
    {
        if (isPreview)
            _sharedSceneModel.HideHeader(canUseBackKey: true, includeProfile: true);
        else
            _sharedSceneModel.ShowHeader(showPlayerInfo: false);
    }
}
