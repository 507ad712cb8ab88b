/*
 * Shows the message list above a line for typing, with a small panel to confirm a stamp.
 * Initialize empties the list and restores the draft; after it the caller creates the rows, adds
 * them and passes the messages to UpdateItemData. Typed text goes through ChangeMessageText, which
 * shortens it, reports it to subscribers and updates the send button. The rows are removed when
 * the view is disabled.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A chat's messages, the field to write one, and a stamp that is about to be sent.</summary>
public sealed class ChatMessagesView : BaseView
{
    /// <summary>
    /// Counted in chars, as string.Length does.
    /// </summary>
    public const int MAX_MESSAGE_LENGTH = 60;
    const float LineHeight = 84;

    readonly ObjectTemplate _messagePrefab;
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly Core.Component.RichTextInputFieldWrapper _messageInput = Ui.Field("メッセージ", MAX_MESSAGE_LENGTH);
    readonly CustomButton _sendButton = Ui.Primary("送る");
    readonly CustomButton _stampButton = Ui.IconButton(Sign.Smile, Act.Quiet).Named("Stamp");
    readonly SceneObject _confirmStamp;
    readonly Image _confirmStampImage = new() { TakesHits = false };
    readonly CustomButton _sendStampButton = Ui.Primary("送る");
    readonly CustomButton _cancelStampButton = Ui.Quiet("やめる");
    readonly Signal<string> _changeMessageInputTextSubject = new();

    /// <param name="messagePrefab">A row that shows a <see cref="MessageDTO"/>. It mustn't parse other players' texts as markup.</param>
    public ChatMessagesView(ObjectTemplate messagePrefab)
    {
        _messagePrefab = messagePrefab;
        Place.Stretch();
        // Leaves 84 + 24 = 108 free below the list for the input line.
        _infiniteScroll.Place.Stretch(0, LineHeight + 24, 24, 0);

        var line = new SceneObject("Line").Put(_stampButton, _messageInput.Submits(_sendButton), _sendButton);
        _messageInput.KeepsDraft = true;
        _messageInput.AllowSpaces();
        // Returns the focus to the field, so the player can go on typing after a message.
        _messageInput.Submitted.Subscribe(_ => _messageInput.Focus());
        (line.Place.AnchorMin, line.Place.AnchorMax, line.Place.Pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        line.Place.SizeDelta = new(0, LineHeight);
        _stampButton.Place.Pin(0, .5f).At(0, 0);
        _sendButton.Place.Pin(1, .5f).At(0, 0).Sized(200, 76);
        // The right inset of 224 is the send button's 200 and a gap of 24.
        _messageInput.Place.Stretch(100, 8, 224, 8);

        // The two buttons fill the panel's width: 32 + 180 + 16 + 180 + 32 = 440.
        _cancelStampButton.Spot(32, 236, 180, 76);
        _sendStampButton.Spot(228, 236, 180, 76);
        _confirmStamp = Ui.Panel(null, _confirmStampImage.Spot(130, 32, 180, 180), _cancelStampButton, _sendStampButton);
        _confirmStamp.Place.Pin(0, 0).At(0, LineHeight + 24).Sized(440, 340);
        _confirmStamp.Active = false;
        this.Put(_infiniteScroll, line, _confirmStamp);
    }

    /// <summary>Sends the text on each click of the send button.</summary>
    public Observable<string> SendButtonObservable => _sendButton.Clicked.Select(_ => _messageInput.Text);
    /// <summary>
    /// Carries the shortened text from ChangeMessageText, not the raw input.
    /// </summary>
    public Observable<string> MessageInputObservable => _changeMessageInputTextSubject;
    public Observable<Unit> StampButtonObservable => _stampButton.Clicked;
    public Observable<Unit> SendStampButtonObservable => _sendStampButton.Clicked;
    public Observable<Unit> CancelStampButtonObservable => _cancelStampButton.Clicked;

    /// <summary>
    /// Call it once per view, since each call adds a subscription to the field. The text mustn't be
    /// null, because Cut reads its length.
    /// </summary>
    public void Initialize(string msg)
    {
        _infiniteScroll.Initialize();
        // Set without notice, so restoring a draft isn't reported as typing. The send button must
        // therefore be updated by hand on the next line.
        _messageInput.SetWithoutNotify(Cut(msg));
        SetInteractableSendButton(_messageInput.Text);
        _messageInput.Changed.Subscribe(ChangeMessageText).AddTo(this);
    }

    static string Cut(string msg) => msg.Length > MAX_MESSAGE_LENGTH ? msg[..MAX_MESSAGE_LENGTH] : msg;

    public void ChangeMessageText(string msg)
    {
        msg = Cut(msg);
        // Only a text that was cut is written back: 65 chars become 60. Doing it without notice
        // keeps this method from being called again by its own change.
        if (msg != _messageInput.Text)
            _messageInput.SetWithoutNotify(msg);
        _changeMessageInputTextSubject.Send(msg);
        SetInteractableSendButton(msg);
    }

    /// <summary>
    /// A text of nothing but spaces can't be sent.
    /// </summary>
    public void SetInteractableSendButton(string msg) => _sendButton.Interactable = !string.IsNullOrWhiteSpace(msg);

    /// <param name="next">The text that was typed after the message was sent.</param>
    public void ClearMessageInput(string next) => _messageInput.Text = next;

    public void ShowConfirmStamp(string assetName)
    {
        _confirmStamp.Active = true;
        SetImage(_confirmStampImage, assetName).Forget();
    }

    public void HideConfirmStamp() => _confirmStamp.Active = false;

    public InfiniteScroll GetInfiniteScroll() => _infiniteScroll;

    /// <summary>Creates as many rows as are visible at once.</summary>
    public IReadOnlyList<SceneObject> CreateListItems()
    {
        // The first row has to exist before its size can tell how many fit.
        var first = _messagePrefab.Copy(_infiniteScroll.ScrollContent);
        var count = _infiniteScroll.GetScrollItemCount(first.Place);
        // If 8 rows fit, 7 more are copied. Range throws on a negative count, hence the Max, and
        // there is at least one row even if the count is 0.
        return [first, .. Enumerable.Range(1, Math.Max(0, count - 1)).Select(_ => _messagePrefab.Copy(_infiniteScroll.ScrollContent))];
    }

    public void AddListItems(IReadOnlyList<SceneObject> items) => _infiniteScroll.AddScrollItems(items);

    public void UpdateItemData(IReadOnlyList<MessageDTO>? data)
    {
        // Null leaves the rows as they are, unlike an empty list.
        if (data is not null)
            _infiniteScroll.UpdateItemData(data, true);
    }

    /// <summary>Removes the rows. The caller creates new ones when it shows the chat again.</summary>
    protected override void OnDisabled() => _infiniteScroll.Initialize();
}
