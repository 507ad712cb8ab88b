using Tarvo.Model.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Pauses the battle while the window is minimised, until the player comes back.</summary>
public sealed partial class GameManager
{
    async Task ApplicationPause(bool isPauseState)
    {
        if (isPauseState)
            Core.RealTimeBattleProxy?.StopTimer();
        else
            Core.RealTimeBattleProxy?.StartTimer();
        if (!isPauseState)
        {
            if (await TakeSuspended())
                BattleStage.OpenPauseDialog();
        }
        else if (Core.CurrentStatus == CoreModel.STATUS.LOOP)
            Suspend();
    }

    void Suspend()
    {
        if (!_playing.HasFlag(Sequence.LastBlow) && Core.TutorialGuide is null && !Scene.Pause)
            _suspending = SuspendTask();
    }

    async Task<bool> SuspendTask()
    {
        var isPaused = await Scene.UpdatePause(isPause: true, isSuspend: true);
        if (Core.CurrentStatus != CoreModel.STATUS.LOOP)
            Scene.UpdatePauseError().Forget();
        return isPaused;
    }

    /// <summary>Returns whether the battle was paused for this absence, and only once for each.</summary>
    async Task<bool> TakeSuspended()
    {
        var suspending = _suspending;
        _suspending = Task.FromResult(false);
        return await suspending;
    }
}
