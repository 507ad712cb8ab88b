using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.Presenter.Shop;

namespace Tarvo.Presenter.BattlePass;

/// <summary>A reward that bought levels would bring, with its amount below it.</summary>
public sealed class LevelPurchaseRewardIconPresenter : BasePresenter, IScrollItem
{
    public const float Size = 116;
    public const float Height = Size + 36;

    readonly GoodsIcon _icon = new(Size, takesTaps: true);
    readonly Label _numText = Ui.Text(Type.Small);
    ItemMaster? _shown;

    public LevelPurchaseRewardIconPresenter() =>
        this.Put(_icon.Spot(0, 0, Size, Size), _numText.Spot(0, Size, Size, Height - Size)).Sized(Size, Height);

    public void UpdateItem(object itemData, int index)
    {
        var (item, amount) = ((ItemMaster, int))itemData;
        _numText.Text = "×" + Utility.QuantityTextFormatter(amount);
        if (item != _shown)
            _icon.Show(_shown = item);
    }
}
