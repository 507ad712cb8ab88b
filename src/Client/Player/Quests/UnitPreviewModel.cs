namespace Tarvo.Model;

/// <summary>The small figure that represents the player on a map: its unit, and the motion that it has to play.</summary>
public sealed class UnitPreviewModel : BaseModel
{
    /// <param name="AfterMotionName">The motion that is looped afterwards.</param>
    public sealed record UnitMotionData(string MotionName, bool IsLoop, string AfterMotionName);

    readonly ReactiveProperty<UnitMotionData?> _unitMotionData = new(null);

    /// <summary>The chapter's own figure; empty for the player's favourite.</summary>
    public string PreviewSDAssetName { get; private set; } = "";

    /// <summary>Whether the map is an adventure's, which is seen from further away.</summary>
    public bool IsAdventure { get; private set; }
    public bool IsSDCreated { get; private set; }
    public UnitMotionData? GetUnitMotionData => _unitMotionData.Value;
    public Observable<UnitMotionData?> OnUnitMotionDataObservable => _unitMotionData;

    public void SetPreviewSDAssetName(string assetName) => PreviewSDAssetName = assetName;

    public void SetIsAdventure(bool isAdventure) => IsAdventure = isAdventure;

    public void SetIsSDCreated(bool isCreated) => IsSDCreated = isCreated;

    public void SetPlayMotionData(UnitMotionData? unitMotionData) => _unitMotionData.Value = unitMotionData;
}
