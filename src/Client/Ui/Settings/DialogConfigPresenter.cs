using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Brings back questions that the player has once asked not to hear again.</summary>
public sealed class DialogConfigPresenter : BasePresenter
{
    readonly SwitchesView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public DialogConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var config = _configModel.SystemConfig;
        _view
            .Add("アイテムボックスの確認", "アイテム一覧で ひらく前に たずねる", config.IsUseItemBoxNoticeOnItemList)
            .Subscribe(_configModel.SetIsUseItemBoxNoticeOnItemList);
        _view
            .Add("強化での確認", "ユニットの強化に アイテムボックスを使う前に たずねる", config.IsUseItemBoxNoticeOnCharacterList)
            .Subscribe(_configModel.SetIsUseItemBoxNoticeOnCharacterList);
    }
}
