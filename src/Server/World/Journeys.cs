using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Enum.JourneyEnum.KIND;
using Status = Tarvo.Data.Enum.JourneyEnum.STATUS;

namespace Tarvo.Server.World;

/// <summary>Journeys: the offers, the units that fit them, and the chance of a huge success.</summary>
static class Journeys
{
    /// <summary>Journeys on the board, including those under way.</summary>
    const int Offers = 5;
    const int Places = DefineValue.JOURNEY_MAX_ORGANIZE_UNIT;

    /// <summary>Chances of a huge success in per cent, for none, one and more kinds of condition met. All kinds make it certain.</summary>
    static readonly int[] _chances = [10, 35, 65];

    /// <summary>The present board, filled up, and with finished journeys marked.</summary>
    public static List<JourneyDTO> JourneyBoard(this Call call)
    {
        var section = call.State.Get<JourneysSection>();
        section.Journeys.RemoveAll(journey => call.World.Find<JourneyMaster>(journey.JourneyCode) == null);
        foreach (var journey in section.Journeys)
            if (journey.Status == Status.OnJourney && EndOf(call, journey) <= call.Moment)
                journey.Status = Status.Complete;
        while (section.Journeys.Count < Offers && Offer(call, section) is { } offer)
            section.Journeys.Add(offer);
        return section.Journeys;
    }

    /// <summary>Replaces a journey with a new offer.</summary>
    public static void Replace(Call call, JourneyDTO journey)
    {
        var section = call.State.Get<JourneysSection>();
        if (Offer(call, section) is { } offer)
            section.Journeys[section.Journeys.IndexOf(journey)] = offer;
        else
            CallBack(journey);
    }

    public static void CallBack(JourneyDTO journey)
    {
        journey.Status = Status.None;
        journey.StartTimeText = "";
        SetUnits(journey, []);
    }

    public static void SetUnits(JourneyDTO journey, IReadOnlyList<long> ids) =>
        journey.JourneyUnits = [
            .. Enumerable.Range(0, Places).Select(place => new JourneyUnitDTO { UnitId = ids.ElementAtOrDefault(place) }),
        ];

    public static DateTimeOffset EndOf(Call call, JourneyDTO journey) =>
        GameTime.Read(journey.StartTimeText).AddMinutes(call.World.Find<JourneyMaster>(journey.JourneyCode)!.Time);

    /// <summary>Keeps journeys from taking longer because the machine's clock was set back.</summary>
    public static void KeepGoing(Call call)
    {
        foreach (var journey in call.State.Get<JourneysSection>().Journeys)
            if (journey.StartTimeText.Length > 0 && GameTime.Read(journey.StartTimeText) > call.Moment)
                journey.StartTimeText = call.Moment.Text();
    }

    public static HashSet<long> UnitsAway(this Call call) =>
        [
            .. call.JourneyBoard()
                .Where(journey => journey.IsOnJourney)
                .SelectMany(journey => journey.JourneyUnits.Select(unit => unit.UnitId)),
        ];

    /// <summary>Available units that meet the conditions, those with a bonus first, then the strongest.</summary>
    public static List<long> BestUnits(Call call, JourneyDTO journey)
    {
        var away = call.UnitsAway();
        var free = call
            .State.Get<UnitsSection>()
            .Units.Where(unit => !away.Contains(unit.Id))
            .OrderByDescending(unit => IsBonus(journey, unit))
            .ThenByDescending(unit => unit.Level)
            .ToList();
        var (conditions, chosen) = (Conditions(call, journey).ToList(), new List<UnitDTO>());

        // The conditions may need more units than there are places, so always take the unit that meets most of the missing ones.
        while (chosen.Count < Places && free.Count > 0)
        {
            var missing = conditions.FindAll(condition => chosen.Count(condition.Fits) < condition.Amount);
            chosen.Add(free.MaxBy(unit => missing.Count(condition => condition.Fits(unit)))!);
            free.Remove(chosen[^1]);
        }

        return chosen.ConvertAll(unit => unit.Id);
    }

