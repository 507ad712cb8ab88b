/*
 * Keeps up to two running totals in an answer's reward, each created at zero when first asked for
 * and then reused, so gains from separate grants add up in one record.
 */
namespace Tarvo.Server.Calls;

/// <summary>The single records of "reward": amounts that add up during a call, and are 0 if nothing was granted.</summary>
public static class RewardRecords
{
    public static readonly IReadOnlySet<string> Names = new HashSet<string> { "player", "gem" };

    public static PlayerGain Player(this AnswerPart reward) => (PlayerGain)Ensure(reward, "player");

    public static GemGain Gem(this AnswerPart reward) => (GemGain)Ensure(reward, "gem");

    /// <summary>
    /// A name other than "gem" gets a PlayerGain, so a further name with another class needs its
    /// own branch.
    /// </summary>
    internal static object Ensure(AnswerPart reward, string name)
    {
        if (!reward.Has(name))
            reward.Set(name, name == "gem" ? new GemGain() : new PlayerGain());
        return reward.Values[name];
    }

    public sealed class PlayerGain
    {
        public long Id { get; set; }
        public int Level { get; set; }
        public int Exp { get; set; }
        public int Stamina { get; set; }
    }

    public sealed class GemGain
    {
        public int Free { get; set; }
        public int Paid { get; set; }
    }
}
