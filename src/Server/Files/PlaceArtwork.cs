using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The places of quests and players: battlefields, maps, chapters, rooms and shops.</summary>
sealed class PlaceArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var title in TitlePictures.All)
            book.Template("TitleBG", title.AssetName, "title", new { land = title.Land });
        // Clients use this one for battles that name no battlefield.
        BattleGround(book, "battle_bg_meadow");
        foreach (var quest in world.Rows<QuestMaster>())
        {
            BattleGround(book, quest.BgAssetName);
            // Nearly every quest has a place of its own, so one small picture serves twice.
            book.Picture("QuestDetailBG", quest.DetailBgName, ArtKind.Thumbnail, ArtSubject.Of(quest.BgAssetName));
            if (quest.ThumbnailAssetName.Length > 0)
                book.Picture("QuestThumbnail", quest.ThumbnailAssetName, ArtKind.Thumbnail, ArtSubject.Of(quest.BgAssetName));
            book.Template("QuestSD", quest.SDName, "figure", WhoWaitsAt(quest, world).Arguments());
        }

        var works = world.Rows<QuestCategoryMaster>().Where(category => category.Category == QuestEnum.CATEGORY.Element);
        foreach (
            var quest in works
                .SelectMany(category => world.Of<QuestGroupMaster>(group => group.CategoryCode, category.Code))
                .SelectMany(group => world.Of<QuestMaster>(quest => quest.QuestGroupCode, group.Code))
        )
            book.Picture(
                "ElementQuestIcon",
                quest.ElementQuestIconName,
                ArtKind.ItemPlain,
                GoodsArtwork.SubjectOf(
                    world.Get<ItemMaster>(world.Of<QuestDropItemMaster>(drop => drop.QuestCode, quest.Code)[0].ItemCode),
                    world
                )
            );

        foreach (var group in world.Rows<QuestGroupMaster>())
        {
            var boss = ExBossArtwork.BossOf(group, world);
            book.Template(
                "QuestMap",
                group.MapAssetName,
                boss is null ? "quest_map" : "boss_map",
                new { quest_group_code = group.Code, land = LandOf(group, world) }
            );
            var host = boss
                ?? Subjects.Host(world, SideStories.ChapterOf(group.Code)?.Hero ?? 3 * group.ID - 2, LandOf(group, world), group.Title);
            book.Curtain("QuestMap", group.MapTransitionName, host);
            if (group.HaveCampaignSD)
                book.Template("QuestMap", group.CampaignSDAssetName, "figure", host.Arguments());
            // The card already shows the number of the chapter, and whether it is hard.
            var title = Chapters.ChapterOf(group.Code)?.Title ?? group.Title;
            book.Picture("QuestListTitle", "quest_list_title_" + group.AssetName, ArtKind.ListTitle, title);
            book.Picture("QuestListBG", "btn_quest_list_bg_" + group.AssetName, ArtKind.ListButton, host);
        }

        foreach (var category in world.Rows<QuestCategoryMaster>())
        {
            var first = world.Of<QuestGroupMaster>(group => group.CategoryCode, category.Code).FirstOrDefault();
            var land = first is null ? "" : LandOf(first, world);
            var hero = first is null ? 1 : SideStories.ChapterOf(first.Code)?.Hero ?? 3 * first.ID - 2;
            book.Picture("QuestLogo", "logo_" + category.AssetName, ArtKind.Logo, category.Title);
            book.Picture("QuestButton", "btn_" + category.AssetName, ArtKind.ListButton, Subjects.Host(world, hero, land, category.Title));
            book.Template("QuestGroupListBG", category.QuestGroupListBGName, "backdrop", GroundOf(land));
        }

        foreach (var room in world.Rows<HomeBackgroundMaster>())
        {
            var place = ArtSubject.Of(room.AssetName);
            // After login, clients know the room in use only by its code.
            foreach (var name in new[] { room.AssetName, room.Code })
                book.Template("HomeBG", name, "home_scenery", new { seed = place.Seed, land = place.Land.ToString() });
            book.Picture("HomeBG", room.AssetName + "_th", ArtKind.Thumbnail, place);
        }
    }

    /// <summary>The figure at the end of a quest: its last enemy, or a friend if there is no fight.</summary>
    public static ArtSubject WhoWaitsAt(QuestMaster quest, GameWorld world) =>
        quest.EnemyGroupCodes is [.., var last]
            ? Subjects.Of(
                world.Get<EnemyUnitMaster>(world.Of<EnemyGroupMemberMaster>(member => member.EnemyGroupCode, last)[^1].EnemyUnitCode)
            )
            : Subjects.Of(world.Rows<UnitMaster>()[0]);

    static void BattleGround(AssetBook book, string name) => book.Template("BattleBG", name, "battle_ground", GroundOf(name));

    /// <summary>The arguments of a battlefield, which follow from its name.</summary>
    static object GroundOf(string name)
    {
        var who = ArtSubject.Of(name);
        return new { seed = who.Seed, land = who.Land.ToString() };
    }

    /// <summary>The land of a chapter or a fair; for any other group, that of its first quest.</summary>
    static string LandOf(QuestGroupMaster group, GameWorld world) =>
        Chapters.ChapterOf(group.Code)?.Land
        ?? SideStories.ChapterOf(group.Code)?.Land
        ?? Fairs.All.FirstOrDefault(fair => group.Code.StartsWith(fair.Code, StringComparison.Ordinal))?.Land
        ?? new Land(
            world.Of<QuestMaster>(quest => quest.QuestGroupCode, group.Code) is [var first, ..] ? first.BgAssetName : ""
        ).ToString();
}
