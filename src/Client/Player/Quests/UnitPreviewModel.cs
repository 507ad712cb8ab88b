namespace Tarvo.Model;

/// <summary>The small figure that stands for the player on a map: who it is, and what it is asked to do.</summary>
public sealed class UnitPreviewModel : BaseModel
{
    /// <param name="AfterMotionName">Goes round once the motion has ended.</param>
    public sealed record UnitMotionData(string MotionName, bool IsLoop, string AfterMotionName);

    readonly ReactiveProperty<UnitMotionData?> _unitMotionData = new(null);

    /// <summary>A figure of the chapter's own; empty for the player's favourite.</summary>
    public string PreviewSDAssetName { get; private set; } = "";

    /// <summary>Seen from further away.</summary>
    public bool IsAdventure { get; private set; }
    public bool IsSDCreated { get; private set; }
    public UnitMotionData? GetUnitMotionData => _unitMotionData.Value;
    public Observable<UnitMotionData?> OnUnitMotionDataObservable => _unitMotionData;

    public void SetPreviewSDAssetName(string assetName) => PreviewSDAssetName = assetName;

    public void SetIsAdventure(bool isAdventure) => IsAdventure = isAdventure;

    public void SetIsSDCreated(bool isCreated) => IsSDCreated = isCreated;

    public void SetPlayMotionData(UnitMotionData? unitMotionData) => _unitMotionData.Value = unitMotionData;
}
