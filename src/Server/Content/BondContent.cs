/*
 * Fills the tables of bonds: the levels and their price in tea leaves, the passive abilities that
 * a bond gives, and for each hero a bond with its lines. Fill writes the levels once for
 * everybody, then one group of gifts per role, and last the heroes, whose bonds only point to
 * those shared groups by code. GiftsOf makes the group's code for both sides, so the gifts and the
 * bonds that use them cannot drift apart.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;

namespace Tarvo.Server.Content;

/// <summary>Tea for two: how friends grow closer to the player, what they say then, and what it gives them.</summary>
sealed class BondContent : IContent
{
    /// <summary>
    /// Levels run from 0 to this one, which makes eleven rows. Each list of lines below needs
    /// exactly this many entries, since the hero's own greeting takes level 0.
    /// </summary>
    const int MaxLevel = 10;

    /// <summary>Lines for the levels 1 to 10. The first meeting is everybody's own.</summary>
    static readonly string[] _brave =
    [
        "きみの後ろは、わたしが歩く。前は、見通しよくしておいて。",
        "このお茶、熱いな。……べつに、平気だ。あちっ。",
        "傷のことは聞かないでくれ。かっこいい話に、まだしてないんだ。",
        "昨日、きみの名前を呼ぶ練習をした。変な顔、しないでくれ。",
        "守るものがふえると、重くなると思ってた。逆だったよ。",
        "たまには、並んで歩かないか。",
        "こわかったら、言っていい。わたしも言うから。",
        "盾の裏に、きみのくれたシールを貼った。内緒だぞ。",
        "帰る場所って、こういう匂いがするんだな。",
        "どこまでも行こう。きみが行くなら、そこが前だ。",
    ];

    static readonly string[] _bright =
    [
        "ねえねえ、次はどこ行く？　もう靴、はいてるよ！",
        "その飴、ひとくち！　……ひとくちって、なめるのもあり？",
        "今日の空、きみの好きな色だった。教えてあげようと思って。",
        "失敗しちゃった。でも、いちばんおもしろい失敗だったでしょ？",
        "きみといると、一日が、おやつくらい短い。",
        "けんかしたら、先にあやまるのは交代ね。今日は、わたしの番。",
        "泣いてないよ。ちょっと、目が貼りなおし中なだけ。",
        "わたしの宝もの、半分こ。右がいい？　左がいい？",
        "ずっと友だち、って言うより、明日も遊ぼう、のほうが好き。",
        "はじめて会った日から、わたしのページ、きみだらけだよ。",
    ];

    static readonly string[] _gentle =
    [
        "おかえりなさい。お茶、ちょうど飲みごろです。",
        "むりに笑わなくていいですよ。ここは、そういう席です。",
        "眠れない夜は、星を数えましょう。途中で、かならず負けますから。",
        "あなたの話し方、湯気みたいで好きです。",
        "手、つめたいですね。少しだけ、お借りしても？",
        "だれにも言っていないことを、ひとつ。……やっぱり、もう一杯のんでから。",
        "忘れてもいいように、覚えておきます。あなたの分まで。",
        "強くならなくていいから、元気でいてください。",
        "ここに座る人は、ずっとあなただけだと、いいな。",
        "ありがとう。その言葉だけ、何度言っても減らないんです。",
    ];

    /// <summary>
    /// Chosen by kin and not by role, so it takes the place of the list that the hero's role would
    /// give.
    /// </summary>
    static readonly string[] _naughty =
    [
        "ふふん。よく来たね。罠なら、お茶の中だよ。……お砂糖だけど。",
        "いい子だなんて、だれにも言わないで。評判が下がるから。",
        "きみの夢に入ってみた。おいしいものばっかりで、太りそう。",
        "おどかそうと思ったのに。どうして、にこにこするの。",
        "こっちの席は、ひんやりして気持ちいいよ。……もうちょっと、近くでもいいけど。",
        "約束はきらい。でも、きみとのは、なくさないでおく。",
        "さみしいって言葉、ためしに食べてみた。にがかった。",
        "悪いことを思いついた。きみを、びっくりするほど幸せにする。",
        "つのの手入れ、見せるのは、きみだけだからね。",
        "地獄でも天国でもいい。きみのいるほうが、あたり。",
    ];

    public void Fill(Tables tables)
    {
        for (var level = 0; level <= MaxLevel; level++)
        {
            var code = Codes.Step("bond_level", level);
            tables.Add(
                new BondLevelMaster
                {
                    Code = code,
                    GroupCode = "bond_levels",
                    Level = level,
                }
            );
            // The price grows by two leaves a level: 2 in the row of level 0, 12 at level 5 and 22
            // at level 10.
            tables.Add(
                new BondLevelRequiredMaster
                {
                    Code = code,
                    BondLevelCode = code,
                    ItemCode = Codes.TeaLeaves,
                    ItemAmount = 2 + 2 * level,
                }
            );
        }

        AddGifts(tables, Role.Front, "最大HP", Does.MaxHp);
        AddGifts(tables, Role.Center, "攻撃力", Does.AttackDamage);
        AddGifts(tables, Role.Back, "回復力", Does.Intellect);
        // A hero's place in Heroes.All makes the unit's number, the first being unit_0001. A hero
        // put in the middle would shift the codes of all who follow, so new ones belong at the
        // end.
        foreach (var (index, hero) in Heroes.All.Index())
            AddBond(tables, Codes.Unit(index + 1), hero);
    }

    static string GiftsOf(Role role) => $"bond_gifts_{role}".ToLowerInvariant();

    /// <summary>Halfway and at the end a friend gets better at what the friend does.</summary>
    static void AddGifts(Tables tables, Role role, string what, Does does)
    {
        // Gives levels 5 and 10. The bond level is also the percentage, so the second gift is
        // worth twice the first.
        foreach (var level in new[] { MaxLevel / 2, MaxLevel })
        {
            var code = Codes.Step(GiftsOf(role), level);
            // Level counts the gifts, not the bond: 5 * 2 / 10 is 1 and 10 * 2 / 10 is 2. The
            // multiplication has to come first, because 5 / 10 is 0 in whole numbers.
            tables.Add(
                new PassiveAbilityMaster
                {
                    Code = code,
                    GroupCode = GiftsOf(role),
                    Name = "絆の力",
                    Description = $"{what}が{level}%上がる。",
                    Level = level * 2 / MaxLevel,
                    Rarity = 1,
                    IconName = "skill_icon_bond",
                }
            );
            tables.Add(
                new PassiveAbilityEffectMaster
                {
                    Code = code + "_e1",
                    PassiveAbilityCode = code,
                    Kind = (int)does,
                    Value = level,
                }
            );
            // Ties the bond level to the ability: kindCode repeats the ability's code, such as
            // bond_gifts_front_005, and GroupCode is what a hero's bond looks up.
            tables.Add(
                new BondStatusMaster
                {
                    Code = code,
                    GroupCode = GiftsOf(role),
                    Level = level,
                    Kind = StatusType.BOND_STATUS.Passive,
                    KindValue = level,
                    kindCode = code,
                }
            );
        }
    }

    static void AddBond(Tables tables, string unit, Heroes.Hero hero)
    {
        var bond = "bond_" + unit;
        tables.Add(
            new BondMaster
            {
                Code = bond,
                UnitCode = unit,
                BondStatusGroupCode = GiftsOf(hero.Role),
                BondLevelGroupCode = "bond_levels",
            }
        );
        // The first match wins, so kin is asked before role: a Devil in front speaks from _naughty
        // and still gets the gifts of the front. The last arm takes Role.Back.
        var lines = hero switch
        {
            { Kin: UnitEnum.CATEGORY.Devil } => _naughty,
            { Role: Role.Front } => _brave,
            { Role: Role.Center } => _bright,
            _ => _gentle,
        };
        // Prepending the greeting moves the shared lines up by one, so the first entry of a list
        // lands on level 1 and the tenth on level 10. The position is the level, which makes the
        // order of a list matter.
        tables.Add(
            lines
                .Prepend(hero.Says)
                .Select(
                    (line, level) =>
                        new BondDialogMaster
                        {
                            Code = Codes.Step(bond, level),
                            BondCode = bond,
                            Level = level,
                            Message = line,
                        }
                )
        );
    }
}
