/*
 * Passes the picture's name from the pass's master to the view on creation; without a master, only
 * the view's desk shows.
 */
using Tarvo.Model.BattlePass;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The picture behind a pass.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        if (_sceneModel.BattlePassMaster is { } master)
            _view.SetBGImage(master.BGName);
    }
}
