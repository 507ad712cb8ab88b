namespace Tarvo.Data;

/// <summary>The result of the automatic party set-up in the tutorial.</summary>
public sealed class TutorialPartyFormation : Record
{
    public string PartyKindCode { get; init; } = "";
    public IReadOnlyList<TutorialSquad> Squads { get; init; } = [];
    public IReadOnlyList<TutorialDeckSeal> PartySeals { get; init; } = [];
}
