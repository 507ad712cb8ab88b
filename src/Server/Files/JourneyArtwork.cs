/*
 * Lists the guide's figure once, then three pictures for each journey row.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The places of journeys, and the guide who sees the parties off.</summary>
sealed class JourneyArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        book.Template("UnitSD", DefineValue.JOURNEY_GUIDE_SD_NAME, "figure", Subjects.Mascot.Arguments());
        foreach (var journey in world.Rows<JourneyMaster>())
        {
            // The code picks both the subject and its land, and the panel, detail and background
            // pictures share them, so a journey looks like one place throughout.
            var place = ArtSubject.Of(journey.Code) with { Land = JourneyContent.LandOf(journey.Code) };
            book.Picture("Story", journey.PanelImageAssetName, ArtKind.Thumbnail, place);
            book.Picture("Story", journey.DetailBgAssetName, ArtKind.Thumbnail, place);
            book.Picture("Story", journey.BackgroundAssetName, ArtKind.HomeBackdrop, place);
        }
    }
}
