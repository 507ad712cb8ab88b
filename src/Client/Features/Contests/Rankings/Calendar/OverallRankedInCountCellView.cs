/*
 * Shows one border's range of ranks above a count of days, and tints the card gold once that count
 * is above zero.
 */
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A ranking border, and on how many days the player finished within it.</summary>
public sealed class OverallRankedInCountCellView : BaseView
{
    readonly Card _card = Ui.Card();
    readonly Label _borderLabel = Ui.Text(Type.Caption);
    readonly Label _countValueLabel = Ui.Text(Type.Number with { Size = 40 });

    public OverallRankedInCountCellView()
    {
        var lines = Ui.Column(
            Ui.Row(_borderLabel, Ui.Text(Type.Note, "位")).Gap(6),
            Ui.Row(_countValueLabel, Ui.Text(Type.Note, "日")).Gap(6)
        );
        this.Put(_card.Holding(lines.Gap(0), new Padding(16, 16, 8, 8)).Placed(static p => p.Stretch()));
    }

    /// <summary>
    /// A border that covers a single rank shows it once: 1 and 1 give "1", while 4 and 10 give "4 〜
    /// 10". The tint is assigned in both cases, so a later call with a count of 0 takes the gold
    /// away again.
    /// </summary>
    public void SetTexts(int borderMin, int borderMax, int countValue)
    {
        _borderLabel.Text = borderMin == borderMax ? $"{borderMin}" : $"{borderMin} 〜 {borderMax}";
        _countValueLabel.Text = $"{countValue}";
        _card.Tint = countValue > 0 ? Palette.Gold.Light(.5f) : null;
    }
}
