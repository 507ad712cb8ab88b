/*
 * Lays out a dialog that holds a list and a note for the empty case, and passes the clicks of its
 * two buttons on as streams, so that whoever subscribes decides how to close it or move on.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The perks that a unit has, and the button that leads to the perk screen.</summary>
public sealed class PerkListViewDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _perkTransitionButton = Ui.Primary("天啓付与へ");
    readonly EmptyNote _nothingTextObj = Ui.Empty("天啓はまだありません");

    public PerkListViewDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(Ui.Dialog("天啓", 980, List, _nothingTextObj.Hidden(), Ui.Buttons(_closeButton, _perkTransitionButton)));
    }

    public ContentListViewPresenter List { get; } = new(UnitPerkStatusCellView.Width, 480);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> PerkTransitionButtonObservable => _perkTransitionButton.Clicked;

    /// <summary>
    /// Keeps the note and the list opposite: true shows the note and hides the list, false does the
    /// reverse. The constructor hides the note, so the list shows until the first call.
    /// </summary>
    public void SetNothingTextObjActive(bool isActive) => (_nothingTextObj.Object.Active, List.Object.Active) = (isActive, !isActive);
}
