/*
 * Places a seal, by its code, in TutorialPartyFormation.PartySeals.
 */
namespace Tarvo.Data;

public sealed class TutorialDeckSeal : Record
{
    public string SealCode { get; init; } = "";
    public int Index { get; init; }
}
