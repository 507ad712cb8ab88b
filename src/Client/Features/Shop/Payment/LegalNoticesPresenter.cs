using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shop;

/// <summary>The buttons to the three pages that must be at hand wherever money is paid.</summary>
public sealed class LegalNoticesPresenter : BasePresenter
{
    [Inject]
    readonly WebUrlModel _webUrlModel;

    public LegalNoticesPresenter() =>
        Ui.Row(
                Page("利用規約", 200, static urls => urls.GetAgreementUrl()),
                Page("特定商取引法に基づく表示", 360, static urls => urls.GetDealingLawUrl()),
                Page("資金決済法に基づく表示", 340, static urls => urls.GetFundsLawUrl())
            )
            .Gap(24)
            .Object.Add(this);

    CustomButton Page(string title, float width, Func<WebUrlModel, string> address)
    {
        var button = Ui.Quiet(title, size: 22).Wide(width).High(56);
        button.Clicked.Subscribe(_ => ShowWebPage(title, address(_webUrlModel)));
        return button;
    }
}
