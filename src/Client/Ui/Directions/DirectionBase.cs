using Mirel.Interface;
using Mirel.MVRP.Data;

namespace Tarvo.Presenter.Shared;

/// <summary>The base of short cutscenes that cover the screen until they are over. Subclasses play them.</summary>
public abstract class DirectionBase : BasePresenter, IDialogPresenter
{
    bool _isComplete;

    protected abstract Task PlayInternal();

    public void Initialize(DialogData? data) => Play().Forget();

    /// <summary>A cutscene that fails also stops covering the screen.</summary>
    public async Task Play()
    {
        _isComplete = false;
        try
        {
            await PlayInternal();
        }
        finally
        {
            _isComplete = true;
        }
    }

    public async Task<ButtonMode> WaitButton()
    {
        await Wait.Until(() => _isComplete);
        return ButtonMode.CLOSE;
    }

    public void ShowAnimation() { }

    public Task HideAnimation() => Task.CompletedTask;

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }

    protected override void OnDestroyed() => _isComplete = true;
}
