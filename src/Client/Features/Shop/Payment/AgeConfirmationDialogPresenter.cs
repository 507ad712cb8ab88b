/*
 * Checks the entered year and month, asks the player to confirm them, and only then stores them in
 * the model and answers the dialog. Each field is checked when its editing ends, and both together
 * when the player decides. Errors go through ShowErrorMessage, which clears the fields at fault
 * once the message is closed.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Asks for the year and month of birth, which determine the monthly spending limit.</summary>
public sealed class AgeConfirmationDialogPresenter : BaseDialogPresenter<AgeConfirmationDialogView>
{
    enum BIRTHDAY_ERROR_STATUS
    {
        YEAR,
        MONTH,
        DATE,
    }

    const int MIN_YEAR = 1900;
    const int MIN_MONTH = 1;
    const int MAX_MONTH = 12;

    [Inject]
    readonly AgeConfirmationDialogModel _model;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    /// <summary>
    /// True from the opening of an error message until Reset runs, which keeps a second message
    /// from opening on top.
    /// </summary>
    bool _isTellingError;

    /// <summary>
    /// Text that isn't a number, or an empty field, becomes 0, which fails the range checks for
    /// both year and month.
    /// </summary>
    int Year => int.TryParse(_view.YearText, out var year) ? year : 0;
    int Month => int.TryParse(_view.MonthText, out var month) ? month : 0;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_applicationConfigModel.Config.LimitPurchasePriceByAge);
        // An empty field isn't an error yet: the player may be about to fill in the other one, or to leave.
        _view
            .EndEditYearFieldObservable.Where(text => text.Length > 0 && CheckDishonestyYear())
            .Subscribe(_ => ShowErrorMessage(BIRTHDAY_ERROR_STATUS.YEAR))
            .AddTo(this);
        _view
            .EndEditMonthFieldObservable.Where(text => text.Length > 0 && CheckDishonestyMonth())
            .Subscribe(_ => ShowErrorMessage(BIRTHDAY_ERROR_STATUS.MONTH))
            .AddTo(this);
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton());
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
    }

    bool CheckDishonestyYear() => Year < MIN_YEAR || Year > ServerTime.Now.Year;

    bool CheckDishonestyMonth() => Month is < MIN_MONTH or > MAX_MONTH;

    /// <summary>
    /// The range checks have to come first, because DateTime throws for a year of 0 or a month of
    /// 13. Comparing the first of the month accepts the current month and rejects the next one.
    /// </summary>
    bool CheckDishonestyDateTime() => CheckDishonestyYear() || CheckDishonestyMonth() || new DateTime(Year, Month, 1) > ServerTime.Now;

    void OnClickDecideButton()
    {
        // Here empty fields do count as errors, unlike at the end of editing.
        if (CheckDishonestyDateTime())
        {
            ShowErrorMessage(BIRTHDAY_ERROR_STATUS.DATE);
            return;
        }
        var question = ShopMessages.Question(
            "入力確認",
            $"<color=red>{_view.YearText}年{_view.MonthText}月</color>\nでよろしいですか？",
            "決定",
            no: "戻る"
        );
        ShowSimpleDialog(question, () =>
            {
                // The date is stored before the answer, so that whoever waits for the answer finds
                // it in the model.
                _model.SetDate(Year, Month);
                Answer(ButtonMode.DECIDE);
            })
            .Forget();
    }

    /// <summary>Shows only one message, although Enter in a field both ends the editing and confirms the dialog.</summary>
    void ShowErrorMessage(BIRTHDAY_ERROR_STATUS status)
    {
        // Errors are also dropped while the dialog opens or closes.
        if (_isTellingError || !_view.IsOpen)
            return;
        _isTellingError = true;
        // Reset is passed for both callbacks, since the flag would otherwise stay set and silence
        // later errors.
        ShowSimpleDialog(ShopMessages.Notice("入力エラー", "生まれた年と月を\n正しく入力してください。", "FailureAgeInput"), Reset, Reset)
            .Forget();

        void Reset()
        {
            _isTellingError = false;
            // A year error clears the year, a month error the month, and a date error both, since
            // either could be the cause.
            if (status != BIRTHDAY_ERROR_STATUS.MONTH)
                _view.ResetYear();
            if (status != BIRTHDAY_ERROR_STATUS.YEAR)
                _view.ResetMonth();
        }
    }
}
