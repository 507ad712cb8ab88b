using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

public sealed class MiniIconsParentPresenter : BasePresenter
{
    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    readonly MiniIconsParentView _view = new();

    public MiniIconsParentPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>In their order, whichever picture comes first.</summary>
    async Task Initialize()
    {
        await Wait.Until(() => _homeSceneModel.Initialized, Gone);
        foreach (var master in _homeSceneModel.MiniIconMasters.OrderBy(static icon => icon.SortOrder))
            if (await _view.CreateIconObject(master.AssetName) is { } picture)
            {
                var icon = ObjectTemplate.Of<MiniIconPresenter>().Copy<MiniIconPresenter>(Object);
                icon.Initialize(master, picture);
                _view.Add(icon);
            }
    }
}
