/*
 * Lists the background and the featured poster of each battle pass, and the screen of each login
 * bonus. PassContent and LoginBonusContent choose the hero and the land by code, and this class
 * turns them into the subject of a picture or the arguments of a template.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Shops' packs, battle passes and login bonuses.</summary>
sealed class EconomyArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var pass in world.Rows<BattlePassMaster>())
        {
            var (hero, land) = PassContent.HostOf(pass.Code);
            var host = Subjects.Host(world, hero, land, pass.Title);
            book.Picture("BattlePassBG", pass.BGName, ArtKind.HomeBackdrop, host);
            book.Picture("BattlePassFeaturedItem", pass.FeaturedItemName, ArtKind.Poster, host);
        }

        foreach (var bonus in world.Rows<LoginBonusMaster>())
        {
            var (hero, land) = LoginBonusContent.HostOf(bonus.Code);
            var host = Subjects.Of(world.Get<UnitMaster>(hero));
            // The template gets plain values instead of a subject. The number of days is the
            // number of schedule rows for this bonus, so seven rows make a screen of seven days.
            // The land comes from LoginBonusContent and not from the hero, and a hero without a
            // weapon gives an empty string.
            book.Template(
                "LoginBonus",
                bonus.AssetName,
                "login_bonus",
                new
                {
                    title = bonus.Name,
                    days = world.Of<LoginBonusScheduleMaster>(row => row.LoginBonusCode, bonus.Code).Count(),
                    seed = host.Seed,
                    element = host.Element.ToString(),
                    being = host.Being.ToString(),
                    weapon = host.Weapon?.ToString() ?? "",
                    look = host.Look,
                    land,
                }
            );
        }
    }
}
