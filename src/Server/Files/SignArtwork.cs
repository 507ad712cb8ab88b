/*
 * Registers the pictures of signs, one table or list after another. Most show a host, a hero in
 * front of a land with words beside, and differ in how they choose the hero. Pick-ups have the
 * most cases, so HostOf finds the content that each leads to and borrows its figure and land.
 */
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.Files;

/// <summary>Signs that lead to content: campaign icons, pick-ups, buttons, balloons and tips.</summary>
sealed class SignArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        // The sort order picks the hero, five further for each step. Host wraps numbers beyond the
        // last hero.
        foreach (var campaign in world.Rows<CampaignMaster>())
            book.Picture(
                "CampaignIcon",
                campaign.AssetName,
                ArtKind.Banner,
                Subjects.Host(world, 5 * campaign.SortOrder, "meadow", campaign.Name)
            );
        foreach (var pick in world.Rows<QuestPickUpMaster>())
            // Without words: the button has its own, and crops the picture to its shape.
            book.PictureTemplate("QuestButton", pick.AssetName, ArtKind.Poster, HostOf(world, pick));
        foreach (var button in world.Rows<HomeButtonMaster>())
            book.Template("HomeButton", button.AssetName, "fortune_slip", new { });
        foreach (var icon in MiniIcons.All)
            book.PictureTemplate("HomeButton", icon.AssetName, ArtKind.RoundButton, Subjects.Host(world, icon.Hero, "meadow", icon.Words));
        // The words come from the first entry of the same kind. First throws if a row's kind has
        // no entry.
        foreach (var balloon in world.Rows<QuestListBalloonMaster>())
            book.Picture(
                "QuestListBalloon",
                balloon.AssetName,
                ArtKind.Balloon,
                NoticeContent.Balloons.First(row => row.Kind == balloon.Kind).Words
            );
        foreach (var tip in world.Rows<TipsMaster>())
            book.Picture("Tips", tip.AssetName, ArtKind.Tips, Subjects.Of(new Advice(tip.Content, HintContent.DiagramOf(tip))));
    }

    /// <summary>
    /// What KindCode means depends on Kind: an event's code, a category's or a group's. The main
    /// story and the regular contest ignore it.
    /// </summary>
    static ArtSubject HostOf(GameWorld world, QuestPickUpMaster pick)
    {
        if (pick.Kind == QuestEnum.PICK_UP_KIND.Event)
            return EventArtwork.HostOf(world, pick.KindCode);
        // The battle's FigureName serves as the code of an enemy, whose picture is then moved to
        // the contest's land.
        if (pick.Kind == QuestEnum.PICK_UP_KIND.Regular)
            return Subjects.Of(world.Get<EnemyUnitMaster>(world.Get<AllOutBattleMaster>(AllOutContent.RegularBattle).FigureName)) with
            {
                Land = AllOutContent.RegularLand,
            };
        // The main story is represented by its last chapter, so a chapter added at the end changes
        // this picture.
        if (pick.Kind == QuestEnum.PICK_UP_KIND.Main)
            return Subjects.Host(world, Chapters.All[^1].Friends[0], Chapters.All[^1].Land, Chapters.All[^1].Title);
        // A category is represented by its first group; for the remaining kinds, KindCode is
        // itself the group's code. The category must have a group, and that group a side story, or
        // this fails.
        var chapter = SideStories.ChapterOf(
            pick.Kind == QuestEnum.PICK_UP_KIND.Category
                ? world.Of<QuestGroupMaster>(group => group.CategoryCode, pick.KindCode)[0].Code
                : pick.KindCode
        )!;
        return Subjects.Host(world, chapter.Hero, chapter.Land, chapter.Title);
    }
}
