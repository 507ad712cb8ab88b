using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>Starts the quest, and shows its price. If the player can't pay, the button is grey, but a tap still says why.</summary>
public sealed class StartButton : Component
{
    readonly CustomButton _button = Ui.Primary("出発", Art.Sign.Flag, 50);
    readonly Label _requiredNumText = Ui.Text(Type.OnPicture with { Size = 30 });
    readonly Label _stockText = Ui.Text(Type.OnPicture with { Size = 22 });
    readonly Label _attentionText = Ui.Text(Type.OnPicture with { Size = 22 });
    readonly HorizontalGroup _price;

    public StartButton()
    {
        _stockText.Markup = true;
        _button.Place.Stretch();
        _price = Ui.Row(ItemIcon.Sized(40, 40), _requiredNumText, _stockText).Gap(10);
        _price.Place.Pin(.5f, 0).At(0, 8).Sized(380, 40);
        _attentionText.Place.Pin(.5f, 1).At(0, -10).Sized(320, 30);
        this.Put(_button, _price, _attentionText);
    }

    public ItemIconPresenter ItemIcon { get; } = new();

    /// <summary>Sends the button's ID, so that only one toast about it is shown at a time.</summary>
    public Observable<int> Clicked => Clicks(isGray: false);

    public Observable<int> ClickedWhileGray => Clicks(isGray: true);

    Observable<int> Clicks(bool isGray) =>
        _button.OnClickAsObservableWithDisableFlag().Where(gray => gray == isGray).Select(_ => _button.Object.Id);

    public CustomButton.SE_TYPE Sound
    {
        set => _button.SeTypeValue = value;
    }

    public bool IsChallengeable
    {
        set => _button.Disable = !value;
    }

    public string Text
    {
        set => _button.Say(value);
    }

    public bool HasPrice
    {
        set => _price.Object.Active = value;
    }

    /// <summary>Why it costs more than usual.</summary>
    public string Attention
    {
        set => _attentionText.Text = value;
    }

    public void SetPrice(string stock, int required) =>
        (_requiredNumText.Text, _stockText.Text) = required == 0 ? ("無料", "") : ($"{required} 使う", $"（所持 {stock}）");
}
