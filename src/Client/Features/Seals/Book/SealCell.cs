namespace Tarvo.Model.SealPictorialBook;

/// <summary>
/// A place of the album. It shows its seal, greyed out if the player has no record of it. Without a seal, it shows a cover that tells
/// whether the seal is still to be released.
/// </summary>
public readonly record struct SealCell(SealOrderMaster? Order, SealMaster? Master, SealDTO? Seal);
