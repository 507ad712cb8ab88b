/*
 * Shows a text with a chosen set of buttons, in a panel that is sized to the text. The constructor
 * builds every button once; Initialize then fills in the texts, fits the font and the panel, shows
 * the wanted buttons and lays out their row. That order matters, because the row's width comes
 * from the panel's size. Presses come out as observables, and the back key joins the close
 * button's stream. Derived views add parts to the panel or pass in another decide button.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A message with up to five buttons: "no" on the left, "yes" on the right.</summary>
public class SimpleMessageDialogView : DialogView
{
    const float ButtonHeight = 112;
    const float ButtonWidth = 416;
    const float ButtonGap = 32;
    const float Edge = 48;

    /// <summary>The space above the message, and below it, where the buttons are.</summary>
    const float Top = 52,
        Bottom = Edge + ButtonHeight + 20;

    /// <summary>Two buttons side by side need this much. A smaller panel would look lost on the screen.</summary>
    static readonly Vector2 _least = new(960, 420);

    protected readonly Panel _dialogRectTransform = Ui.Panel("");
    readonly Label _messageText = Ui.Text(Type.Question);
    readonly SceneObject _messageAreaRectTransform = new("MessageArea");
    readonly HorizontalGroup _horizontalLayoutGroup = new();

    /// <summary>Shown only in messages without any other button.</summary>
    protected readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Signal _closedByKey = new();
    readonly CustomButton _noButton = Ui.Quiet("いいえ");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _okButton = Ui.Primary("OK");
    readonly CustomButton _yesButton = Ui.Primary("はい");
    readonly CustomButton _decideButton;

    public SimpleMessageDialogView()
        : this(Ui.Primary("決定")) { }

    protected SimpleMessageDialogView(CustomButton decideButton)
    {
        _decideButton = decideButton;
        _messageText.Place.Stretch();
        // Reserves 52 units above and 48 + 112 + 20 = 180 below. The offsets that Initialize
        // writes to the inner area therefore count from this middle part, not from the panel's
        // edges.
        var middle = new SceneObject("Middle").Put(_messageAreaRectTransform.Put(_messageText));
        middle.Place.Stretch(0, Bottom, 0, Top);
        _messageAreaRectTransform.Place.Stretch();
        // This order is the row's order from left to right, unless the data reverses the
        // arrangement.
        _horizontalLayoutGroup
            .Put(_closeButton.Named("Close"), _noButton, _cancelButton, _okButton, _yesButton, _decideButton)
            .Named("Buttons");
        _horizontalLayoutGroup.Place.Pin(.5f, 0);
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _dialogRectTransform.Put(middle, _horizontalLayoutGroup);
        Body(_dialogRectTransform);
    }

    public Observable<Unit> onClick_OKButton => _okButton.Clicked;
    /// <summary>
    /// A caller that awaits this stream also learns of the back key, even while the close button is
    /// hidden.
    /// </summary>
    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked.Merge(_closedByKey);
    public Observable<Unit> onClick_YesButton => _yesButton.Clicked;
    public Observable<Unit> onClick_NoButton => _noButton.Clicked;
    public Observable<Unit> onClick_DecideButton => _decideButton.Clicked;
    public Observable<Unit> onClick_CancelButton => _cancelButton.Clicked;

    public void Initialize(
        SimpleMessageDialogData data,
        bool okButton = false,
        bool yesButton = false,
        bool noButton = false,
        bool decButton = false,
        bool cnclButton = false
    )
    {
        _dialogRectTransform.Title = data.TitleText;
        _messageText.Text = data.MessageText;
        _messageText.Align = data.AlignmentType;

        var area = _messageAreaRectTransform.Place;
        (area.OffsetMin, area.OffsetMax) = (data.MessageAreaSizeOffsetMin, data.MessageAreaSizeOffsetMax);
        area.AnchoredPosition = data.MessageAreaAnchoredPos;
        // The difference of the offsets is the area's total margin: (40, 20) and (-40, -20) give
        // (80, 40). Must run before LayOutButtons, which reads the panel's width.
        Fit(data.DialogSize, area.OffsetMin - area.OffsetMax, [okButton, yesButton, noButton, decButton, cnclButton]);

        // With no other button requested, this one is the visible way out.
        _closeButton.Object.Active = !(okButton || yesButton || noButton || decButton || cnclButton);
        Dress(_okButton, okButton, data.OkButtonLabel, data.OkButtonAsset, data.OkButtonMaterial);
        Dress(_yesButton, yesButton, data.YesButtonLabel, data.YesButtonAsset, data.YesButtonMaterial);
        // Comes after Dress, so it replaces the quiet look that Dress gives to a button with the
        // close label.
        _yesButton.Get<ButtonFace>()!.Act = data.IsYesFinal ? Act.Danger : Act.Primary;
        Dress(_noButton, noButton, data.NoButtonLabel, data.NoButtonAsset, data.NoButtonMaterial);
        Dress(_decideButton, decButton, data.DecButtonLabel, data.DecButtonAsset, data.DecButtonMaterial);
        Dress(_cancelButton, cnclButton, data.CncButtonLabel, data.CncButtonAsset, data.CncButtonMaterial);
        LayOutButtons(data.ButtonsLayoutData, [okButton, yesButton, noButton, decButton, cnclButton]);
        InitAnimation();
    }

    /// <summary>
    /// Chooses the largest font with which the message fits into its area. The panel is as large as the text needs, up to the message's
    /// size.
    /// </summary>
    void Fit(Vector2 most, Vector2 margin, ReadOnlySpan<bool> buttons)
    {
        // Adds the fixed space of the panel, 52 + 180 + 16 = 248. With an area margin of 40, a
        // panel of at most 700 leaves 412 for the text.
        margin += new Vector2(0, Top + Bottom + 16);
        var text = Vector2.Zero;
        // Goes from large to small and stops at the first size that fits. If none does, 22
        // remains, and the clamp below still holds the panel to its largest size.
        foreach (var size in (ReadOnlySpan<float>)[42, 36, 30, 26, 22])
        {
            _messageText.FontSize = size;
            text = _messageText.Measure(_messageText.Text, most.X - margin.X);
            if (text.Y <= most.Y - margin.Y)
                break;
        }
        // More than two buttons take the full width. The outer Min keeps the lower limit from
        // exceeding the upper one when the data asks for a small dialog.
        var least = Vector2.Min(most, buttons.Count(true) > 2 ? _least with { X = most.X } : _least);
        // A text of 600 by 100 with a margin of (80, 288) needs 688 by 460; the lower limit widens
        // that to 960 by 460.
        _dialogRectTransform.Place.Size = Vector2.Clamp(text + margin + new Vector2(8, 72), least, most);
    }

    static void Dress(CustomButton button, bool isShown, string label, Sprite? picture, TextStyle? style)
    {
        button.Object.Active = isShown;
        button.Say(label);
        // Callers can give the close label to a button that is otherwise primary; it then looks
        // like the other close buttons.
        if (label is "閉じる")
            button.Get<ButtonFace>()!.Act = Act.Quiet;
        if (picture is not null)
        {
            var ground = new Image(picture).Placed(static p => p.Stretch()).Named("Picture");
            button.Object.Put(ground);
            ground.Object.SetFirst(); // under the label
        }
        if (style is not null && button.Get<ButtonFace>() is { } face)
            face.Label.Style = style;
    }

    void LayOutButtons(HorizontalLayoutGroupData data, ReadOnlySpan<bool> shown)
    {
        var row = _horizontalLayoutGroup;
        // Drops the fractions, toward zero, so the row gets whole units.
        row.Padding = new(
            MathF.Truncate(data.Padding.X),
            MathF.Truncate(data.Padding.Y),
            MathF.Truncate(data.Padding.Z),
            MathF.Truncate(data.Padding.W)
        );
        row.Align = data.ChildAlignment;
        (row.ControlWidth, row.ControlHeight) = (data.ChildControlWidth, data.ChildControlHeight);
        (row.ExpandWidth, row.ExpandHeight) = (data.ChildForceExpandWidth, data.ChildForceExpandHeight);
        row.UseScale = data.ChildScaleWidth || data.ChildScaleHeight;
        row.Reverse = data.ReverseArrangement;

        // Each button has its slot. With the usual margin below, the row's middle is half a button above the edge.
        var room = _dialogRectTransform.Place.Size.X - 2 * Edge + ButtonGap;
        // Counts the close button, which is alone in the row when nothing else is shown, and
        // avoids a division by zero.
        var count = Math.Max(1, shown.Count(true));
        // A slot is a button plus one gap, which is why the room above has an extra gap. A panel
        // of 960 has 960 - 96 + 32 = 896: two buttons get slots of 448 and are 416 wide, three get
        // about 299 and are about 267 wide.
        var slot = Math.Min(ButtonWidth + ButtonGap, room / count);
        // The 8 units that remain above the bottom padding are centred at 48 + 56 = 104, whatever
        // that padding is, as long as it isn't negative. With 30, the row starts at 70, and 70 +
        // 30 + 4 = 104.
        row.Place.Sized(slot * count, Math.Max(row.Padding.Bottom, 0) + 8).At(0, Edge + ButtonHeight / 2 - row.Padding.Bottom - 4);
        foreach (var button in (ReadOnlySpan<CustomButton>)[_closeButton, _okButton, _yesButton, _noButton, _decideButton, _cancelButton])
            button.Sized(slot - ButtonGap, ButtonHeight);
    }

    /// <summary>Ends the message like its close button, whether that is visible or not.</summary>
    public override Task OnBackKey(Action action)
    {
        // Interactable is false during the opening and closing animations, so a key press then
        // can't end the message early or twice. The action isn't called: whoever listens to the
        // close stream ends the dialog.
        if (viewBaseCanvasGroup.Interactable)
            _closedByKey.Send();
        return Task.CompletedTask;
    }
}
