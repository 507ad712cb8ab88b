using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Counts up the damage of a battle next to the player's best, and stores a new best.</summary>
public sealed class DamageRankingResultPresenter : BasePresenter
{
    [Inject]
    readonly Model.DamageRanking.SceneModel _sceneModel;

    readonly DamageRankingResultView _view = new();

    public DamageRankingResultPresenter() => _view.Object.Add(this);

    public bool IsEndAnimation => _view.IsEndAnimation;

    public void Initialize() => _view.Initialize(_sceneModel.CurrentDamageValue);

    public void PlayDrumRollCurrentDamage(int currentDamage)
    {
        _view.DrumRollCurrentDamage(currentDamage);
        if (_sceneModel.CurrentDamageValue < currentDamage)
            _sceneModel.SetCurrentDamageValue(currentDamage);
    }

    public void AnimationSkip() => _view.AnimationSkip();
}
