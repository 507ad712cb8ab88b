using Tarvo.Art;
using Tarvo.View;
using Tarvo.View.Home;

namespace Tarvo.Shared;

/// <summary>Guesses what an address without a document stands for.</summary>
static class AddressStandIns
{
    public static SceneObject Of(string name)
    {
        // The subject read from the name supplies the land and seed that several branches draw
        // with.
        var who = ArtSubject.Of(name);
        // A narrower test must stay above a wider one: "map_grudge_a" also starts with "map_" and
        // would become a quest map if those two lines changed places.
        return name.Contains("_sd_", StringComparison.Ordinal) ? GameTemplates.Figure(who)
            : name.StartsWith("tower_", StringComparison.Ordinal) ? TowerStandIns.Of(name)
            : name.Contains("effect", StringComparison.Ordinal) ? GameTemplates.Effect(name)
            : name.StartsWith("seal_3d_", StringComparison.Ordinal)
                ? new TurningSeal(name.Replace("_3d_", "_front_"), name.Replace("_3d_", "_back_")).Object
            : name.StartsWith("login_bonus_", StringComparison.Ordinal) ? LoginBonusBoard.Make(who, "ログインボーナス", 7)
            : name.StartsWith("gacha_box_", StringComparison.Ordinal) ? GiftBox.Make(name.EndsWith("_Special", StringComparison.Ordinal))
            : name.StartsWith("home_bg_", StringComparison.Ordinal) ? new HomeScenery(who.Land, who.Seed).Object
            : name.StartsWith("stage_bg_", StringComparison.Ordinal) ? BossLair.Make(who, 0)
            : name.StartsWith("map_grudge_", StringComparison.Ordinal) ? ExBossMapLayout.Make(name["map_".Length..])
            : name.StartsWith("map_", StringComparison.Ordinal) ? QuestMapLayout.Make(name["map_".Length..], who.Land)
            : name.StartsWith("battle_bg_", StringComparison.Ordinal) ? GameTemplates.BattleGround(who.Land, who.Seed)
            : GameTemplates.Backdrop(who.Land, who.Seed);
    }
}
