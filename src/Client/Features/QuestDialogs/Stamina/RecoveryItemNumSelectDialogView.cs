using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>How many, and what that does to the purse and to the stamina.</summary>
public sealed class RecoveryItemNumSelectDialogView : DialogView
{
    readonly Label _payStaminaDayText = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _itemNameText = Ui.Text(Type.Question);
    readonly Label _useNumText = Ui.Text(Type.Heading with { Size = 60 }, "", TextAlign.MiddleRight);
    readonly Label _useMaxNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _itemTransitionLabel = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _currentItemNumText = Number(TextAlign.MiddleRight);
    readonly Label _afterItemNumText = Number(TextAlign.MiddleLeft);
    readonly Label _currentStaminaText = Number(TextAlign.MiddleRight);
    readonly Label _afterStaminaText = Number(TextAlign.MiddleLeft);
    readonly Image _useItemImage = new() { TakesHits = false };
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("回復する");
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus, Act.Secondary, 76);
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus, Act.Secondary, 76);
    readonly SliderWithEventTrigger _useNumSlider = Ui.Slider(1, 1, 1, wholeNumbers: true);
    int _cost;
    int _recoveryValue;
    int _currentItemNum;
    int _currentStaminaNum;

    public RecoveryItemNumSelectDialogView()
    {
        _plusButton.SeTypeValue = _minusButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        Body(
            Ui.Dialog("スタミナ回復", 1000, 860, Ui.Buttons(_cancelButton, _decideButton))
                .Put(
                    _useItemImage.Spot(120, 76, 120, 120),
                    _itemNameText.Spot(262, 76, 618, 70),
                    _payStaminaDayText.Spot(262, 150, 618, 44),
                    _useNumText.Spot(300, 210, 200, 84),
                    _useMaxNumText.Spot(508, 228, 160, 56),
                    _minusButton.Spot(120, 306, 76, 76),
                    _useNumSlider.Spot(226, 320, 548, 48),
                    _plusButton.Spot(804, 306, 76, 76),
                    Change(_itemTransitionLabel, _currentItemNumText, _afterItemNumText).Spot(120, 414, 760, 92),
                    Change(
                            Ui.Text(Type.Small with { Color = Palette.Quiet }, "スタミナ", TextAlign.MiddleLeft),
                            _currentStaminaText,
                            _afterStaminaText
                        )
                        .Spot(120, 524, 760, 92)
                )
        );
    }

    static Label Number(TextAlign side) => Ui.Text(Type.Heading with { Size = 34 }, "", side);

    static Card Change(Label what, Label from, Label to) =>
        Ui.Card(
            what.Spot(32, 18, 200, 56),
            from.Spot(230, 18, 200, 56),
            Ui.Glyph(Sign.Next, 34, Palette.Quiet).Spot(456, 29, 34, 34),
            to.Spot(520, 18, 210, 56)
        );

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> PlusButtonObservable => _plusButton.Clicked;
    public Observable<Unit> MinusButtonObservable => _minusButton.Clicked;
    public Observable<float> ChangeValueObservable => _useNumSlider.Changed;

    public void Initialize(ItemMaster itemMaster, int cost, int itemNum, int maxNum, int stamina, int recoveryValue, bool isGem)
    {
        _useNumSlider.Max = Math.Max(1, maxNum);
        (_cost, _currentItemNum, _currentStaminaNum, _recoveryValue) = (cost, itemNum, stamina, recoveryValue);
        (_currentItemNumText.Text, _currentStaminaText.Text, _useMaxNumText.Text) = ($"{itemNum:N0}", $"{stamina:N0}", $"/{maxNum}");
        _itemNameText.Text = itemMaster.Name;
        _itemTransitionLabel.Text = isGem ? "使用ジェム" : "使用アイテム";
        SetImage(_useItemImage, itemMaster.AssetName).Forget();
    }

    public void SetPayStaminaNum(bool isGem, int payStaminaLimit, int payStaminaNum) =>
        _payStaminaDayText.Text = isGem ? $"きょう あと {payStaminaNum}/{payStaminaLimit}回" : "";

    public void SetUseNum(int num)
    {
        _useNumText.Text = $"{num}";
        _afterItemNumText.Text = $"{_currentItemNum - _cost * num:N0}";
        _afterStaminaText.Text = $"{_currentStaminaNum + _recoveryValue * num:N0}";
        _useNumSlider.SetWithoutNotify(num);
        (_plusButton.Interactable, _minusButton.Interactable) = (_useNumSlider.Max > num, _useNumSlider.Min < num);
    }
}
