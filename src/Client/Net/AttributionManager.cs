using System.Globalization;
using Mirel.Engine;
using Tarvo.Data;

namespace Tarvo.Model;

/// <summary>Counts where players come from and how far they get.</summary>
public sealed class AttributionManager
{
    [Inject]
    readonly IReportService _service;

    [Inject]
    readonly ClientSettings _settings;

    /// <param name="uuid">The login id; only its digest leaves the game, because the id alone opens the account.</param>
    public void StartSDK(string uuid) => _service.StartAttribution(_settings.Own.AttributionKey, PayloadCipher.Sha256(uuid));

    /// <param name="price">The store's local price, cut to whole units.</param>
    public void Purchase(string productId, int price, string currency) => Send("purchase", PurchaseOf(productId, price, 1, currency));

    public void AppPayPurchase(string productId, int price, int quantity, string currency, string uniqId) =>
        Send("app_pay_purchase", [.. PurchaseOf(productId, price, quantity, currency), ("uniq_id", uniqId)]);

    public void TutorialState(string stateName) => Send("tutorial_completion", ("tutorial_id", stateName));

    public void Login() => Send("login");

    public void Registration() => Send("complete_registration");

    public void DownloadResourceStart() => Send("dl_resource_start");

    public void DownloadResourceFinish() => Send("dl_resource_finish");

    /// <param name="currency">The name of what was paid with.</param>
    /// <param name="retry">The same draw once more, from its result.</param>
    public void LotGacha(string gachaCode, string gachaButtonCode, string currency, int price, bool retry) =>
        Send(
            "lot_gacha",
            ("gacha_code", gachaCode),
            ("button_code", gachaButtonCode),
            ("currency", currency),
            ("price", price),
            ("retry", retry)
        );

    public void LevelAchieved(int level) => Send("level_achieved", ("level", level));

    public void BattleComplete(string questCode, bool win) => Send("battle_complete", ("quest_code", questCode), ("win", win));

    static (string, object)[] PurchaseOf(string productId, int price, int quantity, string currency) =>
        [("content_id", productId), ("quantity", quantity), ("currency", currency), ("revenue", price)];

    void Send(string eventCode, params (string Key, object Value)[] parameters)
    {
        var texts = new OrderedDictionary<string, string>();
        foreach (var (key, value) in parameters)
            texts[key] = value is bool flag ? (flag ? "true" : "false") : Convert.ToString(value, CultureInfo.InvariantCulture)!;
        _service.Event(eventCode, texts);
    }
}
