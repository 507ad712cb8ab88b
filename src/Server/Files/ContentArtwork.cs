using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Events, towers, contests and everything that points to them.</summary>
sealed class ContentArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var fair in world.Rows<EventMaster>())
        {
            book.Picture("EventButton", fair.ButtonAssetName, ArtKind.ListButton, fair.Name);
            book.Picture("EventLogo", fair.LogoAssetName, ArtKind.Logo, fair.Name);
            book.Template("EventTransition", fair.TransitionFadeAssetName, "backdrop", GroundOf(fair.AssetName));
        }

        foreach (var section in world.Rows<EventSectionMaster>())
        {
            var fair = world.Get<EventMaster>(section.EventCode);
            AddTop(book, fair.Name, section.TopAssetName, section.HomeButtonAssetName, section.LogoAnimationAssetName);
            book.Template("EventTransition", section.PreTransitionAssetName, "backdrop", GroundOf(section.TopAssetName));
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture("Tips", section.GetTipsAssetName(page), ArtKind.Tips, fair.Name);
        }

        foreach (var regular in world.Rows<RegularMaster>())
        {
            book.Picture("EventButton", regular.ButtonAssetName, ArtKind.ListButton, regular.Name);
            book.Picture("EventLogo", regular.LogoAssetName, ArtKind.Logo, regular.Name);
        }

        foreach (var section in world.Rows<RegularSectionMaster>())
        {
            var regular = world.Get<RegularMaster>(section.RegularCode);
            AddTop(book, regular.Name, section.TopAssetName, section.HomeButtonAssetName, section.LogoAnimationAssetName);
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture("Tips", section.GetTipsAssetName(page), ArtKind.Tips, regular.Name);
        }

        foreach (var tower in world.Rows<TowerMaster>())
        {
            book.Picture("Towers", tower.TowerLoopPlateAssetName, ArtKind.TowerFloor);
            book.Picture("Towers", tower.TowerEndPlateAssetName, ArtKind.TowerTop);
            book.Picture("Towers", tower.TowerClearAssetName, ArtKind.Emblem, "踏破");
            book.PictureTemplate("Towers", tower.TowerNamePlateAssetName, ArtKind.Plate, tower.Name);
            book.PictureTemplate("Towers", tower.AssetName, ArtKind.ListButton, tower.Name);
        }

        foreach (var battle in world.Rows<AllOutBattleMaster>())
        {
            var who = Subjects.Of(world.Get<EnemyUnitMaster>(battle.FigureName));
            book.Template("AllOutBattleDetailSD", battle.SDName, "figure", who.Arguments());
            book.Picture("AllOutBattleDetailSD", battle.PortraitName, ArtKind.EnemyThumbnail, who);
        }

        foreach (var stage in world.Rows<QuestStageMaster>())
            book.Template("ExBossStageBG", stage.BackGroundAssetName, "backdrop", GroundOf(stage.BackGroundAssetName));
        foreach (var ranking in world.Rows<ContentsRankingMaster>())
            book.Picture("EventLogo", ranking.LogoAssetName, ArtKind.Logo, "ランキング");
        foreach (var campaign in world.Rows<CampaignMaster>())
            book.Picture("CampaignIcon", campaign.AssetName, ArtKind.Banner, campaign.Name);
        foreach (var pick in world.Rows<QuestPickUpMaster>())
            book.PictureTemplate("QuestButton", pick.AssetName, ArtKind.Banner, world.Find<EventMaster>(pick.KindCode)?.Name ?? "");
        foreach (var balloon in world.Rows<QuestListBalloonMaster>())
            book.Picture("QuestListBalloon", balloon.AssetName, ArtKind.Balloon);
        foreach (var tip in world.Rows<TipsMaster>())
            book.Picture("Tips", tip.AssetName, ArtKind.Tips, tip.Content);
    }

    static void AddTop(AssetBook book, string title, string top, string button, string logo)
    {
        book.Template("EventMap", top, "backdrop", GroundOf(top));
        book.Picture("HomeButton", button, ArtKind.RoundButton, title);
        book.PictureTemplate("EventTransition", logo, ArtKind.Logo, title);
    }

    static object GroundOf(string name)
    {
        var who = ArtSubject.Of(name);
        return new { seed = who.Seed, land = who.Land.ToString() };
    }
}
