/*
 * Turns the description of each ability into a list of promised effects, plays the ability in a
 * small fight and compares the two as strings. Promised finds phrases with the patterns of
 * _promises, while Done builds the fight and collects what Marks reads off each fighter. Both
 * write an effect as its kind, the letters of those it reached and a figure, and sort the entries,
 * so the two formats must agree to the last space.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Tests;

/// <summary>Compares the descriptions of heroes' and seals' abilities with their effects on everybody on the field.</summary>
public sealed class AbilityWordsTests
{
    /// <summary>
    /// Offense and Intellect are both this, so 1% of either is 100 HP. Fighters start with half of
    /// Life, and a blow of 260% takes only 26,000 of those 5,000,000.
    /// </summary>
    const int Figure = 10_000;
    const int Life = 1000 * Figure;
    const string Finale = "unit_0001_finale";

    /// <summary>
    /// How an effect shows, and the pattern that describes it. Some effects concern the user alone; all others, the target that the
    /// sentence named last.
    /// </summary>
    static readonly (string Shows, string Words, bool IsOwn)[] _promises =
    [
        ("lost", @"攻撃力の(\d+)%の(?:貫通)?ダメージを(?:(\d+)回)?", false),
        ("healed", @"回復力の(\d+)%回復", false),
        ("raised", @"倒れた味方(?:全員)?をHP(\d+)%で復活", false),
        ("paid", @"最大HPの(\d+)%を使う", true),
        ("points", @"(?<!たびに)奥義ポイントが([\d.]+)%(?:たま|戻)", true),
        ("cleansed", @"弱体を取りのぞく", false),
        ("holds", @"(\d+)ダメージでくずれる", false),
        (nameof(Does.AttackDamage), @"攻撃力を(\d+)%(?:上|下)げ", false),
        (nameof(Does.DefenseDamage), @"防御を(\d+)%(?:上|下)げ", false),
        (nameof(Does.Speed), @"敏捷性を(\d+)%(?:上|下)げ", false),
        (nameof(Does.MaxHp), @"最大HPを(\d+)%", false),
        (nameof(Does.Protect), @"(?<!から)受けるダメージを(\d+)%減ら", false),
        (nameof(Does.Resist), @"属性から受けるダメージを(\d+)%減ら", false),
        (nameof(Does.HpRegene), @"回復力の(\d+)%ずつ回復", false),
        (nameof(Does.Poison), @"毒にする", false),
        (nameof(Does.Skin), @"ダメージを(\d+)%減らすガード", false),
        (nameof(Does.reflection), @"(?:受けたダメージの|その)(\d+)%をはね返す", false),
        (nameof(Does.Engage), @"パーティへの攻撃を引き受け", true),
        (nameof(Does.MpRecover), @"行動のたびに(?:奥義ポイントが)?([\d.]+)%", false),
        (nameof(Does.StackBuff), @"気合を(\d+)つためる", true),
        (nameof(Does.GuardianBuff), @"攻撃力が(\d+)%上がり、受けるダメージが同じだけ減る", true),
        (nameof(Does.GuardianCriticalBuff), @"会心率が(\d+)%上がり、受けるダメージが同じだけ減る", true),
        (nameof(Does.GuardianCancelConditionBuff), @"受けるダメージが(\d+)%減り", true),
        (nameof(Does.TransReflectionHp), @"最大HPの(\d+)%のダメージを返す", true),
        (nameof(Does.TransReflectionInt), @"回復力の(\d+)%のダメージを返す", true),
        ("Endure", @"(\d+)回目の行動まで、(?:パーティへの攻撃を引き受け、)?倒れるダメージを一度だけこらえる", false),
        ("Antidote", @"毒を(\d+)回防ぐ", false),
        (nameof(Does.Charge), @"(?:消費|使うポイント)を(\d+)%減らす", false),
    ];

    [Fact]
    public void Every_description_says_whom_an_ability_reaches_and_how_strong_it_is()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        // Equal words of heroes and seals are kept apart, because a description without a target
        // means the user for a hero but all living allies for a seal.
        var cards = world
            .Rows<ActiveAbilityMaster>()
            .Where(row => !row.GroupCode.StartsWith("enemy", StringComparison.Ordinal) && row.Level is 1 or 7)
            .DistinctBy(row => (row.GroupCode.StartsWith("seal", StringComparison.Ordinal), row.Description));

        var lies = cards
            .Select(row => (row, Promised: Promised(row), Done: Done(world, row)))
            .Where(card => card.Promised != card.Done)
            .Select(card => $"{card.row.Code} {card.row.Description}\n  promised {card.Promised}\n  done     {card.Done}");

        Assert.Equal("", string.Join('\n', lies));
    }

    static bool IsSeal(ActiveAbilityMaster row) => row.GroupCode.StartsWith("seal", StringComparison.Ordinal);

    /// <summary>The user "a" has "b" and the fallen "x" in its party. "c" and the fallen "y" are in another, "m" and "n" are monsters.</summary>
    static string Promised(ActiveAbilityMaster row)
    {
        var text = row.Description;
        var told = new List<string>();
        foreach (var (shows, words, isOwn) in _promises)
        foreach (Match match in Regex.Matches(text, words))
        {
            // "パーティへ" belongs to the phrase about drawing attacks and names no target.
            var named = Regex.Matches(text[..match.Index], "敵1体|敵全体|味方全体|味方全員|パーティ(?!へ)").LastOrDefault()?.Value ?? "";
            // The order counts: special kinds come first, then effects on the user, then the named
            // target. "points" belongs to no fighter, and its empty name leaves two spaces in a
            // row, as in Done.
            var whom = (shows, named) switch
            {
                ("points", _) => "",
                ("raised", "パーティ") => "x",
                ("raised", _) => "xy",
                _ when isOwn => "a",
                (_, "敵1体") => "m",
                (_, "敵全体") => "mn",
                (_, "パーティ") => "ab",
                (_, "") when !IsSeal(row) => "a",
                _ => "abc",
            };
            // A phrase without a figure counts as 1. Repeats are multiplied in: 150% dealt 2 times
            // gives 300.
            var figure = match.Groups[1].Success ? decimal.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) : 1;
            told.Add($"{shows} {whom} {figure * (match.Groups[2].Success ? int.Parse(match.Groups[2].Value) : 1):0.#}");
        }

        // Done plays an ability without recast time by using a finale, whose own blow of 260% on
        // both monsters shows too. Raised by 50%, it is 260 * 150 / 100 = 390.
        if (Regex.Match(text, @"奥義の威力を(\d+)%上げ") is { Success: true } more)
            told.Add($"lost mn {260 * (100 + int.Parse(more.Groups[1].Value)) / 100m:0.#}");
        else if (row.RecastSec == 0)
            told.Add("lost mn 260");
        // Both monsters lose the same, and the three living heroes share it: 150% gives 2 * 150 /
        // 3 = 100 for each.
        if (Regex.Match(text, @"(\d+)%のダメージを与え、吸いとったHPを味方全員で分ける") is { Success: true } drained)
            told.Add($"healed abc {2 * int.Parse(drained.Groups[1].Value) / 3m:0.#}");
        return string.Join(", ", told.Order());
    }

    static string Done(GameWorld world, ActiveAbilityMaster row)
    {
        var (ability, names) = (new Technique(world, row.Code), "abxcymn");
        var fighters = names.Select((name, index) => Fighter(index, name)).ToList();
        var plan = new BattlePlan
        {
            QuestCode = "",
            Heroes = fighters[..5],
            Monsters = fighters[5..],
            Seals = IsSeal(row) ? [new(1, 0, "", 1, ability) { Wait = 0 }] : [],
            Wheel = new Dictionary<(UnitEnum.ELEMENT, UnitEnum.ELEMENT), float>(),
            IsBuffed = true,
        };
        var fight = new Fight(plan, new Even());
        // This keeps everybody from acting of their own accord while the fight runs. Half the
        // maximum can still be added to without overflow.
        fighters.ForEach(fighter => fighter.Wait = int.MaxValue / 2);
        fight.Start();
        // From here on, points follows what the move itself costs or brings, so a difference at
        // the end is the ability's doing.
        var points = fight.Points;
        if (row.RecastSec == 0)
        {
            fight.UseFinale(0, fighters[0].Finales[0].Code);
            points -= Skill.UsualCost;
        }
        else
        {
            // Only "a" gets its turn, and its action is expected to bring SpecialPoint. A seal
            // acts by its own Wait of 0.
            if (!IsSeal(row))
                (fighters[0].Wait, points) = (0, points + row.SpecialPoint);
            fight.Advance();
        }

        // Fighters with the same effect and figure merge in the order of names, so "abc" or "mn"
        // comes out as in Promised. One with another figure makes an entry of its own.
        var done = fighters
            .SelectMany((fighter, index) => Marks(fighter, names[index]))
            .GroupBy(mark => (mark.Shows, mark.Figure), mark => mark.Name)
            .Select(same => $"{same.Key.Shows} {string.Concat(same)} {same.Key.Figure:0.#}");
        return string.Join(", ", (fight.Points == points ? done : done.Append($"points  {(fight.Points - points) / 10:0.#}")).Order());

        Fighter Fighter(int index, char name)
        {
            var fighter = new Fighter(index, $"{name}", Life)
            {
                IsHero = index < 5,
                Squad = name is 'c' or 'y' ? 1 : 0,
                Place = index,
                Offense = Figure,
                Intellect = Figure,
                Techniques = [ability],
                Finales = [row.Special ? ability : new(world, Codes.Step(Finale, 1))],
            };
            fighter.Hp = HpOf(name);

            // Something to cleanse that no ability causes.
            if (fighter is { IsHero: true, IsAlive: true })
                fighter.Spells.Add(new(new() { Kind = (int)Does.Critical, BuffRatio = -1 }, ability));
            return fighter;
        }
    }

    static IEnumerable<(string Shows, char Name, decimal Figure)> Marks(Fighter fighter, char name)
    {
        // A raised maximum lifts the HP by its dose too, which must not count as healing.
        var change = fighter.Hp - HpOf(name) - fighter.Spells.Sum(spell => spell.Does == Does.MaxHp ? spell.Dose : 0);
        // A hero's loss is the price paid, in percent of Life. A monster's is damage in percent of
        // Offense: 26,000 lost is 260.
        if (change < 0)
            yield return fighter.IsHero ? ("paid", name, -change * 100m / Life) : ("lost", name, -change * 100m / Figure);
        else if (change > 0)
            yield return HpOf(name) == 0 ? ("raised", name, (long)change * 100 / Life) : ("healed", name, change * 100m / Figure);
        // Each living hero began with a Critical spell, so its absence means cleansing. The fallen
        // and the monsters weren't given one.
        if (HpOf(name) > 0 && fighter.IsHero && fighter.Under(Does.Critical) == null)
            yield return ("cleansed", name, 1);
        foreach (var spell in fighter.Spells.Where(spell => spell.Does != Does.Critical))
        {
            // The words give a lowered value as a plain number, so the sign is dropped. MpRecover
            // is kept in tenths of a percent.
            yield return spell.Does switch
            {
                BuffContent.Endure => ("Endure", name, spell.Turns ?? 0),
                BuffContent.Antidote => ("Antidote", name, spell.Stacks),
                Does.StackBuff => ("StackBuff", name, spell.Stacks),
                Does.Engage or Does.Poison => ($"{spell.Does}", name, 1),
                Does.MpRecover => ("MpRecover", name, spell.Power / 10m),
                _ => ($"{spell.Does}", name, Math.Abs(spell.Power)),
            };
            // A guard makes two entries, its share of the damage and the amount it holds, because
            // each has its own pattern.
            if (spell.IsGuard)
                yield return ("holds", name, spell.Holds);
        }
    }

    static int HpOf(char name) => name is 'x' or 'y' ? 0 : Life / 2;

    /// <summary>Every blow has exactly the described strength, and none is critical.</summary>
    sealed class Even : Random
    {
        public override double NextDouble() => .5;
    }
}