    public static bool IsHugeSuccess(Call call, JourneyDTO journey, IReadOnlyList<UnitDTO> units)
    {
        var conditions = Conditions(call, journey).ToList();
        var met = conditions.Count(condition => units.Count(condition.Fits) >= condition.Amount);
        var bonus = 10 * units.Count(unit => IsBonus(journey, unit));
        return met == conditions.Count || call.Random.Next(100) < _chances[Math.Min(met, _chances.Length - 1)] + bonus;
    }

    static bool IsBonus(JourneyDTO journey, UnitDTO unit) => journey.JourneyBonusUnits.Any(bonus => bonus.UnitCode == unit.UnitCode);

    /// <summary>Merges the conditions of a kind into one: this many units with any of its values.</summary>
    static IEnumerable<(int Amount, Func<UnitDTO, bool> Fits)> Conditions(Call call, JourneyDTO journey) =>
        from condition in journey.JourneySuccessConditions
        let row = call.World.Find<JourneySuccessConditionMaster>(condition.SuccessConditionCode)
        where row != null
        group (condition.UnitAmount, Row: row) by row.Kind into kind
        select (
            kind.First().UnitAmount,
            (Func<UnitDTO, bool>)(unit => kind.Any(condition => condition.Row.Fits(call.World.Find<UnitMaster>(unit.UnitCode)!)))
        );

    /// <summary>One unit with one value, or two units with either of two values. If any element will do, a full party.</summary>
    static IEnumerable<JourneySuccessConditionDTO> DrawCondition(JourneySuccessConditionMaster[] ofKind, Random random)
    {
        random.Shuffle(ofKind);
        var amount = random.Next(1, 3);
        var values = ofKind.Take(amount).ToList();
        if (values.Find(row => row is { Kind: Kind.AttributeKind, KindCode: "0" }) is { } anyElement)
            (values, amount) = ([anyElement], Places);
        return values.Select(row => new JourneySuccessConditionDTO { SuccessConditionCode = row.Code, UnitAmount = amount });
    }

    /// <summary>A journey that isn't on the board yet; null if there is none.</summary>
    static JourneyDTO? Offer(Call call, JourneysSection section)
    {
        var (world, random) = (call.World, call.Random);
        var rows = world
            .Rows<JourneyMaster>()
            .Where(row =>
                call.Moment.IsWithin(row.BeginningAtText, row.EndAtText)
                && section.Journeys.TrueForAll(journey => journey.JourneyCode != row.Code)
            )
            .ToArray();
        if (rows.Length == 0)
            return null;

        // The very first journey is the shortest, so that a new player soon sees a unit come home.
        var row = section.LastID == 0 ? rows.MinBy(row => row.Time)! : rows[random.Next(rows.Length)];
        var featured = world.Of<JourneyDropItemMaster>(drop => drop.GroupCode, row.FeaturedDropItemGroupCode);
        var conditions = world
            .Of<JourneySuccessConditionMaster>(condition => condition.GroupCode, row.SuccessConditionGroupCode)
            .GroupBy(condition => condition.Kind)
            .SelectMany(kind => DrawCondition([.. kind], random));
        var bonus = world.Of<JourneyBonusUnitMaster>(unit => unit.GroupCode, row.BonusUnitGroupCode).ToArray();
        random.Shuffle(bonus);
        var offer = new JourneyDTO
        {
            Id = ++section.LastID,
            JourneyCode = row.Code,
            JourneyBonusUnits =
            [
                .. Enumerable
                    .Range(0, Places)
                    .Select(place => new JourneyBonusUnitDTO { UnitCode = bonus.ElementAtOrDefault(place)?.UnitCode ?? "" }),
            ],
            JourneySuccessConditions = [.. conditions],
            FeaturedDropItemCode = featured.Count == 0 ? "" : featured[random.Next(featured.Count)].Code,
        };
        SetUnits(offer, []);
        return offer;
    }
}
