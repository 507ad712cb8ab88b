/*
 * Bundles the rows of three story tables, each null when not supplied, so that an object with no
 * tables equals a new one of its type.
 */
using System.Runtime.CompilerServices;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A story that is included with the tutorial, because the story tables haven't been downloaded yet.</summary>
public abstract class ScenarioTutorialData : Record, ITutorialData
{
    public IReadOnlyList<StoryMaster>? StoryMasters { get; init; }
    public IReadOnlyList<StorySceneMaster>? StorySceneMasters { get; init; }
    public IReadOnlyList<StorySceneEffectMaster>? StorySceneEffectMasters { get; init; }

    /// <summary>
    /// Compares the lists by reference, so equal rows in separate lists do not match. The type
    /// check keeps two different scenarios unequal even when all their tables are null.
    /// </summary>
    public override bool Equals(object? other) =>
        other is ScenarioTutorialData data
        && data.GetType() == GetType()
        && ReferenceEquals(StoryMasters, data.StoryMasters)
        && ReferenceEquals(StorySceneMasters, data.StorySceneMasters)
        && ReferenceEquals(StorySceneEffectMasters, data.StorySceneEffectMasters);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
