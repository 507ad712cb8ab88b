using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>What gems are to be spent on, how many it takes, and how many there are.</summary>
public sealed class GemConsumeConfirmDialogView : DialogView
{
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Label _messageText = Ui.Text(Type.Question);
    readonly Label _requireQuantityText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _currentAmountText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("つかう");
    readonly CustomButton _closeButton = Ui.CloseMark();

    public GemConsumeConfirmDialogView()
    {
        var panel = Ui.Dialog("ジェムの使用", 960, 680, Ui.Buttons(_cancelButton, _decideButton));
        _messageText.Spot(120, 72, 720, 190);
        var card = Ui.Card(
            _iconImage.Spot(28, 28, 120, 120),
            Line("もっている", _currentAmountText, 20),
            Ui.Rule(500).Spot(176, 86, 500, 3),
            Line("つかう", _requireQuantityText, 96)
        );
        Body(panel.Put(_messageText, card.Spot(124, 284, 712, 176), _closeButton));
    }

    static SceneObject Line(string name, Label amount, float y)
    {
        var line = new SceneObject(name).Put(
            Ui.Text(Type.Small with { Color = Palette.Quiet }, name, TextAlign.MiddleLeft).Spot(0, 0, 200, 60),
            amount.Spot(200, 0, 300, 60)
        );
        line.Place.Pin(0, 1).At(176, -y).Sized(500, 60);
        return line;
    }

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(int currentAMount, int requireQuantity, string message, ItemMaster? gemItemMaster)
    {
        UpdateContent(currentAMount, requireQuantity);
        _messageText.Text = message;
        _iconImage.Object.Active = gemItemMaster is not null;
        if (gemItemMaster is not null)
            SetImage(_iconImage, gemItemMaster.AssetName).Forget();
    }

    public void UpdateContent(int currentAMount, int requireQuantity)
    {
        (_currentAmountText.Text, _requireQuantityText.Text) = ($"{currentAMount:N0}", $"{requireQuantity:N0}");
        _currentAmountText.Color = currentAMount < requireQuantity ? Palette.CoralDeep : Palette.Plum;
    }
}
