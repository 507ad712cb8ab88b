using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.CoreModel;
using static Tarvo.Model.Battle.ReconnectModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Commands that must get through, and a battle that went on without the client.</summary>
public sealed partial class GameManager
{
    Task<bool> SendCaller(Func<Task<bool>> taskFactory) => Core.Insist(taskFactory, Gone);

    Task<bool> Command(Func<RealTimeBattleProxy, Task<bool>> send) =>
        Core.RealTimeBattleProxy is { } proxy ? send(proxy) : Task.FromResult(false);

    /// <summary>The player is asked whether to try again or to go to the title.</summary>
    void GiveUp()
    {
        if (Core.CurrentStatus == STATUS.RESULT)
            return;
        Core.RealTimeBattleProxy?.CloseBattleServer();
        Core.RealTimeBattleProxy?.ShowUnConnectDialog();
    }

    /// <summary>
    /// A connection is back, and the server has nothing to be caught up with. They may still be out of step: a pause or its end was lost with
    /// the line, or the screen stands where a sequence gave up.
    /// </summary>
    void OnSynchronized()
    {
        var server = _models.ReconnectModel;
        if (!Scene.IsReconnectSync || server.IsReconnect || IsPlayingSequence)
            return;
        if (server.IsPaused != Scene.Pause)
            Catch(Scene.TellOfPause).Forget();
        else
            GoOn(STATUS.LOOP);
    }

    /// <summary>Brings server and screen together again, or leaves it to what is playing already.</summary>
    async Task Reconnect()
    {
        var server = _models.ReconnectModel;
        switch (server.BattleState)
        {
            case BATTLE_STATE.BeforeStart when _isPlayingStartAnimation:
                var isSent = await SendCaller(() => Scene.SyncStart(false));
                // The start may have got through meanwhile; then the battle runs, and must go on running.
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
            if (_isPlayingWaveAnimation)
                UpdateStatus(STATUS.NONE);
            else
                await Catch(proxy => proxy.PauseCmd(true, false), STATUS.WAVE_ANIMATION);
            return;
        }
        if (!server.IsPaused)
        {
            // The wave that was missing has been caught up with meanwhile.
            UpdateStatus(_isPlayingWaveAnimation || _isPlayingSpecialAbility ? STATUS.NONE : STATUS.LOOP);
            return;
        }
        switch (server.BattlePauseType)
        {
            case PAUSE_TYPE.EnemyGush:
                await Wait.While(() => _isPlayingWaveAnimation, Gone);
                await Catch(Scene.TellOfPause);
                break;
            case PAUSE_TYPE.Unit:
                await Wait.While(() => _isPlayingSpecialAbility, Gone);
                await Catch(proxy => proxy.FinishSpecialAbilityCmd());
                break;
            default:
                GiveUp();
                UpdateStatus(STATUS.NONE);
                break;
        }
    }

    /// <summary>Sends the one command that lets the battle go on. A pause may have been lost with the line, too.</summary>
    async Task Catch(Func<RealTimeBattleProxy, Task<bool>> send, STATUS next = STATUS.LOOP)
    {
        var before = Core.CurrentStatus;
        if (await SendCaller(() => Command(send)) && (!Scene.Pause || await SendCaller(() => Command(Scene.TellOfPause))))
        {
            // A wave that came while a special ability was waited for ends by itself.
            if (_isPlayingWaveAnimation)
                return;
            // The next thing may have come while the command was on its way.
            if (Core.CurrentStatus == before || Core.CurrentStatus == STATUS.NONE)
                UpdateStatus(next);
            return;
        }
        GiveUp();
        UpdateStatus(STATUS.NONE);
    }
}
