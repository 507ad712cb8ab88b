using System.Globalization;

namespace Tarvo.Model;

/// <summary>Reports to the attribution service where players come from and how far they get.</summary>
public sealed class AttributionManager
{
    [Inject]
    readonly IReportService _service;

    [Inject]
    readonly ClientSettings _settings;

    public void Init() => _service.InitAttribution(_settings.Own.AttributionKey);

    /// <param name="uuid">The login id. Only its hash leaves the game, since the id alone gives access to the account.</param>
    public void StartSDK(string uuid) => _service.StartAttribution(CryptoLib.Sha256(uuid), TimeSpan.FromSeconds(60));

    /// <param name="price">The price in the store's local currency, truncated to whole units.</param>
    public void Purchase(string productId, int price, string currency) => sendEvent("purchase", PurchaseOf(productId, price, 1, currency));

    public void AppPayPurchase(string productId, int price, int quantity, string currency, string uniqId) =>
        sendEvent("app_pay_purchase", [.. PurchaseOf(productId, price, quantity, currency), ("uniq_id", uniqId)]);

    public void TutorialState(string stateName) => sendEvent("tutorial_completion", ("tutorial_id", stateName));

    public void Login() => sendEvent("login");

    public void Registration() => sendEvent("complete_registration");

    public void DownloadResourceStart() => sendEvent("dl_resource_start");

    public void DownloadResourceFinish() => sendEvent("dl_resource_finish");

    /// <param name="currency">The name of the item that the player paid with.</param>
    /// <param name="retry">Whether the player repeated the draw from its result screen.</param>
    public void LotGacha(string gachaCode, string gachaButtonCode, string currency, int price, bool retry) =>
        sendEvent(
            "lot_gacha",
            ("gacha_code", gachaCode),
            ("button_code", gachaButtonCode),
            ("currency", currency),
            ("price", price),
            ("retry", retry)
        );

    public void LevelAchieved(int level) => sendEvent("level_achieved", ("level", level));

    public void BattleComplete(string questCode, bool win) => sendEvent("battle_complete", ("quest_code", questCode), ("win", win));

    static (string, object)[] PurchaseOf(string productId, int price, int quantity, string currency) =>
        [("content_id", productId), ("quantity", quantity), ("currency", currency), ("revenue", price)];

    void sendEvent(string eventCode, params (string Key, object Value)[] parameters) =>
        _service.Event(eventCode, EventDictionary(parameters));

    static OrderedDictionary<string, string> EventDictionary((string Key, object Value)[] parameters)
    {
        var texts = new OrderedDictionary<string, string>();
        foreach (var (key, value) in parameters)
            texts[key] = value is bool flag ? (flag ? "true" : "false") : Convert.ToString(value, CultureInfo.InvariantCulture)!;
        return texts;
    }
}
