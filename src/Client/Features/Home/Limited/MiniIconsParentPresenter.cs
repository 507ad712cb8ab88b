/*
 * Fills the row of mini icons once the scene model has its data. It loads the templates together,
 * then creates a MiniIconPresenter for each.
 */
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

public sealed class MiniIconsParentPresenter : BasePresenter
{
    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    readonly MiniIconsParentView _view = new();

    public MiniIconsParentPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>Adds all icons in their order and at the same time, so that none moves when another is loaded later.</summary>
    async Task Initialize()
    {
        await Wait.Until(() => _homeSceneModel.Initialized, Gone);
        HomeMiniIconMaster[] masters = [.. _homeSceneModel.MiniIconMasters.OrderBy(static icon => icon.SortOrder)];
        // WhenAll returns results in the order of the tasks, whichever ends first, so Zip pairs
        // each row with its own template.
        var templates = await Task.WhenAll(masters.Select(master => _view.LoadPrefabAsset(master.AssetName)));
        foreach (var (master, template) in masters.Zip(templates))
            if (template is not null && !IsGone)
            {
                var icon = ObjectTemplate.Of<MiniIconPresenter>().Copy<MiniIconPresenter>(Object);
                icon.Initialize(master, _view.CreateIconObject(template));
                _view.Add(icon);
            }
    }
}
