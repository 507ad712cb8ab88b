/*
 * Shows the picks in a grid of five columns with two bonus counters below, and a button with a
 * hint. Everything hangs under one content layer, so showing or hiding takes a single switch. The
 * panel starts enlarged in the middle and later shrinks to the left to free space for another one.
 * The presenter fills cells and counters first, then makes the content visible.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Gacha;

/// <summary>A panel with one cell for each pick and two counters, and the button to go on.</summary>
public sealed class GachaResult_04ShowResultView : BaseView
{
    static readonly ObjectTemplate _rewardItemBlinkPrefab = ObjectTemplate.Of<RewardItemBlinkPresenter>();

    readonly GridGroup _rewardItemParent = Ui.Grid(5, RewardItemBlinkView.Width, RewardItemBlinkView.Height, 16);
    readonly Label _extendDravelsAmount = Ui.Text(Type.Number);
    readonly Label _extendStarsAmount = Ui.Text(Type.Number);
    readonly Label _extendDravelsName = Ui.Text(Type.Caption);
    readonly Label _extendStarsName = Ui.Text(Type.Caption);
    readonly CustomButton _nextButton = Ui.Primary("次へ", Sign.Next, 46);
    readonly Label _clickText = Ui.Text(Type.OnPicture with { Size = 30 }, "手に入ったものをまとめて見ましょう", TextAlign.MiddleRight);
    readonly Panel _sheet;
    /// <summary>
    /// Carries the position and scale of the panel, so that StepAside does not interfere with the
    /// entrance that SetVisible plays on the panel itself.
    /// </summary>
    readonly SceneObject _sheetRoot = new("Sheet");
    readonly SceneObject _content;

    public GachaResult_04ShowResultView()
    {
        // Each name and amount get a row of their own, because ShowCounter hides the amount's
        // direct parent. Wrapping the label in something else would leave the name visible.
        var counters = Ui.Row(Ui.Row(_extendDravelsName, _extendDravelsAmount), Ui.Row(_extendStarsName, _extendStarsAmount)).Gap(64);
        _rewardItemParent.Align = LayoutAlign.MiddleCenter;
        // The 984 by 600 panel first appears 1.3 times as large, about 1279 by 780. StepAside ends
        // at scale 1, shifted 436 to the left.
        _sheetRoot.Place.At(0, 50).LocalScale = new(1.3f);
        _sheet = Ui.Panel("ガチャ結果").Holding(Ui.Column(_rewardItemParent, counters).Gap(20), new Padding(40, 40, 56, 28));
        _content = Ui.Layer(
            "Content",
            _sheetRoot.Put(_sheet.Sized(984, 600)),
            _clickText.OnScreen(560, 958, 820, 48, LayoutAlign.LowerRight),
            _nextButton.OnScreen(1418, 916, 470, 132, LayoutAlign.LowerRight)
        );
        Place.Stretch();
        this.Put(_content);
    }

    public Observable<Unit> OnClickNextButton => _nextButton.Clicked;

    public RewardItemBlinkPresenter CreateRewardItem() => _rewardItemBlinkPrefab.Copy<RewardItemBlinkPresenter>(_rewardItemParent);

    /// <summary>The stamina that came with the draw.</summary>
    public void SetDravelsAmount(ItemDTO? item) => ShowCounter(_extendDravelsName, _extendDravelsAmount, item);

    /// <summary>The seals' currency that came with the draw.</summary>
    public void SetStarsAmount(ItemDTO? item) => ShowCounter(_extendStarsName, _extendStarsAmount, item);

    /// <summary>
    /// May be called for every state: sound and entrance run on a change from hidden to visible,
    /// which is why ActiveSelf is read before it is set.
    /// </summary>
    public void SetVisible(bool isVisible)
    {
        if (isVisible && !_content.ActiveSelf)
        {
            this.PlaySound(GachaResult_04ShowResultMainView.Fanfare).Forget();
            _sheet.PressOn();
        }
        _content.Active = isVisible;
    }

    public void SetVisibleClickText(bool isVisible) => _clickText.Object.Active = isVisible;

    /// <summary>Hides the button after its use, since the result's own buttons are in the same place.</summary>
    public void SetEnableNextButton(bool isEnable) => _nextButton.Object.Active = isEnable;

    /// <summary>Makes room for the sum.</summary>
    public void StepAside() =>
        Tweens.To(static () => 0f, share => _sheetRoot.Place.At(-436 * share, 50).LocalScale = new(1.3f - .3f * share), 1, .2f).With(this);

    static void ShowCounter(Label name, Label amount, ItemDTO? item)
    {
        // A missing item and an amount of 0 both hide the whole row, so the texts written next do
        // not show.
        amount.Object.Parent!.Active = item is { Quantity: > 0 };
        (name.Text, amount.Text) = ($"おまけ：{item?.ItemMaster.Name}", $"{item?.Quantity}");
    }
}
