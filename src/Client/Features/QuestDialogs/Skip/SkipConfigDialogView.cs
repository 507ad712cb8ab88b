/*
 * Shows a stepper for the number of skips and the item's quantity before and after. Initialize has
 * to run before SetBattleNum, because it sets the range and stores the two numbers behind the
 * later quantity. A change of the stepper goes out through ChangeValueObservable, and the
 * subscriber answers with SetBattleNum, which updates the quantity.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The number of skips, and what the player has left afterwards.</summary>
public sealed class SkipConfigDialogView : DialogView
{
    readonly Label _questNameText = Ui.Text(Type.Question);
    readonly Label _descriptionText = Ui.Text(Type.Caption);
    readonly Label _attentionText = Ui.Text(Type.Warning);
    readonly Label _currentQuantityText = Ui.Text(Type.Number);
    readonly Label _afterQuantityText = Ui.Text(Type.Number);
    readonly Image _requiredItemImage = new() { TakesHits = false };
    readonly QuantityStepper _stepper = Ui.Stepper();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _skipButton = Ui.Primary("スキップする");
    /// <summary>
    /// The price of one skip, not of the chosen number.
    /// </summary>
    int _cost;
    int _currentQuantity;

    public SkipConfigDialogView() =>
        Body(
            Ui.Dialog(
                "クエストスキップ",
                1000,
                Ui.Column(_questNameText, _descriptionText).Gap(8),
                _stepper,
                Ui.Card()
                    .Holding(Ui.Row(_requiredItemImage.Sized(64, 64), Ui.BeforeAfter(_currentQuantityText, _afterQuantityText)).Gap(24)),
                _attentionText,
                Ui.Buttons(_cancelButton, _skipButton)
            )
        );

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    public Observable<int> ChangeValueObservable => _stepper.Changed;

    public void Initialize(string questName, ItemMaster? itemMaster, int cost, int quantity, int maxNum, int remainingNum)
    {
        // The range has to be in place before SetBattleNum gives the stepper its value.
        _stepper.SetRange(1, maxNum);
        (_cost, _currentQuantity) = (cost, quantity);
        _questNameText.Text = questName;
        // 0 means that there is no daily limit to announce, so the line is hidden.
        _attentionText.Hidden(remainingNum <= 0).Text = $"このクエストは本日あと{remainingNum}回までスキップできます";
        // Without an item master, the text speaks of a required item, not of stamina.
        _descriptionText.Text =
            (itemMaster?.Kind == ItemMaster.ITEM_KIND.Stamina ? "スタミナ" : "必要アイテム") + "を使用して、クエストを即時に周回します";
        _currentQuantityText.Text = $"{quantity:N0}";
        if (itemMaster is not null)
            SetImage(_requiredItemImage, itemMaster.AlphaAssetName).Forget();
    }

    public void SetBattleNum(int num)
    {
        // With 50 held and a cost of 10, 3 skips leave 20.
        _afterQuantityText.Text = $"{_currentQuantity - _cost * num:N0}";
        // Also sets the first number, which comes from the model and not from the stepper.
        _stepper.Value = num;
    }
}
