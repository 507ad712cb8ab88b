/*
 * Reads back the texts that AbilityDetailPresenter puts on screen for passive abilities gained
 * from stars, bond levels or perks. The constructor shows one presenter, a test fills it twice at
 * most through its initializers, and Shown steps the game and joins the visible texts in their
 * order.
 */
using Tarvo.Client.Tests.Widgets;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Client.Tests.Units;

public sealed class AbilityListTests : WidgetTest
{
    static readonly PassiveAbilityMaster _a = Passive("A"),
        _b = Passive("B"),
        _c = Passive("C");

    readonly AbilityDetailPresenter _list = new();

    public AbilityListTests() => Show(_list.Sized(900, 900));

    static PassiveAbilityMaster Passive(string code) => new() { Code = code, Description = code };

    string Shown()
    {
        Game.Step();
        return string.Join(' ', Game.Texts().Where(static text => text != "パッシブ"));
    }

    [Fact]
    public void Gains_from_stars_are_listed_by_star_and_within_one_as_in_the_table()
    {
        Dictionary<int, UnitAttainmentStatusMaster> stars = new()
        {
            [4] = new() { AttainmentCount = 4, PassiveAbilityCodesText = "C,B" },
            [3] = new() { AttainmentCount = 3 },
            [2] = new() { AttainmentCount = 2, PassiveAbilityCodesText = "A" },
        };
        // C isn't among the owned [A, B], so it names its star, 4. Star 4 lists "C,B", yet B comes
        // first, as in the first argument.
        _list.Initialize([_a, _b, _c], [_a, _b], isLeader: false, stars);
        Assert.Equal("パッシブスキル1 A パッシブスキル2 B パッシブスキル3 4で解放 C", Shown());
        // Here the given list alone sets the order, so star 4's C precedes star 2's A.
        _list.InitializeInListOrder([_c, _a, _b], [_b], isLeader: false, stars);
        Assert.Equal("パッシブスキル1 4で解放 C パッシブスキル2 2で解放 A パッシブスキル3 B", Shown());
    }

    [Fact]
    public void A_bond_level_without_a_gift_takes_no_number_and_one_with_an_unknown_gift_does()
    {
        // Level 2 has no code and takes no number; X at level 3 takes number 2 unseen, so C is
        // number 3.
        var levels = new[] { "A", "", "X", "C" }.Select(
            static (code, index) => new BondStatusMaster { Level = index + 1, kindCode = code }
        );
        _list.Initialize([_a, _c], [_a], isLeader: false, levels.ToDictionary(static row => row.Level));
        Assert.Equal("絆パッシブスキル1 A 絆パッシブスキル3 Lv4で解放 C", Shown());
    }

    [Fact]
    public void Perks_keep_their_places_and_a_unit_without_any_says_so()
    {
        _list.Initialize([_a, null, _c], isLeader: false);
        Assert.Equal("天啓パッシブスキル1 A 天啓パッシブスキル3 C", Shown());
        _list.Initialize(perkAbilityMasters: null, isLeader: false);
        Assert.Equal("なし", Shown());
    }
}
