using Mirel.Interface;
using Mirel.MVRP.Data;

namespace Tarvo.Presenter.Shared;

/// <summary>A short presentation that lies over the screen until it is over. A subclass says what is played.</summary>
public abstract class DirectionBase : BasePresenter, IDialogPresenter
{
    bool _isComplete;

    protected abstract Task PlayInternal();

    public void Initialize(DialogData? data) => Play().Forget();

    /// <summary>One that fails on its way covers nothing any longer.</summary>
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
