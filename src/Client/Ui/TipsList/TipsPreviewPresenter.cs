/*
 * Connects the arrows, the page in SceneModel and the tip on display. A click only changes the
 * model, which sends the new page back through ChangeTipsCommand to OnChangeTips. That updates the
 * number at once, and the figures after the tip is ready.
 */
using Tarvo.Model.TipsList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Turns the pages of the list of tips.</summary>
public sealed class TipsPreviewPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly TipsPreviewView _view = new();
    TipsPresenter? _tipsPresenter;

    public TipsPreviewPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => SetUp().Forget();

    async Task SetUp()
    {
        // MaxPageCount is set only by the model's Initialize.
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.ChangeTipsCommand.Subscribe(OnChangeTips).AddTo(this);
        _view.LeftButtonObservable.Subscribe(_ => OnClickLeftButton()).AddTo(this);
        _view.RightButtonObservable.Subscribe(_ => OnClickRightButton()).AddTo(this);
        _tipsPresenter = _view.CreateTips().Get<TipsPresenter>()!;
        _tipsPresenter.InitializeTipsList(roomBelowText: 200);
        _view.SetMaxPageCount(_sceneModel.MaxPageCount);
        // The model sends only page turns, so the first page is shown by hand, after the list and
        // page count it needs.
        OnChangeTips(_sceneModel.PageCount);
    }

    public void OnChangeTips(int pageCount)
    {
        ShowTip(pageCount).Forget();
        _view.UpdateContent(pageCount);
    }

    async Task ShowTip(int pageCount)
    {
        if (_tipsPresenter is not { } tips)
            return;
        await tips.UpdateContent(pageCount);
        _view.HasListeners = !tips.IsPicture;
    }

    /// <summary>
    /// Wraps round: with five tips, left from page 0 gives (-1 + 5) % 5 = 4.
    /// </summary>
    public void OnClickLeftButton() => _sceneModel.DecrementPage();

    public void OnClickRightButton() => _sceneModel.IncrementPage();
}
