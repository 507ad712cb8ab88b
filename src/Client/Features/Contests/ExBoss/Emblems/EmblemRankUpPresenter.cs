using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Presents a new emblem over the whole screen until the player taps or goes back.</summary>
public sealed class EmblemRankUpPresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    readonly EmblemRankUpView _view = new();

    public EmblemRankUpPresenter() => _view.Object.Add(this);

    public async Task ShowRankUpEffect(EmblemDialogData data)
    {
        using (HoldScreen())
        {
            await _view.Initialize(data);
            _view.PlayAnimation();
            await Play(EmblemRankUpView.RankUp, EmblemRankUpView.WaitOnTap);
        }
        await WaitForClose();
        using var hold = HoldScreen();
        await Play(EmblemRankUpView.Tap, EmblemRankUpView.Default);
        _view.StopAnimation();
    }

    Task Play(string state, string until)
    {
        _view.Animator.Play(state);
        return Wait.Until(() => _view.Animator.IsIn(until), Gone);
    }

    /// <summary>Waits for a tap or the back button, which doesn't leave the screen meanwhile.</summary>
    async Task WaitForClose()
    {
        var isClosed = false;
        using var taps = _view.OnCloseObservable.Subscribe(_ => isClosed = true);
        _sharedSceneModel.SetBackButtonAction(() => isClosed = true, executeBaseAction: false);
        await Wait.Until(() => isClosed, Gone);
        _sharedSceneModel.SetBackButtonAction(_sceneModel.BackButtonAction, executeBaseAction: true);
    }
}
