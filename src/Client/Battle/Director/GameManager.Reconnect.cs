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
    /// Called when the connection is back and the server reports nothing to catch up with. The two may still be out of step: a pause or its
    /// end may have been lost with the connection, or the screen may be stuck where a sequence gave up.
    /// </summary>
    void OnSynchronized()
    {
        var server = _models.ReconnectModel;
        if (!Scene.IsReconnectSync || server.IsReconnect || _playing != Sequence.None)
            return;
        if (server.IsPaused != Scene.Pause)
            Catch(Scene.TellOfPause).Forget();
        else
            GoOn(STATUS.LOOP);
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
                await Catch(Scene.TellOfPause);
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

    /// <summary>Sends the command that lets the battle continue, and the player's pause, which may have been lost too.</summary>
    async Task Catch(Func<RealTimeBattleProxy, Task<bool>> send, STATUS next = STATUS.LOOP)
    {
        var before = Core.CurrentStatus;
        if (await SendCaller(() => Command(send)) && (!Scene.Pause || await SendCaller(() => Command(Scene.TellOfPause))))
        {
            // A wave that started while this waited for a special ability ends by itself.
            if (_playing.HasFlag(Sequence.Wave))
                return;
            // The status may have moved on while the command was being sent.
            if (Core.CurrentStatus == before || Core.CurrentStatus == STATUS.NONE)
                UpdateStatus(next);
            return;
        }
        GiveUp();
        UpdateStatus(STATUS.NONE);
    }
}
