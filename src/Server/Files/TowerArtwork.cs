using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The towers: floors, tops and name plates.</summary>
sealed class TowerArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var tower in world.Rows<TowerMaster>())
        {
            book.Picture("Towers", tower.TowerLoopPlateAssetName, ArtKind.TowerFloor);
            book.Picture("Towers", tower.TowerEndPlateAssetName, ArtKind.TowerTop);
            book.Picture("Towers", tower.TowerClearAssetName, ArtKind.Emblem, "踏破");
            book.PictureTemplate("Towers", tower.TowerNamePlateAssetName, ArtKind.Plate, Subjects.Host(world, 19, "night", tower.Name));
            book.PictureTemplate("Towers", tower.AssetName, ArtKind.ListButton, Subjects.Host(world, 19, "night", tower.Name));
        }
    }
}
