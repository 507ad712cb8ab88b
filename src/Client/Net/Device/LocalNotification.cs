using Mirel.MVRP;
using Mirel.MVRP.Model;

namespace Tarvo.Shared;

/// <summary>The device's local notifications. On a desktop they appear in the game's window, once the player is looking at it.</summary>
public sealed class LocalNotification : ISharedSetUp
{
    public const string StaminaChannel = "dravels_default_notification";
    public const string InformationChannel = "dravels_information_notification";
    public const string JourneyChannel = "dravels_journey_notification";
    const string Sender = "ペルモ";

    const float DisplaySeconds = 4;

    /// <summary>How far the server's clock may differ from the device's for a notice that is due now.</summary>
    static readonly TimeSpan _soon = TimeSpan.FromMinutes(1);

    const int JourneyChannels = 4;

    readonly OrderedDictionary<string, NoticeChannel> _channels = [];
    readonly List<ScheduledNotice> _scheduled = [];

    /// <summary>Due, but not shown yet: the newest notice of each channel. Rescheduling leaves them alone.</summary>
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

    /// <summary>Removes a channel's notices for later, because their event has already happened.</summary>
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

    /// <summary>Rounds to whole seconds, and halves to even.</summary>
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

    /// <summary>Empty for an unregistered channel, whose notices still appear. Extra journeys use the first journey's name.</summary>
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
        // This runs every frame, and a LINQ query would allocate each time.
        for (var i = 0; i < _scheduled.Count; i++)
            if (_scheduled[i] is var notice && notice.FireAt <= now)
            {
                _scheduled.RemoveAt(i--);
                ShowInAppNotification(notice.Title, notice.Text, notice.ChannelID);
            }
    }
}
