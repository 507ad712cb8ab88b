/*
 * Lists the artwork of events, regular contents, towers, all-out battles, stages, rankings,
 * campaigns and the buttons and tips that lead to them. Each master table has its own loop, and
 * the loops only read the world and add to the book. The hosts of the fairs are worked out once,
 * before the loops, because events, their sections and the quest pick-ups all look them up by
 * code. AddTop adds the three assets that sections of events and of regular contents have in
 * common, and GroundOf turns an asset name into the arguments of a backdrop.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Events, towers, contests and everything that points to them.</summary>
sealed class ContentArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        // Fair codes must be unique, or ToDictionary throws, and a fair needs at least one friend,
        // as the first one is its host. The lookups below throw for a code that no fair has.
        var hosts = Fairs.All.ToDictionary(fair => fair.Code, fair => Subjects.Host(world, fair.Friends[0], fair.Land, fair.Name));
        foreach (var fair in world.Rows<EventMaster>())
        {
            // The button shows the host, while the logo gets only the name as words.
            book.Picture("EventButton", fair.ButtonAssetName, ArtKind.ListButton, hosts[fair.Code]);
            book.Picture("EventLogo", fair.LogoAssetName, ArtKind.Logo, fair.Name);
            book.Template("EventTransition", fair.TransitionFadeAssetName, "backdrop", GroundOf(fair.AssetName));
        }

        foreach (var section in world.Rows<EventSectionMaster>())
        {
            AddTop(book, hosts[section.EventCode], section.TopAssetName, section.HomeButtonAssetName, section.LogoAnimationAssetName);
            // The ground follows from the name of the section's top screen and not from the
            // transition's own name.
            book.Template("EventTransition", section.PreTransitionAssetName, "backdrop", GroundOf(section.TopAssetName));
            // Pages count from 1, but hints and seeds from 0: with a host seed of 40, page 3 gets
            // seed 42 and the hint at index 2. TipsCount must not exceed the number of hints for
            // this kind of event. The copy made by "with" leaves the shared host as it is.
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture(
                    "Tips",
                    section.GetTipsAssetName(page),
                    ArtKind.Tips,
                    hosts[section.EventCode] with
                    {
                        Seed = hosts[section.EventCode].Seed + page - 1,
                        Label = HintContent.OfFair(world.Get<EventMaster>(section.EventCode).Kind)[page - 1],
                    }
                );
        }

        foreach (var regular in world.Rows<RegularMaster>())
        {
            // The sections below build their host from the same number, land and name, so a
            // regular content's button and its top screens match. Change these arguments in both
            // loops.
            book.Picture("EventButton", regular.ButtonAssetName, ArtKind.ListButton, Subjects.Host(world, 16, "night", regular.Name));
            book.Picture("EventLogo", regular.LogoAssetName, ArtKind.Logo, regular.Name);
        }

        foreach (var section in world.Rows<RegularSectionMaster>())
        {
            var regular = world.Get<RegularMaster>(section.RegularCode);
            book.Template("EventTransition", section.PreTransitionAssetName, "backdrop", GroundOf(section.TopAssetName));
            AddTop(
                book,
                Subjects.Host(world, 16, "night", regular.Name),
                section.TopAssetName,
                section.HomeButtonAssetName,
                section.LogoAnimationAssetName
            );
            // Unlike the pages of events, these differ only in their asset names: each has the
            // content's name as its words.
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture("Tips", section.GetTipsAssetName(page), ArtKind.Tips, regular.Name);
        }

        foreach (var tower in world.Rows<TowerMaster>())
        {
            // Floor and top get no subject, so nothing but the asset name sets one tower's apart
            // from another's. The name plate and the list button below carry the tower's name.
            book.Picture("Towers", tower.TowerLoopPlateAssetName, ArtKind.TowerFloor);
            book.Picture("Towers", tower.TowerEndPlateAssetName, ArtKind.TowerTop);
            book.Picture("Towers", tower.TowerClearAssetName, ArtKind.Emblem, "踏破");
            book.PictureTemplate("Towers", tower.TowerNamePlateAssetName, ArtKind.Plate, Subjects.Host(world, 19, "night", tower.Name));
            book.PictureTemplate("Towers", tower.AssetName, ArtKind.ListButton, Subjects.Host(world, 19, "night", tower.Name));
        }

        foreach (var battle in world.Rows<AllOutBattleMaster>())
        {
            // FigureName is the key of an enemy's master row here, so the battle shows that
            // enemy's figure and portrait.
            var who = Subjects.Of(world.Get<EnemyUnitMaster>(battle.FigureName));
            book.Template("AllOutBattleDetailSD", battle.SDName, "figure", who.Arguments());
            book.Picture("AllOutBattleDetailSD", battle.PortraitName, ArtKind.EnemyThumbnail, who);
        }

        // The background's name serves twice: as the asset's name and as the source of its seed
        // and land.
        foreach (var stage in world.Rows<QuestStageMaster>())
            book.Template("ExBossStageBG", stage.BackGroundAssetName, "backdrop", GroundOf(stage.BackGroundAssetName));
        foreach (var ranking in world.Rows<ContentsRankingMaster>())
            book.Picture("EventLogo", ranking.LogoAssetName, ArtKind.Logo, "ランキング");
        // The sort order chooses the host in steps of five: the campaign with sort order 3 gets
        // host 15.
        foreach (var campaign in world.Rows<CampaignMaster>())
            book.Picture(
                "CampaignIcon",
                campaign.AssetName,
                ArtKind.Banner,
                Subjects.Host(world, 5 * campaign.SortOrder, "meadow", campaign.Name)
            );
        // KindCode must be the code of a fair, since it is looked up among the hosts.
        foreach (var pick in world.Rows<QuestPickUpMaster>())
            // Without words: the button has its own, and cuts the picture to its shape.
            book.PictureTemplate("QuestButton", pick.AssetName, ArtKind.Poster, hosts[pick.KindCode]);
        foreach (var button in world.Rows<HomeButtonMaster>())
            book.PictureTemplate("HomeButton", button.AssetName, ArtKind.RoundButton, Subjects.Host(world, 25, "meadow", ""));
        foreach (var balloon in world.Rows<QuestListBalloonMaster>())
            book.Picture("QuestListBalloon", balloon.AssetName, ArtKind.Balloon);
        foreach (var tip in world.Rows<TipsMaster>())
            book.Picture("Tips", tip.AssetName, ArtKind.Tips, tip.Content);
    }

    /// <summary>
    /// The backdrop needs only the host's seed and land. The button and the logo get the whole
    /// host, so they can also use its words.
    /// </summary>
    static void AddTop(AssetBook book, ArtSubject host, string top, string button, string logo)
    {
        book.Template("EventMap", top, "backdrop", new { seed = host.Seed, land = host.Land.ToString() });
        book.Picture("HomeButton", button, ArtKind.RoundButton, host);
        book.PictureTemplate("EventTransition", logo, ArtKind.Logo, host);
    }

    /// <summary>
    /// Gives the arguments of a "backdrop" template for things that have no host. The property
    /// names must stay the same as in AddTop, which fills the same template.
    /// </summary>
    static object GroundOf(string name)
    {
        var who = ArtSubject.Of(name);
        return new { seed = who.Seed, land = who.Land.ToString() };
    }
}
