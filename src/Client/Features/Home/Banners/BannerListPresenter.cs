/*
 * Opens and closes the window with a carousel's banners, one animation at a time. OpenList lets
 * the window grow first and fills it afterwards, since the list needs the final size. CloseList is
 * reached from the close button and from OnFrame, which looks for clicks outside the window.
 */
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Lists all banners of a carousel. A tap outside closes the list.</summary>
public sealed class BannerListPresenter : BasePresenter
{
    [Inject]
    readonly Model.Home.SceneModel _sceneModel;

    readonly BannerListView _view = new();
    bool _isTaskRunning;

    public BannerListPresenter()
    {
        _view.Object.Add(this);
        _view.CloseButtonObservable.Subscribe(_ => CloseList().Forget());
    }

    public bool IsOpen => _view.IsActiveWindow;

    public async Task OpenList(BannerEnum.POSITION position)
    {
        if (_isTaskRunning || IsOpen)
            return;
        var banners = _sceneModel.GetBannersWithFilter(position);
        await Animate(_view.OpenList(banners.Count));
        _view.UpdateItemData(banners);
        // A slow double click opens the list, but mustn't press one of its banners.
        Stage.Current.Input.RenewFront();
    }

    /// <summary>
    /// During an animation this returns a finished task, so awaiting it doesn't prove that the list
    /// is closed.
    /// </summary>
    public Task CloseList() => _isTaskRunning ? Task.CompletedTask : Animate(_view.CloseList());

    async Task Animate(Task animation)
    {
        _isTaskRunning = true;
        await animation;
        _isTaskRunning = false;
    }

    protected override void OnFrame()
    {
        var input = Stage.Current.Input;
        // Without the dialog check, a click in a dialog would also close the list.
        if (IsOpen && input.ButtonWentDown(0) && !_dialogManager.IsShowAnyDialog() && !input.Under(input.Position).Any(_view.Holds))
            CloseList().Forget();
    }
}
