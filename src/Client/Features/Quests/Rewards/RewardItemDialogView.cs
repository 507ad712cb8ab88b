/*
 * Lays out three counters above a scrolling grid of item icons, with a close button below. The
 * presenter adds icons one at a time through CreateItemIcon, loads the pictures of Money and Prism
 * itself, and sets the numbers last with SetContent.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The rewards for winning a quest.</summary>
public sealed class RewardItemDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Label _playerExpText = Number();
    readonly Label _moneyText = Number();
    readonly Label _prismText = Number();
    readonly GridGroup _itemIconParent = Ui.Grid(6, 120, 120, 24).Aligned(LayoutAlign.UpperCenter);

    public RewardItemDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // Three cards of 292 with two gaps of 24 take 924, which fits the dialog's width of 1080.
        var counters = Ui.Row(
            Counter(Ui.Text(Type.Small, "経験値").Sized(90, 48), _playerExpText),
            Counter(Money, _moneyText),
            Counter(Prism, _prismText)
        );
        Body(Ui.Dialog("獲得報酬", 1080, counters.Gap(24), Ui.ScrollColumn(420, _itemIconParent), Ui.Buttons(_closeButton)));
    }

    /// <summary>
    /// Public because the presenter loads the currency's picture into it. The constructor can
    /// already place it, since initializers run before its body.
    /// </summary>
    public Image Money { get; } = new Image { TakesHits = false }.Sized(56, 56);
    public Image Prism { get; } = new Image { TakesHits = false }.Sized(56, 56);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    static Label Number() => Ui.Text(Type.Number, "", TextAlign.MiddleRight).High(48);

    static SceneObject Counter(SceneObject what, Label amount)
    {
        var row = Ui.Row(what, amount.Grow());
        row.Place.Stretch(20, 0, 24, 0);
        return Ui.Card(row).Sized(292, 76);
    }

    /// <summary>
    /// Each call adds another icon to the grid, and none are removed here.
    /// </summary>
    public ItemIconPresenter CreateItemIcon() => ObjectTemplate.Of<ItemIconPresenter>().Copy<ItemIconPresenter>(_itemIconParent.Object);

    public void SetContent(int playerExp, int money, int prism) =>
        (_playerExpText.Text, _moneyText.Text, _prismText.Text) = ($"+{playerExp}", $"+{money}", $"+{prism}");
}
