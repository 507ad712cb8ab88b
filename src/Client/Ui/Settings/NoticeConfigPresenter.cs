using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>What the game may call the player for while it is closed.</summary>
public sealed class NoticeConfigPresenter : BasePresenter
{
    readonly SwitchesView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public NoticeConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var config = _configModel.SystemConfig;
        _view
            .Add("スタミナ全回復", "スタミナが いっぱいになったら 知らせる", config.IsRecoveryNotice)
            .Subscribe(_configModel.SetIsRecoveryNotice);
        _view.Add("おつかいの帰り", "おつかいが おわったら 知らせる", config.IsJourneyNotice).Subscribe(_configModel.SetIsJourneyNotice);
        _view.Add("夜の通知", "夜のあいだも 知らせる", config.IsNightTimeNotice).Subscribe(_configModel.SetIsNightTimeNotice);
    }
}
