/*
 * Serves five fixed Japanese help pages under /help/, none of which depends on the player or the
 * time. Map ties each address to one of the static tables of titles and texts, and a new Page is
 * built from it for each request. Terms, privacy and gacha rules go through Articles as headed
 * sections, the two legal notices through Facts as a table. The tables are filled once, when the
 * type is initialized, so values read from the game's rules stay as they were then.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;

namespace Tarvo.Server.Pages;

/// <summary>The legal pages: terms, privacy, money and chances.</summary>
sealed class LegalPages : IEndpoints
{
    public void Map(IEndpointRouteBuilder endpoints)
    {
        // The number picks the speaker and counts from 1: Page looks up Heroes.All[hero - 1], so
        // 29 is the entry at index 28. A number out of range fails only when the page is rendered.
        endpoints.MapGet("/help/agreement.html", () => Articles("利用規約", 29, "難しい言葉は、わたしがほどいておきました。", _terms));
        endpoints.MapGet("/help/privacy.html", () =>
            Articles("プライバシーポリシー", 7, "きみの手紙は、きみのもの。だれにも見せないよ。", _privacy)
        );
        endpoints.MapGet("/help/shikin.html", () => Facts("資金決済法に基づく表示", _funds));
        endpoints.MapGet("/help/tokusyo.html", () => Facts("特定商取引法に基づく表示", _trade));
        endpoints.MapGet("/help/gacha-caution.html", () => Articles("ガチャの注意事項", 4, "引く前に、ひとつだけ聞いてって！", _gacha));
    }

    /// <summary>
    /// The last article names the libraries in use by hand, so a new dependency must be added
    /// there.
    /// </summary>
    static readonly (string Title, string Text)[] _terms =
    [
        (
            "第1条　この規約について",
            $"この規約は、「{Page.GameName}」（以下「本ゲーム」）で遊ぶすべての人との約束です。\n同意いただいた方だけが、本ゲームを利用できます。"
        ),
        (
            "第2条　プレイヤーデータ",
            "プレイヤーデータは、接続先のサーバーに保存されます。自分のコンピューターだけで遊ぶ場合、データはその中にとどまり、外へは送られません。\n"
                + "データ連携をしていないと、削除したデータは元に戻せません。"
        ),
        (
            "第3条　ゲーム内のもの",
            "ジェム、アイテム、ユニット、シールなどは、本ゲームの中で遊ぶためのものです。お金や、ほかのサービスのものとは交換できません。"
        ),
        (
            "第4条　してはいけないこと",
            "ほかの人を傷つける言葉を、名前・ひとこと・チャットに書くこと。\n他人のアカウントを使うこと。\nサーバーに必要以上の負担をかけること。"
        ),
        (
            "第5条　変更と中断",
            "よりよい世界にするため、内容を変えたり、点検でお休みしたりすることがあります。大切な変更は、お知らせでお伝えします。"
        ),
        ("第6条　規約の改定", "この規約が新しくなったときは、ログインの前にもう一度おたずねします。"),
        (
            "権利表記",
            "本ゲームは、次のソフトウェアを使っています。それぞれの権利は、つくった方々にあります。\n.NET、SDL、Skia、SkiaSharp、AngleSharp、Concentus、R3"
        ),
    ];

    static readonly (string Title, string Text)[] _privacy =
    [
        (
            "あずかる情報",
            "遊ぶために必要なものだけをあずかります。パソコンごとにランダムに作られる番号、プレイヤー名、ひとこと、生まれた年と月（購入の上限を決めるため）、ゲームの記録です。\n"
                + "パソコンの番号やログインの合いかぎは、元に戻せない形に変えて保存します。"
        ),
        (
            "ほかの人に見えるもの",
            "プレイヤー名、ひとこと、称号、プロフィールの飾り、ランキングの記録、チャットに書いたことは、ほかのプレイヤーにも見えます。本名や連絡先は書かないでください。"
        ),
        ("使いみち", "ゲームを動かすことと、お問い合わせに答えることだけに使います。広告には使わず、だれかに売ったり渡したりもしません。"),
        (
            "消したいとき",
            "タイトル画面のメニューから、このパソコンのデータを削除できます。ゲームの記録はサーバーに残るので、消したいときは、そのサーバーの管理者に伝えてください。\n"
                + "自分のコンピューターだけで遊ぶ場合は、「データ連携」のページにあるフォルダーを消すと、そこで遊んだ全員の記録がなくなります。"
        ),
    ];

    /// <summary>
    /// These are game rules in prose, such as the free draw that returns at 4:00. Nothing ties them
    /// to the code that applies them, so both must change together.
    /// </summary>
    static readonly (string Title, string Text)[] _gacha =
    [
        ("出るもの、出やすさ", "なにがどれくらいの割合で出るかは、それぞれのガチャの「提供割合」で、ひとつ残らず確かめられます。"),
        (
            "割合の意味",
            "表示された割合は、1枠ごとのものです。引いた回数が増えても割合は変わらず、回数を重ねれば必ず出る、というものではありません。"
        ),
        (
            "もう持っているものが出たとき",
            "ユニットは「思い出」に、シールは「かさね」に変わります。どちらも、強くするために使えます。\n"
                + "必要な数がそろったあとは、ユニットは「銅のしおり」に、シールは「のり壺」に変わります。"
        ),
        (
            "ガチャポイント",
            "「交換ポイント」のあるガチャでは、引くたびにポイントがたまり、好きなものと交換できます。ガチャが終わると、残ったポイントは同じ数の「またたく星」に変わります。"
        ),
        ("無料の1回", "1日1回無料のガチャは、毎朝4時にまた引けるようになります。"),
    ];

    /// <summary>
    /// The age comes from the last entry of PriceLimits, which must therefore be the highest. The
    /// 4,900 yen is plain text and follows no price.
    /// </summary>
    static readonly (string Title, string Text)[] _funds =
    [
        ("前払式支払手段の名称", "有償ジェム"),
        ("発行者", "接続先のサーバーの管理者"),
        ("支払可能金額等", $"1回の購入の上限は4,900円分です。{GameRules.PriceLimits[^1].Age}歳未満の方には、月ごとの上限があります。"),
        ("有効期限", "ありません。"),
        ("使える場所", $"{Page.GameName}の中"),
        ("残高の確認", "画面の上にあるジェムの数をクリックすると、有償・無償の内訳が見られます。"),
        ("払い戻し", "購入後の払い戻しはできません。サービスを終えるときは、法令に従います。"),
        ("お問い合わせ", "メニューの「お問い合わせ」から受けつけています。"),
    ];

    static readonly (string Title, string Text)[] _trade =
    [
        ("販売事業者", "接続先のサーバーの管理者"),
        ("販売価格", "購入画面に、税込みで表示します。"),
        ("価格のほかにかかるもの", "通信にかかる料金は、お客さまの負担です。"),
        ("支払いの時期と方法", "お試しのストアなので、お金はいっさいかかりません。"),
        ("引きわたしの時期", "購入の手続きが終わると、すぐに届きます。定期便のジェムは、毎日1日分ずつ届きます。"),
        ("返品とキャンセル", "商品の性質上、購入後の返品・キャンセルはできません。"),
        ("お問い合わせ", "メニューの「お問い合わせ」から受けつけています。"),
    ];

    /// <summary>
    /// The interpolated string becomes Html, which takes the whole sequence of sections; as an
    /// ordinary string it would hold just the query's type name.
    /// </summary>
    static Page Articles(string title, int hero, string word, (string Title, string Text)[] articles) =>
        new(title, hero, word, $"{articles.Select(Article)}");

    static Html Article((string Title, string Text) article) => $"<h2>{article.Title}</h2>{Html.Paragraphs(article.Text)}";

    static Page Facts(string title, (string Name, string Text)[] facts) =>
        new(title, 11, "お金のことは、きっちりと。金庫番の名にかけて。", $"""<table class="facts">{facts.Select(Fact)}</table>""");

    /// <summary>
    /// Unlike an article, the text skips Html.Paragraphs, so a line break in it would count as mere
    /// white space.
    /// </summary>
    static Html Fact((string Name, string Text) fact) => $"<tr><th>{fact.Name}</th><td>{fact.Text}</td></tr>";
}
