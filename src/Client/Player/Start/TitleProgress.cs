namespace Tarvo.Model;

/// <summary>The steps that the title screen waits for. The label is the text shown, with the progress as {0} and {1}.</summary>
public enum TitleProgress
{
    [EnumObjectValue("LABEL", "")]
    NONE,

    [EnumObjectValue("LABEL", "ログインしています")]
    LOGIN,

    [EnumObjectValue("LABEL", "ダウンロードするファイルを確認しています")]
    CONFIRM_DOWNLOAD,

    [EnumObjectValue("LABEL", "ゲームデータを解凍しています ({0}/{1})")]
    UNZIP_MASTER,

    [EnumObjectValue("LABEL", "ユーザーデータを取得しています({0}/{1})")]
    GET_USER_DATA,

    [EnumObjectValue("LABEL", "必要なデータを展開しています ({0}/{1})")]
    SET_MASTERS,

    [EnumObjectValue("LABEL", "アセットを展開しています ({0}/{1})")]
    CACHE_ASSET,
}
