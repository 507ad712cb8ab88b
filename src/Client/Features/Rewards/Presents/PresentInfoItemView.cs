/*
 * Lays out one row of the present list and fills it from a PresentDTO. The row is reused for other
 * presents, so UpdateItem sets every changing part each time and remembers the present in
 * _currentDto, which is what a tap on the button sends. ReceivedAt decides between the two looks:
 * a button for a waiting present, a date for an accepted one.
 */
using System.Globalization;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A present: its content, the reason for it, and the remaining time.</summary>
public sealed class PresentInfoItemView : BaseScrollItemView
{
    public const float IconSize = 112;

    readonly SceneObject _itemIconParent = new("Icon");
    readonly Label _description = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _expiredAtText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _receivedAtText = Ui.Text(Type.Small with { Color = Palette.Quiet, Wrap = true });
    readonly CustomButton _receiveButton = Ui.Secondary("受け取る");
    PresentDTO? _currentDto;

    public PresentInfoItemView()
    {
        _itemIconParent.Place.Pin(0, .5f).Sized(IconSize, IconSize).At(24, 0);
        // The button and the received date overlap at the right edge; UpdateItem activates just
        // one of them.
        var card = Ui.Card(
            _itemIconParent,
            ScrollText.Spot(160, 16, 700, 46),
            _description.Spot(160, 62, 700, 34),
            _expiredAtText.Spot(160, 98, 700, 34),
            _receiveButton.Spot(900, 36, 236, 76),
            _receivedAtText.Spot(900, 26, 236, 96)
        );
        card.Place.Stretch();
        this.Put(card).Sized(1160, 148);
    }

    public ScrollText ScrollText { get; } = new(Type.Heading);
    /// <summary>
    /// The present is read at the moment of the tap. Before the first UpdateItem it is null, and
    /// OfType drops that tap.
    /// </summary>
    public Observable<PresentDTO> ReceiveButtonObservable =>
        _receiveButton.Clicked.Select(_ => _currentDto).OfType<PresentDTO?, PresentDTO>();

    internal void PutIcons(params ReadOnlySpan<SceneObject> icons) => _itemIconParent.Put(icons);

    public void UpdateItem(PresentDTO present, int index)
    {
        UpdateItem(index);
        // The list updates its cells on every scroll. Don't restart a name that is scrolling.
        if (_currentDto != present)
            ScrollText.UpdateText($"{present.ItemMaster?.Name} × {present.Quantity:N0}");
        // Must follow the comparison above, which needs the previous present.
        _currentDto = present;
        _description.Text = present.BodyText;
        _expiredAtText.Text = GetRemainTimeText(present);
        _receiveButton.Object.Active = present.ReceivedAt is null;
        _receivedAtText.Object.Active = present.ReceivedAt is not null;
        _receivedAtText.Text = present.ReceivedAt?.ToString("yyyy/M/d\nHH:mm", CultureInfo.InvariantCulture) ?? "";
    }

    /// <summary>
    /// Acceptance is checked first, so an accepted present gets the caption for its date even if it
    /// also had an expiry. The remaining time is measured against the server's clock, not the
    /// device's.
    /// </summary>
    internal static string GetRemainTimeText(PresentDTO present)
    {
        if (present.ReceivedAt is not null)
            return "受取日時";
        if (present.ExpiredAt is not { } end)
            return "無期限";
        return "受取期限：あと" + TimeLeft.Largest(end - ServerTime.Now);
    }
}
