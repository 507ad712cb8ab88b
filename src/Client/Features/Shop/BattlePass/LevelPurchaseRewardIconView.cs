/*
 * Places a square reward icon with its amount in a strip below, at a fixed size that the purchase
 * dialog also uses to measure its list.
 */
namespace Tarvo.View.BattlePass;

public sealed class LevelPurchaseRewardIconView : BaseScrollItemView
{
    public const float Size = 116;
    /// <summary>
    /// The icon's 116 plus 36 for the amount: 152.
    /// </summary>
    public const float Height = Size + 36;
    readonly Label _numText = Ui.Text(Type.Small);

    public LevelPurchaseRewardIconView(Component icon) =>
        this.Put(icon.Spot(0, 0, Size, Size), _numText.Spot(0, Size, Size, Height - Size)).Sized(Size, Height);

    public void SetNum(int amount) => _numText.Text = "×" + Utility.QuantityTextFormatter(amount);
}
