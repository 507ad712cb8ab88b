using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>How many times, and what is left afterwards.</summary>
public sealed class SkipConfigDialogView : DialogView
{
    readonly Label _questNameText = Ui.Text(Type.Question);
    readonly Label _descriptionText = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _attentionText = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly Label _numText = Ui.Text(Type.Heading with { Size = 60 }, "", TextAlign.MiddleRight);
    readonly Label _maxNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _currentQuantityText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _afterQuantityText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Image _requiredItemImage = new() { TakesHits = false };
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus, Act.Secondary, 76);
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus, Act.Secondary, 76);
    readonly SliderWithEventTrigger _slider = Ui.Slider(1, 1, 1, wholeNumbers: true);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _skipButton = Ui.Primary("スキップする");
    int _cost;
    int _currentQuantity;

    public SkipConfigDialogView()
    {
        _plusButton.SeTypeValue = _minusButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        Body(
            Ui.Dialog("クエストスキップ", 1000, 800, Ui.Buttons(_cancelButton, _skipButton))
                .Put(
                    _questNameText.Spot(80, 66, 840, 60),
                    _descriptionText.Spot(80, 128, 840, 40),
                    _numText.Spot(300, 184, 200, 84),
                    _maxNumText.Spot(508, 202, 160, 56),
                    _minusButton.Spot(120, 286, 76, 76),
                    _slider.Spot(226, 300, 548, 48),
                    _plusButton.Spot(804, 286, 76, 76),
                    Ui.Card(
                            _requiredItemImage.Spot(40, 16, 72, 72),
                            _currentQuantityText.Spot(130, 22, 220, 60),
                            Ui.Glyph(Sign.Next, 36, Palette.Quiet).Spot(376, 34, 36, 36),
                            _afterQuantityText.Spot(440, 22, 220, 60)
                        )
                        .Spot(160, 396, 680, 104),
                    _attentionText.Spot(80, 520, 840, 44)
                )
        );
    }

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    public Observable<Unit> PlusButtonObservable => _plusButton.Clicked;
    public Observable<Unit> MinusButtonObservable => _minusButton.Clicked;
    public Observable<float> ChangeValueObservable => _slider.Changed;

    public void Initialize(string questName, ItemMaster? itemMaster, int cost, int quantity, int maxNum, int remainingNum)
    {
        _slider.Max = Math.Max(1, maxNum);
        (_cost, _currentQuantity) = (cost, quantity);
        _questNameText.Text = questName;
        _attentionText.Text = remainingNum > 0 ? $"このクエストは本日あと{remainingNum}回までスキップできます" : "";
        _descriptionText.Text =
            (itemMaster?.Kind == ItemMaster.ITEM_KIND.Stamina ? "スタミナ" : "必要アイテム") + "を使用して、クエストを即時に周回します";
        _maxNumText.Text = $"/{maxNum}";
        _currentQuantityText.Text = $"{quantity:N0}";
        if (itemMaster is not null)
            SetImage(_requiredItemImage, itemMaster.AlphaAssetName).Forget();
    }

    public void SetBattleNum(int num)
    {
        _numText.Text = $"{num}";
        _afterQuantityText.Text = $"{_currentQuantity - _cost * num:N0}";
        _slider.SetWithoutNotify(num);
        (_plusButton.Interactable, _minusButton.Interactable) = (_slider.Max > num, _slider.Min < num);
    }
}
