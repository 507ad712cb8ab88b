/*
 * Enters the pictures of each tower in the asset book. List walks the tower rows once and files
 * the asset names of each row under one label, all drawn with the look of the tower's land.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The towers: posters, pieces, skies, and decorations for the sheet of a floor.</summary>
sealed class TowerArtwork : IArtwork
{
    const string Label = "Towers";

    public void List(AssetBook book, GameWorld world)
    {
        foreach (var tower in world.Rows<TowerMaster>())
        {
            // The land comes from the tower's code. The copy made by "with" changes just the label
            // to the tower's name, so towers on one land differ in their lettering. The effect
            // template below takes nothing but the land.
            var look = ArtSubject.Of(TowerContent.LandOf(tower.Code)) with { Label = tower.Name };
            book.Picture(Label, tower.TowerLoopPlateAssetName, ArtKind.TowerFloor, look);
            book.Picture(Label, tower.TowerEndPlateAssetName, ArtKind.TowerTop, look);
            book.Picture(Label, tower.TowerClearAssetName, ArtKind.TowerCleared, look);
            book.PictureTemplate(Label, tower.AssetName, ArtKind.TowerPoster, look);
            book.PictureTemplate(Label, tower.TowerNamePlateAssetName, ArtKind.TowerNamePlate, look);
            book.PictureTemplate(Label, tower.TowerFoundationAssetName, ArtKind.TowerFoundation, look);
            book.PictureTemplate(Label, tower.TowerBackgroundAssetName, ArtKind.TowerSky, look);
            book.PictureTemplate(Label, tower.TowerTopBottomBorderAssetName, ArtKind.TowerBorder, look);
            book.Template(Label, tower.TowerEffectAssetName, "tower_air", new { land = look.Land.ToString() });
        }
    }
}
