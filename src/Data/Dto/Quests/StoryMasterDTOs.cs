using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>The tables of the requested stories.</summary>
public sealed class StoryMasterDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StoryMaster>? StoryMasters => NotPreservationMaster?.StoryMasters;
    public IReadOnlyList<StorySceneMaster>? StorySceneMasters => NotPreservationMaster?.StorySceneMasters;
    public IReadOnlyList<StorySceneEffectMaster>? StorySceneEffectMasters => NotPreservationMaster?.StorySceneEffectMasters;
    public IReadOnlyList<StoryCategoryMaster>? StoryCategoryMasters => NotPreservationMaster?.StoryCategoryMasters;
    public IReadOnlyList<StoryIntermediateMaster>? StoryIntermediateMasters => NotPreservationMaster?.StoryIntermediateMasters;
}
