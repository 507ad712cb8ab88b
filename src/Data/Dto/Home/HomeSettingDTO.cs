/*
 * Keeps the saved background code beside a reserved one that the preview can change freely.
 * SetReservedHomeBackgroundCode changes only the reserved code, PreSave copies it to the saved
 * one, and ResetHomeBackgroundCode drops the choice.
 */
namespace Tarvo.Data.DTO;

/// <summary>The home screen's background, and the one in the preview.</summary>
public sealed class HomeSettingDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string HomeBackgroundCode { get; set; } = "";
    public bool IsRandomSeal { get; set; }

    [JsonPropertyName("ReservedHomeBackgroundCode")]
    public string ReservedHomeBackgroundCode { get; set; } = "";

    /// <summary>
    /// Starts the preview at the saved background and overwrites any reserved code that came with
    /// the JSON.
    /// </summary>
    public override void OnAfterDeserialize() => ResetHomeBackgroundCode();

    public void ResetHomeBackgroundCode() => ReservedHomeBackgroundCode = HomeBackgroundCode;

    public void SetReservedHomeBackgroundCode(string code) => ReservedHomeBackgroundCode = code;

    /// <summary>
    /// Changes the value directly; it has no reserved copy, so ResetHomeBackgroundCode doesn't undo
    /// it.
    /// </summary>
    public void SetIsRandomSeal(bool isRandom) => IsRandomSeal = isRandom;

    public void PreSave() => HomeBackgroundCode = ReservedHomeBackgroundCode;

    /// <summary>
    /// Copies the reserved code too, so an unsaved choice in this object is lost.
    /// </summary>
    public void Update(HomeSettingDTO other)
    {
        Id = other.Id;
        PlayerId = other.PlayerId;
        HomeBackgroundCode = other.HomeBackgroundCode;
        IsRandomSeal = other.IsRandomSeal;
        ReservedHomeBackgroundCode = other.ReservedHomeBackgroundCode;
    }
}
