using Mirel.MVRP;
using Mirel.MVRP.Model;

namespace Tarvo.Shared;

/// <summary>Notices of this device. A desktop shows them in the game's window; one that is due waits until the player looks there.</summary>
public sealed class LocalNotification : ISharedSetUp
{
    public const string StaminaChannel = "dravels_default_notification";
    public const string InformationChannel = "dravels_information_notification";
    public const string JourneyChannel = "dravels_journey_notification";
    const string Sender = "ペルモ";

    const float DisplaySeconds = 4;

    /// <summary>The clocks of server and device may differ so much about a notice that is due now.</summary>
    static readonly TimeSpan _soon = TimeSpan.FromMinutes(1);

    const int JourneyChannels = 4;

    readonly OrderedDictionary<string, NoticeChannel> _channels = [];
    readonly List<ScheduledNotice> _scheduled = [];

    /// <summary>Due but not seen yet: the newest of each channel. Planning anew leaves them alone.</summary>
    readonly List<ScheduledNotice> _waiting = [];

    /// <summary>The clock of this device.</summary>
    public TimeProvider Clock { get; set; } = TimeProvider.System;
    public DateTime Now => Clock.GetLocalNow().DateTime;

    public IReadOnlyList<ScheduledNotice> Scheduled => _scheduled;

    public IReadOnlyDictionary<string, NoticeChannel> Channels => _channels;

    public void OnFilled() =>
        Watch
            .EveryFrame()
            .Subscribe(_ =>
            {
                TakeDue();
                ShowWaiting();
            });

    public void RegisterChannelWithDefault()
    {
        RegisterChannel(StaminaChannel, "スタミナ回復", "スタミナ回復をお知らせします");
        RegisterChannel(InformationChannel, "お知らせ", "最新情報などをお知らせします");
        for (var index = 0; index < JourneyChannels; index++)
            RegisterChannel($"{JourneyChannel}_{index}", "探検", "探検完了をお知らせします");
    }

    public void RegisterChannel(string channelId, string title, string description) => _channels[channelId] = new(title, description);

    public void AllClear() => _scheduled.Clear();

    /// <summary>What a channel was to tell later has happened already.</summary>
    public void ClearLater(string channelId) =>
        _scheduled.RemoveAll(notice => notice.ChannelID == channelId && notice.FireAt > Clock.GetUtcNow() + _soon);

    public void AddScheduleForStamina(double elapsedTime) =>
        AddSchedule(Sender, "スタミナが全回復しました", 1, Whole(elapsedTime), StaminaChannel);

    /// <param name="index">The journey's place in the list.</param>
    public void AddScheduleForJourney(string areaName, double elapsedTime, int index) =>
        AddSchedule(Sender, $"{areaName}の探検が完了しました", 1, Whole(elapsedTime), $"{JourneyChannel}_{index}");

    public void AddSchedule(string title, string message, int badgeCount, int elapsedTime, string channelId) =>
        _scheduled.Add(new(title, message, Clock.GetUtcNow().AddSeconds(elapsedTime), channelId, badgeCount));

    public void ShowInformationNotification(string title, string message) => ShowInAppNotification(title, message, InformationChannel);

    public void ShowInAppNotification(string title, string message, string channelId)
    {
        Log.Info($"notice {channelId}");
        _waiting.RemoveAll(notice => notice.ChannelID == channelId);
        _waiting.Add(new(title, message, Clock.GetUtcNow(), channelId));
        if (!Device.Current.IsSeen)
            Device.Current.RequestAttention();
    }

    /// <summary>Whole seconds, halves to the even side.</summary>
    internal static int Whole(double seconds) => (int)Math.Clamp(Math.Round(seconds), 0, int.MaxValue);

    void ShowWaiting()
    {
        if (_waiting.Count == 0 || !Device.Current.IsSeen || StaticToastManager.I is null)
            return;
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                .. _waiting.Select(notice => new ToastModel
                {
                    Description = $"{HeadingOf(notice)}{notice.Title}：{notice.Text}",
                    DisplayTime = DisplaySeconds,
                }),
            ]
        );
        _waiting.Clear();
    }

    /// <summary>One of a channel that nobody has registered is shown all the same. Of more journeys than have a channel, all bear one name.</summary>
    string HeadingOf(ScheduledNotice notice)
    {
        var isJourney = notice.ChannelID.StartsWith(JourneyChannel, StringComparison.Ordinal);
        var channel = _channels.GetValueOrDefault(notice.ChannelID)
            ?? (isJourney ? _channels.GetValueOrDefault($"{JourneyChannel}_0") : null);
        return channel is null ? "" : $"【{channel.Name}】";
    }

    void TakeDue()
    {
        if (_scheduled.Count == 0)
            return;
        var now = Clock.GetUtcNow();
        // This runs in every frame: a query would leave garbage each time.
        for (var i = 0; i < _scheduled.Count; i++)
            if (_scheduled[i] is var notice && notice.FireAt <= now)
            {
                _scheduled.RemoveAt(i--);
                ShowInAppNotification(notice.Title, notice.Text, notice.ChannelID);
            }
    }
}
