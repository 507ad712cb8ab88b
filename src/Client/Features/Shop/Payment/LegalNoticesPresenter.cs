using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shop;

/// <summary>The buttons to the three legal pages that are required wherever players pay money.</summary>
public sealed class LegalNoticesPresenter : BasePresenter
{
    public const float StackWidth = 312;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    /// <param name="isStacked">Whether the buttons are in a column, with the same width.</param>
    public LegalNoticesPresenter(bool isStacked = false)
    {
        CustomButton[] pages =
        [
            Page("利用規約", 200, static urls => urls.GetAgreementUrl()),
            Page("特定商取引法に基づく表示", 360, static urls => urls.GetDealingLawUrl()),
            Page("資金決済法に基づく表示", 340, static urls => urls.GetFundsLawUrl()),
        ];
        LineGroup group = isStacked
            ? Ui.Column([.. pages.Select(static page => page.Wide(StackWidth).Object)])
            : Ui.Row([.. pages.Select(static page => page.Object)]);
        group.Gap(24).Object.Add(this);
    }

    CustomButton Page(string title, float width, Func<WebUrlModel, string> address)
    {
        var button = Ui.Quiet(title, size: 22).Wide(width).High(56);
        button.Clicked.Subscribe(_ => ShowWebPage(title, address(_webUrlModel)));
        return button;
    }
}
