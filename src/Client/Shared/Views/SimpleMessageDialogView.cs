using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A message with up to five answers: "no" on the left, "yes" on the right.</summary>
public class SimpleMessageDialogView : DialogView
{
    const float ButtonHeight = 112;
    const float ButtonWidth = 416;
    const float ButtonGap = 32;
    const float Edge = 48;

    protected readonly Panel _dialogRectTransform = Ui.Panel("");
    readonly Label messageText = Ui.Text(Type.Question with { Size = 42 });
    readonly SceneObject _messageAreaRectTransform = new("MessageArea");
    readonly HorizontalGroup _horizontalLayoutGroup = new();

    /// <summary>Nothing to be seen; it is what the back key presses.</summary>
    protected readonly CustomButton CloseButton = new() { SeTypeValue = CustomButton.SE_TYPE.CLOSE };
    readonly CustomButton NoButton = Ui.Quiet("No");
    readonly CustomButton CancelButton = Ui.Quiet("Cancel");
    readonly CustomButton OKButton = Ui.Primary("OK");
    readonly CustomButton YesButton = Ui.Primary("Yes");
    readonly CustomButton DecideButton = Ui.Primary("Decide");

    public SimpleMessageDialogView()
    {
        messageText.Place.Stretch();
        var middle = new SceneObject("Middle").Put(_messageAreaRectTransform.Put(messageText));
        middle.Place.Stretch(0, Edge + ButtonHeight + 20, 0, 52);
        _messageAreaRectTransform.Place.Stretch();
        _horizontalLayoutGroup.Put(NoButton, CancelButton, OKButton, YesButton, DecideButton).Named("Buttons");
        _horizontalLayoutGroup.Place.Pin(.5f, 0);
        CloseButton.Place.Sized(0, 0);
        _dialogRectTransform.Put(middle, _horizontalLayoutGroup, CloseButton.Named("Close"));
        Body(_dialogRectTransform);
    }

    public Observable<Unit> onClick_OKButton => OKButton.Clicked;
    public Observable<Unit> onClick_CloseButton => CloseButton.Clicked;
    public Observable<Unit> onClick_YesButton => YesButton.Clicked;
    public Observable<Unit> onClick_NoButton => NoButton.Clicked;
    public Observable<Unit> onClick_DecideButton => DecideButton.Clicked;
    public Observable<Unit> onClick_CancelButton => CancelButton.Clicked;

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
        messageText.Text = data.MessageText;
        messageText.Align = data.AlignmentType;

        var area = _messageAreaRectTransform.Place;
        (area.OffsetMin, area.OffsetMax) = (data.MessageAreaSizeOffsetMin, data.MessageAreaSizeOffsetMax);
        area.AnchoredPosition = data.MessageAreaAnchoredPos;
        _dialogRectTransform.Place.Size = data.DialogSize;

        Dress(OKButton, okButton, data.OkButtonLabel, data.OkButtonAsset, data.OkButtonMaterial);
        Dress(YesButton, yesButton, data.YesButtonLabel, data.YesButtonAsset, data.YesButtonMaterial);
        Dress(NoButton, noButton, data.NoButtonLabel, data.NoButtonAsset, data.NoButtonMaterial);
        Dress(DecideButton, decButton, data.DecButtonLabel, data.DecButtonAsset, data.DecButtonMaterial);
        Dress(CancelButton, cnclButton, data.CncButtonLabel, data.CncButtonAsset, data.CncButtonMaterial);
        LayOutButtons(data.ButtonsLayoutData, [okButton, yesButton, noButton, decButton, cnclButton]);
        InitAnimation();
    }

    static void Dress(CustomButton button, bool isShown, string label, Sprite? picture, TextStyle? style)
    {
        button.Object.Active = isShown;
        button.Say(label);
        if (picture is not null)
            button.Object.Put(new Image(picture).Placed(static p => p.Stretch()).Named("Picture"));
        if (style is not null && button.Get<ButtonFace>() is { } face)
            face.Label.Style = style;
    }

    void LayOutButtons(HorizontalLayoutGroupData data, ReadOnlySpan<bool> shown)
    {
        var row = _horizontalLayoutGroup;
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

        // Every answer has its slot; with the usual margin below, the row's middle lies half a button above the edge.
        var room = _dialogRectTransform.Place.Size.X - 2 * Edge + ButtonGap;
        var count = Math.Max(1, shown.Count(true));
        var slot = Math.Min(ButtonWidth + ButtonGap, room / count);
        row.Place.Sized(slot * count, Math.Max(row.Padding.Bottom, 0) + 8).At(0, Edge + ButtonHeight / 2 - row.Padding.Bottom - 4);
        foreach (var button in (ReadOnlySpan<CustomButton>)[OKButton, YesButton, NoButton, DecideButton, CancelButton])
            button.Sized(slot - ButtonGap, ButtonHeight);
    }

    /// <summary>Ends the dialog as its close button does, without a sound.</summary>
    public override Task OnBackKey(Action action)
    {
        CloseButton.SEMute = true;
        CloseButton.Click();
        return Task.CompletedTask;
    }
}
