/*
 * Lists three assets for each quest that is a damage ranking: the backdrop of its screen, its logo
 * and its button. Backdrop and button both start from the quest's BgAssetName, so a quest's screen
 * and button change together when that name changes.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The damage challenge: its screen and its button.</summary>
sealed class DamageChallengeArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var quest in world.Rows<QuestMaster>().Where(quest => quest.IsDamageRanking))
        {
            book.Picture("QuestTopBG", quest.TopBgName, ArtKind.HomeBackdrop, ArtSubject.Of(quest.BgAssetName));
            book.Picture(
                "QuestLogo",
                quest.LogoName,
                ArtKind.Logo,
                Subjects.Logo(quest.Title, DamageChallengeContent.LiveryOf(quest.Code))
            );
            // The words are empty, so the quest's title appears only in the logo above.
            book.PictureTemplate("QuestButton", quest.QuestButtonName, ArtKind.ListButton, Subjects.Host(world, 16, quest.BgAssetName, ""));
        }
    }
}
