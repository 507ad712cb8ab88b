namespace Tarvo.Shared;

/// <summary>Asks for leave to give notices. They are planned whatever the answer is.</summary>
public static class RequestPushNotification
{
    public static bool IsAllowed() => Device.Current.NoticePermission == NoticePermission.Allowed;

    /// <summary>Ends when the player has answered, at once where nobody is asked.</summary>
    public static async Task<bool> Show(CancellationToken cancellationToken)
    {
        Device.Current.RequestNoticePermission();
        await Wait.While(static () => Device.Current.NoticePermission == NoticePermission.RequestPending, cancellationToken);
        return IsAllowed();
    }
}
