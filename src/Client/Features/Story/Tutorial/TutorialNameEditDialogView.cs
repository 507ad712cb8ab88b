/*
 * Builds the name dialog and exposes its input as streams, leaving decisions about the name to the
 * presenter. A transparent button covers the field, so a tap there reaches the presenter, which
 * then calls SelectInputField. Two full-size transparent layers handle taps outside: one reports
 * them, and the other, hidden at first, takes them while the player types.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A field for the name, and a figure that asks for it.</summary>
public sealed class TutorialNameEditDialogView : DialogView
{
    const int NameLength = 8;

    readonly RichTextInputFieldWrapper _nameInputField = Ui.Field("名前を書いてね", NameLength);
    readonly CustomButton _coverButton = Ui.Touchable(new Image { Color = SKColors.Transparent });
    readonly CustomButton _decideButton = Ui.Primary("これにする");
    readonly CustomButton _outside = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.DECIDE);

    readonly Image _modal = new Image { Color = SKColors.Transparent }
        .Named("Modal")
        .Hidden();

    public TutorialNameEditDialogView()
    {
        FirstField = _nameInputField.Submits(_decideButton);
        _nameInputField.KeepDisplayable();
        _outside.Place.Stretch();
        _coverButton.Place.Stretch();
        // The cover comes after the field, so it lies on top and gets the tap first.
        var field = new SceneObject("Name").Put(_nameInputField, _coverButton.Named("Cover"));
        field.Place.Sized(720, 76);
        // Repeats the size set above. Change both together, or the space reserved by the layout no
        // longer matches the field.
        field.Add(new LayoutElement { PreferredWidth = 720, PreferredHeight = 76 });
        _nameInputField.Place.Stretch();
        _modal.Place.Stretch();
        // The order matters: _modal lies over _outside and takes its taps while active. Swapped, a
        // tap outside would still count as a decision during typing.
        this.Put(_outside.Named("Outside"), _modal);
        Body(
            Ui.Dialog(
                "はじめまして",
                960,
                600,
                Ui.Figure(Cast.Pukuri, 130),
                Ui.Text(Type.Question, "きみの名前を教えてね。"),
                field,
                Ui.Buttons(_decideButton)
            )
        );
    }

    public Observable<Unit> CoverButtonObservable => _coverButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    /// <summary>Sent on a tap outside the dialog.</summary>
    public Observable<Unit> CloseObservable => _outside.Clicked;

    /// <summary>Checked once per frame.</summary>
    public Observable<string> NameChangeObservable => Watch.Value(() => _nameInputField.Text);
    public Observable<string> NameEndEditObservable => _nameInputField.EndEdit;
    public Observable<Unit> TouchScreenKeyboardActiveStatusObservable => _nameInputField.TouchScreenKeyboardActiveStateObservable;

    /// <summary>For the time that the player types: a tap outside the dialog then only ends the typing.</summary>
    public void ShowModalDialog() => _modal.Object.Active = true;

    public void HideModalDialog() => _modal.Object.Active = false;

    public string GetPlayerName() => _nameInputField.Text;

    /// <summary>
    /// The field sends no change event for this, but NameChangeObservable compares the text itself
    /// and still reports it.
    /// </summary>
    public void ChangeText(string name) => _nameInputField.SetWithoutNotify(name);

    public void SelectInputField() => _nameInputField.Focus();
}
