namespace Tarvo.Shared;

/// <summary>What is said about carrying an account from device to device.</summary>
static class LinkageMessages
{
    const string Title = "データ連携";

    public static SimpleMessageDialogData Ask =>
        new()
        {
            TitleText = Title,
            MessageText = "データ連携の ページを ひらきます。\n新しいパソコンへ 引きつぐための 合言葉を つくれます。",
            Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
            CncButtonLabel = "やめる",
            DecButtonLabel = "ひらく",
        };

    public static SimpleMessageDialogData InheritError =>
        WithSupport("データ連携を やめました。\nうまくいかないときは お問い合わせください。");

    public static SimpleMessageDialogData FederationCancel =>
        WithSupport("データ引きつぎを やめました。\nうまくいかないときは お問い合わせください。");

    /// <param name="login">The outside login's name.</param>
    public static SimpleMessageDialogData FederationError(string login) =>
        WithSupport($"「{login}」は ほかのデータに 連携されています。\nこころあたりがないときは お問い合わせください。");

    static SimpleMessageDialogData WithSupport(string message) =>
        new()
        {
            TitleText = Title,
            MessageText = message,
            Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
            CncButtonLabel = "とじる",
            DecButtonLabel = "お問い合わせ",
        };
}
