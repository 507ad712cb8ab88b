/*
 * Holds the switch for seeing details first and the button for the list of links, side by side:
 * the row ends at 468, and the button runs from 500 to 788, the full width.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.DeckEdit;

/// <summary>The right of the deck editor's title bar.</summary>
public sealed class HeaderView : BaseView
{
    public const float Width = 788;
    public const float Height = 64;

    readonly CustomToggle _displayConfirmToggle = Ui.Switch();
    readonly CustomButton _linkEffectListButton = Ui.Secondary("リンク効果一覧", Sign.Party, 26);

    public HeaderView() =>
        this.Put(
            Ui.Row(Ui.Text(Type.OnPicture, "選ぶ前にくわしく見る"), _displayConfirmToggle)
                .Aligned(LayoutAlign.MiddleRight)
                .Spot(0, 0, 468, Height),
            _linkEffectListButton.Spot(500, 0, 288, Height)
        );

    public Observable<bool> DisplayConfirmObservable => _displayConfirmToggle.Changed;
    public Observable<Unit> LinkEffectListButtonObservable => _linkEffectListButton.Clicked;

    /// <summary>
    /// Doesn't notify, since the model's own command calls this and the change would otherwise go
    /// back to the model.
    /// </summary>
    public void UpdateShowConfirm(bool isOn) => _displayConfirmToggle.SetWithoutNotify(isOn);
}
