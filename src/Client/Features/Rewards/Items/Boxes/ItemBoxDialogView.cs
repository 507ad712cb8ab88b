using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The contents on the left, the chosen one on the right, and how many boxes below it.</summary>
public sealed class ItemBoxDialogView : DialogView
{
    public const float IconSize = 150;
    const int _maxTradeCount = 100;

    static readonly ObjectTemplate _rewardIcon = ObjectTemplate.Of<ItemBoxRewardIconPresenter>();

    readonly Panel _panel;
    readonly GridGroup _choices = Ui.Grid(4, ItemBoxRewardIconPresenter.Size, ItemBoxRewardIconPresenter.Size, 24);
    readonly SceneObject _icon = new("Icon");
    readonly Label _name = Ui.Text(Type.Heading with { Wrap = true }, "", TextAlign.MiddleLeft);
    readonly Label _owned = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Body with { Size = 25, LineSpacing = 10 }, "", TextAlign.TopLeft);
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus, Act.Secondary, 72);
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus, Act.Secondary, 72);
    readonly SliderWithEventTrigger _slider = Ui.Slider(1, 2, 1, wholeNumbers: true);
    readonly Label _countText = Ui.Text(Type.Number with { Size = 38 });
    readonly Label _beforeAfterText = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("あける");
    int _quantity;
    int _currentMaxTradeCount;

    public ItemBoxDialogView()
    {
        (_choices.Padding, _choices.Align) = (new Padding(12, 12, 16, 16), LayoutAlign.UpperLeft);
        _icon.Place.Pin(0, 1).Sized(IconSize, IconSize).At(756, -84);
        _panel = Ui.Dialog("", 1400, 900, Ui.Buttons(_cancelButton, _decideButton))
            .Put(
                Ui.Scroll(_choices).Spot(56, 72, 630, 620),
                _icon,
                _name.Spot(932, 80, 420, 88),
                _owned.Spot(932, 176, 420, 40),
                _description.Spot(756, 256, 596, 170),
                _countText.Spot(756, 448, 596, 56),
                _minusButton.Spot(756, 520, 72, 72),
                _slider.Spot(852, 534, 404, 44),
                _plusButton.Spot(1280, 520, 72, 72),
                _beforeAfterText.Spot(756, 616, 596, 44)
            );
        Body(_panel);
    }

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> PlusButtonObservable => _plusButton.Clicked;
    public Observable<Unit> MinusButtonObservable => _minusButton.Clicked;
    public Observable<float> SliderObservable => _slider.Changed;

    internal void PutIcons(params ReadOnlySpan<SceneObject> icons) => _icon.Put(icons);

    public IReadOnlyList<ItemBoxRewardIconPresenter> CreateChoices(IReadOnlyList<ItemBoxItemViewData> choices) =>
        [
            .. choices.Select(choice =>
            {
                var icon = vInstantiate(_rewardIcon, _choices).Get<ItemBoxRewardIconPresenter>()!;
                icon.SetData(choice);
                return icon;
            }),
        ];

    public void Initialize(ItemDTO box)
    {
        _panel.Title = box.ItemMaster.Name;
        _quantity = box.Quantity;
        _currentMaxTradeCount = Math.Min(_maxTradeCount, box.Quantity);
        var isSingle = _currentMaxTradeCount < 2;
        (_slider.Min, _slider.Max, _slider.Interactable) = (isSingle ? 0 : 1, Math.Max(1, _currentMaxTradeCount), !isSingle);
        _decideButton.Interactable = box.Quantity > 0;
        UpdateContent(1);
    }

    public void UpdateContent(int count)
    {
        _slider.SetWithoutNotify(count);
        _countText.Text = $"{count}/{_currentMaxTradeCount}";
        _beforeAfterText.Text = $"持っている数　{_quantity:N0} → {_quantity - count:N0}";
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = count < _currentMaxTradeCount;
    }

    public void SetDetail(string name, string description, int owned) =>
        (_name.Text, _description.Text, _owned.Text) = (name, description, $"いま {owned:N0}個 持っています");
}
