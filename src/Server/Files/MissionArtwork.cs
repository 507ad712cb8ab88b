/*
 * Lists a tab and a badge for each mission category that has a tab, then two posters for each
 * panel, and one picture shared by panels that aren't open.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The tabs of seal missions, and the pictures that panels reveal.</summary>
sealed class MissionArtwork : IArtwork
{
    /// <summary>The hero and the place on each panel.</summary>
    static readonly Dictionary<string, (int Hero, string Land)> _scenes = new()
    {
        [MissionPages.FirstPanel] = (1, "shore"),
        [MissionPages.SecondPanel] = (2, "cape"),
        [MissionPages.FestivalPanel] = (4, "market"),
    };

    public void List(AssetBook book, GameWorld world)
    {
        // Index counts after the filter, so a category without a tab uses up no seal. If the
        // second of three rows has none, the first and third get seals 1 and 2.
        foreach (var (index, page) in world.Rows<MissionCategoryMaster>().Where(page => page.TabAssetName.Length > 0).Index())
        {
            var seal = world.Get<SealMaster>(Codes.Seal(index + 1));
            book.PictureTemplate(
                "SealMissionTab",
                page.TabAssetName,
                ArtKind.SealFront,
                Subjects.Of(seal, world.Find<UnitMaster>(seal.UnitCode))
            );
            book.PictureTemplate(
                "MissionBadge",
                page.BadgeAssetName,
                ArtKind.SideBalloon,
                ArtSubject.Of(page.Code) with
                {
                    Label = "挑戦中",
                }
            );
        }

        foreach (var panel in world.Rows<MissionPanelMaster>())
        {
            // A panel's code must have an entry in _scenes, or this throws. Add the hero and land
            // there together with a new panel row.
            var (hero, land) = _scenes[panel.Code];
            var host = Subjects.Host(world, hero, land, "");
            book.Picture("PanelMission", panel.AssetName, ArtKind.Poster, host);
            book.Picture("PanelMission", panel.CompBonusAssetName, ArtKind.Poster, host);
        }

        // The name belongs to the class and not to a row, so this stands outside the loop.
        book.Picture("PanelMission", MissionPanelMaster.NotOpenAssetName, ArtKind.Thumbnail, ArtSubject.Of("night"));
    }
}
