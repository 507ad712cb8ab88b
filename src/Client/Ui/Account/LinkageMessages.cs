/*
 * Builds a new dialog description at each access. Deciding opens the transfer page in Ask and
 * leads to support in the others, which share WithSupport.
 */
namespace Tarvo.Shared;

/// <summary>The messages about transferring an account between devices.</summary>
static class LinkageMessages
{
    const string Title = "データ連携";

    public static SimpleMessageDialogData Ask =>
        new()
        {
            TitleText = Title,
            MessageText = "データ連携のページを開きます。\n引継ぎの合言葉と、データの移しかたがわかります。",
            Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
            CncButtonLabel = "やめる",
            DecButtonLabel = "開く",
        };

    /// <summary>
    /// For an attempt to link that ended without success; FederationCancel is its counterpart for
    /// taking data over.
    /// </summary>
    public static SimpleMessageDialogData InheritError =>
        WithSupport("データ連携をやめました。\nうまくいかないときは、お問い合わせください。");

    public static SimpleMessageDialogData FederationCancel =>
        WithSupport("データ引継ぎをやめました。\nうまくいかないときは、お問い合わせください。");

    /// <param name="login">The name of the external login.</param>
    public static SimpleMessageDialogData FederationError(string login) =>
        WithSupport($"「{login}」はほかのデータに連携されています。\n心あたりがないときは、お問い合わせください。");

    /// <summary>
    /// This only labels the button. The caller must supply the way to support, as
    /// LinkageModalDialogPresenter.OfferSupport does.
    /// </summary>
    static SimpleMessageDialogData WithSupport(string message) =>
        new()
        {
            TitleText = Title,
            MessageText = message,
            Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
            CncButtonLabel = "閉じる",
            DecButtonLabel = "お問い合わせ",
        };
}
