namespace Tarvo.Model;

/// <summary>Signals that the device's local notifications have to be rescheduled.</summary>
public sealed class LocalNotificationUpdateModel
{
    readonly Signal<double> _staminaNotice = new();
    readonly Signal<bool> _journeyNotice = new();

    /// <summary>Sends the seconds until the stamina is full.</summary>
    public Observable<double> UpdateStaminaNoticeObservable => _staminaNotice;
    public Observable<bool> UpdateJourneyNoticeObservable => _journeyNotice;

    public void OnNextUpdateStaminaNotice(double allRecoverySeconds)
    {
        if (allRecoverySeconds > 0)
            _staminaNotice.Send(allRecoverySeconds);
    }

    public void OnNextUpdateJourneyNotice() => _journeyNotice.Send(true);
}
