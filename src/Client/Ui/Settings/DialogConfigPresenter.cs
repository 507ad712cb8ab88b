using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Brings back questions that the player has once asked not to hear again.</summary>
public sealed class DialogConfigPresenter : BasePresenter
{
    readonly DialogConfigView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public DialogConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _view.Initialize(_configModel.SystemConfig);
        _view.ItemListNoticeObservable.Subscribe(_configModel.SetIsUseItemBoxNoticeOnItemList).AddTo(this);
        _view.CharacterListNoticeObservable.Subscribe(_configModel.SetIsUseItemBoxNoticeOnCharacterList).AddTo(this);
    }
}
