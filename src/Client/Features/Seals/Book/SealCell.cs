namespace Tarvo.Model.SealPictorialBook;

/// <summary>
/// A place of the album. With a seal it shows that seal, grey unless there is a record; without one, a cover that says whether the place is
/// still to be filled.
/// </summary>
public readonly record struct SealCell(SealOrderMaster? Order, SealMaster? Master, SealDTO? Seal);
