/*
 * Puts a button on the screen that opens the web help on each tap, at the base help URL followed
 * by the query for the coin topic.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shop;

/// <summary>The button to the help page about the shops' currencies.</summary>
public sealed class ShopHelpPresenter : BasePresenter
{
    [Inject]
    readonly WebUrlModel _webUrlModel;

    public ShopHelpPresenter()
    {
        var button = Ui.Secondary("通貨について", Sign.Help, 26);
        button.Object.Add(this);
        button.Clicked.Subscribe(_ => OnClickHelpButton());
    }

    void OnClickHelpButton() => ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl() + HelpPages.QueryOf(SceneHelpEnum.TYPE.COIN));
}
