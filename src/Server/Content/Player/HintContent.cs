/*
 * Fills the table of tips and supplies the diagrams that belong to their texts. Fill adds the
 * general hints, then the first-visit pages, then a reminder per fair and one tip about outings;
 * the rows hold the text but not the diagram. DiagramOf goes the other way, from a finished row
 * back to its diagram, by the tip's code or its kind. So the order in Fill and the lookup in
 * DiagramOf must agree. OfFair stands apart: it returns the two pages for a fair and writes no
 * rows.
 */
using Tip = Tarvo.Data.Enum.Share.TipsEnum.TIPS_KIND;

namespace Tarvo.Server.Content;

/// <summary>Hints for loading screens, and the pictures that explain a screen at the first visit.</summary>
sealed class HintContent : IContent
{
    /// <summary>
    /// A diagram that is also the mark by which Fill finds this hint, to give it the subject
    /// "attribute"; the other hints get an empty subject.
    /// </summary>
    const string AllElements = "elements";

    /// <summary>
    /// Their places decide the numbers of the tips, so inserting a hint shifts the codes of those
    /// that follow, in _firsts too.
    /// </summary>
    static readonly Advice[] _hints =
    [
        new("同じテーマのシールを3枚並べると、リンクの力が生まれます。", "angel = amulet = devil"),
        new("弱点の武器で攻めると、ダメージが増え、敵の行動も遅くなります。", "attack:弱点の武器 > monster > speed-down:遅くなる"),
        new("赤は緑に、緑は青に、青は赤に強い。黄は黒に、黒は白に、白は紫に、紫は黄に強い。", AllElements),
        new("スタミナは、時間がたつと元に戻ります。お茶でも飲んで待ちましょう。", "berry + time:待つ > berry*3:元どおり"),
        new("光る顔を上へ引っぱって離すと、奥義が出せます。いちばんいいところで、どうぞ。", "pull:上へ引っぱる > hit:奥義"),
        new("前衛は守り、中衛は攻め、後衛はいやし。だれが欠けても、さびしい。", "healer:後衛 fighter:中衛 guardsman:前衛 > monster"),
        new("星を3つ集めたクエストは、スキップできます。", "star*3:星3つ > skip:スキップ"),
        new(
            "同じシールは、限界突破に使う「かさね」に、そろったあとは「のり壺」に変わります。",
            "amulet*2:同じシール > spares:かさね + glue:のり壺"
        ),
        new("ぷくりは、星の光でふくらみます。つつくと、少しだけ鳴きます。", "small-pukuri + star > pukuri"),
        new(
            "おつかいに出したユニットは、おみやげを持って帰ってきます。ときどき、大はしゃぎで。",
            "party > signpost:おつかい > present:おみやげ"
        ),
        new("館長ホウロの話は、最後まで聞かなくても大丈夫です。", "open-book + whisper > pillow"),
        new("ハクアが寝坊した日は、世界じゅうが五分だけ得をします。", "pillow + alarm-clock > time-up:あと五分"),
    ];

