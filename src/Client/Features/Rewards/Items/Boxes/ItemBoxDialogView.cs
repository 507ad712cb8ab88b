/*
 * Lays out the box dialog and turns its buttons and stepper into observables for the presenter.
 * Initialize takes over the box's name and quantity and sets the limit of the stepper,
 * CreateChoices then fills the list, and UpdateContent refreshes the cost whenever the count
 * changes. The two detail panels are presenters of their own, which follow the selection without
 * passing through this view.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The contents on the left, the selected one on the right, and the number of boxes below.</summary>
public sealed class ItemBoxDialogView : DialogView
{
    const int _maxTradeCount = 100;
    const int Columns = 4;
    const float Gap = 20;
    /// <summary>
    /// Distance from one icon's left edge to the next: 128 + 20 = 148.
    /// </summary>
    const float Step = ItemBoxRewardIconView.Size + Gap;
    const float ListWidth = 616;
    const float ListHeight = 330;
    const string _normalAttentionLabelText = "ほしいものをひとつ選んでください。";
    const string _randomAttentionLabelText = "なにが出るかは運しだい。選ぶことはできません。";

    static readonly ObjectTemplate _rewardIcon = ObjectTemplate.Of<ItemBoxRewardIconPresenter>();

    readonly Panel _panel;
    readonly Label _attentionLabel = Ui.Text(Type.Small);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly QuantityStepper _stepper = Ui.Stepper();
    readonly ItemBoxCostView _cost = new();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("開ける");
    /// <summary>
    /// Kept from Initialize, because UpdateContent receives only the count.
    /// </summary>
    int _quantity;

    public ItemBoxDialogView()
    {
        _infiniteScroll.Columns = Columns;
        var contents = Ui.Row(
                _infiniteScroll.Room(ListWidth, ListHeight),
                Ui.Card().Holding(Ui.Column(ItemDetail.Grow().FillAcross(), SealDetail.Grow().FillAcross())).Grow().High(300)
            )
            .Gap(56);
        var count = Ui.Card().Holding(Ui.Row(_stepper.Wide(680), _cost.Grow()).Gap(24), new Padding(0, 40, 8, 16));
        _panel = Ui.Dialog("", 1400, _attentionLabel, contents, count, Ui.Buttons(_cancelButton, _decideButton));
        Body(_panel);
    }

    public ItemBoxItemDetailPresenter ItemDetail { get; } = new();
    public ItemBoxSealDetailPresenter SealDetail { get; } = new();
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<int> CountObservable => _stepper.Changed;

    /// <summary>If there are only a few choices, centres them.</summary>
    /// <param name="setUp">Called for each cell, which the list reuses for other choices as it scrolls.</param>
    public void CreateChoices(IReadOnlyList<ItemBoxItemViewData> choices, Action<ItemBoxRewardIconPresenter>? setUp = null)
    {
        Stage.Arrange(DialogBody);
        var (columns, rows) = (Math.Min(choices.Count, Columns), (choices.Count + Columns - 1) / Columns);
        // The last icon needs no gap after it, hence the added Gap. Two choices give (636 - 2 *
        // 148) / 2 = 170 on the left, and four give 22. One row gets (350 - 148) / 2 = 101 above
        // it. From three rows on the list is taller than its room, and Math.Max keeps the offset
        // at 20 / 2 = 10 instead of letting it go negative.
        _infiniteScroll.ScrollItemOffset = new((ListWidth + Gap - columns * Step) / 2, Math.Max(Gap, ListHeight + Gap - rows * Step) / 2);
        _infiniteScroll.Fill(_rewardIcon, cell => setUp?.Invoke(cell.Get<ItemBoxRewardIconPresenter>()!));
        _infiniteScroll.UpdateItemData(choices);
    }

    public void Initialize(ItemDTO box, bool isRandom)
    {
        (_panel.Title, _quantity) = (box.ItemMaster.Name, box.Quantity);
        _attentionLabel.Text = isRandom ? _randomAttentionLabelText : _normalAttentionLabelText;
        // With 250 boxes the stepper offers 100, with 30 it offers 30.
        _stepper.Offer(Math.Min(_maxTradeCount, box.Quantity));
        _decideButton.Interactable = box.Quantity > 0;
        _cost.Initialize(box);
        // Must follow the assignment of _quantity and the set-up of the cost, since it uses both.
        UpdateContent(1);
    }

    public void UpdateContent(int count) => _cost.SetCounts(_quantity, count);
}
