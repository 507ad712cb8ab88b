using Tarvo.Model;

namespace Tarvo.Presenter.Shared;

static class CollectorRanks
{
    /// <summary>How many of the player's seals count for the album.</summary>
    public static int CollectorRank(this SealModel seals) =>
        seals.Seals.Count(static seal => seal.SealMaster is { IsExcludeCollection: false });
}
