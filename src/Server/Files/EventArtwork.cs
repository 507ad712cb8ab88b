/*
 * Lists what an event shows outside its battles: button, logo, transitions, maps, home button and
 * pages of tips. List goes through the events and, within each, through its sections, and draws on
 * one host per event, which HostOf derives from the fair with the same code. The event's kind
 * decides which maps AddMap adds: one per quest group, one per section or none. HostOf and
 * AddPages are public and keep no state, so other artwork can use them too.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Assets that every kind of event has: buttons, logos, transitions and pages that explain it.</summary>
sealed class EventArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var fair in world.Rows<EventMaster>())
        {
            book.Picture("EventButton", fair.ButtonAssetName, ArtKind.ListButton, HostOf(world, fair.Code));
            // A logo has no room for long names, so use the last word.
            book.Picture(
                "EventLogo",
                fair.LogoAssetName,
                ArtKind.Logo,
                Subjects.Logo(fair.Name.Split(' ')[^1], HostOf(world, fair.Code).Livery)
            );
            book.Template("EventTransition", fair.TransitionFadeAssetName, "clouds", new { });
            var host = HostOf(world, fair.Code);
            book.Template("EventMap", fair.PreviewSDName, "figure", host.Arguments());
            // These kinds have a map for each quest group in the event's category, so the group's
            // code goes along to tell the maps apart.
            if (fair.Kind is EventMaster.EVENT_TYPE.adventure or EventMaster.EVENT_TYPE.layerMap)
                foreach (var group in world.Of<QuestGroupMaster>(row => row.CategoryCode, Fairs.CategoryOf(fair.Code)))
                    AddMap(book, group.MapAssetName, fair, host, group.Code);
            foreach (var section in world.Of<EventSectionMaster>(row => row.EventCode, fair.Code))
            {
                // A scenario's top screen is itself a map, without a group. Other kinds get a
                // plain backdrop of the host's land under the same name.
                if (fair.Kind == EventMaster.EVENT_TYPE.scenario)
                    AddMap(book, section.TopAssetName, fair, host);
                else
                    book.Template("EventMap", section.TopAssetName, "backdrop", new { seed = host.Seed, land = host.Land.ToString() });
                book.Picture("HomeButton", section.HomeButtonAssetName, ArtKind.Banner, host);
                book.Curtain("EventTransition", section.PreTransitionAssetName, host);
                // The animation refers to the event's logo by name, so it relies on the EventLogo
                // picture listed above.
                book.Template("EventTransition", section.LogoAnimationAssetName, "logo_entrance", new { image = fair.LogoAssetName });
                AddPages(book, HintContent.OfFair(Fairs.All.First(row => row.Code == fair.Code)), section.GetTipsAssetName);
            }
        }
    }

    /// <summary>
    /// An empty group stands for a map that belongs to the whole event. The codes let the template
    /// know its event; the other arguments carry over the looks of the host.
    /// </summary>
    static void AddMap(AssetBook book, string name, EventMaster fair, ArtSubject host, string group = "") =>
        book.Template(
            "EventMap",
            name,
            "event_map",
            new
            {
                event_code = fair.Code,
                quest_group_code = group,
                seed = host.Seed,
                element = host.Element.ToString(),
                weapon = host.Weapon?.ToString() ?? "",
                look = host.Look,
                land = host.Land.ToString(),
            }
        );

    /// <summary>The host of an event: its first friend, in front of its land, with its name.</summary>
    public static ArtSubject HostOf(GameWorld world, string eventCode)
    {
        // First throws if no fair has the code, so every row of EventMaster needs its fair, and
        // that fair needs at least one friend.
        var fair = Fairs.All.First(row => row.Code == eventCode);
        return Subjects.Host(world, fair.Friends[0], fair.Land, fair.Name) with { Livery = fair.Livery };
    }

    /// <param name="nameOf">The name of a page's picture; pages are counted from 0.</param>
    public static void AddPages(AssetBook book, Advice[] pages, Func<int, string> nameOf)
    {
        foreach (var (index, page) in pages.Index())
            book.Picture("Tips", nameOf(index), ArtKind.Tips, Subjects.Of(page));
    }
}
