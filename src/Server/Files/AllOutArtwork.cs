using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The enemy of an all-out battle, as a figure and as a portrait.</summary>
sealed class AllOutArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var battle in world.Rows<AllOutBattleMaster>())
        {
            var who = Subjects.Of(world.Get<EnemyUnitMaster>(battle.FigureName));
            book.Template("AllOutBattleDetailSD", battle.SDName, "figure", who.Arguments());
            book.Picture("AllOutBattleDetailSD", battle.PortraitName, ArtKind.EnemyFigure, who);
        }
    }
}
