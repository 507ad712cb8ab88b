/*
 * Fills the table of tips from three sources: general hints, explanations for a first visit, and
 * one line for each fair. Fill goes through them in this order, and its local Add turns each text
 * into a row with a number from the tables. OfFair stands apart from this: it returns the two
 * pages for a type of fair directly and adds no rows.
 */
using Tip = Tarvo.Data.Enum.Share.TipsEnum.TIPS_KIND;

namespace Tarvo.Server.Content;

/// <summary>Hints while something loads, and the pictures that explain a screen at its first visit.</summary>
sealed class HintContent : IContent
{
    /// <summary>
    /// A hint's place in this list decides its number, and with it the code and the name of its
    /// asset. New hints therefore shift the numbers of all rows added after them, including those
    /// of the other two sources.
    /// </summary>
    static readonly string[] _hints =
    [
        "同じテーマのシールを3枚ならべると、リンクの力が生まれます。",
        "弱点の武器で攻めると、敵の行動を遅らせやすくなります。",
        "赤は緑に、緑は青に、青は赤に強い。黄と紫、黒と白は、おたがいに強い。",
        "スタミナは、時間がたつと元にもどります。お茶でも飲んで待ちましょう。",
        "光る顔を上へひっぱると、奥義が出せます。いちばんいいところで、どうぞ。",
        "前衛は守り、中衛は攻め、後衛はいやし。だれが欠けても、さびしい。",
        "星を3つ集めたクエストは、スキップできます。",
        "同じシールを重ねると「かさね」になります。限界突破に使いましょう。",
        "ぷくりは、星の光でふくらみます。つつくと、少しだけ鳴きます。",
        "旅に出した仲間は、おみやげを持って帰ってきます。ときどき、大はしゃぎで。",
        "館長ホウロの話は、最後まで聞かなくても大丈夫です。",
        "ハクアが寝坊した日は、世界じゅうが五分だけ得をします。",
    ];

    /// <summary>
    /// Pairs and not a dictionary, because a kind may have several pages: MiniGame has four. Their
    /// order here becomes their SortOrder, so the rule of what beats what comes before the advice
    /// on playing.
    /// </summary>
    static readonly (Tip Kind, string Text)[] _firsts =
    [
        (Tip.HardFirst, "ハードクエストでは、強くなった敵と、いいものが待っています。"),
        (Tip.UnitListFirst, "ユニットは、レベル・スター・ブースト・絆で強くなります。"),
        (Tip.CollectionBonusFirst, "アルバムがうまるほど、みんなの力が上がります。"),
        (Tip.DamageRankingFirst, "時間いっぱい打ちこんで、いちばん大きなダメージを記録しましょう。"),
        (Tip.TowerFirst, "塔は、10階ごとに景色も敵も変わります。"),
        (Tip.AllOutBattle, "総力戦では、一度たたかった仲間は休憩。パーティを3つ用意しましょう。"),
        (Tip.EXBossQuest, "帰ってきた強敵を倒すと、エンブレムに近づきます。"),
        (Tip.BondLevel, "お茶の時間を重ねると、絆が深まり、新しい話が聞けます。"),
        (Tip.ItemBoxForBoostReinforce, "インクが足りないときは、小箱がひとりでに開きます。"),
        (Tip.PartyEditAce, "エースは、ここぞというときに飛びこんでくる仲間です。"),
        (Tip.QuestBuffFirst, "スタミナを多めに使うと、もらえるものも増えます。"),
        (Tip.BattlePass, "絵日記は、ミッションのたびに一行ずつ書けていきます。"),
        (Tip.EventBattlePass, "お祭りのあいだだけの絵日記です。書き忘れにご注意を。"),
        (Tip.PerkGrant, "天啓は、ひらめきの贈りもの。三つの中から、ひとつだけ。"),
        (Tip.Tournament, "勝ちぬくほど、相手は強くなります。深呼吸をして、次へ。"),
        (Tip.MiniGame, "悪魔は天使に、お守りは悪魔に、天使はお守りに勝ちます。"),
        (Tip.MiniGame, "場に勝つシールを貼りましょう。まちがえると、時間がへります。"),
        (Tip.MiniGame, "勝てるシールがないときは、すぐに「ひきなおす」。"),
        (Tip.MiniGame, "手札の数字がつきると、どれにでも貼れるヘッドが来ます。"),
        (Tip.Journey, "条件に合う仲間を送りだすと、大成功しやすくなります。"),
        (Tip.Recollection, "回想では、出会う前の仲間たちの物語を冒険できます。"),
    ];

    /// <summary>Two pages that explain a fair at the first visit.</summary>
    public static string[] OfFair(EventMaster.EVENT_TYPE kind) =>
        kind switch
        {
            EventMaster.EVENT_TYPE.allOutBattle =>
            [
                "パーティを3つ使って、大きな相手にいどみます。",
                "与えたダメージがスコアになります。むずかしいほど、倍率も上がります。",
            ],
            EventMaster.EVENT_TYPE.adventure =>
            [
                "さいごのクエストに勝つと、つぎのステージをジェムで解放できます。1日に1つずつです。",
                "集めた木札は、お店や福引きで使えます。提灯を買うと、仲間が強くなります。",
            ],
            EventMaster.EVENT_TYPE.tournament =>
            [
                "五つの組を、順番に勝ちぬきます。",
                "ひとまわりすると、相手が強くなって帰ってきます。木札で提灯を買って、そなえましょう。",
            ],
            EventMaster.EVENT_TYPE.damage =>
            [
                "時間いっぱい打ちこんで、できるだけ大きなダメージをあたえます。",
                "あたえたダメージに応じて、ごほうびがもらえます。",
            ],
            _ =>
            [
                "クエストで木札を集めましょう。得意な仲間を連れていくと、たくさん集まります。",
                "木札は、お店で好きなものと取りかえられます。",
            ],
        };

    /// <summary>
    /// The order of the three loops is part of the result, since the rows are numbered as they are
    /// added.
    /// </summary>
    public void Fill(Tables tables)
    {
        foreach (var hint in _hints)
            Add(Tip.Normal, "", hint, 10);
        // These get weight 0, unlike the 10 of the hints and the fairs.
        foreach (var (kind, text) in _firsts)
            Add(kind, "", text, 0);
        // All fairs share the kind Event, so only the fair's code in KindCode tells their rows
        // apart.
        foreach (var fair in Fairs.All)
            Add(Tip.Event, fair.Code, $"「{fair.Name}」は、いまだけのお楽しみ。木札やポイントは、終わる前に使いましょう。", 10);

        void Add(Tip kind, string subject, string text, int weight)
        {
            // Taken once per row, so that code, asset and order agree: number 7 gives tips_0007
            // and SortOrder 7. D4 pads with zeros but doesn't cut, so 12345 would give tips_12345.
            var number = tables.Next<TipsMaster>();
            tables.Add(
                new TipsMaster
                {
                    Code = $"tips_{number:D4}",
                    Kind = kind,
                    KindCode = subject,
                    Content = text,
                    AssetName = $"tips_{number:D4}",
                    SortOrder = number,
                    Weight = weight,
                }
            );
        }
    }
}
