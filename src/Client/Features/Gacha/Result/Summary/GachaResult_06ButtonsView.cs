/*
 * Lays out the lower row of the result screen, with bonus items and exchange points on the left
 * and the back and retry buttons on the right. One canvas group shows or hides the whole row,
 * while the retry button, the items and the points line also have their own switches. A part is
 * therefore seen only if both its own switch and the group allow it.
 */
using Tarvo.Art;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResult_06ButtonsView : BaseView
{
    static readonly ObjectTemplate _extendItemPrefab = ObjectTemplate.Of<ExtendItemPresenter>();

    readonly CanvasGroup _canvasGroup = new();
    readonly CustomButton _cancelButton = Ui.Quiet("戻る", Sign.Back);
    readonly CustomButton _retryButton = Ui.Gold("もう一度引く", Sign.Packet);
    readonly HorizontalGroup _extendItemParent = new() { Spacing = 16, Align = LayoutAlign.MiddleLeft };
    readonly Label _extendPointText = Ui.Text(Type.OnPicture with { Size = 30 }, "", TextAlign.MiddleLeft);

    public GachaResult_06ButtonsView()
    {
        Place.Stretch();
        this.With(_canvasGroup)
            .Put(
                _extendItemParent.OnScreen(40, 924, 920, 56, LayoutAlign.LowerLeft),
                _extendPointText.OnScreen(40, 988, 920, 56, LayoutAlign.LowerLeft),
                _cancelButton.OnScreen(1010, 932, 380, 112, LayoutAlign.LowerRight),
                _retryButton.OnScreen(1418, 916, 470, 132, LayoutAlign.LowerRight)
            );
    }

    public Observable<Unit> OnClickCancelButton => _cancelButton.Clicked;
    public Observable<Unit> OnClickRetryButton => _retryButton.Clicked;

    /// <summary>
    /// Alpha alone would leave invisible buttons that still take clicks, so input and hit blocking
    /// change together with it.
    /// </summary>
    public void SetVisible(bool isVisible) =>
        (_canvasGroup.Alpha, _canvasGroup.Interactable, _canvasGroup.BlocksHits) = (isVisible ? 1 : 0, isVisible, isVisible);

    /// <summary>If the player can't draw again, the back button takes the place of that button.</summary>
    public void SetEnableRetryButton(bool isEnable)
    {
        _retryButton.Object.Active = isEnable;
        if (isEnable)
            return;
        // These are the coordinates given to the retry button in the constructor, so a change of
        // one has to be made in both places.
        _cancelButton.OnScreen(1418, 916, 470, 132, LayoutAlign.LowerRight);
        // The button must carry a ButtonFace, or this line throws.
        _cancelButton.Get<ButtonFace>()!.Act = Act.Primary;
    }

    public void SetExtendItemActive(bool isOn) => _extendItemParent.Object.Active = isOn;

    /// <summary>Shows the bonus items of the draw.</summary>
    public void SetExtendItems(IReadOnlyList<ItemDTO> items)
    {
        // The caption goes in before the items, so it leads the row. It is added for an empty list
        // too, which is why the presenter switches the whole group off in that case.
        _extendItemParent.Put(Ui.Text(Type.OnPicture with { Size = 30 }, "おまけ"));
        foreach (var item in items)
            _extendItemPrefab.Copy<ExtendItemPresenter>(_extendItemParent).Initialize(item.ItemMaster.AlphaAssetName, item.Quantity);
    }

    public void SetExpandPoint(bool isOn) => _extendPointText.Object.Active = isOn;

    public void SetExpandPointText(int before, int after) => _extendPointText.Text = $"交換ポイント {before} ＞ {after}";
}
