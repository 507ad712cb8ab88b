/*
 * Builds the terms dialog from a question, a button for reading the terms, and a row to decline or
 * agree. Taps are only passed on as observables; the presenter gives them their meaning and picks
 * the question through SetMainText.
 */
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>Asks for the agreement to the terms of service.</summary>
public sealed class FirstShowTermsOfServiceDialogView : DialogView
{
    const string firstShow = "ホシハリのくにへようこそ！\n遊ぶ前に、利用規約を読んで同意してください。";
    const string reShow = "利用規約が新しくなりました。\n読んで同意してから遊んでください。";

    readonly Label mainText = Ui.Text(Type.Question);
    readonly CustomButton _termsOfServiceButton = Ui.Secondary("利用規約を読む").Sized(480, 92);
    readonly CustomButton _noButton = Ui.Quiet("同意しない");
    readonly CustomButton _yesButton = Ui.Primary("同意する");

    public FirstShowTermsOfServiceDialogView()
    {
        // Declining gets the cancel sound; the other two buttons keep their default.
        _noButton.SeTypeValue = CustomButton.SE_TYPE.CANCEL;
        // Both texts have two lines, so one fixed size serves either.
        mainText.Place.Sized(960, 150);
        Body(Ui.Dialog("利用規約", 1120, mainText, _termsOfServiceButton, Ui.Buttons(_noButton, _yesButton)));
    }

    public Observable<Unit> TermsOfServiceButtonObservable => _termsOfServiceButton.Clicked;
    public Observable<Unit> YesButtonObservable => _yesButton.Clicked;
    public Observable<Unit> NoButtonObservable => _noButton.Clicked;

    /// <param name="showed">Whether the player has agreed to older terms before.</param>
    public void SetMainText(bool showed) => mainText.Text = showed ? reShow : firstShow;
}
