using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>EX bosses and their helpers, and the lairs in which they wait.</summary>
sealed class ExBossArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var quest in world.Rows<QuestMaster>().Where(quest => quest.EnemyDetailAssetName.Length > 0))
            book.Picture("QuestDetailBG", quest.EnemyDetailAssetName, ArtKind.EnemyFigure, PlaceArtwork.WhoWaitsAt(quest, world));

        foreach (var stage in world.Rows<QuestStageMaster>())
        {
            var boss = BossOf(world.Get<QuestGroupMaster>(stage.QuestGroupCode), world)!;
            var lair = new
            {
                seed = boss.Seed,
                creature = boss.CreatureKind.ToString(),
                land = boss.Land.ToString(),
                difficulty = stage.SortOrder,
            };
            book.Template("ExBossStageBG", stage.BackGroundAssetName, "boss_lair", lair);
        }
    }

    /// <summary>The boss of the chapter's last quest, in that quest's land; null for a chapter of another kind.</summary>
    public static ArtSubject? BossOf(QuestGroupMaster group, GameWorld world) =>
        world.Find<QuestCategoryMaster>(group.CategoryCode)?.Category == QuestEnum.CATEGORY.BossRevival
        && world.Of<QuestMaster>(quest => quest.QuestGroupCode, group.Code) is [.., var last]
            ? PlaceArtwork.WhoWaitsAt(last, world) with
            {
                Land = ArtSubject.Of(last.BgAssetName).Land,
                Label = group.Title,
            }
            : null;
}
