/*
 * Carries the outcome of one battle of a quest. A record created without Kind or Status holds 0,
 * which neither enum names, while Result then reads as unknown.
 */
namespace Tarvo.Data.DTO;

public sealed class BattleResultDTO : Record
{
    public enum KIND
    {
        solo = 1,

        /// <summary>A skipped quest.</summary>
        speed_ticket = 2,
    }

    public enum STATUS
    {
        active = 1,
        /// <summary>
        /// The value 2 is skipped, so the numbers must stay explicit.
        /// </summary>
        finish = 3,
        error = -1,
    }

    public enum RESULT
    {
        unknown = 0,
        won = 1,
        lost = 2,
        surrender = 3,
    }

    public long Id { get; init; }
    public string QuestCode { get; init; } = "";
    public KIND Kind { get; init; }
    public STATUS Status { get; init; }
    public RESULT Result { get; init; }
    public bool IsSurrender => Result == RESULT.surrender;
}
