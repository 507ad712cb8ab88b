using Tarvo.Data.Enum.Share;
using Tarvo.Server.Battle;

namespace Tarvo.Players;

static class AutoPlay
{
    /// <summary>
    /// Fights to the end as clients do with automatic special abilities: all heroes use theirs as soon as they can, but revive only if a
    /// hero has fallen.
    /// </summary>
    public static void FightOn(this Fight fight)
    {
        fight.Start();
        while (!fight.IsOver)
        {
            fight.Advance();
            fight.Pause(false);
            var field = fight.Heroes.Where(hero => hero is { Squad: 0 or 3, IsAlive: true }).OrderBy(hero => hero.Place is 1 or 2 ? 0 : 1);
            foreach (var hero in field.ToList())
                if (hero.Finales.Find(finale => IsUsable(hero, finale)) is { } finale)
                {
                    fight.UseFinale(hero.Index, finale.Code);
                    fight.FinishFinale();
                }
        }

        bool IsUsable(Fighter hero, Technique finale) =>
            finale.IsReady
            && fight.Points >= hero.CostOf(finale)
            && hero.HasSpiritFor(finale)
            && (
                finale.Effects[0].Kind != (int)ActiveAbilityEnum.KIND.Resurrection
                || fight.Heroes.Any(other => other is { Squad: 0, IsAlive: false })
            );
    }
}
