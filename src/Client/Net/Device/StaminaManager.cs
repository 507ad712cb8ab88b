/*
 * Works on two paths that share _playerData and _staminaModel, both in server time. Each stamina
 * update recalculates when the stamina will be full and offers the remaining seconds for a notice.
 * Each frame adds a point if one is due and rewrites the countdown texts. The frame path rests
 * while the player's NextStaminaRecoveryAt is default, which means that nothing is recovering.
 */
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Raises the player's stamina between server responses, which have the last word. Starts when first injected.</summary>
public sealed class StaminaManager : ISharedSetUp
{
    static readonly (string, string) _nothingToRecover = ("00分00秒", "00時間00分00秒");

    [Inject]
    readonly StaminaModel _staminaModel;

    [Inject]
    readonly PlayerDataModel _playerData;

    [Inject]
    readonly ApplicationConfigModel _applicationConfig;

    [Inject]
    readonly LocalNotificationUpdateModel _localNotificationUpdateModel;

    [Inject]
    readonly LocalNotification _localNotification;

    public void OnFilled()
    {
        _playerData.UpdateStaminaObservable.Subscribe(UpdateStamina);
        Watch.EveryFrame().Subscribe(_ => SetRecoverSpRemainTime());
    }

    /// <summary>Seconds until the stamina stops recovering by itself.</summary>
    public static double CalculationRemainTime(PlayerDTO player, DateTime now, int recoverStaminaByInterval, int maxRecoverStamina) =>
        (player.NextStaminaRecoveryAt - now).TotalSeconds + recoverStaminaByInterval * (maxRecoverStamina - player.Stamina - 1.0);

    /// <summary>
    /// Takes the interval and the maximum from the config. With 120 seconds to the next point, an
    /// interval of 300 and a stamina of 97 out of 100, the result is 120 + 300 * 2 = 720.
    /// </summary>
    public double CalculationRemainTime(PlayerDTO player, DateTime now) =>
        CalculationRemainTime(
            player,
            now,
            _applicationConfig.Config.RecoverStaminaIntervalSeconds,
            _applicationConfig.Config.MaxRecoverStamina
        );

    /// <summary>When the stamina stops recovering by itself.</summary>
    public DateTime CalculationRemainTimeToDatetime(PlayerDTO player, DateTime now) => now.AddSeconds(CalculationRemainTime(player, now));

    void UpdateStamina(int stamina)
    {
        var (player, now) = (_playerData.Player, ServerTime.Now);
        // Without a recovery time the formula would give a huge negative number. A result of 0 or
        // less sends no notice.
        var seconds = IsRecovering(player) ? CalculationRemainTime(player, now) : 0;
        _staminaModel.SetStaminaAllRecoveryAt(now.AddSeconds(Math.Max(0, seconds)));
        _localNotificationUpdateModel.OnNextUpdateStaminaNotice(seconds);
        _staminaModel.SetStamina(stamina);
        if (stamina < _applicationConfig.Config.MaxRecoverStamina)
            return;
        _staminaModel.SetRecoveryTimeText(_nothingToRecover);
        // If an item has refilled the stamina at once, the notice planned for later is obsolete.
        _localNotification.ClearLater(LocalNotification.StaminaChannel);
    }

    void SetRecoverSpRemainTime()
    {
        var (player, now) = (_playerData.Player, ServerTime.Now);
        if (!IsRecovering(player))
            return;
        // The time of full recovery is a fixed moment, so it is recalculated here only when the
        // next recovery time has changed, by a response or by the point just added.
        if (_staminaModel.NextStaminaRecoveryAt != player.NextStaminaRecoveryAt)
        {
            _staminaModel.SetStaminaAllRecoveryAt(CalculationRemainTimeToDatetime(player, now));
            _staminaModel.SetStaminaNextRecoveryAt(player.NextStaminaRecoveryAt);
        }
        if (player.Stamina < _applicationConfig.Config.MaxRecoverStamina)
            _staminaModel.SetRecoveryTimeText(RecoverRemainTimeUpdate(now));
    }

    /// <summary>Adds the point that is due, at most one, and returns the remaining times.</summary>
    (string, string) RecoverRemainTimeUpdate(DateTime now)
    {
        var player = _playerData.Player;
        // After a long pause the missed points arrive one per frame: 650 seconds late at an
        // interval of 300 makes three.
        if (now >= _staminaModel.NextStaminaRecoveryAt)
        {
            _playerData.UpdateStamina(player.Stamina + 1);
            if (player.Stamina >= _applicationConfig.Config.MaxRecoverStamina)
            {
                // Stops the work per frame until a new recovery time is set.
                _playerData.UpdateNextRecoveryAt(default);
                return _nothingToRecover;
            }
            // Counts from the time the point was due, not from now, so that delays don't add up.
            _playerData.UpdateNextRecoveryAt(
                player.NextStaminaRecoveryAt.AddSeconds(_applicationConfig.Config.RecoverStaminaIntervalSeconds)
            );
        }
        var toNext = player.NextStaminaRecoveryAt - now;
        var toFull = _staminaModel.StaminaAllRecoveryAt - now;
        return ($"{toNext.Minutes:00}分{toNext.Seconds:00}秒", $"{toFull.Hours:00}時間{toFull.Minutes:00}分{toFull.Seconds:00}秒");
    }

    static bool IsRecovering(PlayerDTO player) => player.NextStaminaRecoveryAt != default;
}
