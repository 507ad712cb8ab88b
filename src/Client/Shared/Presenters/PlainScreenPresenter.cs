/*
 * Puts the shared header into a plain view, whose one action loads the home screen. The model is
 * used only in OnCreated, because injected fields are still empty while the constructor runs.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Stands in for every screen that has nothing of its own yet.</summary>
public sealed class PlainScreenPresenter : BasePresenter
{
    readonly PlainScreenView _view = new();

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    public PlainScreenPresenter() => _view.Put(new ShareHeaderPresenter()).Object.Add(this);

    protected override void OnCreated()
    {
        _view.HomeObservable.Subscribe(_ => LoadScene(SceneCodes.Home)).AddTo(this);
        _sharedSceneModel.ShowHeader(true);
        _sharedSceneModel.SetCanUseBackKey(true);
    }
}
