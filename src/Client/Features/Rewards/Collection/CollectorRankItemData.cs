namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>A rank of collectors, and what reaching it brings.</summary>
public sealed record CollectorRankItemData(int Rank, string AssetName, IReadOnlyList<(string AssetName, int Amount)> Rewards);
