/*
 * Draws one row of stats with a thin rule below it. Both typed setters lead to SetContent, which
 * writes the name and value and then hands the difference to SetModifiedValue. That method can
 * also be called alone to change just the difference. The label for the difference sits in a
 * canvas group whose alpha the blinker drives, so the text and its visibility are controlled
 * separately.
 */
using Tarvo.Art;
using Tarvo.Model;

namespace Tarvo.View;

/// <summary>A stat of a unit: its name, its value and, blinking next to it, the gain from a step.</summary>
public sealed class StatusItemView : BaseView
{
    public const float Height = 44;

    /// <param name="CorrectionValue">The part of the value that comes from bonuses.</param>
    /// <param name="ModifiedValue">The difference to show; 0 shows none.</param>
    public readonly record struct ViewData<T>(
        T StatusType,
        int Value,
        int CorrectionValue,
        int ModifiedValue,
        bool IsPercentage,
        bool IsDetail,
        bool IsEquipment
    )
        where T : struct, Enum;

    readonly Label _statusNameText = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _statusValueText = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly Label _modifiedValueText = Ui.Text(Type.Small with { Color = Palette.MintDeep }, align: TextAlign.MiddleRight);
    /// <summary>
    /// Starts invisible; the alpha rises only once the blinker runs for a difference other than 0.
    /// </summary>
    readonly CanvasGroup _modifiedCanvasGroup = new() { Alpha = 0 };
    readonly Blinker _blinker = new(holdShown: 2, holdHidden: 0);

    /// <param name="hasDifference">Whether to leave space for the difference.</param>
    public StatusItemView(bool hasDifference = true)
    {
        var difference = _modifiedValueText.With(_modifiedCanvasGroup).Wide(76).Hidden(!hasDifference);
        var line = Ui.Row(_statusNameText, _statusValueText.Grow(), difference).Gap(4).Padded(4, 0);
        Ui.Column(line.Grow().FillAcross(), Ui.Rule(0).High(3).FillAcross()).Gap(0).High(Height).FillAcross().With(this);
    }

    public void SetStatus(ViewData<StatusType.TYPE> viewData) => SetContent(viewData);

    public void SetOtherStatus(ViewData<StatusType.OTHER_TYPE> viewData) => SetContent(viewData);

    /// <summary>
    /// Generic so that both kinds of stat share one path; StatusText finds the name from the enum
    /// value itself.
    /// </summary>
    public void SetContent<T>(ViewData<T> viewData)
        where T : struct, Enum
    {
        _statusNameText.Text = StatusText.Name(viewData.StatusType);
        _statusValueText.Text = StatusText.Figure(viewData.Value, viewData.IsPercentage) + (viewData.IsPercentage ? "%" : "");
        // Hides the difference from the last call before the new one is set, so a reused row
        // starts from the hidden state.
        _modifiedCanvasGroup.Alpha = 0;
        SetModifiedValue(viewData.ModifiedValue, viewData.IsPercentage);
    }

    public void SetModifiedValue(int value, bool isPercentage)
    {
        // A gain gets its plus sign here, while a loss gets no extra sign beyond what Figure
        // returns. 0 empties the text, so nothing is readable whatever alpha the group has.
        _modifiedValueText.Text = value == 0 ? "" : (value > 0 ? "+" : "") + StatusText.Figure(value, isPercentage);
        // Without a difference the blinker has nothing to show and is stopped; otherwise it drives
        // the group's alpha between 0 and 1. Both branches are needed, because a row can go from a
        // difference to none and back.
        if (value == 0)
            _blinker.Stop();
        else
            _blinker.Start(_modifiedCanvasGroup, 0, 1, isAtOnce: true);
    }
}
