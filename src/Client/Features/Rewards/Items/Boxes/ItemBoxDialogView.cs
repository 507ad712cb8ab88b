using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The contents on the left, the chosen one on the right, and how many boxes below.</summary>
public sealed class ItemBoxDialogView : DialogView
{
    const int _maxTradeCount = 100;
    const int Columns = 4;
    const string _normalAttentionLabelText = "ほしいものを ひとつ えらんでください。";
    const string _randomAttentionLabelText = "なにが 出るかは 運しだい。えらぶことは できません。";

    static readonly ObjectTemplate _rewardIcon = ObjectTemplate.Of<ItemBoxRewardIconPresenter>();

    readonly Panel _panel;
    readonly Label _attentionLabel = Ui.Text(Type.Small);
    readonly GridGroup _choices = Ui.Grid(Columns, ItemBoxRewardIconView.Size, ItemBoxRewardIconView.Size, 20);
    readonly QuantityStepper _stepper = Ui.Stepper();
    readonly ItemBoxCostView _cost = new();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("あける");
    int _quantity;

    public ItemBoxDialogView()
    {
        _choices.Padded(8, 12).Aligned(LayoutAlign.MiddleCenter);
        var contents = Ui.Row(
                Ui.Column(Ui.ScrollColumn(330, _choices)).Wide(600),
                Ui.Card().Holding(Ui.Column(ItemDetail.Grow().FillAcross(), SealDetail.Grow().FillAcross())).Grow().High(300)
            )
            .Gap(40);
        var count = Ui.Card().Holding(Ui.Row(_stepper.Wide(680), _cost.Grow()).Gap(24), new Padding(0, 40, 8, 16));
        _panel = Ui.Dialog("", 1400, _attentionLabel, contents, count, Ui.Buttons(_cancelButton, _decideButton));
        Body(_panel);
    }

    public ItemBoxItemDetailPresenter ItemDetail { get; } = new();
    public ItemBoxSealDetailPresenter SealDetail { get; } = new();
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<int> CountObservable => _stepper.Changed;

    public IReadOnlyList<ItemBoxRewardIconPresenter> CreateChoices(IReadOnlyList<ItemBoxItemViewData> choices) =>
        [
            .. choices.Select(choice =>
            {
                var icon = vInstantiate(_rewardIcon, _choices).Get<ItemBoxRewardIconPresenter>()!;
                icon.SetData(choice);
                return icon;
            }),
        ];

    public void Initialize(ItemDTO box, bool isRandom)
    {
        (_panel.Title, _quantity) = (box.ItemMaster.Name, box.Quantity);
        _attentionLabel.Text = isRandom ? _randomAttentionLabelText : _normalAttentionLabelText;
        _stepper.SetRange(1, Math.Min(_maxTradeCount, box.Quantity));
        _stepper.Slider.Interactable = box.Quantity > 1;
        _decideButton.Interactable = box.Quantity > 0;
        _cost.Initialize(box);
        UpdateContent(1);
    }

    public void UpdateContent(int count) => _cost.SetCounts(_quantity, count);
}
