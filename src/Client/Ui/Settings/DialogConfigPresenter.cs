/*
 * Shows the stored answers in its view, then writes each change of a switch to the system settings
 * model.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Switches questions on again that the player no longer wanted to see.</summary>
public sealed class DialogConfigPresenter : BasePresenter
{
    readonly DialogConfigView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    /// <summary>
    /// Joins the view's object, so that page and presenter travel together as one object.
    /// </summary>
    public DialogConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _view.Initialize(_configModel.SystemConfig);
        _view.ItemListNoticeObservable.Subscribe(_configModel.SetIsUseItemBoxNoticeOnItemList).AddTo(this);
        _view.CharacterListNoticeObservable.Subscribe(_configModel.SetIsUseItemBoxNoticeOnCharacterList).AddTo(this);
    }
}
