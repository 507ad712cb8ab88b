/*
 * Shows one level of the bond as a card with its icon, number, reward and, while locked, the level
 * it needs. The constructor builds the parts once, and Initialize fills them for whichever row the
 * cell is given.
 */
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A bond level and its reward. Until the level is reached, it is grey and shows the requirement.</summary>
public sealed class UnitBondStatusCellView : BaseView
{
    public const float Width = 720;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Card _card = Ui.Card();
    readonly Image _bondIconImage = new() { TakesHits = false };
    readonly Label _levelText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _statusText = Ui.Text(Type.Small with { Wrap = true }, align: TextAlign.MiddleLeft);
    readonly Label _conditionText = Ui.Text(Type.Note);
    readonly SceneObject _lockObj;

    public UnitBondStatusCellView()
    {
        _lockObj = Ui.Row(Ui.Glyph(Sign.Lock, 22, Palette.Quiet), _conditionText).Gap(6);
        var row = Ui.Row(_bondIconImage.Wide(60).High(60), _levelText.Wide(72), _statusText.Grow(), _lockObj).Gap(12);
        _card.Holding(row, new Padding(16, 24, 6, 6)).Sized(Width, 80).With(this);
    }

    public void Initialize(int level, string statusDescription, bool isLock)
    {
        (_levelText.Text, _conditionText.Text, _statusText.Text) = ($"Lv{level}", $"Lv{level}で解放", statusDescription);
        _bondIconImage.Sprite = _unitShareAssets.GetBondIconImage(level);
        // The look is set for both cases, because the cell may have shown a row in the other state
        // before: a row that opens has to lose its grey and its lock.
        _bondIconImage.Alpha = isLock ? .4f : 1;
        _levelText.Color = _statusText.Color = isLock ? Palette.Quiet : Palette.Plum;
        _card.Tint = isLock ? Palette.Haze.Light(.55f) : Palette.Coral.Light(.75f);
        _lockObj.Active = isLock;
    }
}
