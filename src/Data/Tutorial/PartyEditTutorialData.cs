using System.Runtime.CompilerServices;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

/// <summary>The parties for the tutorial's explanation of how to set one up.</summary>
public sealed class PartyEditTutorialData : Record, ITutorialData
{
    public PartyDTO? EmptyParty { get; init; }
    public TutorialPartyFormation? AutoSetParty { get; init; }

    public override bool Equals(object? other) =>
        other is PartyEditTutorialData data
        && ReferenceEquals(EmptyParty, data.EmptyParty)
        && ReferenceEquals(AutoSetParty, data.AutoSetParty);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
