/*
 * Fills the emblem button and opens the detail dialog on a tap. If a change of emblem is due,
 * Initialize already loads the next picture, and ShowRankUpEffect plays the change later.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the player's emblem. A tap shows the progress towards the next one.</summary>
public sealed class EmblemButtonPresenter : BasePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    readonly EmblemButtonView _view = new();

    public EmblemButtonPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        _view.Initialize(_sceneModel.CurrentEmblemAssetName).Forget();
        if (_sceneModel.IsChangeEmblem)
            _view.SetAfterIcon(_sceneModel.NextEmblemAssetName).Forget();
        _view.OnClickObservable.Subscribe(_ => OnClick()).AddTo(this);
    }

    public async Task ShowRankUpEffect()
    {
        // Expects the scene model to hold the new emblem as the current one. The wait keeps the
        // animation from revealing an unloaded picture.
        await _view.SetAfterIcon(_sceneModel.CurrentEmblemAssetName);
        await _view.Animator.Run(EmblemButtonView.RankUp, Gone);
    }

    void OnClick() =>
        ShowDialog(
            new EmblemDialogData { CurrentCode = _sceneModel.CurrentEmblemAssetName ?? "", CurrentPoint = _sceneModel.EmblemPoint },
            ObjectTemplate.Of<EmblemDetailDialogPresenter>()
        );
}
