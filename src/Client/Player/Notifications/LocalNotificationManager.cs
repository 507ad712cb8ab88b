/*
 * Keeps the scheduled notices in step with stamina, journeys and settings by clearing them all and
 * adding them again. A change of either kind wipes both, so the method that clears also has the
 * other kind rescheduled. It passes false to that call, which stops the two update methods from
 * clearing again or calling each other endlessly. OnFilled makes the subscriptions that drive
 * this.
 */
using Tarvo.Data.Enum;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Schedules notices for full stamina and finished journeys, as the settings allow. Starts when first injected.</summary>
public sealed class LocalNotificationManager : ISharedSetUp
{
    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly PlayerDataModel _playerData;

    [Inject]
    readonly StaminaManager _staminaManager;

    [Inject]
    readonly LocalNotificationUpdateModel _localNotificationUpdateModel;

    [Inject]
    readonly LocalNotification _localNotification;

    SystemConfig Settings => _systemConfigModel.SystemConfig;

    /// <summary>
    /// Created on first use from the current setting and then cached, so later readers share one
    /// property.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> IsRecoveryNoticeReactiveProperty =>
        field ??= _systemConfigModel.OnChangeRecoveryNotice.ToReadOnlyReactiveProperty(Settings.IsRecoveryNotice);
    public ReadOnlyReactiveProperty<bool> IsJourneyNoticeReactiveProperty =>
        field ??= _systemConfigModel.OnChangeJourneyNotice.ToReadOnlyReactiveProperty(Settings.IsJourneyNotice);
    public ReadOnlyReactiveProperty<bool> IsNightTimeNoticeReactiveProperty =>
        field ??= _systemConfigModel.OnChangeNightTimeNotice.ToReadOnlyReactiveProperty(Settings.IsNightTimeNotice);

    public void OnFilled()
    {
        _localNotificationUpdateModel.UpdateStaminaNoticeObservable.Subscribe(seconds => UpdateStaminaNotice(seconds, true));
        _localNotificationUpdateModel.UpdateJourneyNoticeObservable.Subscribe(UpdateJourneyNotice);
        // A reactive property sends its current value on subscription, so this and the next two
        // lines also schedule notices at startup.
        IsJourneyNoticeReactiveProperty.Subscribe(_ => UpdateJourneyNotice(true));
        IsRecoveryNoticeReactiveProperty.Subscribe(_ => FireStaminaNotice(true));
        // All equals neither Stamina nor Journey, so both kinds are rebuilt.
        IsNightTimeNoticeReactiveProperty.Subscribe(_ => OnUpdateNotice(LocalNotificationEnum.Type.All));
    }

    /// <param name="isAllNoticeClear">Whether to reschedule all notices.</param>
    public void FireStaminaNotice(bool isAllNoticeClear) =>
        UpdateStaminaNotice(_staminaManager.CalculationRemainTime(_playerData.Player, ServerTime.Now), isAllNoticeClear);

    public void UpdateStaminaNotice(double allRecoverySeconds, bool isAllNoticeClear)
    {
        if (isAllNoticeClear)
        {
            _localNotification.AllClear();
            UpdateJourneyNotice(false);
        }
        // At 0 seconds there is nothing left to recover, so no notice is added. One that would
        // fall at night is dropped, not postponed.
        if (allRecoverySeconds > 0 && Settings.IsRecoveryNotice && !CheckNightTime(allRecoverySeconds))
            _localNotification.AddScheduleForStamina(allRecoverySeconds);
    }

    public void UpdateJourneyNotice(bool isAllNoticeClear)
    {
        if (isAllNoticeClear)
        {
            _localNotification.AllClear();
            FireStaminaNotice(false);
        }
        if (!Settings.IsJourneyNotice)
            return;
        // The index is the place in the full list, so skipped journeys leave gaps: if only the
        // second of three is running, its notice gets index 1.
        foreach (var (index, journey) in _journeyModel.Journeys.Index())
        {
            // A journey can still have the status OnJourney after its time is up, hence the second
            // check.
            if (journey.Status != JourneyEnum.STATUS.OnJourney || journey.IsComplete(ServerTime.Now))
                continue;
            var seconds = journey.GetRemainTime(ServerTime.Now);
            if (!CheckNightTime(seconds))
                _localNotification.AddScheduleForJourney(journey.Master?.Title ?? "", seconds, index);
        }
    }

    /// <param name="ignoreType">The type that gets no notices this time.</param>
    public void OnUpdateNotice(LocalNotificationEnum.Type ignoreType)
    {
        // This also removes the pending notices of the ignored type, which aren't added back
        // below.
        _localNotification.AllClear();
        if (ignoreType != LocalNotificationEnum.Type.Stamina)
            FireStaminaNotice(false);
        if (ignoreType != LocalNotificationEnum.Type.Journey)
            UpdateJourneyNotice(false);
    }

    /// <summary>Whether a notice this many seconds ahead would appear at night, and the player doesn't want that.</summary>
    public bool CheckNightTime(double addSeconds) =>
        !Settings.IsNightTimeNotice
        && Utility.CheckNightTime(_localNotification.Now.AddSeconds(LocalNotification.Whole(addSeconds)).TimeOfDay);
}
