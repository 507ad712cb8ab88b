/*
 * Turns the condition rows of one kind into a line of text and a test of the party, and rates the
 * chance of a great success by how many conditions are met.
 */
using Tarvo.Data.Enum;
using Level = Tarvo.Data.Enum.JourneyEnum.GREAT_SUCCESSABILITY;

namespace Tarvo.Model;

/// <summary>A journey's conditions of one kind, which count as one: a minimum number of units that have any of the values.</summary>
public sealed class JourneyCondition(JourneyEnum.KIND kind, IReadOnlyList<JourneySuccessConditionDTO> conditions)
{
    /// <summary>
    /// Only the first row's UnitAmount is used, so the rows of a kind must agree on it.
    /// </summary>
    int Amount => conditions.Count > 0 ? conditions[0].UnitAmount : 0;

    public string Text =>
        kind switch
        {
            JourneyEnum.KIND.AttributeKind => $"{Names<UnitEnum.ELEMENT>()}属性{AmountText}",
            JourneyEnum.KIND.Category => Names<UnitEnum.CATEGORY>() + AmountText,
            JourneyEnum.KIND.Kind => $"{Names<UnitEnum.KIND>()}系統の{AmountText}",
            _ => "",
        };

    string AmountText => $"キャラを{Amount}体以上編成する";

    /// <summary>
    /// Equality is tested first: 1 of 1 is Definitely, though 1 of 3 is Middle and 2 of 3 is High.
    /// With no conditions, 0 of 0 is Definitely too.
    /// </summary>
    public static Level LevelOf(int met, int count) =>
        met == count ? Level.Definitely
        : met >= 2 ? Level.High
        : met == 1 ? Level.Middle
        : Level.Low;

    /// <summary>
    /// A unit that fits two rows still counts once. The Count test keeps a condition without rows
    /// unmet, since an Amount of 0 would otherwise let any party pass.
    /// </summary>
    public bool IsMetBy(IEnumerable<UnitMaster> party) =>
        conditions.Count > 0 && party.Count(unit => conditions.Any(row => row.SuccessConditionMaster?.Fits(unit) == true)) >= Amount;

    string Names<T>()
        where T : struct, Enum =>
        string.Join(
            '・',
            conditions.Select(static row =>
                ((T)Enum.ToObject(typeof(T), row.SuccessConditionMaster?.Value ?? -1)).GetValue<string>("LABEL")
            )
        );
}
