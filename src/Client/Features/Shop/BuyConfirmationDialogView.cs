using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>The goods, how many of them, and what that does to the purse.</summary>
public sealed class BuyConfirmationDialogView : DialogView
{
    public const float PictureSize = 150;
    const int MostShown = 99_999_999;

    readonly Label _nameText = Ui.Text(Type.Question, "", TextAlign.MiddleLeft);
    readonly Label _ownedText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _buyCountText = Ui.Text(Type.Heading with { Size = 52 });
    readonly Label _currencyText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _beforeCountText = Ui.Text(Type.Number with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _afterCountText = Ui.Text(Type.Number with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Label _attentionLabel = Ui.Text(Type.Small);
    readonly Image _currencyImage = new() { TakesHits = false };
    readonly Card _currencyParent;
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus);
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus);
    readonly SliderWithEventTrigger _buyCountSlider = Ui.Slider(1, 1, 1, wholeNumbers: true);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("購入する");

    public BuyConfirmationDialogView(GoodsPicture picture)
    {
        _plusButton.SeTypeValue = _minusButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        _currencyParent = Ui.Card(
            _currencyImage.Spot(24, 18, 56, 56),
            _currencyText.Spot(94, 18, 210, 56),
            _beforeCountText.Spot(304, 18, 180, 56),
            Ui.Glyph(Sign.Next, 34, Palette.Quiet).Spot(504, 29, 34, 34),
            _afterCountText.Spot(560, 18, 180, 56)
        );
        Body(
            Ui.Dialog("購入の確認", 1000, 820, Ui.Buttons(_cancelButton, _decideButton))
                .Put(
                    picture.Spot(120, 76, PictureSize, PictureSize),
                    _nameText.Spot(300, 70, 580, 90),
                    _ownedText.Spot(300, 172, 580, 44),
                    _buyCountText.Spot(300, 250, 400, 70),
                    _minusButton.Spot(120, 330, 76, 76),
                    _buyCountSlider.Spot(226, 344, 548, 48),
                    _plusButton.Spot(804, 330, 76, 76),
                    _currencyParent.Spot(120, 440, 760, 92),
                    _attentionLabel.Spot(120, 552, 760, 44)
                )
        );
    }

    public SceneObject PlusButton => _plusButton.Object;
    public Observable<float> SliderObservable => _buyCountSlider.Changed;
    public Observable<Unit> MinusObservable => _minusButton.Clicked;
    public Observable<Unit> PlusObservable => _plusButton.Clicked;
    public Observable<Unit> CancelObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideObservable => _decideButton.Clicked;

    public void Initialize(ShopItemDTO item, ItemMaster? currency, int maxBuyCount)
    {
        _nameText.Text = (item.ShopRandomItemMaster ?? item.ShopItemMaster)!.DisplayName;
        // With one to have, the slider is full and stands still.
        _buyCountSlider.Min = maxBuyCount < 2 ? 0 : 1;
        _buyCountSlider.Max = Math.Max(1, maxBuyCount);
        _buyCountSlider.Interactable = maxBuyCount > 1;
        _currencyParent.Object.Active = currency is not null;
        if (currency is null)
            return;
        _currencyText.Text = currency.Name;
        SetImage(_currencyImage, currency.AlphaAssetName).Forget();
    }

    /// <param name="count">None for a pack.</param>
    public void SetOwned(int? count) => _ownedText.Text = count is { } owned ? $"もっている数　{owned:N0}" : "";

    public void UpdateContent(bool canBuy, int buyCount, int maxBuyCount, int before, long after)
    {
        _buyCountSlider.SetWithoutNotify(buyCount);
        _buyCountText.Text = $"{buyCount}/{maxBuyCount}";
        (_minusButton.Interactable, _plusButton.Interactable) = (buyCount > 1, buyCount < maxBuyCount);
        (_beforeCountText.Text, _afterCountText.Text) = ($"{Math.Min(before, MostShown):N0}", $"{Math.Min(after, MostShown):N0}");
        _afterCountText.Color = canBuy ? Palette.MintDeep : Palette.CoralDeep;
        _attentionLabel.Text = canBuy ? "購入したものは 返品できません。" : "たりないので、まだ 購入できません。";
        _attentionLabel.Color = canBuy ? Palette.Quiet : Palette.CoralDeep;
    }
}
