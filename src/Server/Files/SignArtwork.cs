using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>What points to the contents: campaign icons, pick-ups, buttons, balloons and tips.</summary>
sealed class SignArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var campaign in world.Rows<CampaignMaster>())
            book.Picture(
                "CampaignIcon",
                campaign.AssetName,
                ArtKind.Banner,
                Subjects.Host(world, 5 * campaign.SortOrder, "meadow", campaign.Name)
            );
        foreach (var pick in world.Rows<QuestPickUpMaster>())
            // Without words: the button has its own, and cuts the picture to its shape.
            book.PictureTemplate("QuestButton", pick.AssetName, ArtKind.Poster, EventArtwork.HostOf(world, pick.KindCode));
        foreach (var button in world.Rows<HomeButtonMaster>())
            book.PictureTemplate("HomeButton", button.AssetName, ArtKind.RoundButton, Subjects.Host(world, 25, "meadow", ""));
        foreach (var balloon in world.Rows<QuestListBalloonMaster>())
            book.Picture("QuestListBalloon", balloon.AssetName, ArtKind.Balloon);
        foreach (var tip in world.Rows<TipsMaster>())
            book.Picture("Tips", tip.AssetName, ArtKind.Tips, tip.Content);
    }
}
