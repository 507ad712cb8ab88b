/*
 * Lays out the question about giving up a run, with a warning that the clock goes on, and offers
 * each answer as a stream of clicks.
 */
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class MiniGameRetireDialogView : DialogView
{
    readonly CustomButton _noButton = Ui.Quiet("いいえ");
    readonly CustomButton _yesButton = Ui.Danger("リタイア");

    public MiniGameRetireDialogView() =>
        Body(
            Ui.Dialog(
                "リタイア",
                900,
                Ui.Text(Type.Question, "ゲームをやめますか？\nスコアは記録されません。").FillAcross(),
                Ui.Text(Type.Warning, "このあいだも時間は進みます").FillAcross(),
                Ui.Buttons(_noButton, _yesButton)
            )
        );

    public Observable<Unit> NoButtonObservable => _noButton.Clicked;
    public Observable<Unit> YesButtonObservable => _yesButton.Clicked;

    /// <summary>
    /// Both buttons play through the one source that the presenter takes from the dialog manager.
    /// </summary>
    public void Initialize(AudioSource audioSource) => _noButton.Audio = _yesButton.Audio = audioSource;
}
