/*
 * Fills the stamp panel from the model for the tab that is on. Show and a change of tab both run
 * Build, which sets the recent row and the grid. A tapped stamp becomes the model's current stamp,
 * which the chat then offers for sending.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The player's stamps, with words and faces on separate tabs, and those used last at the top.</summary>
public sealed class ChatStampsPresenter : BasePresenter
{
    [Inject]
    readonly MessageModel _model;

    readonly CustomToggle _messageToggle = Ui.Tab("言葉");
    readonly CustomToggle _sealToggle = Ui.Tab("仲間");
    readonly ChatStampsView _view;

    public ChatStampsPresenter() => _view = new ChatStampsView(_messageToggle, _sealToggle).With(this);

    protected override void OnStarted()
    {
        _view.CloseButtonObservable.Subscribe(_ => Object.Active = false).AddTo(this);
        _view.StampObservable.Subscribe(Pick).AddTo(this);
        // Watching one of the two tabs is enough, as this one changes whichever way the player
        // switches.
        _sealToggle.Changed.Subscribe(_ => Build()).AddTo(this);
    }

    /// <summary>Shows the panel with the current stamps.</summary>
    public void Show()
    {
        Object.Active = true;
        Build();
    }

    void Build()
    {
        var isSeal = _sealToggle.IsOn;
        _view.CreateRecentItems(isSeal ? _model.RecentStampsForSeal : _model.RecentStampsForMessage);
        var kind = isSeal ? StampMaster.Kind.Seal : StampMaster.Kind.Message;
        // A stamp without master data matches neither kind and is left out.
        var stamps = _model.Stamps.Where(stamp => stamp.Master?.StampKind == kind).ToList();
        _view.CreateItems(stamps);
        // Comes after CreateItems, so the cells get their stamps before these are marked as seen.
        _model.MarkStampsAsSeen(stamps);
    }

    void Pick(StampDTO stamp)
    {
        _model.SetCurrentStamp(stamp);
        Object.Active = false;
    }
}
