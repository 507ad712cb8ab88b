using Tarvo.Data.Master;

namespace Tarvo.View.Shared.CollectionBonus;

/// <param name="Bonus">None for a mission without one; the amount is in hundredths of a per cent.</param>
public sealed record MissionsDialogListItemData(string Title, bool IsComplete, (ItemMaster Item, int Amount)? Bonus);
