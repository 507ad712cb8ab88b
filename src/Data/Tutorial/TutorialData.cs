using System.Runtime.CompilerServices;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>One part of a tutorial file. It equals a new one of its type when the file left it out.</summary>
public interface ITutorialData;

/// <summary>The parties with which the tutorial explains how to set one up.</summary>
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

/// <summary>What the automatic set-up gives in the tutorial.</summary>
public sealed class TutorialPartyFormation : Record
{
    public string PartyKindCode { get; init; } = "";
    public IReadOnlyList<TutorialSquad> Squads { get; init; } = [];
    public IReadOnlyList<TutorialDeckSeal> PartySeals { get; init; } = [];
}

public sealed class TutorialSquad : Record
{
    public int Index { get; init; }
    public int LeaderIndex { get; init; }
    public IReadOnlyList<TutorialSquadUnit> SquadUnits { get; init; } = [];
}

public sealed class TutorialSquadUnit : Record
{
    public string UnitCode { get; init; } = "";
    public int Index { get; init; }
}

public sealed class TutorialDeckSeal : Record
{
    public string SealCode { get; init; } = "";
    public int Index { get; init; }
}

/// <summary>A story that the tutorial brings along, because its tables have not been downloaded yet.</summary>
public abstract class ScenarioTutorialData : Record, ITutorialData
{
    public IReadOnlyList<StoryMaster>? StoryMasters { get; init; }
    public IReadOnlyList<StorySceneMaster>? StorySceneMasters { get; init; }
    public IReadOnlyList<StorySceneEffectMaster>? StorySceneEffectMasters { get; init; }

    public override bool Equals(object? other) =>
        other is ScenarioTutorialData data
        && data.GetType() == GetType()
        && ReferenceEquals(StoryMasters, data.StoryMasters)
        && ReferenceEquals(StorySceneMasters, data.StorySceneMasters)
        && ReferenceEquals(StorySceneEffectMasters, data.StorySceneEffectMasters);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

public sealed class Scenario1TutorialData : ScenarioTutorialData;

public sealed class Scenario2TutorialData : ScenarioTutorialData;

public sealed class Scenario3TutorialData : ScenarioTutorialData;
