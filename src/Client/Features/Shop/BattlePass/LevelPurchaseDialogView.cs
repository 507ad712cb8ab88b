/*
 * Lays out the level purchase dialog: a row of reward icons, a stepper for the number of levels,
 * and the gems needed and owned. Initialize must come first, since it sets the stepper's range and
 * fills the list with its cell template. SetText and UpdateItems then redraw the dialog for each
 * selection. The view reads the number of levels from its own stepper, but is given the cost and
 * the gems.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter.BattlePass;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class LevelPurchaseDialogView : DialogView
{
    const float Gap = 12;
    const int CellsInView = 8;
    /// <summary>
    /// From the left edge of one cell to the next: 116 + 12 = 128. Eight cells without the last gap
    /// take 8 × 128 − 12 = 1012, the width of the list.
    /// </summary>
    const float Step = LevelPurchaseRewardIconView.Size + Gap;

    readonly Label _mainText = Ui.Text(Type.Question);
    readonly Label _levelUpText = Ui.Text(Type.Caption, "", TextAlign.MiddleLeft);
    readonly Label _requiredText = Ui.Text(Type.Number);
    readonly Label _beforeText = Ui.Text(Type.Number);
    readonly Label _afterText = Ui.Text(Type.Number);
    /// <summary>
    /// The first stands beside the cost, the second beside the player's gems.
    /// </summary>
    readonly Image[] _gemImages = [new() { TakesHits = false }, new() { TakesHits = false }];
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap, horizontal: true);
    readonly CustomButton _closeButton = Ui.Quiet("やめる");
    readonly CustomButton _buyButton = Ui.Gold("購入する");

    public LevelPurchaseDialogView() =>
        Body(
            Ui.Dialog(
                "レベル購入",
                1240,
                _mainText,
                Ui.Card().Holding(Ui.Column(_infiniteScroll.Wide(CellsInView * Step - Gap).High(LevelPurchaseRewardIconView.Height))),
                Stepper,
                Ui.Card()
                    .Holding(
                        Ui.Column(
                            Ui.Field(_levelUpText, _gemImages[0].Wide(44).High(44), _requiredText),
                            Ui.Field("所持ジェム", _gemImages[1].Wide(44).High(44), Ui.BeforeAfter(_beforeText, _afterText))
                        )
                    ),
                Ui.Buttons(_closeButton, _buyButton)
            )
        );

    public QuantityStepper Stepper { get; } = Ui.Stepper();

    /// <summary>The number of levels to buy.</summary>
    public int UpLevel => Stepper.Value;
    public Observable<int> UpLevelObservable => Stepper.Changed;
    public Observable<Unit> OnClickedBuyButtonObservable => _buyButton.Clicked;
    public Observable<Unit> OnClickedCloseButtonObservable => _closeButton.Clicked;

    public void Initialize(int levelsLeft, string? gemAssetName)
    {
        Stepper.Offer(levelsLeft);
        // Arranged before the list is filled, so that the list already has its size.
        Stage.Arrange(DialogBody);
        _infiniteScroll.Fill(ObjectTemplate.Of<LevelPurchaseRewardIconPresenter>());
        if (gemAssetName is not null)
            foreach (var image in _gemImages)
                SetImage(image, gemAssetName).Forget();
    }

    /// <summary>
    /// At level 10 with 3 levels chosen, a cost of 300 and 250 gems, the text names Lv 13 and the
    /// gems go from 250 to -50 in coral. A remainder of 0 stays gold, as it can still be paid.
    /// </summary>
    public void SetText(int currentLevel, long cost, long gems)
    {
        _mainText.Text = $"Lv {currentLevel + UpLevel}までの報酬が受け取れるようになります";
        _levelUpText.Text = $"{UpLevel}レベル上げるのに必要なジェム";
        (_requiredText.Text, _beforeText.Text, _afterText.Text) = ($"{cost}", $"{gems}", $"{gems - cost}");
        _afterText.Color = gems < cost ? Palette.CoralDeep : Palette.GoldDeep;
    }

    /// <summary>Centres the items if all are visible at once. More items start at the left, and keep their scroll position.</summary>
    public void UpdateItems(IReadOnlyList<(ItemMaster Item, int Amount)> items)
    {
        // Read before the data is replaced, since it is restored below.
        var position = _infiniteScroll.SaveCurrentMovePos();
        // Half of the unused width. Three items leave five steps, 5 × 128 / 2 = 320 on the left;
        // eight or more items leave 0.
        _infiniteScroll.ScrollItemOffset = new(Math.Max(0, CellsInView - items.Count) * Step / 2, 0);
        // Each tuple is boxed here and unboxed in LevelPurchaseRewardIconPresenter.UpdateItem, so
        // both must keep the same tuple type.
        _infiniteScroll.UpdateItemData(items.Cast<object>());
        _infiniteScroll.MovePos(items.Count > CellsInView ? Math.Clamp(position, 0, 1) : 0);
    }
}
