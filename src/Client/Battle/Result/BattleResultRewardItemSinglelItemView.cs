/*
 * Builds two badges and an amount once, in a square of 132 units, and sets them for a reward in
 * Initialize.
 */
namespace Tarvo.View.Battle;

/// <summary>A reward's badges and amount, to be placed over its icon.</summary>
public sealed class BattleResultRewardItemSinglelItemView : BaseView
{
    const float Size = 132;
    readonly Badge _firstClear = Ui.Badge("初クリア");
    readonly Badge _challenge = Ui.Badge("チャレンジ");
    readonly Label _countText = Ui.Text(Type.Tag);

    public BattleResultRewardItemSinglelItemView()
    {
        _countText.AtFoot(Size);
        this.Put(Ui.Column(_firstClear, _challenge).Gap(4).Aligned(LayoutAlign.LowerCenter).Spot(0, -80, Size, 92), _countText)
            .Sized(Size, Size);
    }

    /// <summary>
    /// Both badges are set on each call, so none is left from an earlier reward. Thousands are
    /// grouped, as in 12,500, and zero shows as 0.
    /// </summary>
    public void Initialize(bool isFirst, bool isChallenge, int quantity) =>
        (_firstClear.Object.Active, _challenge.Object.Active, _countText.Text) = (isFirst, isChallenge, $"{quantity:#,0}");
}
