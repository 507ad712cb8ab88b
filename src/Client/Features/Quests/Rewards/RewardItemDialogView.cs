using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>What winning a quest has brought.</summary>
public sealed class RewardItemDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Label _playerExpText = Number();
    readonly Label _moneyText = Number();
    readonly Label _prismText = Number();
    readonly GridGroup _itemIconParent = Ui.Grid(6, 120, 120, 20);

    public RewardItemDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var counters = Ui.Row(
            Counter(Ui.Text(Type.Small, "経験値").Sized(90, 48), _playerExpText),
            Counter(Money, _moneyText),
            Counter(Prism, _prismText)
        );
        counters.Place.Pin(.5f, 1).At(0, -72).Sized(920, 76);
        var scroll = Ui.Scroll(_itemIconParent);
        scroll.Place.Stretch(70, 180, 80, 168);
        Body(Ui.Dialog("クエストの ごほうび", 1040, 720, Ui.Buttons(_closeButton)).Put(counters, scroll));
    }

    public Image Money { get; } = new Image { TakesHits = false }.Sized(56, 56);
    public Image Prism { get; } = new Image { TakesHits = false }.Sized(56, 56);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    static Label Number() => Ui.Text(Type.Number, "", TextAlign.MiddleRight).Sized(170, 48);

    static SceneObject Counter(SceneObject what, Label amount)
    {
        var row = Ui.Row(what, amount);
        row.Place.Stretch(12, 0, 12, 0);
        return Ui.Card(row).Sized(292, 76);
    }

    public ItemIconPresenter CreateItemIcon() => ObjectTemplate.Of<ItemIconPresenter>().Copy<ItemIconPresenter>(_itemIconParent.Object);

    public void SetContent(int playerExp, int money, int prism) =>
        (_playerExpText.Text, _moneyText.Text, _prismText.Text) = ($"+{playerExp}", $"+{money}", $"+{prism}");
}
