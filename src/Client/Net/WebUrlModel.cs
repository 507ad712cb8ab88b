namespace Tarvo.Model;

/// <summary>The addresses of the server's public web pages.</summary>
public sealed class WebUrlModel : BaseModel
{
    public string GetHelpUrl() => Page("help-top");

    public string GetAgreementUrl() => Page("agreement");

    public string GetPolicyUrl() => Page("privacy");

    /// <summary>The notice on payment services.</summary>
    public string GetFundsLawUrl() => Page("shikin");

    /// <summary>The notice on commercial transactions.</summary>
    public string GetDealingLawUrl() => Page("tokusyo");

    public string GetGachaCautionUrl() => Page("gacha-caution");

    public string GetSupportUrl() => Settings.SupportFormUrl;

    string Page(string name) => $"{AccessPoint.CmsHost}/help/{name}.html";
}
