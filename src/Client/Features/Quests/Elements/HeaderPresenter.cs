/*
 * Shows how many normal and EX training tickets the player holds, as two chips in a row. The
 * constructor builds the row; OnCreated, which needs the injected models, gives each chip its icon
 * and a watch on its quantity. ShowEX lets the screen hide the second chip.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter.ElementQuestList;

/// <summary>The player's tickets for material quests.</summary>
public sealed class HeaderPresenter : BasePresenter
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly TicketChip _normal = new();
    readonly TicketChip _ex = new();

    public HeaderPresenter()
    {
        var row = Ui.Row(_normal, _ex);
        row.Spacing = 32;
        row.Object.Add(this);
    }

    protected override void OnCreated()
    {
        foreach (var (chip, code) in new[] { (_normal, DefineValue.TRAINING_TICKET_NORMAL), (_ex, DefineValue.TRAINING_TICKET_EX) })
        {
            if (_itemMasterModel.GetMasterByCode(code) is { } item)
                chip.SetImage(chip.Icon, item.AlphaAssetName).Forget();
            // An item without a record counts as 0, and a quantity above DISPLAY_LIMIT_NUM is
            // shown as that limit. The watch ends with this presenter.
            Watch
                .Value(() => _itemModel.GetItemByCode(code)?.Quantity ?? 0)
                .Subscribe(quantity => chip.Amount.Text = $"{Math.Min(quantity, DefineValue.DISPLAY_LIMIT_NUM):N0}")
                .AddTo(this);
        }
    }

    public void ShowEX(bool isShown) => _ex.Object.Active = isShown;

    sealed class TicketChip : BaseView
    {
        public TicketChip() =>
            this.Put(Ui.Card(Icon.Spot(12, 6, 52, 52), Amount.Spot(70, 8, 148, 48)).Placed(static p => p.Stretch())).Sized(240, 64);

        public Image Icon { get; } = new() { TakesHits = false };
        public Label Amount { get; } = Ui.Text(Type.Number, "", TextAlign.MiddleRight);
    }
}
