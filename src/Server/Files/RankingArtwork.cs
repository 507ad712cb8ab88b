/*
 * Registers one logo picture for each ranking row, under the row's asset name and with one shared
 * caption.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The logos of rankings.</summary>
sealed class RankingArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var ranking in world.Rows<ContentsRankingMaster>())
            book.Picture("EventLogo", ranking.LogoAssetName, ArtKind.Logo, "ランキング");
    }
}
