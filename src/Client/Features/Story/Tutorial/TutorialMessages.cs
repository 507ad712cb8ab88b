using System.Numerics;

namespace Tarvo.Shared;

/// <summary>The tutorial's questions. Each call creates new data, because a dialog keeps the object that it gets.</summary>
public static class TutorialMessages
{
    public static SimpleMessageDialogData SkipConfirm =>
        Ask("チュートリアル", "このパソコンでは、チュートリアルを遊んだことがあります。\nスキップしますか？", "スキップする", "はじめから");

    public static SimpleMessageDialogData ReturnTitleConfirm =>
        Ask(
            "確認",
            "ダウンロードしないと、この先へは進めません。\nタイトルへ戻りますか？\n続きは、ここから遊べます。",
            "タイトルへ",
            "戻らない"
        );

    public static SimpleMessageDialogData DownloadConfirm(string size) =>
        Ask("ダウンロード確認", $"旅の続きのデータをダウンロードします。\nよろしいですか？\n{size}", "はい", "いいえ");

    /// <summary>Tags are removed from the name, so that none of it is read as markup.</summary>
    public static SimpleMessageDialogData NameConfirm(string name) =>
        Ask("名前の確認", $"「{name.WithoutTags()}」でいいですか？\nあとから変えられます。", "はい", "直す", 960);

    static SimpleMessageDialogData Ask(string title, string message, string yes, string no, float width = 1272) =>
        new()
        {
            TitleText = title,
            MessageText = message,
            YesButtonLabel = yes,
            NoButtonLabel = no,
            Buttons = ButtonMode.BUNDLE_YES_NO,
            DialogSize = new Vector2(width, 540),
        };
}
