/*
 * Builds a dialog with a scrolling column of events above a back button. The column starts empty,
 * and EventSelectDialogPresenter fills it through ButtonParent.
 */
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>The list of events, each with its logo.</summary>
public sealed class EventSelectDialogView : DialogView
{
    readonly VerticalGroup _buttons = Ui.Column().Gap(28).Padded(16, 16);
    readonly CustomButton _closeButton = Ui.Quiet("戻る");

    public EventSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(
            Ui.Dialog(
                "イベントを選ぶ",
                860,
                Ui.Text(Type.Body, "結果を見たり、ごほうびを受け取ったりできます。"),
                Ui.ScrollColumn(560, _buttons),
                Ui.Buttons(_closeButton)
            )
        );
    }

    /// <summary>
    /// The inner column and not the scroll area, so that added buttons get its gaps and scroll with
    /// it.
    /// </summary>
    public SceneObject ButtonParent => _buttons.Object;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
}
