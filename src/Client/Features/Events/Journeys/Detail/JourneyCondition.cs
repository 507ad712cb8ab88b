using System.Globalization;
using Tarvo.Data.Enum;
using Level = Tarvo.Data.Enum.JourneyEnum.GREAT_SUCCESSABILITY;

namespace Tarvo.Model;

/// <summary>All of a journey's conditions of one kind, which count as one: so many units of any of their values.</summary>
public sealed class JourneyCondition(JourneyEnum.KIND kind, IReadOnlyList<JourneySuccessConditionDTO> conditions)
{
    int Amount => conditions.Count > 0 ? conditions[0].UnitAmount : 0;

    /// <summary>A value that can't be read is one that no unit has.</summary>
    IEnumerable<int> Targets =>
        conditions.Select(static row =>
            int.TryParse(row.SuccessConditionMaster?.KindCode, CultureInfo.InvariantCulture, out var value) ? value : -1
        );

    public string Text =>
        kind switch
        {
            JourneyEnum.KIND.AttributeKind => $"{Names<UnitEnum.ELEMENT>()}属性{AmountText}",
            JourneyEnum.KIND.Category => Names<UnitEnum.CATEGORY>() + AmountText,
            JourneyEnum.KIND.Kind => $"{Names<UnitEnum.KIND>()}系統の{AmountText}",
            _ => "",
        };

    string AmountText => $"キャラを{Amount}体以上編成する";

    public static Level LevelOf(int met, int count) =>
        met == count ? Level.Definitely
        : met >= 2 ? Level.High
        : met == 1 ? Level.Middle
        : Level.Low;

    public bool IsMetBy(IEnumerable<UnitMaster> party) => conditions.Count > 0 && party.Count(Fits) >= Amount;

    bool Fits(UnitMaster unit) =>
        kind switch
        {
            JourneyEnum.KIND.AttributeKind => Targets.Contains((int)UnitEnum.ELEMENT.All) || Targets.Contains((int)unit.ElementType),
            JourneyEnum.KIND.Category => Targets.Contains((int)unit.Category),
            JourneyEnum.KIND.Kind => Targets.Contains((int)unit.Kind),
            _ => false,
        };

    string Names<T>()
        where T : struct, Enum =>
        string.Join('・', Targets.Select(static value => ((T)Enum.ToObject(typeof(T), value)).GetValue<string>("LABEL")));
}