    /// <summary>
    /// A kind may occur several times, with one entry per page, as MiniGame does; the pages are
    /// numbered in the order given here.
    /// </summary>
    static readonly (Tip Kind, Advice Advice)[] _firsts =
    [
        (Tip.HardFirst, new("ハードクエストでは、強くなった敵と、いいものが待っています。", "monster > brute:ハード > chest")),
        (
            Tip.UnitListFirst,
            new("ユニットは、レベル・スター・ブースト・絆で強くなります。", "bookmark:レベル piece:スター ink:ブースト tea:絆")
        ),
        (
            Tip.CollectionBonusFirst,
            new(
                "シールを集めてコレクションのミッションを進めると、みんなの力が上がります。",
                "angel amulet devil > trophy:コレクション > attack-up:みんなの力"
            )
        ),
        (Tip.DamageRankingFirst, new("時間いっぱい打ちこんで、いちばん大きなダメージを記録しましょう。", "time + hit > trophy:記録")),
        (
            Tip.TowerFirst,
            new("塔は、10階ごとに敵の顔ぶれが変わります。5階ごとに、踊り場の主が待っています。", "monster:1階から > tower > brute:11階から")
        ),
        (
            Tip.AllOutBattle,
            new("大乱戦では、一度戦ったユニットは休憩。パーティは3つまで出せます。", "party:1 second-party:2 third-party:3 > rock")
        ),
        (Tip.EXBossQuest, new("帰ってきた強敵を倒すと、エンブレムに近づきます。", "boss:強敵 > badge:エンブレム")),
        (Tip.BondLevel, new("お茶の時間を重ねると、絆が深まり、新しい話が聞けます。", "tea > bond-up:絆 > open-book:新しい話")),
        (Tip.ItemBoxForBoostReinforce, new("「箱を自動で使う」にすると、足りないインクを小箱から出せます。", "casket:小箱 > ink*3:インク")),
        (
            Tip.PartyEditAce,
            new(
                "待機中のユニットは「おまかせ」でパーティに入ります。エースは、1人でバトルに加わる助っ人です。",
                "party + second-party + haruno:エース > hit"
            )
        ),
        (
            Tip.QuestBuffFirst,
            new("クエストバフをオンにすると、スタミナを2倍使うかわりに、奥義が早く出せます。", "berry*2:2倍使う > finale-up:奥義が早い")
        ),
        (
            Tip.BattlePass,
            new("絵日記は、ミッションを達成するとページが進み、ごほうびがもらえます。", "mission:ミッション > diary:絵日記 > present")
        ),
        (Tip.EventBattlePass, new("お祭りのあいだだけの絵日記です。書き忘れにご注意を。", "lantern:お祭り > diary:絵日記 > present")),
        (Tip.PerkGrant, new("天啓は、ひらめきの贈りもの。三つの中から、ひとつだけ。", "attack-up hp-up speed-up > idea:ひとつだけ")),
        (Tip.Tournament, new("勝ちぬくほど、相手は強くなります。深呼吸をして、次へ。", "monster > brute > boss > trophy")),
        (Tip.MiniGame, new("天使はお守りに、お守りは悪魔に、悪魔は天使に勝ちます。", "ring angel-card amulet-card devil-card")),
        (Tip.MiniGame, new("場のシールに勝つ手札をクリックすると、スコアが入ります。", "devil-card:手札 > angel-card:場")),
        (
            Tip.MiniGame,
            new("負ける手札や、同じ種類の手札を貼ると、時間が減ります。", "missed-card:手札 + angel-card:場 > time-down:時間が減る")
        ),
        (Tip.MiniGame, new("勝てる手札がないときは、すぐに「引き直す」。", "amulet-card*3:勝てない > reroll:引き直す > devil-card")),
        (Tip.MiniGame, new("貼るたびに手札の数字が減り、どれにでも勝つヘッドが来ます。", "counting-card:あと2枚 > head-card:何にでも勝つ")),
        (Tip.MiniGame, new("スコアアップのヘッドは、とっておいて重ねると高得点！", "times-2:1枚 > times-4:2枚 > times-6:3枚")),
        (
            Tip.Journey,
            new(
                "条件に合うユニットを送りだすと、大成功しやすくなります。出かけているあいだも、バトルに参加できます。",
                "party:条件に合う > signpost:おつかい > present*3:大成功"
            )
        ),
        (Tip.Recollection, new("回想では、出会う前の仲間たちの物語を冒険できます。", "open-book:回想 > haruno")),
    ];

    /// <summary>Two pages that explain a fair at the first visit, with the fair's own coins.</summary>
    public static Advice[] OfFair(Fairs.Fair fair) =>
        [
            .. OfFair(fair.Kind)
                .Select(page => page with { Diagram = page.Diagram.Replace("tally", CoinOf(fair), StringComparison.Ordinal) }),
        ];

    /// <summary>
    /// The word for a fair's coin in diagrams. The pages get it in place of "tally" and the
    /// reminder uses it directly, so that both show the same coin.
    /// </summary>
    static string CoinOf(Fairs.Fair fair) => $"tally-{fair.CoinHue}-{fair.Emblem}";

    /// <summary>
    /// Pages by kind of fair, with the plain word "tally" for coins. The overload that takes a fair
    /// puts its own coin there, and "tally*3:木札" keeps its count and label. Kinds without a case of
    /// their own get the pages about collecting and exchanging coins. A new page must not use
    /// "tally" within another word, as the replacement goes by text alone.
    /// </summary>
    public static Advice[] OfFair(EventMaster.EVENT_TYPE kind) =>
        kind switch
        {
            EventMaster.EVENT_TYPE.allOutBattle =>
            [
                new(
                    "パーティを3つまで使って、大きな相手に挑みます。一度戦ったユニットは休憩です。",
                    "party:1 second-party:2 third-party:3 > rock"
                ),
                new(
                    "与えたダメージがスコアになります。早く倒すほど、難しいほど、高得点です。",
                    "hit:ダメージ + time:残り時間 + brute:難しさ > trophy:スコア"
                ),
            ],
            EventMaster.EVENT_TYPE.adventure =>
            [
                new(
                    "最後のクエストに勝つと、次のステージをジェムで解放できます。ステージは、1日1つずつ増えます。",
                    "boss:最後に勝つ + gem > key:次のステージ"
                ),
                new(
                    "集めた木札は、お店や福引きで使えます。提灯を買うと、イベントのあいだ、ユニットが強くなります。",
                    "tally*3:木札 > lantern:提灯 > attack-up"
                ),
            ],
            EventMaster.EVENT_TYPE.tournament =>
            [
                new("五つの組を、順番に勝ちぬきます。", "party > monster*5:五つの組 > trophy"),
                new(
                    "ひとまわりすると、相手が強くなって帰ってきます。木札で提灯を買って、そなえましょう。",
                    "monster > brute:次の周 tally > lantern:提灯"
                ),
            ],
            EventMaster.EVENT_TYPE.damage =>
            [
                new("時間いっぱい打ちこんで、できるだけ大きなダメージを与えます。", "time + fighter > hit"),
                new("いちばん大きなダメージに応じて、ごほうびがもらえます。", "hit > present*3:ごほうび"),
            ],
            _ =>
            [
                new(
                    "クエストで木札を集めましょう。得意なユニットが仲間にいると、たくさん集まります。",
                    "haruno:得意なユニット > monster > tally*3:木札"
                ),
                new("木札は、お店で好きなものと取りかえられます。", "tally*3:木札 > present:お店の品"),
            ],
        };

