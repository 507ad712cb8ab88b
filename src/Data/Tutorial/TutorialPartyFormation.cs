namespace Tarvo.Data;

/// <summary>What the automatic set-up gives in the tutorial.</summary>
public sealed class TutorialPartyFormation : Record
{
    public string PartyKindCode { get; init; } = "";
    public IReadOnlyList<TutorialSquad> Squads { get; init; } = [];
    public IReadOnlyList<TutorialDeckSeal> PartySeals { get; init; } = [];
}
