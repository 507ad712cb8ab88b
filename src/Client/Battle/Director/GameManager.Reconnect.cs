using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.CoreModel;
using static Tarvo.Model.Battle.ReconnectModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Sends the commands that must get through, and catches up with a battle that went on without the client.</summary>
public sealed partial class GameManager
{
    Task<bool> SendCaller(Func<Task<bool>> taskFactory) => Core.Insist(taskFactory, Gone);

    Task<bool> Command(Func<RealTimeBattleProxy, Task<bool>> send) =>
        Core.RealTimeBattleProxy is { } proxy ? send(proxy) : Task.FromResult(false);

    /// <summary>Asks the player whether to try again or return to the title.</summary>
    void GiveUp()
    {
        if (Core.CurrentStatus == STATUS.RESULT)
            return;
        Core.RealTimeBattleProxy?.CloseBattleServer();
        Core.RealTimeBattleProxy?.ShowUnConnectDialog();
    }

    /// <summary>
    /// Called when the connection is back and the server has reported its state. A pause or its end may have been lost with the connection,
    /// and the screen may be stuck where a sequence gave up.
    /// </summary>
    void OnSynchronized()
    {
        if (!Scene.IsReconnectSync || Core.RealTimeBattleProxy is not { } proxy)
            return;
        var server = _models.ReconnectModel;
        // While the battle is stopped for another reason, the server doesn't report the player's pause. Send it again in case it was lost.
        proxy.IsPaused = server.IsReconnect ? proxy.IsPaused && !Scene.Pause : server.IsPaused;
        Scene.TellOfPause().Forget();
        if (!server.IsReconnect && _playing == Sequence.None)
            GoOn(STATUS.LOOP);
        // The window was minimised while the connection was lost, so that the pause couldn't be sent.
        if (Stage.Current.IsPaused)
            Suspend().Forget();
    }

    /// <summary>Synchronises the screen with the server, unless a running animation does so anyway.</summary>
    async Task Reconnect()
    {
        var server = _models.ReconnectModel;
        switch (server.BattleState)
        {
            case BATTLE_STATE.BeforeStart when _playing.HasFlag(Sequence.Start):
                var isSent = await SendCaller(() => Scene.SyncStart(false));
                // The start may have got through meanwhile: then leave the running battle alone.
                if (Core.CurrentStatus == STATUS.RECONNECT)
                    UpdateStatus(STATUS.NONE);
                if (!isSent)
                    GiveUp();
                break;
            case BATTLE_STATE.BeforeStart:
                await Catch(proxy => proxy.StartCmd(Scene));
                break;

            case BATTLE_STATE.Finished:
                _models.AbilityAnimationModel.ClearActionInfo();
                UpdateStatus(STATUS.RESULT);
                break;
            default:
                await ReconnectInBattle(server);
                break;
        }
    }

    async Task ReconnectInBattle(ReconnectModel server)
    {
        if (server.IsOverWave && server.ServerWave != Scene.CurrentWave)
        {
            if (_playing.HasFlag(Sequence.Wave))
                UpdateStatus(STATUS.NONE);
            else
                await Catch(proxy => proxy.PauseCmd(true, false), STATUS.WAVE_ANIMATION);
            return;
        }
        if (!server.IsPaused)
        {
            // The screen has caught up with the missing wave meanwhile.
            UpdateStatus((_playing & (Sequence.Wave | Sequence.SpecialAbility)) != 0 ? STATUS.NONE : STATUS.LOOP);
            return;
        }
        switch (server.BattlePauseType)
        {
            case PAUSE_TYPE.EnemyGush:
                await Wait.While(() => _playing.HasFlag(Sequence.Wave), Gone);
                await Catch(proxy => proxy.PauseCmd(Scene.Pause, isSuspend: false));
                break;
            case PAUSE_TYPE.Unit:
                await Wait.While(() => _playing.HasFlag(Sequence.SpecialAbility), Gone);
                await Catch(proxy => proxy.FinishSpecialAbilityCmd());
                break;
            default:
                GiveUp();
                UpdateStatus(STATUS.NONE);
                break;
        }
    }

    /// <summary>Sends the command that lets the battle continue.</summary>
    async Task Catch(Func<RealTimeBattleProxy, Task<bool>> send, STATUS next = STATUS.LOOP)
    {
        var before = Core.CurrentStatus;
        if (!await SendCaller(() => Command(send)))
        {
            GiveUp();
            UpdateStatus(STATUS.NONE);
        }
        // The status may have moved on meanwhile. A wave that started while this waited for a special ability ends by itself.
        else if ((Core.CurrentStatus == before || Core.CurrentStatus == STATUS.NONE) && !_playing.HasFlag(Sequence.Wave))
            UpdateStatus(next);
    }
}
