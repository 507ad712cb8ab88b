namespace Tarvo.Shared;

/// <summary>Asks the player for permission to show notifications. They are scheduled whatever the answer is.</summary>
public static class RequestPushNotification
{
    public static bool IsAllowed() => Device.Current.NoticePermission == NoticePermission.Allowed;

    /// <summary>Completes when the player has answered, or at once if the system doesn't ask.</summary>
    public static async Task<bool> Show(CancellationToken cancellationToken)
    {
        Device.Current.RequestNoticePermission();
        await Wait.While(static () => Device.Current.NoticePermission == NoticePermission.RequestPending, cancellationToken);
        return IsAllowed();
    }
}
