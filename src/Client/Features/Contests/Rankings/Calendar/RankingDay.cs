namespace Tarvo.Data;

/// <summary>One day of a ranking's calendar.</summary>
/// <param name="Number">Counted from 1.</param>
/// <param name="BorderIndex">The index of the border within which the player finished; -1 for none.</param>
public sealed record RankingDay(string Label, int Number, int BorderIndex);
