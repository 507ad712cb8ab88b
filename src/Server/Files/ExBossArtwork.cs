using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The stages on which EX bosses wait.</summary>
sealed class ExBossArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var stage in world.Rows<QuestStageMaster>())
            book.Template("ExBossStageBG", stage.BackGroundAssetName, "backdrop", Subjects.GroundOf(stage.BackGroundAssetName));
    }
}
