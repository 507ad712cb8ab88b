using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Shows the boss's land, which glows while the boss can be fought.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly AllOutBattleModels _models;

    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _view.Initialize(_models.Season.TopAssetName, _models.Season.IsOpen);
}
