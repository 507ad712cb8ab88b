using Tarvo.Model;

namespace Tarvo.Presenter.Shop;

/// <summary>Messages that the shops and the battle pass use in several places.</summary>
static class ShopMessages
{
    public static SimpleMessageDialogData Expired =>
        Notice("販売終了", "この商品の販売は終わりました。\n品ぞろえを新しくします。", DefineValue.SHOP_EXPIRED_MESSAGE_UNIQUE_KEY);

    /// <param name="gems">The name of the gems, since some goods take only paid ones.</param>
    public static SimpleMessageDialogData NotEnoughGems(string gems = "ジェム") =>
        Question($"{gems}が足りません", $"{gems}が足りません。\n{gems}を手に入れますか？", "ジェムを見る", "NOT_ENOUGH_GEM");

    /// <summary>Returns the warning before a purchase of more copies than a unit or a seal can use.</summary>
    /// <param name="next">The label of the button that continues.</param>
    /// <returns>Null if all copies can be used.</returns>
    public static SimpleMessageDialogData? WarningOf(
        GrowthLimits limits,
        IReadOnlyList<ItemAmountMaster> rewards,
        int buyCount = 1,
        string next = "購入する"
    ) =>
        (limits.IsUnitMaxSpecialAbility(rewards, buyCount), limits.IsSealMaxLimitBreak(rewards, buyCount)) switch
        {
            (true, true) => OverLimit("ユニットとシールの", next, "MAX_UNIT_SEAL"),
            (true, false) => OverLimit("ユニットの奥義が", next, "MAX_UNIT"),
            (false, true) => OverLimit("シールの限界突破が", next, "MAX_SEAL"),
            _ => null,
        };

    public static SimpleMessageDialogData Notice(string title, string message, string name = "") =>
        new()
        {
            DataUniqueName = name,
            TitleText = title,
            MessageText = message,
            Buttons = ButtonMode.OK,
        };

    public static SimpleMessageDialogData Question(string title, string message, string yes, string name = "", string no = "やめる") =>
        new()
        {
            DataUniqueName = name,
            TitleText = title,
            MessageText = message,
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = yes,
            NoButtonLabel = no,
        };

    static SimpleMessageDialogData OverLimit(string what, string next, string name) =>
        Question("確認", $"{what}最大をこえる分は\nほかの強化に使うものに変わります。", next, name);
}
