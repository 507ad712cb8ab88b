/*
 * Fills the tips table from two lists: general tips, and one explanation for each kind of first
 * visit. Fill numbers both in a single sequence and lets Tip build the rows, so the order within
 * the lists decides codes and sorting.
 */
using Kind = Tarvo.Data.Enum.Share.TipsEnum.TIPS_KIND;

namespace Tarvo.Server.Content;

/// <summary>What there is to read while the game loads, and the pages with which a screen explains itself the first time.</summary>
sealed class TipsContent : IContent
{
    static readonly string[] _general =
    [
        "同じ しるしの シールを ならべると、\n「つながり」が 生まれて 力が 増えます。",
        "弱点の 属性で 攻めると、ダメージが 増えます。\n敵の しるしを よく 見てみましょう。",
        "スタミナは 時間がたつと 元にもどります。\n大きな木の実でも 回復できます。",
        "前衛の なかまが 攻撃を 受けとめるあいだに、\n後衛が 回復の じゅんびを します。",
        "星を 3つ あつめた クエストは、\nスキップチケットで すぐに 終えられます。",
        "お気に入りに した なかまは、\nリストの 先頭に ならべられます。",
        "絆が 深まると、なかまの アイコンの わくが 変わります。",
        "シールは 重ねて 貼ると、上限を こえて 強くなります。",
        "おつかいは、ゲームを 閉じているあいだも 続きます。",
        "灯台の あかりは、夜ふかしの 船のために ともされています。",
        "のり壺の 悪魔は、じつは はがすのが いちばん にがてです。",
        "白紙の ページにも、よく 見ると だれかの 足あとが あります。",
    ];

    /// <summary>
    /// The position also names the picture: the first entry shows tips_0001, the second tips_0002.
    /// Moving an entry therefore gives it another picture.
    /// </summary>
    static readonly (Kind Kind, string Text)[] _firstVisits =
    [
        (Kind.HardFirst, "ハードでは 敵が 強くなり、シールが 見つかりやすくなります。"),
        (Kind.UnitListFirst, "なかまを えらんで、レベルや 星を 育てましょう。"),
        (Kind.CollectionBonusFirst, "シール帳が うまるほど、なかま全員が 強くなります。"),
        (Kind.DamageRankingFirst, "いちどの たたかいで あたえた ダメージを きそいます。"),
        (Kind.TowerFirst, "塔では たおれた なかまは つぎの 階に すすめません。"),
        (Kind.Recollection, "読みおえた お話は、ここで いつでも 読みかえせます。"),
        (Kind.AllOutBattle, "いくつもの パーティで、大きな 敵に いどみましょう。"),
        (Kind.EXBossQuest, "ボスの 玉を あつめると、強敵が 待つ 扉が ひらきます。"),
        (Kind.BondLevel, "おくりものを すると、なかまとの 絆が 深まります。"),
        (Kind.ItemBoxForBoostReinforce, "たりない 素材は、宝箱を あけて おぎなえます。"),
        (Kind.PartyEditAce, "エースに えらんだ なかまは、とくべつな 技を つかえます。"),
        (Kind.QuestBuffFirst, "スタミナを 多く つかうと、ごほうびも そのぶん 増えます。"),
        (Kind.BattlePass, "毎日の 課題で、パスの ごほうびを 受けとりましょう。"),
        (Kind.EventBattlePass, "イベントの あいだだけの パスも あります。"),
        (Kind.PerkGrant, "天啓は、なかまに あたらしい 力を さずけます。"),
        (Kind.Tournament, "勝ちぬくほど、相手も ごほうびも 大きくなります。"),
        (Kind.MiniGame, "ひとやすみには、ミニゲームを どうぞ。"),
        (Kind.Journey, "なかまを おつかいに 出して、おみやげを 待ちましょう。"),
    ];

    public void Fill(Tables tables)
    {
        // General tips have no picture and the higher weight.
        foreach (var (index, text) in _general.Index())
            tables.Add(Tip(index, Kind.Normal, text, "", weight: 10));
        // Codes go on after the general tips, but pictures count from 1 again. With 12 general
        // tips, the first entry here gets code tips_0013, SortOrder 12 and picture tips_0001.
        // Another general tip would shift these codes and leave the pictures alone.
        foreach (var (index, (kind, text)) in _firstVisits.Index())
            tables.Add(Tip(_general.Length + index, kind, text, $"tips_{index + 1:D4}", weight: 2));
    }

    /// <summary>
    /// The index starts at 0 and must be unique across both lists, since it gives the code (plus
    /// one) and the sort order.
    /// </summary>
    static TipsMaster Tip(int index, Kind kind, string text, string picture, int weight) =>
        new()
        {
            Code = $"tips_{index + 1:D4}",
            Kind = kind,
            Content = text,
            AssetName = picture,
            SortOrder = index,
            Weight = weight,
        };
}
