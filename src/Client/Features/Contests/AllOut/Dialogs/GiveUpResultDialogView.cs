/*
 * Frames the shared result presenter with a title and one button; the dialog's presenter drives
 * the scores through Result and listens to the button's clicks.
 */
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The scores of a challenge that was given up.</summary>
public sealed class GiveUpResultDialogView : DialogView
{
    readonly CustomButton _nextButton = Ui.Primary("次へ");

    public GiveUpResultDialogView() => Body(Ui.Dialog("挑戦の結果", 960, Result, Ui.Buttons(_nextButton)));

    public AllOutBattleResultPresenter Result { get; } = new();
    public Observable<Unit> NextButtonObservable => _nextButton.Clicked;
}
