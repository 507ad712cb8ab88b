namespace Tarvo.View.Shared.CollectionBonus;

/// <param name="IconAssetName">Empty for a mission without a bonus.</param>
/// <param name="Bonus">In hundredths of a per cent.</param>
public sealed record MissionsDialogListItemData(string Title, bool IsComplete, string IconAssetName, int Bonus);
