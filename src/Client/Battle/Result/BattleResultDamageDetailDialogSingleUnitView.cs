/*
 * Draws one position's card, which goes through three steps. Initialize stores the position, which
 * the presenter needs to find the unit there. SetUnitData turns the pale card into a unit's card
 * and stores the battle index that leads to its report row. SetScoreData then runs again whenever
 * the tab changes.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>The bar of a position. An empty position has a pale one, so that the others keep their places.</summary>
public sealed class BattleResultDamageDetailDialogSingleUnitView : BaseView
{
    public const float Width = 464;

    readonly Image _unitIconImage = new() { TakesHits = false };
    readonly Label _damageText = Ui.Text(Type.Number, "0", TextAlign.MiddleRight);
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Gauge _barSlider = new(0, Palette.Gold);
    readonly Sticker _starObject = Ui.Glyph(Sign.Star, 40, Palette.GoldDeep);
    /// <summary>
    /// Keeps the card pale until SetUnitData raises it to 1.
    /// </summary>
    readonly CanvasGroup _group = new() { Alpha = .45f };
    readonly Label _nobodyText = Ui.Text(Type.Caption, "未編成");

    public BattleResultDamageDetailDialogSingleUnitView() =>
        Ui.Card(
                _unitIconImage.Hidden().Spot(10, 6, 80, 80),
                _nameText.Spot(104, 8, 150, 40),
                _damageText.Hidden().Spot(256, 6, Width - 320, 44),
                _starObject.Hidden().Spot(Width - 58, 8, 40, 40),
                _barSlider.Hidden().Spot(106, 58, Width - 130, 16),
                _nobodyText.Spot(0, 0, Width, 92)
            )
            .Sized(Width, 92)
            .With(_group)
            .With(this);

    public int PartyIndex { get; private set; }
    public int PositionIndex { get; private set; }

    /// <summary>-1 for an empty position.</summary>
    public int BattleIndex { get; private set; } = -1;

    public void Initialize(int partyIndex, int positionIndex) => (PartyIndex, PositionIndex) = (partyIndex, positionIndex);

    public void SetUnitData(int index, UnitMaster unitMaster)
    {
        (BattleIndex, _nameText.Text, _group.Alpha, _nobodyText.Object.Active) = (index, unitMaster.Name, 1, false);
        // The star stays hidden here, since it depends on the amounts of the tab.
        _unitIconImage.Object.Active = _damageText.Object.Active = _barSlider.Object.Active = true;
        SetImage(_unitIconImage, unitMaster.FaceName).Forget();
    }

    public void SetScoreData(long value, long maxValue)
    {
        _damageText.Text = $"{value:#,0}";
        // 250 with a highest amount of 1,000 fills a quarter of the bar. If the highest is 0, the
        // bar is empty and nothing is divided.
        _barSlider.Value = maxValue > 0 ? value / (float)maxValue : 0;
        // Units that tie for the highest amount all get a star. Without the check on maxValue, a
        // tab full of zeros would give one to every bar, empty positions included.
        _starObject.Object.Active = maxValue > 0 && value == maxValue;
    }
}
