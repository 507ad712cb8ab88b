using Mirel.Engine;
using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.CoreModel;
using static Tarvo.Model.Battle.ReconnectModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Commands that must get through, and a battle that went on without the client.</summary>
public sealed partial class GameManager
{
    const int RESPONSE_ERROR_COUNT = 10;
    const double RetryMsec = 3000;

    /// <summary>Tries a command until it has left, or ten times.</summary>
    async Task<bool> SendCaller(Func<Task<bool>> taskFactory)
    {
        for (var tries = 1; ; tries++)
        {
            if (await taskFactory())
                return true;
            if (tries == RESPONSE_ERROR_COUNT)
                return false;
            await Wait.Delay(RetryMsec, token: Gone);
        }
    }

    Task<bool> Command(Func<RealTimeBattleProxy, Task<bool>> send) =>
        Core.RealTimeBattleProxy is { } proxy ? send(proxy) : Task.FromResult(false);

    /// <summary>The player is asked whether to try again or to go to the title.</summary>
    void GiveUp()
    {
        Core.RealTimeBattleProxy?.CloseBattleServer();
        Core.RealTimeBattleProxy?.ShowUnConnectDialog();
        _tapGuardView.HideTapGuard();
    }

    /// <summary>Brings server and screen together again, or leaves it to what is playing already.</summary>
    async Task Reconnect()
    {
        var server = _models.ReconnectModel;
        switch (server.BattleState)
        {
            case BATTLE_STATE.BeforeStart when _isPlayingStartAnimation:
                var isSent = await SendCaller(() => Scene.SyncStart(false));
                UpdateStatus(STATUS.NONE);
                if (!isSent)
                    GiveUp();
                break;
            case BATTLE_STATE.BeforeStart:
                await Catch(proxy => proxy.StartCmd(Scene));
                break;
            case BATTLE_STATE.Finished when _isPlayingResult:
                UpdateStatus(STATUS.NONE);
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
                await Catch(proxy => proxy.PauseCmd(false, false));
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

    /// <summary>Sends the one command that lets the battle go on.</summary>
    async Task Catch(Func<RealTimeBattleProxy, Task<bool>> send, STATUS next = STATUS.LOOP)
    {
        if (await SendCaller(() => Command(send)))
        {
            UpdateStatus(next);
            return;
        }
        GiveUp();
        UpdateStatus(STATUS.NONE);
    }
}
