/*
 * Fills the three notification switches from the stored settings and writes each later change to
 * the same model.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The settings for notifications, which appear only in the game's window.</summary>
public sealed class NoticeConfigPresenter : BasePresenter
{
    readonly NoticeConfigView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public NoticeConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _view.Initialize(_configModel.SystemConfig);
        // Each subscription is tied to this presenter, so no change reaches the model after it is
        // gone.
        _view.RecoveryNoticeObservable.Subscribe(_configModel.SetIsRecoveryNotice).AddTo(this);
        _view.JourneyNoticeObservable.Subscribe(_configModel.SetIsJourneyNotice).AddTo(this);
        _view.NightTimeNoticeObservable.Subscribe(_configModel.SetIsNightTimeNotice).AddTo(this);
    }
}
