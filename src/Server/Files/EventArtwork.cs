using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>What every event has, whatever its kind: buttons, logos, transitions and the pages that explain it.</summary>
sealed class EventArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var fair in world.Rows<EventMaster>())
        {
            book.Picture("EventButton", fair.ButtonAssetName, ArtKind.ListButton, HostOf(world, fair.Code));
            book.Picture("EventLogo", fair.LogoAssetName, ArtKind.Logo, fair.Name);
            book.Template("EventTransition", fair.TransitionFadeAssetName, "backdrop", Subjects.GroundOf(fair.AssetName));
        }

        foreach (var section in world.Rows<EventSectionMaster>())
        {
            var host = HostOf(world, section.EventCode);
            AddTop(book, host, section.TopAssetName, section.HomeButtonAssetName, section.LogoAnimationAssetName);
            book.Template("EventTransition", section.PreTransitionAssetName, "backdrop", Subjects.GroundOf(section.TopAssetName));
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture(
                    "Tips",
                    section.GetTipsAssetName(page),
                    ArtKind.Tips,
                    host with
                    {
                        Seed = host.Seed + page - 1,
                        Label = HintContent.OfFair(world.Get<EventMaster>(section.EventCode).Kind)[page - 1],
                    }
                );
        }
    }

    /// <summary>The first friend of an event, with its land and its name.</summary>
    public static ArtSubject HostOf(GameWorld world, string eventCode)
    {
        var fair = Fairs.All.First(row => row.Code == eventCode);
        return Subjects.Host(world, fair.Friends[0], fair.Land, fair.Name);
    }

    /// <summary>What a section shows: its screen, its button on the home screen, and its logo.</summary>
    public static void AddTop(AssetBook book, ArtSubject host, string top, string button, string logo)
    {
        book.Template("EventMap", top, "backdrop", new { seed = host.Seed, land = host.Land.ToString() });
        book.Picture("HomeButton", button, ArtKind.RoundButton, host);
        book.PictureTemplate("EventTransition", logo, ArtKind.Logo, host);
    }
}
