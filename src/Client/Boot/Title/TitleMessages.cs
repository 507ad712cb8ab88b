/*
 * Creates the data of the title's dialogs, without showing them or acting on the answer. Each
 * member passes its texts to Ask, for a choice between yes and no, or to Tell, for a notice with
 * an OK button. These two set the buttons and the size, so a change there reaches every dialog of
 * that kind.
 */
using System.Numerics;

namespace Tarvo.Presenter.Title;

/// <summary>The title's questions and messages. Each access creates a new one, because a dialog keeps the one that it gets.</summary>
static class TitleMessages
{
    /// <summary>
    /// Each of these names goes into DataUniqueName of one message below.
    /// </summary>
    public const string SAVE_DATA_CORRUPT_ERROR = "SAVE_DATA_CORRUPT_ERROR";
    public const string UPDATE_CONFIRM_DIALOG_DATA = "UPDATE_CONFIRM_DIALOG_DATA";
    public const string CATALOG_UPDATE_FAILED = "CATALOG_UPDATE_FAILED";
    public const string CATALOG_VERSION_DIFFERENCE = "CATALOG_VERSION_DIFFERENCE";
    public const string CACHE_CLEAR = "CACHE_CLEAR";
    public const string CACHE_CLEAR_FAILURE = "CACHE_CLEAR_FAILURE";
    public const string CACHE_CLEAR_COMPLETE = "CACHE_CLEAR_COMPLETE";

    public static SimpleMessageDialogData SaveDataCorrupt =>
        Tell(SAVE_DATA_CORRUPT_ERROR, "確認", "保存していた設定の一部を読みこめませんでした。\nその部分は、はじめの状態に戻ります。");

    /// <summary>
    /// Unlike SaveDataCorrupt, which says that the damaged part starts afresh, this one says that
    /// the previous state is back.
    /// </summary>
    public static SimpleMessageDialogData SaveDataRestored =>
        Tell("", "確認", "保存していたデータが壊れていたため、\nひとつ前の状態に戻しました。");

    /// <summary>
    /// A notice without a choice: it warns that going on creates a new player, and names data
    /// linking as the way back.
    /// </summary>
    public static SimpleMessageDialogData LoginLost =>
        Tell(
            "",
            "ログイン情報がありません",
            "このパソコンのログイン情報が壊れていました。\nこのままはじめると、新しいプレイヤーになります。\n合言葉があれば「データ連携」で戻せます。"
        );

    /// <summary>
    /// A method and not a property, because the text shows the ID of the player who can't log in.
    /// Yes stands for a new player, no for stopping.
    /// </summary>
    public static SimpleMessageDialogData PlayerMissing(string playerID) =>
        Ask(
            "",
            "プレイヤーが見つかりません",
            $"前に遊んでいたプレイヤー（ID {playerID}）に\nログインできません。\n新しいプレイヤーとしてはじめますか？",
            "はじめから",
            "やめる"
        );

    /// <summary>
    /// Yes stands for a fresh start on this server. The text tells how to get back to the earlier
    /// progress instead.
    /// </summary>
    public static SimpleMessageDialogData PlayedElsewhere =>
        Ask(
            "",
            "確認",
            "別のサーバーで遊んだデータがあります。\n前と同じように起動すると、続きから遊べます。\nここでは、はじめから遊びますか？",
            "はじめから",
            "やめる"
        );

    public static SimpleMessageDialogData RunningAlready =>
        Tell("", "確認", "ゲームはすでに起動しています。\n先に開いたウィンドウで遊んでください。");

    public static SimpleMessageDialogData Update =>
        Ask(
            UPDATE_CONFIRM_DIALOG_DATA,
            "アップデート",
            "新しいバージョンがあります。\nアップデートしてから遊んでください。",
            "アップデート",
            "あとで"
        );

    /// <summary>
    /// No isn't a refusal here. Both labels promise another try: yes after clearing the cache, no
    /// with the cache as it is.
    /// </summary>
    public static SimpleMessageDialogData CatalogUpdateFailed =>
        Ask(
            CATALOG_UPDATE_FAILED,
            "確認",
            "データの確認に時間がかかりすぎています。\nキャッシュを消してやり直しますか？",
            "消してやり直す",
            "もう一度"
        );

    /// <summary>
    /// Has just an OK button, since the text announces the return to the title and offers no other
    /// way.
    /// </summary>
    public static SimpleMessageDialogData CatalogVersionDifference =>
        Tell(CATALOG_VERSION_DIFFERENCE, "確認", "新しいデータが届いています。\nタイトルからはじめます。");

    /// <summary>
    /// The text names what goes besides the downloads, battle settings and the "NEW" marks, so it
    /// must follow any change in what is cleared.
    /// </summary>
    public static SimpleMessageDialogData CacheClear =>
        Ask(
            CACHE_CLEAR,
            "キャッシュクリア",
            "ダウンロードしたデータを消して、\nもう一度ダウンロードします。\nバトル設定や「NEW」のしるしも、元に戻ります。\nよろしいですか？",
            "消す",
            "やめる"
        );

    public static SimpleMessageDialogData CacheClearFailure =>
        Tell(CACHE_CLEAR_FAILURE, "キャッシュクリア", "データの一部を消せませんでした。\nもう一度お試しください。");

    public static SimpleMessageDialogData CacheClearComplete =>
        Tell(CACHE_CLEAR_COMPLETE, "キャッシュクリア", "データを消しました。\nタイトルへ戻ります。");

    /// <summary>
    /// The one question with isFinal: by its own text, the loss can't be undone without data
    /// linking.
    /// </summary>
    public static SimpleMessageDialogData ClearUserData =>
        Ask(
            "",
            "プレイヤーデータの削除",
            "このパソコンからプレイヤーデータを消します。\nデータ連携をしていないと、元には戻せません。",
            "消す",
            "やめる",
            isFinal: true
        );

    public static SimpleMessageDialogData ClearedUserData =>
        Tell("", "プレイヤーデータの削除", "プレイヤーデータを消しました。\n次は、はじめから遊べます。");

    public static SimpleMessageDialogData Inherit =>
        Ask("", "データ連携", "アカウントのページを開いて、\nデータを引き継ぎますか？", "開く", "やめる");

    /// <summary>
    /// The caller names both buttons by what they do. The box is larger than that of Tell.
    /// </summary>
    static SimpleMessageDialogData Ask(string name, string title, string message, string yes, string no, bool isFinal = false) =>
        new()
        {
            DataUniqueName = name,
            TitleText = title,
            MessageText = message,
            YesButtonLabel = yes,
            NoButtonLabel = no,
            IsYesFinal = isFinal,
            Buttons = ButtonMode.BUNDLE_YES_NO,
            DialogSize = new Vector2(1272, 560),
        };

    /// <summary>
    /// Sets no button labels and leaves IsYesFinal alone, because there is no yes to press.
    /// </summary>
    static SimpleMessageDialogData Tell(string name, string title, string message) =>
        new()
        {
            DataUniqueName = name,
            TitleText = title,
            MessageText = message,
            Buttons = ButtonMode.OK,
            DialogSize = new Vector2(1080, 540),
        };
}
