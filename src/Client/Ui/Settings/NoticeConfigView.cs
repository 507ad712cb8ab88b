/*
 * Shows three switches for notifications: full stamina, finished errands, and whether to notify at
 * night. The presenter fills them through Initialize and listens to one stream for each. The view
 * holds no settings beyond the state of its switches.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The switches for the notifications in the game's window.</summary>
public sealed class NoticeConfigView : BaseView
{
    readonly CustomToggle _recoveryNoticeToggle = Ui.Switch();
    readonly CustomToggle _journeyNoticeToggle = Ui.Switch();
    readonly CustomToggle _niteTimeNoticeToggle = Ui.Switch();

    public NoticeConfigView()
    {
        Place.Stretch();
        this.Put(
            SettingRow.Page(
                SettingRow.Switch("スタミナ全回復", "ゲームを開いているあいだ、いっぱいになったら知らせる", _recoveryNoticeToggle),
                SettingRow.Switch("おつかいの帰り", "ゲームを開いているあいだ、おつかいが終わったら知らせる", _journeyNoticeToggle),
                SettingRow.Switch("夜の通知", "夜のあいだも知らせる", _niteTimeNoticeToggle)
            )
        );
    }

    public Observable<bool> RecoveryNoticeObservable => _recoveryNoticeToggle.Changed;
    public Observable<bool> JourneyNoticeObservable => _journeyNoticeToggle.Changed;
    public Observable<bool> NightTimeNoticeObservable => _niteTimeNoticeToggle.Changed;

    /// <summary>
    /// Set without notifying, so that opening the page doesn't look like three changes by the
    /// player.
    /// </summary>
    public void Initialize(SystemConfig config)
    {
        _recoveryNoticeToggle.SetWithoutNotify(config.IsRecoveryNotice);
        _journeyNoticeToggle.SetWithoutNotify(config.IsJourneyNotice);
        _niteTimeNoticeToggle.SetWithoutNotify(config.IsNightTimeNotice);
    }
}
