/*
 * Registers the artwork of each RegularMaster row and of the sections that belong to it. HostOf
 * chooses one figure by the kind of contest, and List passes it on to the button, map, banner and
 * curtain, and its livery to the logo, so that they match. The sections of a contest share its
 * help pages and logo.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Buttons, logos, curtains and help pages of the contests that belong to no fair.</summary>
sealed class RegularArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var regular in world.Rows<RegularMaster>())
        {
            var host = HostOf(world, regular);
            var pages = HintContent.OfFair(
                regular.Kind == RegularMaster.KIND.AllOutBattle ? EventMaster.EVENT_TYPE.allOutBattle : EventMaster.EVENT_TYPE.damage
            );
            book.Picture("EventButton", regular.ButtonAssetName, ArtKind.ListButton, host);
            book.Picture("EventLogo", regular.LogoAssetName, ArtKind.Logo, Subjects.Logo(regular.Name, host.Livery));
            foreach (var section in world.Of<RegularSectionMaster>(row => row.RegularCode, regular.Code))
            {
                book.Template("EventMap", section.TopAssetName, "backdrop", new { seed = host.Seed, land = host.Land.ToString() });
                book.Picture("HomeButton", section.HomeButtonAssetName, ArtKind.Banner, host);
                book.Curtain("EventTransition", section.PreTransitionAssetName, host);
                book.Template("EventTransition", section.LogoAnimationAssetName, "logo_entrance", new { image = regular.LogoAssetName });
                // A section takes the first TipsCount pages. The range throws if the count exceeds
                // the pages that HintContent returned.
                EventArtwork.AddPages(book, pages[..section.TipsCount], section.GetTipsAssetName);
            }
        }
    }

    /// <summary>
    /// Each kind other than AllOutBattle gets the second host. The livery set here also styles the
    /// logo, which List builds from the name and livery alone.
    /// </summary>
    public static ArtSubject HostOf(GameWorld world, RegularMaster regular) =>
        regular.Kind == RegularMaster.KIND.AllOutBattle
            ? Subjects.Host(world, 28, AllOutContent.RegularLand, regular.Name) with
            {
                Livery = "overcast indigo paper brush",
            }
            : Subjects.Host(world, 16, "crags night drum", regular.Name) with
            {
                Livery = "boulder ink orange leaning",
            };
}
