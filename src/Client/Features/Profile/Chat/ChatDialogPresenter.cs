/*
 * Connects the chat dialog's view to the message model: clicks and typing become calls on the
 * model, and the model's streams become updates of the view. Initialize makes the subscriptions,
 * while Start creates the message rows and then loads the rooms. A change of the current room runs
 * Load, which fetches stamps and messages, and a received message runs Refresh. The loading
 * methods check IsGone after their awaits, before they touch the view, because the dialog can
 * close meanwhile.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The chat. While it is open, new messages in the current room arrive live.</summary>
public sealed class ChatDialogPresenter : BaseDialogPresenter<ChatDialogView>
{
    [Inject]
    readonly MessageModel _model;

    readonly ChatMessagesView _messagesView;
    /// <summary>
    /// Shared by Send and SendStamp, so a stamp can't go out while a text is still on its way.
    /// </summary>
    bool _isSending;

    public ChatDialogPresenter()
    {
        _messagesView = _view.Messages;
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        _model.Initialize();
        _view.ChangeChannelButtonObservable.Subscribe(_ => _view.Channels.Show().Forget()).AddTo(this);
        _messagesView.StampButtonObservable.Subscribe(_ => _view.Stamps.Show()).AddTo(this);
        _messagesView.MessageInputObservable.Subscribe(_model.SetUnsubmittedMessage).AddTo(this);
        _messagesView.CancelStampButtonObservable.Subscribe(_ => _model.SetCurrentStamp(null)).AddTo(this);
        _messagesView.SendButtonObservable.Subscribe(text => Send(text).Forget()).AddTo(this);
        _messagesView.SendStampButtonObservable.Subscribe(_ => SendStamp().Forget()).AddTo(this);
        _model.CurrentStampObservable.Subscribe(_ => ShowStamp()).AddTo(this);
        _model.CurrentFayeChannelObservable.Subscribe(channel => _view.SetChannelName(channel?.ChannelName ?? "")).AddTo(this);
        // Load returns at once while there is no channel or room, so a null room does no harm
        // here.
        _model.CurrentChatRoomObservable.Subscribe(_ => Load().Forget()).AddTo(this);
        _model
            .UnreachableObservable.Subscribe(_ => Utility.ShowToast("チャットにつながりませんでした", Object.Id, displayTime: 2))
            .AddTo(this);
        _view.RetryButtonObservable.Subscribe(_ => Retry().Forget()).AddTo(this);
        _model.ReceiveMessageObservable.Subscribe(_ => Refresh()).AddTo(this);
        // Drops the first value of the stream, so only later ones show or hide the retry button.
        _model.HasMissedObservable.Skip(1).Subscribe(_view.SetRetryActive).AddTo(this);
    }

    protected override void OnStarted() => Start().Forget();

    protected override void OnDisabled() => _model.CloseFayeChannel();

    async Task Start()
    {
        await Wait.NextFrame(Gone);
        // This empties the list, so it must run before the rows are added. ShowLatest comes after
        // both, as it needs rows to fill.
        _messagesView.Initialize(_model.UnsubmittedMessage);
        _messagesView.AddListItems(_messagesView.CreateListItems());
        ShowLatest();
        await LoadRooms();
    }

    async Task LoadRooms()
    {
        var isLoaded = await _model.GetRooms(false).Succeeds();
        // OnDisabled may have run while the rooms were loading, so the channel is closed once more
        // in case the load left one open.
        if (IsGone)
            _model.CloseFayeChannel();
        else if (isLoaded)
            _view.Rooms.UpdateItemData(_model.ChatRooms);
        else
            _view.SetRetryActive(true);
    }

    async Task Load()
    {
        if (_model.CurrentFayeChannel is null || _model.CurrentChatRoom is null)
            return;
        // Shows what the model already holds while the rest loads. The second call below shows the
        // result.
        ShowLatest();
        // If the stamps fail, the messages aren't requested, and the retry button covers both.
        var isLoaded = await _model.GetStamps(true).Succeeds() && await _model.GetMessages().Succeeds();
        if (IsGone)
            return;
        ShowLatest();
        if (!isLoaded)
            _view.SetRetryActive(true);
    }

    async Task Retry()
    {
        _view.SetRetryActive(false);
        // Entering the first room already loads its messages.
        var hadRoom = _model.CurrentChatRoom is not null;
        // Either load shows the button again if it fails.
        await LoadRooms();
        if (hadRoom && !IsGone)
            await Load();
    }

    void ShowLatest()
    {
        _messagesView.UpdateItemData(_model.Messages);
        // With 25 messages this moves to index 24, and with none to 0 instead of -1.
        _messagesView.GetInfiniteScroll().MoveAt(Math.Max(0, _model.Messages.Count - 1));
    }

    /// <summary>Keeps the position of a player who is reading older messages. At the end of the list, scrolls to the new ones.</summary>
    void Refresh()
    {
        var scroll = _messagesView.GetInfiniteScroll();
        // Content that fits the visible area can't be scrolled, so there is no position to keep.
        var isShort = scroll.ScrollContent!.Place.Size.Y <= scroll.ScrollRect!.Place.Size.Y;
        // SaveCurrentMovePos also stores the position that MoveLastPos returns to below, so it
        // must run before the data is updated. A result under .02 counts as the end of the list.
        if (isShort || scroll.SaveCurrentMovePos() < .02f)
        {
            ShowLatest();
            return;
        }
        _messagesView.UpdateItemData(_model.Messages);
        scroll.MoveLastPos();
    }

    void ShowStamp()
    {
        if (_model.CurrentStamp?.Master is { } stamp)
            _messagesView.ShowConfirmStamp(stamp.AssetName);
        else
            _messagesView.HideConfirmStamp();
    }

    Task Send(string text) =>
        Once(async () =>
        {
            // If this throws, the line after it is skipped, which is how the typed text survives a
            // failure.
            await _model.PostMessage(text, null);
            if (!IsGone)
                _messagesView.ClearMessageInput(_model.UnsubmittedMessage);
        });

    Task SendStamp() =>
        Once(async () =>
        {
            await _model.PostMessage("", _model.CurrentStamp);
            // Hides the confirmation too, because CurrentStampObservable then runs ShowStamp.
            _model.SetCurrentStamp(null);
        });

    /// <summary>Ignores a second tap while a message is being sent.</summary>
    async Task Once(Func<Task> send)
    {
        if (_isSending)
            return;
        _isSending = true;
        try
        {
            // If the server refuses it, the text or stamp stays.
            await send().Succeeds();
        }
        finally
        {
            _isSending = false;
        }
    }
}
