/*
 * Builds two pages about a gacha from the master tables: the chances of everything in it, and what
 * its points buy. With finds the gacha for both routes. Detail goes from the gacha to its buttons,
 * from each button to its picks, and from each pick to the weighted entries of its item group,
 * which Rates turns into percentages. Ceiling lists the exchange offers. Both name rewards through
 * Named. The world is asked for anew at each lookup, so no table is kept here.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Pages;

/// <summary>What a draw can bring and how often, straight from the tables that draws use; and how points are exchanged.</summary>
sealed class GachaPages(Almanac almanac) : IEndpoints
{
    static readonly Html _pickUp = $""" <span class="new">PICK UP</span>""";

    public void Map(IEndpointRouteBuilder endpoints)
    {
        // The parameter names are the names in the query string, so renaming one breaks the links
        // to these pages.
        endpoints.MapGet("/pages/gachas/detail", (string? gacha_code) => With(gacha_code, Detail));
        endpoints.MapGet("/pages/gachas/ceiling_notification", (string? gacha_code) => With(gacha_code, Ceiling));
    }

    /// <summary>
    /// A missing code is looked up as an empty one, and a code without a row gives the page for
    /// missing things.
    /// </summary>
    Page With(string? code, Func<GachaMaster, Page> page) =>
        almanac.World.Find<GachaMaster>(code ?? "") is { } gacha ? page(gacha) : Page.Missing;

    Page Detail(GachaMaster gacha)
    {
        var buttons = almanac.World.Of<GachaButtonMaster>(row => row.GachaCode, gacha.Code);
        return new Page(
            gacha.Name,
            4,
            "出るもの、ぜーんぶ書いてあるよ！",
            $"""
            {Period(gacha)}
            {buttons.Select(Bonus)}
            <ul>
            <li><a href="/help/help-top.html?help=help1304&amp;gacha_log=1">ガチャの履歴</a></li>
            <li><a href="/help/gacha-caution.html?notification=1">ガチャの注意事項</a></li>
            </ul>
            {buttons.SelectMany(Draws)}
            <p class="quiet">割合は小数第4位を四捨五入しているため、合計が100%にならないことがあります。</p>
            """
        );
    }

    /// <summary>The extras of a draw are above the long lists.</summary>
    Html Bonus(GachaButtonMaster button)
    {
        var things = almanac.World.Of<GachaButtonRewardMaster>(row => row.GachaButtonCode, button.Code).Select(Named).ToList();
        return Html.When(
            things.Count > 0,
            $"<p>{PicksOf(button).Sum(pick => pick.Count)}回引くときのおまけ：{string.Join("、", things)}</p>"
        );
    }

    IReadOnlyList<GachaPickMaster> PicksOf(GachaButtonMaster button) =>
        almanac.World.Of<GachaPickMaster>(row => row.GachaButtonCode, button.Code);

    /// <summary>
    /// Each pick fills some of a button's draws from its own group. With picks of 9 and 1, draws is
    /// 10, and the two headings name 9 and 1 slots; a single pick of 10 needs no slot count.
    /// </summary>
    IEnumerable<Html> Draws(GachaButtonMaster button)
    {
        var picks = PicksOf(button);
        var draws = picks.Sum(pick => pick.Count);
        foreach (var pick in picks)
            yield return $"""
                <h2>{draws}回引くとき{(pick.Count == draws ? "" : $"の、{pick.Count}枠")}</h2>
                {Rates(pick.GachaItemGroupCode)}
                """;
    }

    /// <summary>
    /// Units come before the seals that share their names, and the rarest come first: they are few, and what everybody wants to know. Among
    /// equals, featured ones come first.
    /// </summary>
    IEnumerable<Html> Rates(string group)
    {
        var entries = almanac.World.Of<GachaItemMaster>(row => row.GroupCode, group);
        // As a double, it keeps the divisions below from dropping their fractions. An empty group
        // has a total of 0, but also no line that would divide by it.
        var total = (double)entries.Sum(entry => entry.Weight);
        // The order of steps matters. Featured entries are sorted first, and grouping and the
        // later sorts keep the order of equals, so they stay on top within their class. False
        // sorts before true, which puts units first. An entry's first reward decides its class, so
        // each entry needs at least one.
        return entries
            .OrderByDescending(entry => entry.IsPickUp.Length > 0)
            .Select(entry => (Entry: entry, Thing: almanac.World.Get<ItemMaster>(entry.Rewards[0].ItemCode)))
            .GroupBy(line => ClassOf(line.Thing))
            .OrderBy(lines => lines.First().Thing.Kind != Kind.Unit)
            .ThenByDescending(lines => lines.First().Thing.Rarity)
            .Select(lines => Class(lines.Key, lines.Sum(line => line.Entry.Weight) / total, lines.Select(Line)));

        Html Line((GachaItemMaster Entry, ItemMaster Thing) line)
        {
            // The first reward goes without its kind, which the heading of its class already
            // tells. The others may be of any kind, so Named adds it.
            var things = line.Entry.Rewards.Skip(1).Select(Named).Prepend(line.Thing.Name + Times(line.Entry.Rewards[0].ItemAmount));
            // The share is of the whole group, not of the class, so the lines of a class add up to
            // the figure in its heading.
            return $"<tr><td>{string.Join("＋", things)}{Html.When(line.Entry.IsPickUp.Length > 0, _pickUp)}</td><td>{Percent(line.Entry.Weight / total)}</td></tr>";
        }
    }

    /// <summary>The same item may come in several amounts.</summary>
    static string Times(int amount) => amount > 1 ? $" ×{amount}" : "";

    static Html Class(string name, double share, IEnumerable<Html> lines) =>
        $"<details><summary>{name}　{Percent(share)}</summary><table>{lines}</table></details>";

    /// <summary>
    /// The text is also the key by which Rates groups. A unit of rarity 3 falls under three stars,
    /// while everything that is neither unit nor seal shares one class.
    /// </summary>
    string ClassOf(ItemMaster thing) =>
        thing.Kind switch
        {
            Kind.Unit => "ユニット " + new string('★', almanac.World.Get<UnitMaster>(thing.KindCode).Rarity),
            Kind.Seal => $"シール {(SealEnum.RARITY)almanac.World.Get<SealMaster>(thing.KindCode).Rarity}",
            _ => "アイテム",
        };

    /// <summary>
    /// Takes a fraction: a weight of 5 in 1000 is 0.005 and gives 0.500%. Three equal entries show
    /// 33.333% each, 99.999% together, hence the note on the page.
    /// </summary>
    static string Percent(double share) => $"{100 * share:0.000}%";

    Page Ceiling(GachaMaster gacha)
    {
        // Offers belong to the ceiling code, not to the gacha's own, so gachas with the same
        // ceiling code show the same offers.
        var offers = almanac.World.Of<GachaCeilingItemMaster>(row => row.GachaCeilingCode, gacha.GachaCeilingCode);
        return new Page(
            "ポイント交換について",
            11,
            "一回引くたび、一ポイント。帳簿は、うそをつきません。",
            $"""
            <p>「{gacha.Name}」は、1回引くごとに1ポイントたまります。</p>{Period(gacha)}
            <p>ポイントは、ほかのガチャには持ちこせません。{(
                gacha.EndAtText.Length > 0 ? "ガチャが終わると、残りは同じ数の「またたく星」に変わります。" : ""
            )}</p>
            <h2>交換できるもの</h2>
            <table>{offers.Select(Offer)}</table>
            <p class="quiet">もう持っているユニットは「思い出」に、シールは「かさね」に変わります。</p>
            """
        );
    }

    Html Offer(GachaCeilingItemMaster offer)
    {
        // A limit of 0 means that there is none to mention.
        var limit = offer.ExchangeLimit > 0 ? $"（{offer.ExchangeLimit}回まで）" : "";
        return $"<tr><td>{string.Join("、", offer.Rewards.Select(Named))}{limit}</td><td>{offer.RequiredPoint}ポイント</td></tr>";
    }

    /// <summary>Includes the kind, since a unit's seal has the unit's name.</summary>
    string Named(ItemAmountMaster reward)
    {
        var thing = almanac.World.Get<ItemMaster>(reward.ItemCode);
        var name = thing.Kind switch
        {
            Kind.Unit => $"ユニット「{thing.Name}」",
            Kind.Seal => $"シール「{thing.Name}」",
            _ => thing.Name,
        };
        return name + Times(reward.ItemAmount);
    }

    /// <summary>
    /// The text is built before When decides, so Day is also called with the empty end of a gacha
    /// that has none.
    /// </summary>
    static Html Period(GachaMaster gacha) =>
        Html.When(gacha.EndAtText.Length > 0, $"""<p class="quiet">{NewsPages.Day(gacha.EndAtText)}まで</p>""");
}
