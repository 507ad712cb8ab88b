using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The news. Its pages are on the server, and the game tells them which ones the player hasn't read.</summary>
public sealed class NoticeDialogModel : DialogModel
{
    [Inject]
    readonly NotificationModel _notificationModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly AccessPointModel _accessPointModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.Notice;

    IReadOnlyList<int> Unread => _notificationModel.UnreadNoticeIds ?? [];

    public string GetNewsTopUrl() => Page("top");

    public string GetNewsEventUrl() => Page("event");

    public string GetNewsImportantUrl() => Page("important");

    string Page(string name) => $"{_accessPointModel.CmsHost}/news/news-{name}.html";

    /// <summary>Returns the query to append to the address of each page.</summary>
    public string GetNewCmsIdParm() => "?newids=" + string.Join(",", Unread);

    public void SetNewCmsIds(IReadOnlyList<int> ids) => _notificationModel.SetNewCmsIds(ids);

    /// <summary>Called when the player has opened a notice.</summary>
    public void UpdateReadedIds(int id)
    {
        if (!Unread.Contains(id))
            return;
        int[] unread = [.. Unread.Where(other => other != id)];
        _notificationModel.SetUnreadNoticeIds(unread);
        _playerConfigModel.SetReadedCmsIds([.. (_notificationModel.NewCmsIds ?? []).Except(unread)]);
    }
}
