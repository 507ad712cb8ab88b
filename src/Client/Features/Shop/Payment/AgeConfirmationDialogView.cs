/*
 * Lays out the fields for year and month of birth together with a table of monthly limits by age.
 * Initialize fills the table from the configured rows and hides what they don't cover. Validation
 * is left to the presenter, which reads the raw texts and listens to the end of editing and to the
 * buttons.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class AgeConfirmationDialogView : DialogView
{
    readonly TextField _yearField = Digits("2000", 4);
    readonly TextField _monthField = Digits("1", 2);
    readonly Label _firstLimitClassificationText = Ui.Text(Type.Heading);
    readonly Label _secondLimitClassificationText = Ui.Text(Type.Heading);
    readonly Label _thirdLimitClassificationText = Ui.Text(Type.Heading);
    readonly Label _firstLimitClassificationPriceText = Ui.Text(Type.Number);
    readonly Label _secondLimitClassificationPriceText = Ui.Text(Type.Number);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("決定");
    /// <summary>
    /// Kept as a field so that Initialize can hide the middle group when there is only one row.
    /// </summary>
    readonly HorizontalGroup _secondTier;
    readonly Card _limits;

    public AgeConfirmationDialogView()
    {
        _secondTier = Ui.Field(_secondLimitClassificationText, _secondLimitClassificationPriceText);
        _limits = Ui.Card()
            .Holding(
                Ui.Column(
                    Ui.Field(_firstLimitClassificationText, _firstLimitClassificationPriceText),
                    _secondTier,
                    Ui.Field(_thirdLimitClassificationText, Ui.Text(Type.Number, "上限なし"))
                )
            );
        // Enter moves from the year to the month, and from there on to the decide button.
        _yearField.Submitted.Subscribe(_ => _monthField.Focus());
        Body(
            Ui.Dialog(
                "年齢確認",
                1040,
                Ui.Text(Type.Body, "年齢によって、1ヶ月に購入できる金額が決まります。\n生まれた年と月を入力してください。"),
                Ui.Row(
                    Ui.Text(Type.Heading, "西暦"),
                    _yearField.Named("Year").Wide(240).High(72),
                    Ui.Text(Type.Heading, "年"),
                    _monthField.Submits(_decideButton).Named("Month").Wide(180).High(72),
                    Ui.Text(Type.Heading, "月")
                ),
                _limits,
                Ui.Text(Type.Warning, "未成年の方は、保護者の同意を得てから購入してください。"),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
    }

    /// <summary>
    /// Raw text, possibly empty; the presenter does the parsing.
    /// </summary>
    public string YearText => _yearField.Text;
    public string MonthText => _monthField.Text;

    /// <summary>False while the dialog opens and closes.</summary>
    public bool IsOpen => viewBaseCanvasGroup.Interactable;
    public Observable<string> EndEditYearFieldObservable => _yearField.EndEdit;
    public Observable<string> EndEditMonthFieldObservable => _monthField.EndEdit;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    /// <summary>Shows up to three age groups: below the first age, between the last two, and from the last one on.</summary>
    public void Initialize(IReadOnlyList<LimitPurchasePriceByAgeDTO> rows)
    {
        (_limits.Object.Active, _secondTier.Object.Active) = (rows.Count > 0, rows.Count > 1);
        // Without rows there is nothing to fill, and the whole table is already hidden.
        if (rows is not [var first, ..])
            return;
        // Each row limits players below its age, so the rows are expected in ascending order. Rows
        // of 16 with 5,000 and 20 with 20,000 give: under 16 up to 5,000, from 16 to under 20 up
        // to 20,000, and from 20 on no limit.
        _firstLimitClassificationText.Text = $"{first.Age}歳未満";
        // The zeros are fully transparent: they take up room without being seen and push a shorter
        // amount to the right. This line has two and the middle group's has one, as its amount is
        // expected to be a digit longer.
        _firstLimitClassificationPriceText.Text = $"１ヶ月　<color=#FFFFFF00>00</color>{first.Price:N0}円まで";
        // With a single row this uses the same age as the first group, so the two groups meet
        // there.
        _thirdLimitClassificationText.Text = $"{rows[^1].Age}歳以上";
        // The middle group needs two rows: the second to last gives its lower age, the last its
        // upper age and its price.
        if (rows is not [.., var before, var last])
            return;
        _secondLimitClassificationText.Text = $"{before.Age}歳 ~ {last.Age}歳未満";
        _secondLimitClassificationPriceText.Text = $"１ヶ月　<color=#FFFFFF00>0</color>{last.Price:N0}円まで";
    }

    /// <summary>
    /// Clears the field without raising its change event, so a reset after an error doesn't look
    /// like input from the player.
    /// </summary>
    public void ResetYear() => _yearField.SetWithoutNotify("");

    public void ResetMonth() => _monthField.SetWithoutNotify("");

    /// <summary>
    /// The filter and the length limit keep out signs, letters and overlong numbers, but not values
    /// such as 0 or 99, which the presenter has to reject.
    /// </summary>
    static TextField Digits(string example, int limit)
    {
        var input = Ui.Field(example, limit);
        input.Filters.Add(TextFilters.Digits);
        return input;
    }
}
