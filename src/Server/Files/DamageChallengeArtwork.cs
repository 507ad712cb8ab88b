using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The damage challenge: its screen, its buttons and its pages.</summary>
sealed class DamageChallengeArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var quest in world.Rows<QuestMaster>().Where(quest => quest.IsDamageRanking))
        {
            book.Picture("QuestTopBG", quest.TopBgName, ArtKind.HomeBackdrop, ArtSubject.Of(quest.BgAssetName));
            book.Picture("QuestLogo", quest.LogoName, ArtKind.Logo, quest.Title);
            book.Picture(
                "QuestButton",
                quest.QuestButtonName,
                ArtKind.ListButton,
                Subjects.Host(world, 16, quest.BgAssetName, quest.Title)
            );
        }

        foreach (var regular in world.Rows<RegularMaster>())
        {
            book.Picture("EventButton", regular.ButtonAssetName, ArtKind.ListButton, Subjects.Host(world, 16, "night", regular.Name));
            book.Picture("EventLogo", regular.LogoAssetName, ArtKind.Logo, regular.Name);
        }

        foreach (var section in world.Rows<RegularSectionMaster>())
        {
            var regular = world.Get<RegularMaster>(section.RegularCode);
            book.Template("EventTransition", section.PreTransitionAssetName, "backdrop", Subjects.GroundOf(section.TopAssetName));
            EventArtwork.AddTop(
                book,
                Subjects.Host(world, 16, "night", regular.Name),
                section.TopAssetName,
                section.HomeButtonAssetName,
                section.LogoAnimationAssetName
            );
            for (var page = 1; page <= section.TipsCount; page++)
                book.Picture("Tips", section.GetTipsAssetName(page), ArtKind.Tips, regular.Name);
        }
    }
}
