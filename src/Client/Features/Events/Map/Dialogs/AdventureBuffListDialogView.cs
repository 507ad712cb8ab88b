/*
 * Lays out a dialog with an explanation, the list of bonuses and two buttons, whose taps go out as
 * observables.
 */
using Tarvo.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.View.EventMap;

/// <summary>The party's bonuses in an event's quests.</summary>
public sealed class AdventureBuffListDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _buffShopButton = Ui.Secondary("お店へ");

    public AdventureBuffListDialogView() =>
        Body(
            Ui.Dialog(
                "効果一覧",
                960,
                Ui.Text(
                    Type.Body,
                    "このイベントのクエストでは、ユニットがこれだけ強くなります。\n提灯の効果は、イベントが終わると消えます。"
                ),
                Ui.Card().Holding(StatusBonusView),
                Ui.Buttons(_closeButton, _buffShopButton)
            )
        );

    /// <summary>
    /// Property initializers run before the constructor's body, so this view already exists when
    /// the constructor places it in the card.
    /// </summary>
    public DialogStatusBonusView StatusBonusView { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> BuffShopButtonObservable => _buffShopButton.Clicked;

    /// <summary>
    /// The presenter shows the button only on the event map; elsewhere the dialog can just be
    /// closed.
    /// </summary>
    public void SetActiveBuffShopButton(bool isActive) => _buffShopButton.Object.Active = isActive;
}