    /// <summary>Reminds the player that a fair will end, and what to do before.</summary>
    static Advice Reminder(Fairs.Fair fair)
    {
        // Without a coin there is nothing to spend, so both the sentence and the picture turn to
        // the rewards.
        var (deed, things) = fair.HasCoin
            ? ("木札は、終わる前に使いましょう。", CoinOf(fair) + "*3:木札")
            : ("終わる前に挑んで、ごほうびをもらいましょう。", "present*3:ごほうび");
        // Text and diagram are made together: Fill stores the one, and DiagramOf makes the
        // reminder again to get the other, so both come from the same fair.
        return new($"「{fair.Name}」は、いまだけのお楽しみ。{deed}", $"{fair.Emblem} > {things} > calendar:終わる前に");
    }

    /// <summary>
    /// Campaign and event tips are tested before the lookup because they are in neither list: the
    /// lookup gets only _hints followed by _firsts, the order in which Fill adds them. An event's
    /// tip leads back to its fair by KindCode, and First throws if no fair has that code.
    /// </summary>
    public static string DiagramOf(TipsMaster tip) =>
        tip.Code == LessonContent.ElementTips ? "triangle"
        : tip.Kind == Tip.Campaign ? "piece*3:思い出 > key:ひみつの場所"
        : tip.Kind == Tip.Event ? Reminder(Fairs.All.First(fair => fair.Code == tip.KindCode)).Diagram
        : Codes.SourceOf(tip.Code, _hints.Concat(_firsts.Select(first => first.Advice)), CodeOf).Diagram;

    /// <summary>
    /// Used both to make a tip's code and to find its source again, so that the two agree: 7 gives
    /// tips_0007.
    /// </summary>
    static string CodeOf(int number) => $"tips_{number:D4}";

    public void Fill(Tables tables)
    {
        // The home screen's button for the elements requests a hint about "attribute".
        foreach (var hint in _hints)
            Add(Tip.Normal, hint.Diagram == AllElements ? "attribute" : "", hint.Text, 10);
        // These must directly follow the hints, as DiagramOf joins the two lists in that order.
        foreach (var (kind, advice) in _firsts)
            Add(kind, "", advice.Text, 0);
        // The subject is the fair's code, by which DiagramOf finds the fair again, and the tip has
        // the same days as the fair. These come after both lists so that they don't shift the
        // numbers there.
        foreach (var fair in Fairs.All)
            Add(Tip.Event, fair.Code, Reminder(fair).Text, 10, fair.Days);

        // The subject is a group of side stories instead of a fair, and the diagram is a fixed one
        // in DiagramOf, chosen by the kind alone; a second campaign tip would get the same
        // picture.
        Add(
            Tip.Campaign,
            SideStories.GroupOf(SideStories.Outing, 1),
            "遠足で「思い出」を集めると、雲が晴れて、ひみつの場所へ行けます。",
            0
        );

        // Without days, null goes on to From and To. The weight is 10 for hints and reminders, and
        // 0 for the tips tied to a screen or an outing.
        void Add(Tip kind, string subject, string text, int weight, Days? days = null)
        {
            // Taken once, before the row is added, so that code, picture and sort order share one
            // number.
            var number = tables.Next<TipsMaster>();
            var code = CodeOf(number);
            tables.Add(
                new TipsMaster
                {
                    Code = code,
                    Kind = kind,
                    KindCode = subject,
                    Content = text,
                    AssetName = code,
                    SortOrder = number,
                    Weight = weight,
                    BeginningAtText = tables.From(days),
                    EndAtText = tables.To(days),
                }
            );
        }
    }
}
